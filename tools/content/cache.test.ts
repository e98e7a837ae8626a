import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { cacheFile, once, prune, STANDSTILL, store } from './cache';

const NAME = `test-${process.pid}`;
const LOCK = cacheFile(`${NAME}.lock`);
const isDone = () => existsSync(cacheFile(NAME));

afterEach(() => {
  for (const file of [cacheFile(NAME), LOCK]) rmSync(file, { force: true });
});

test('work that several want at once is done once', async () => {
  let times = 0;
  const work = async () => {
    times++;
    await new Promise((done) => setTimeout(done, 20));
    store(NAME, 'made');
  };
  await Promise.all(Array.from({ length: 5 }, () => once(NAME, isDone, work)));
  expect(times).toBe(1);
  expect(existsSync(LOCK)).toBe(false);
});

test('work of a process that was killed is taken over, and a failure frees its place', async () => {
  const { pid } = spawnSync(process.execPath, ['-e', '']);
  store(NAME, '');
  rmSync(cacheFile(NAME));
  writeFileSync(LOCK, String(pid));
  await expect(once(NAME, isDone, () => Promise.reject(new Error('no')))).rejects.toThrow('no');
  await once(NAME, isDone, async () => store(NAME, 'made'));
  expect(isDone()).toBe(true);
});

test('work that somebody has begun who stands still for this process is done anew', async () => {
  const waiting = process.ppid;
  vi.stubEnv(STANDSTILL, String(waiting));
  store(NAME, '');
  rmSync(cacheFile(NAME));
  writeFileSync(LOCK, String(waiting));
  await once(NAME, isDone, async () => store(NAME, 'made'));
  expect([isDone(), existsSync(LOCK)]).toEqual([true, true]);
  vi.unstubAllEnvs();
});

test('one checkout leaves what another has needed of late', () => {
  const folder = mkdtempSync(join(tmpdir(), 'cache-'));
  for (const name of ['needed', 'left']) {
    writeFileSync(join(folder, name), '');
    utimesSync(join(folder, name), 0, 0);
  }
  prune(folder, 10_000, new Set(['needed']));
  prune(folder, 10_000);
  expect(readdirSync(folder)).toEqual(['needed']);
  rmSync(folder, { recursive: true });
});
