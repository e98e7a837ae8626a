/*
 * Makes one CommonJS script for the workers and answers where it lies in the cache. An entry
 * module is written as text, with a lazy import for each step and each module of the folders;
 * esbuild then bundles it, taking the text of files from the sources in memory. The script's name
 * is a hash of all that goes into it, so unchanged sources find the script of an earlier run.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { BuildFailure, BuildOptions, Loader } from 'esbuild';
import { EXAMPLE, hasExample, modulePaths } from '#server/modules';
import { cacheFile, hashOf, once, store } from './cache';
import { ROOT } from './paths';
import type { Sources } from './sources';

const STEPS = 'tools/content/steps';
const WORKER = 'tools/content/worker.ts';

/**
 * The script that worker processes run: all steps and the folders that they read, as one file that loads in a moment.
 * It is made from the sources as they were read, whatever has been changed since.
 */
export async function bundleWorker(sources: Sources, folders: readonly string[]): Promise<string> {
  // The import stands inside a function, so a module runs when it is asked for and one that throws
  // doesn't stop the rest.
  const load = (path: string) => `() => import('./${path}')`;
  const object = (entries: [string, string][]) =>
    `{${entries.map(([key, value]) => `${JSON.stringify(key)}: ${value}`).join(',\n')}}`;
  const steps = Object.entries(modulePaths(STEPS)).map(([name, path]): [string, string] => [name, load(path)]);
  const modules = folders.map((folder): [string, string] => {
    const files = Object.entries(modulePaths(folder));
    return [folder, object(files.map(([name, path]) => [name, `{ path: '${path}', load: ${load(path)} }`]))];
  });
  const entry = `import { work } from './${WORKER}';\nwork({ steps: ${object(steps)}, folders: ${object(modules)} });`;
  // ROOT counts too, since absolute URLs below it are written into the script.
  const name = `${hashOf(ROOT + entry + sources.hash([STEPS, WORKER, ...folders, ...(hasExample ? [EXAMPLE] : [])]))}.cjs`;
  const file = cacheFile(name);
  await once(
    name,
    () => existsSync(file),
    async () => store(name, await bundle(entry, sources)),
  );
  return file;
}

/** A source with a mistake throws when it is loaded, and hinders only those that need it. */
async function bundle(contents: string, sources: Sources): Promise<string> {
  const esbuild = await import('esbuild');
  const mistakes = new Map<string, string>();
  const textOf = (file: string): string => {
    const mistake = mistakes.get(file);
    if (mistake) return `throw new Error(${JSON.stringify(mistake)}); export {};`;
    // The script lies in the cache and is CommonJS, so each module gets the URL of its own source
    // as a plain string.
    const url = JSON.stringify(pathToFileURL(join(ROOT, file)).href);
    return sources.data(file).toString().replaceAll('import.meta.url', url);
  };
  const options = {
    stdin: { contents, resolveDir: ROOT, loader: 'ts' },
    absWorkingDir: ROOT,
    bundle: true,
    write: false,
    platform: 'node',
    format: 'cjs',
    packages: 'external',
    charset: 'utf8',
    logLevel: 'silent',
    plugins: [
      {
        name: 'sources',
        setup({ onLoad }) {
          onLoad({ filter: /\.(ts|json)$/ }, ({ path }) => {
            const file = path.slice(ROOT.length).replaceAll('\\', '/');
            return { contents: textOf(file), loader: file.slice(file.lastIndexOf('.') + 1) as Loader };
          });
        },
      },
    ],
  } satisfies BuildOptions;
  // Each failed build names files with mistakes, which the next one replaces by stubs that throw
  // the message. The map must grow with each round, so the loop ends: an error without a place, or
  // in files known already, is thrown on.
  for (;;) {
    try {
      return (await esbuild.build(options)).outputFiles[0]!.text;
    } catch (error) {
      const known = mistakes.size;
      for (const { location, text } of (error as BuildFailure).errors ?? []) {
        if (location) mistakes.set(location.file, `${location.file}:${location.line}: ${text}`);
      }
      if (mistakes.size === known) throw error;
    }
  }
}
