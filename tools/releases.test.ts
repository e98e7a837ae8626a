/*
 * Runs releases and client copies in a temporary folder that is new for each test. The first test
 * makes four releases in a row, each building on what the one before left there, so their order
 * matters. The second copies a client twice over the same target.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { unzipSync } from 'fflate';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { copyClient, lastRelease, writeRelease } from './releases';
import { listVersions } from './versions';

let dist: string;
beforeEach(() => {
  dist = mkdtempSync(join(tmpdir(), 'dist-'));
});
afterEach(() => rmSync(dist, { recursive: true }));

const write = (path: string, text: string) => {
  mkdirSync(dirname(join(dist, path)), { recursive: true });
  writeFileSync(join(dist, path), text);
};
const read = (path: string) => readFileSync(join(dist, path));

/**
 * The last release is looked up first, since `writeRelease` compares with it and then replaces its
 * folder. Files from earlier calls stay in `dist`, so a call needs to name only what changes.
 */
function release(files: Readonly<Record<string, string>>, withPacks = false): number {
  const last = lastRelease(dist);
  for (const [path, text] of Object.entries(files)) write(path, text);
  listVersions(dist);
  return writeRelease(dist, last, withPacks);
}

test("an app's shell finds the list of its release, packs, and copies of what has changed since", () => {
  const root = 'korvanil_weixin/release_korvanil';
  const grid = 'resource/mapdata/00002_mapMgr.ini';
  const tile = 'resource/assets/scene3/2/0_0.jpg';
  const files = { 'merger.min.js': 'one', [grid]: 'grid', [tile]: 'tile', 'resource/sound_korvanil/walk2.mp3': 'step' };
  const list = (number: number) => JSON.parse(String(read(`${root}/${number}/${number}.json`)));
  const filesOf = (pack: string) => Object.keys(unzipSync(read(`${root}/2/${pack}.zip`)));

  // Without a former release the number is 2, and every file counts as packaged with '1', so none
  // is copied.
  expect(release(files, true)).toBe(2);
  expect(list(2)).toEqual(Object.fromEntries(Object.keys(files).map((path) => [path, '1'])));
  // Names inside a pack lose the pack's folder: 'ditu/2' holds '0_0.jpg', not '2/0_0.jpg'.
  expect(['ini/00002', 'ditu/2', 'snd/walk'].map(filesOf)).toEqual([['00002_mapMgr.ini'], ['0_0.jpg'], ['walk2.mp3']]);

  // Nothing has changed, so the number stays, but the folder is written anew: without packs only
  // the needed 'ini' remains.
  expect(release(files)).toBe(2);
  expect(readdirSync(join(dist, root, '2'))).toEqual(['2.json', 'ini', 'versions.json']);
  expect(release({ ...files, 'merger.min.js': 'two' })).toBe(3);
  expect(release({ [tile]: 'new tile' })).toBe(4);
  expect(list(4)).toMatchObject({ 'merger.min.js': '3', [tile]: '4', [grid]: '1' });
  // The script last changed in release 3, yet 4 has a copy too: whatever isn't '1' is copied each
  // time.
  expect([`merger.min.js`, tile].map((path) => String(read(`${root}/4/${path}`)))).toEqual(['two', 'new tile']);
  expect(readdirSync(join(dist, root))).toEqual(['4']);
});

test('what the operator has set outlives the next build', () => {
  const client = join(dist, 'client');
  write('client/settings.js', 'plain');
  write('client/index.html', 'page');
  const built = join(dist, 'built');
  copyClient(client, built);
  write('built/settings.js', 'theirs');
  write('client/index.html', 'new page');
  // `settings.js` exists in the target by now, so this copy passes over it.
  copyClient(client, built);
  expect([String(read('built/settings.js')), String(read('built/index.html'))]).toEqual(['theirs', 'new page']);
});
