import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { modulePaths, modulesIn } from '#server/modules';
import { cacheFile, hashOf, store } from './cache';
import { OUT, ROOT } from './paths';
import { Sources } from './sources';
import { stopWorkers } from './workers';

export { OUT, ROOT };

/** Writes a file below the content root, such as `resource/config/a.json`; objects become JSON. */
export type Write = (path: string, data: string | Uint8Array | object) => void;

/** What a step of the content build works with. */
export interface BuildContext {
  write: Write;
  /** Modules that match: `modules('content/tables')` gives each file's exports, by file name without its ending. */
  modules<T>(folder: string): Promise<Record<string, T>>;
  /** Like `modules`, but a module is loaded only when asked for. */
  lazyModules<T>(folder: string): Record<string, () => Promise<T>>;
  /** A hash of source files or folders with all that they import, except the files in `without`. */
  hash(paths: readonly string[], without?: readonly string[]): string;
  /**
   * One cached piece of work: `make` runs only if no build has seen this `key` before; otherwise the files that it
   * wrote and its result come from the cache. Key and result are JSON data. The step's own code is part of the key.
   */
  item<Result>(key: unknown, make: (write: Write) => Promise<Result>): Promise<Result>;
  log(text: string): void;
}

/**
 * One kind of content: a file in `tools/content/steps` whose default export this is. A step is run again only when its
 * own file, one of its inputs (files or folders from the project's root) or something that they import has changed.
 */
export interface BuildStep {
  /** Steps run in this order, equals side by side. */
  order: number;
  inputs: readonly string[];
  /** What the result depends on beside files. */
  key?: string;
  run(context: BuildContext): Promise<void> | void;
}

/** The hash of each file's data, which is also its name in the cache, by its path below the content root. */
type Files = Record<string, string>;
type State = Record<string, { hash: string; files: Files }>;

const STATE_FILE = join(ROOT, 'build/steps.json');

const readJson = <T>(file: string): T | undefined =>
  existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as T) : undefined;

const writerTo =
  (files: Files): Write =>
  (path, data) => {
    const plain = typeof data === 'string' || data instanceof Uint8Array ? data : JSON.stringify(data);
    const hash = hashOf(plain);
    if (!existsSync(cacheFile(hash))) store(hash, plain);
    files[path] = hash;
  };

function lazyModules<T>(folder: string): Record<string, () => Promise<T>> {
  const load = (path: string) => () => import(pathToFileURL(join(ROOT, path)).href) as Promise<T>;
  return Object.fromEntries(Object.entries(modulePaths(folder)).map(([name, path]) => [name, load(path)]));
}

function contextFor(files: Files, code: string, sources: Sources): BuildContext {
  return {
    write: writerTo(files),
    modules: modulesIn,
    lazyModules,
    hash: (paths, without) => sources.hash(paths, without),
    async item<Result>(key: unknown, make: (write: Write) => Promise<Result>) {
      const name = `${hashOf(JSON.stringify([code, key]))}.json`;
      let item = readJson<{ files: Files; result: Result }>(cacheFile(name));
      if (!item || !Object.values(item.files).every((hash) => existsSync(cacheFile(hash)))) {
        const own: Files = {};
        item = { result: await make(writerTo(own)), files: own };
        store(name, JSON.stringify(item));
      }
      Object.assign(files, item.files);
      return item.result;
    },
    log: (text) => console.log(`  ${text}`),
  };
}

/** Copies the files that differ from the last build, and removes those that no step writes any longer. */
function publish(name: string, hash: string, files: Files, state: State): void {
  const before = state[name]?.files ?? {};
  for (const [path, data] of Object.entries(files)) {
    const file = join(OUT, path);
    if (before[path] === data && existsSync(file)) continue;
    mkdirSync(dirname(file), { recursive: true });
    copyFileSync(cacheFile(data), file);
  }
  state[name] = { hash, files };
  for (const path of Object.keys(before)) {
    if (!Object.values(state).some((step) => path in step.files)) rmSync(join(OUT, path), { force: true });
  }
  writeFileSync(STATE_FILE, JSON.stringify(state));
}

/** Builds what has changed since the last time. */
export async function buildContent(): Promise<void> {
  const state = readJson<State>(STATE_FILE) ?? {};
  const sources = new Sources();
  const steps = Object.entries(await modulesIn<{ default: BuildStep }>('tools/content/steps'));
  const run = async (name: string, step: BuildStep): Promise<void> => {
    const code = sources.hash([`tools/content/steps/${name}.ts`, 'package-lock.json']);
    const hash = code + sources.hash(step.inputs) + (step.key ?? '');
    const last = state[name];
    if (last?.hash === hash && Object.keys(last.files).every((file) => existsSync(join(OUT, file)))) return;
    console.log(`content: ${name}`);
    const files: Files = {};
    await step.run(contextFor(files, code, sources));
    publish(name, hash, files, state);
  };
  mkdirSync(OUT, { recursive: true });
  for (const order of new Set(steps.map(([, step]) => step.default.order).sort((a, b) => a - b))) {
    const now = steps.filter(([, step]) => step.default.order === order);
    await Promise.all(now.map(([name, step]) => run(name, step.default)));
  }
  await stopWorkers();
}

// Not awaited here: a step that imports this file would wait for it.
if (process.argv[1] === fileURLToPath(import.meta.url)) void buildContent();
