/*
 * Writes a small tree of sources to a temporary folder, changes one file at a time and checks
 * which changes alter the hash of `content/a.ts`.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { Sources } from './sources';

/**
 * The imports run in a circle from `a` through `kit` and `deep` back to `a`, so following them has
 * to come to an end.
 */
const FILES = {
  'content/a.ts': "import {\n  b,\n} from './kit';\nimport type { T } from './types';\nawait import('@/lazy');",
  'content/kit/index.ts': "export * from '#content/deep';",
  'content/deep.ts': "import './a';",
  'content/types.ts': '',
  'content/other.ts': '',
  'src/lazy.ts': '',
};

/**
 * Each call makes a new folder, so equal hashes also show that the path plays no part. An empty
 * name matches no file and gives the unchanged hash.
 */
function hashWith(changed: string): string {
  const root = mkdtempSync(join(tmpdir(), 'sources-'));
  for (const [file, text] of Object.entries(FILES)) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), file === changed ? `${text}\n// changed` : text);
  }
  const hash = new Sources(root).hash(['content/a.ts']);
  rmSync(root, { recursive: true });
  return hash;
}

test('a hash follows what is imported at run time, wherever the checkout lies', () => {
  expect(Object.keys(FILES).filter((file) => hashWith(file) !== hashWith(''))).toEqual([
    'content/a.ts',
    'content/kit/index.ts',
    'content/deep.ts',
    'src/lazy.ts',
  ]);
});
