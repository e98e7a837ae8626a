import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { page } from '@/boot/page/values';
import { versioned } from '@/boot/page/versions';
import { listVersions } from './versions';

test('an address changes with its file alone, and equal files have one address', () => {
  const folder = mkdtempSync(join(tmpdir(), 'versions-'));
  mkdirSync(join(folder, 'resource/ui'), { recursive: true });
  const files = ['main.min.js', 'resource/a.mp3', 'resource/b.mp3', 'resource/ui/bag.json'];
  const addresses = (changed: string) => {
    for (const file of files)
      writeFileSync(join(folder, file), (file === changed ? 'new' : file.slice(-4)).repeat(10_000));
    writeFileSync(join(folder, 'index.html'), '<div class="player"></div>');
    listVersions(folder);
    page.fileVersions = JSON.parse(readFileSync(join(folder, 'versions.json'), 'utf8'));
    return files.map((file) => versioned(file));
  };
  const before = addresses('');
  const after = addresses('resource/ui/bag.json');
  expect(readFileSync(join(folder, 'index.html'), 'utf8')).toContain('data-versions="versions.json"');
  page.fileVersions = undefined;
  rmSync(folder, { recursive: true });
  expect(before[1]).toMatch(/^resource\/a\.mp3\?/);
  expect(before[2]).toBe(before[1]);
  expect(after.map((address, i) => address === before[i])).toEqual([true, true, true, false]);
});
