/*
 * Checks that `builtPages` answers from what it read when it was called, even after the folder is
 * gone.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { builtPages } from './pages';

test('pages are those of the build alone, also while another one empties its folder', () => {
  const folder = mkdtempSync(join(tmpdir(), 'pages-'));
  writeFileSync(`${folder}/main.min.js`, 'script');
  const pages = builtPages(folder, {});
  rmSync(folder, { recursive: true });
  // `String` makes the script's buffer comparable, and turns the null for an unknown path into
  // 'null'.
  expect(['main.min.js', '../pages.ts'].map((path) => String(pages(path, `/${path}`)))).toEqual(['script', 'null']);
});
