/*
 * Tries the locks and the pruning of the cache on real files. A lock is a file with the id of its
 * holder, and its time is the last sign of life, so the tests play other processes by writing such
 * files and setting their times.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readdirSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { cacheFile, once, prune, STANDSTILL, store } from './cache';

/**
 * The process id keeps test runs side by side off each other's files.
 */
const NAME = `test-${process.pid}`;
const LOCK = cacheFile(`${NAME}.lock`);
const isDone = () => existsSync(cacheFile(NAME));

// A file left here would count as done in the next test, and a lock would hold it up.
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
  // The first call takes the lock; the other four find a holder that runs, and look again until
  // the file is there.
  await Promise.all(Array.from({ length: 5 }, () => once(NAME, isDone, work)));
  expect(times).toBe(1);
  expect(existsSync(LOCK)).toBe(false);
});

test('work of a process that was killed is taken over, and a failure frees its place', async () => {
  // The process has ended when this returns, so its id stands for a holder that was killed.
  const { pid } = spawnSync(process.execPath, ['-e', '']);
  // Storing makes the cache folder if there is none, without which the lock couldn't be written;
  // the file itself must go, or the work would count as done.
  store(NAME, '');
  rmSync(cacheFile(NAME));
  writeFileSync(LOCK, String(pid));
  await expect(once(NAME, isDone, () => Promise.reject(new Error('no')))).rejects.toThrow('no');
  await once(NAME, isDone, async () => store(NAME, 'made'));
  expect(isDone()).toBe(true);
});

// An hour either way is far more than the 45 seconds of silence allowed. The ids belong to running
// processes, or read as 0 when empty, so the lock's time alone can free it; the timeout fails a
// test that waits instead.
test.each([
  ['id is that of another process now', process.ppid, -1],
  ['id is that of this process now', process.pid, -1],
  ['id was never written', '', -1],
  ['clock was ahead', process.ppid, 1],
])('work that was interrupted is taken over when the %s', { timeout: 5000 }, async (_, holder, hours) => {
  store(NAME, '');
  rmSync(cacheFile(NAME));
  writeFileSync(LOCK, String(holder));
  const time = Date.now() / 1000 + 3600 * hours;
  utimesSync(LOCK, time, time);
  await once(NAME, isDone, async () => store(NAME, 'made'));
  expect(isDone()).toBe(true);
});

test('work that takes long gives signs of life', async () => {
  const begun = Date.now();
  await once(NAME, isDone, async () => {
    // Sets the lock back to 1970 while the work runs, so a time after the start can come from a
    // beat alone.
    utimesSync(LOCK, 0, 0);
    await vi.waitFor(() => expect(statSync(LOCK).mtimeMs).toBeGreaterThan(begun), 10_000);
    store(NAME, 'made');
  });
});

test('work that somebody has begun who stands still for this process is done anew', async () => {
  const waiting = process.ppid;
  vi.stubEnv(STANDSTILL, String(waiting));
  store(NAME, '');
  rmSync(cacheFile(NAME));
  writeFileSync(LOCK, String(waiting));
  await once(NAME, isDone, async () => store(NAME, 'made'));
  // The lock is still there because it belongs to the other process: the work was done without
  // taking it.
  expect([isDone(), existsSync(LOCK)]).toEqual([true, true]);
  vi.unstubAllEnvs();
});

test('one checkout leaves what another has needed of late', () => {
  const folder = mkdtempSync(join(tmpdir(), 'cache-'));
  for (const name of ['needed', 'left']) {
    writeFileSync(join(folder, name), '');
    utimesSync(join(folder, name), 0, 0);
  }
  // Both files date from 1970. The first call renews the needed one and removes the other; the
  // second needs nothing, but finds the renewed file younger than ten seconds.
  prune(folder, 10_000, new Set(['needed']));
  prune(folder, 10_000);
  expect(readdirSync(folder)).toEqual(['needed']);
  rmSync(folder, { recursive: true });
});
