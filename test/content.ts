import { existsSync, readFileSync } from 'node:fs';
import { inject } from 'vitest';
import { makeNow } from '../tools/content/makeNow';

/**
 * Content in Node tests: what the cache has is read from there, and what is missing is made by the host that all test
 * files of a run share (`contentHost.ts`).
 */

/** Where the data of each file lies or will lie, by path. */
let files: Readonly<Record<string, string>> = {};

/** Pictures and skeletons: a client asks for them again and again, and nobody writes into them. */
const kept = new Map<string, Buffer>();

function readMade(file: string): Buffer {
  const data = kept.get(file) ?? readFileSync(file);
  if (/\.(png|jpg|dbbin)$/.test(file)) kept.set(file, data);
  return data;
}

const ask = (path: string) => fetch(`http://127.0.0.1:${inject('contentPort')}/${path}`);

globalThis.contentFiles = {
  async open() {
    if (!Object.keys(files).length) files = (await (await ask('')).json()) as typeof files;
  },
  has: (path) => Object.hasOwn(files, path),
  paths: () => Object.keys(files),
  read(path) {
    const file = files[path]!;
    if (kept.has(file) || existsSync(file)) return readMade(file);
    return ask(path).then(({ ok }) => (ok ? readMade(file) : null));
  },
  readNow(path) {
    const file = files[path];
    return file ? readFileSync(existsSync(file) ? file : makeNow(path)) : null;
  },
};
