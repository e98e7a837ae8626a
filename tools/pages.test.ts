import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { builtPages } from './pages';

test('pages come from the folder of the build alone, also where a backslash parts folders', () => {
  const folder = mkdtempSync(join(tmpdir(), 'pages-'));
  // Outside of the folder on Windows, a file with an odd name in it elsewhere.
  const outside = `..\\${Date.now()}.txt`;
  for (const file of ['main.min.js', outside]) writeFileSync(`${folder}/${file}`, file);
  const pages = builtPages(folder, {});
  const found = ['main.min.js', outside, '../pages.ts'].map((path) => pages(path, `/${path}`));
  for (const file of [folder, `${folder}/${outside}`]) rmSync(file, { recursive: true, force: true });
  expect(found.map(String)).toEqual(['main.min.js', 'null', 'null']);
});
