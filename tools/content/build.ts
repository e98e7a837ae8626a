import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { modulesIn } from '#server/modules';

export const ROOT = fileURLToPath(new URL('../..', import.meta.url));
/** What the client loads lies here, laid out as it is served. */
export const OUT = join(ROOT, 'build/content');

/** What a step of the content build works with. */
export interface BuildContext {
  /** Writes a file below the content root, such as `resource/config/a.json`; objects become JSON. */
  write(path: string, data: string | Uint8Array | object): void;
  /** Modules that match: `modules('content/tables')` gives each file's exports, by file name without its ending. */
  modules<T>(folder: string): Promise<Record<string, T>>;
  log(text: string): void;
}

/**
 * One kind of content: a file in `tools/content/steps` whose default export this is. A step is run again only when one
 * of its inputs (files or folders from the project's root; its own file counts too) has changed.
 */
export interface BuildStep {
  /** Steps run in this order, equals by file name. */
  order: number;
  inputs: readonly string[];
  run(context: BuildContext): Promise<void> | void;
}

function files(path: string): string[] {
  if (!existsSync(path)) return [];
  if (statSync(path).isFile()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => files(join(path, name)));
}

function fingerprint(paths: readonly string[]): string {
  const hash = createHash('sha256');
  for (const file of paths.flatMap((path) => files(join(ROOT, path)))) {
    hash.update(relative(ROOT, file)).update('\0').update(readFileSync(file));
  }
  return hash.digest('hex');
}

const context = (written: string[]): BuildContext => ({
  write(path, data) {
    const file = join(OUT, path);
    mkdirSync(dirname(file), { recursive: true });
    const plain = typeof data === 'string' || data instanceof Uint8Array;
    writeFileSync(file, plain ? data : JSON.stringify(data));
    written.push(path);
  },
  modules: modulesIn,
  log: (text) => console.log(`  ${text}`),
});

/** Builds what has changed since the last time, and takes away what a step no longer writes. */
export async function buildContent(): Promise<void> {
  const stateFile = join(ROOT, 'build/content.json');
  const state: Record<string, { print: string; files: string[] }> = existsSync(stateFile)
    ? JSON.parse(readFileSync(stateFile, 'utf8'))
    : {};
  const steps = Object.entries(await modulesIn<{ default: BuildStep }>('tools/content/steps'));
  steps.sort(([, a], [, b]) => a.default.order - b.default.order);
  for (const [name, { default: step }] of steps) {
    const print = fingerprint([`tools/content/steps/${name}.ts`, 'tools/content/build.ts', ...step.inputs]);
    const last = state[name];
    if (last?.print === print && last.files.every((file) => existsSync(join(OUT, file)))) continue;
    console.log(`content: ${name}`);
    const written: string[] = [];
    await step.run(context(written));
    for (const file of last?.files ?? []) if (!written.includes(file)) rmSync(join(OUT, file), { force: true });
    state[name] = { print, files: written };
    mkdirSync(dirname(stateFile), { recursive: true });
    writeFileSync(stateFile, JSON.stringify(state));
  }
}

// Not awaited here: the steps import this file, which would wait for them.
if (process.argv[1] === fileURLToPath(import.meta.url)) void buildContent();
