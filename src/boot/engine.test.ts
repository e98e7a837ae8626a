/*
 * Follows the imports from the engine's entry file through the sources and fails if they reach a
 * folder that should load later. Type imports and packages don't count.
 */
import { existsSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { expect, test } from 'vitest';

/**
 * Matches imports and exports at the start of a line, and skips those that begin with "type", as
 * they load nothing.
 */
const IMPORT = /^(?:import|export)(?! type\b)[^'";]*['"]([^'"]+)['"]/gm;

/** The file below `src` that an import means; null for packages. */
function resolve(from: string, name: string): string | null {
  if (!/^(@\/|\.)/.test(name)) return null;
  const path = name.startsWith('@/') ? name.slice(2) : posix.join(posix.dirname(from), name);
  return existsSync(`src/${path}.ts`) ? `${path}.ts` : `${path}/index.ts`;
}

test('the engine bundle holds nothing that belongs to the running game', () => {
  const files = new Set(['boot/engine.ts']);
  // A Set may grow while it is walked through: files added in the loop are visited too, each once.
  for (const file of files) {
    for (const [, name] of readFileSync(`src/${file}`, 'utf8').matchAll(IMPORT)) {
      const found = resolve(file, name!);
      if (found) files.add(found);
    }
  }
  const late = /^(config|res|ui|scene|battle|engine\/skeleton|core\/(player|services|unlock|widgets|chat))\//;
  // The login stage needs these readers for resource lists and version files.
  const readers = ['res/loaders/JnProcessor.ts', 'res/loaders/JsnProcessor.ts'];
  expect([...files].filter((file) => late.test(file) && !readers.includes(file))).toEqual([]);
  // Guards against an empty pass, should the pattern stop finding imports.
  expect(files.size).toBeGreaterThan(80);
});
