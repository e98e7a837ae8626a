/*
 * Runs real builds in temporary folders and reads the results as a page would, through `versioned`
 * and `fetchVersion`. Both work from `page.fileVersions`, which outlives a test, so each build
 * that is read loads its `versions.json` there and the test clears it at the end.
 */
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { fetchVersion } from '@/boot/page/fetchVersion';
import { page } from '@/boot/page/values';
import { versioned } from '@/boot/page/versions';
import { Update } from './Update';
import { listVersions } from './versions';

test('an address changes with its file alone, and equal files have one address', () => {
  const folder = mkdtempSync(join(tmpdir(), 'versions-'));
  mkdirSync(join(folder, 'resource/ui'), { recursive: true });
  const files = ['main.min.js', 'resource/a.mp3', 'resource/b.mp3', 'resource/ui/bag.json'];
  const addresses = (changed: string) => {
    // Both sounds hold '.mp3' ten thousand times. Their 40,000 bytes exceed the 20,000 above which
    // a file lends its address to an equal one.
    for (const file of files)
      writeFileSync(join(folder, file), (file === changed ? 'new' : file.slice(-4)).repeat(10_000));
    writeFileSync(join(folder, 'index.html'), '<div class="player"></div>');
    listVersions(folder);
    page.fileVersions = JSON.parse(readFileSync(join(folder, 'versions.json'), 'utf8'));
    return files.map((file) => versioned(file));
  };
  // The empty name matches no file, so this is the state before any change.
  const before = addresses('');
  const after = addresses('resource/ui/bag.json');
  expect(readFileSync(join(folder, 'index.html'), 'utf8')).toContain('data-versions="versions.json"');
  // Cleared as soon as the addresses are held as strings, so that a failure further down doesn't
  // leave the list to the next test.
  page.fileVersions = undefined;
  rmSync(folder, { recursive: true });
  expect(before[1]).toMatch(/^resource\/a\.mp3\?/);
  // Names are listed in sorted order, so `a.mp3` comes first and `b.mp3` takes over its address.
  expect(before[2]).toBe(before[1]);
  expect(after.map((address, i) => address === before[i])).toEqual([true, true, true, false]);
});

test('a page that is open through an update goes on with its files, and a cache that met others is told', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'versions-'));
  const made = join(folder, 'next');
  const write = (file: string, text: string) => writeFileSync(join(folder, file), text);
  const build = (files: Readonly<Record<string, string>>) => {
    const update = new Update(folder);
    for (const [file, text] of Object.entries(files)) {
      writeFileSync(made, text);
      update.put(file, made);
    }
    update.finish(new Set(Object.keys(files)));
    page.fileVersions = JSON.parse(readFileSync(join(folder, 'versions.json'), 'utf8'));
  };
  const cache = new Map<string, Response>();
  const asked: string[] = [];
  // Stands in for the network with the browser's cache before it: 'reload' passes over a kept
  // response but still replaces it, and a 404 is not kept. The query only tells addresses apart;
  // the file is found without it.
  vi.stubGlobal('fetch', async (address: string, { cache: mode }: RequestInit) => {
    asked.push(address);
    const kept = mode === 'reload' ? undefined : cache.get(address);
    const file = join(folder, address.split('?')[0]!);
    const response = kept ?? (existsSync(file) ? new Response(readFileSync(file)) : new Response('', { status: 404 }));
    if (response.ok) cache.set(address, response.clone());
    return response;
  });
  const read = async (address: string) => new TextDecoder().decode(await fetchVersion(address));

  build({ 'bag.json': 'old', 'gone.json': 'gone' });
  // Taken before the second build, as an open page would hold them. That build changes one file
  // and leaves out the other, yet both old addresses must still give the old data.
  const [bag, gone] = ['bag.json', 'gone.json'].map((file) => versioned(file)!);
  build({ 'bag.json': 'new' });
  expect([await read(bag!), await read(gone!), await read(versioned('bag.json')!)]).toEqual(['old', 'gone', 'new']);

  // Puts outdated data under the current address. The read must notice that it doesn't match the
  // version, and leave the right data in the cache as well.
  cache.set(versioned('bag.json')!, new Response('old'));
  expect([await read(versioned('bag.json')!), await cache.get(versioned('bag.json')!)!.text()]).toEqual(['new', 'new']);

  // A file that was changed by hand or by a proxy matches no version. Its former copy is searched for only once.
  const changed = versioned('bag.json')!;
  cache.clear();
  write('bag.json', 'changed');
  expect([await read(changed), await read(changed)]).toEqual(['changed', 'changed']);
  expect(asked.slice(-4)).toEqual([changed, expect.stringContaining('former/'), changed, changed]);

  vi.unstubAllGlobals();
  page.fileVersions = undefined;
  rmSync(folder, { recursive: true });
});

test('a build leaves alone what no build has made, and keeps no copy of what it finds unchanged', () => {
  const folder = mkdtempSync(join(tmpdir(), 'versions-'));
  const made = join(folder, 'next');
  writeFileSync(made, 'file');
  writeFileSync(join(folder, 'robots.txt'), '');
  // The second build drops `b.json`, which moves to a former copy. The third changes nothing, so
  // `a.json` must gain no copy.
  for (const files of [['a.json', 'b.json'], ['a.json'], ['a.json']]) {
    const update = new Update(folder);
    // Every file is put from the same source, so this relies on `put` leaving `made` where it is.
    for (const file of files) update.put(file, made);
    update.finish(new Set(files));
  }
  const there = readdirSync(folder, { recursive: true }).filter((file) => /\.(json|txt)$/.test(String(file)));
  rmSync(folder, { recursive: true });
  expect(there.sort()).toEqual(['a.json', expect.stringMatching(/^former.+b\.json$/), 'robots.txt', 'versions.json']);
});
