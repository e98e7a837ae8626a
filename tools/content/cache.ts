import { createHash, randomUUID } from 'node:crypto';
import {
  existsSync,
  linkSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimes,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { CACHE } from './paths';

const HASH_LENGTH = 32;
/** Milliseconds for which what nobody needs any longer stays: other checkouts may need it, or the next change. */
const KEPT = 4 * 3_600_000;
/** Milliseconds between two looks at what another process is making. */
const PAUSE = 50;
/** Milliseconds between two signs of life from whoever holds a lock. */
const BEAT = 1000;
/**
 * Milliseconds without one after which a lock is taken over. Painting a map holds them up, for a third of this on a busy
 * machine; should it ever take longer, the map is painted twice.
 */
const SILENCE = 45_000;

export const hashOf = (data: string | Uint8Array): string =>
  createHash('sha256').update(data).digest('hex').slice(0, HASH_LENGTH);

export const cacheFile = (name: string): string => join(CACHE, name);

function writeAside(data: string | Uint8Array): string {
  mkdirSync(CACHE, { recursive: true });
  const file = cacheFile(`${randomUUID()}.tmp`);
  try {
    writeFileSync(file, data);
  } catch (error) {
    // Remove what was written: on a full disk it would take the last room.
    rmSync(file, { force: true });
    throw error;
  }
  return file;
}

/** Atomic: whoever reads the cache never sees half a file, and an end at any moment leaves it sound. */
export function store(name: string, data: string | Uint8Array): void {
  renameSync(writeAside(data), cacheFile(name));
}

function isRunning(process_: number): boolean {
  try {
    process.kill(process_, 0);
    return true;
  } catch (error) {
    // EPERM: the process runs, but belongs to another user.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

/** The process that holds the lock; 0 when it has just let go. */
function holderOf(lock: string): number {
  try {
    return Number(readFileSync(lock, 'utf8'));
  } catch {
    return 0;
  }
}

function take(lock: string): boolean {
  const own = writeAside(String(process.pid));
  try {
    linkSync(own, lock);
    return true;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    return false;
  } finally {
    rmSync(own);
  }
}

/** Whether nobody works under the lock any longer, whoever has its holder's id by now. Clocks may have been set back. */
function isSilent(lock: string): boolean {
  const { mtimeMs } = statSync(lock, { throwIfNoEntry: false }) ?? {};
  return mtimeMs !== undefined && Math.abs(Date.now() - mtimeMs) > SILENCE;
}

/** Environment variable with the id of a process that stands still until this one ends: never wait for its locks. */
export const STANDSTILL = 'CONTENT_STANDSTILL';

/** Works unless it is done. While another process works under that name, waits for it. */
export async function once(name: string, isDone: () => boolean, work: () => Promise<void>): Promise<void> {
  const lock = cacheFile(`${name}.lock`);
  while (!isDone()) {
    if (take(lock)) {
      const beating = setInterval(() => utimes(lock, new Date(), new Date(), () => {}), BEAT);
      try {
        if (!isDone()) await work();
      } finally {
        clearInterval(beating);
        rmSync(lock, { force: true });
      }
      return;
    }
    const holder = holderOf(lock);
    if (holder && holder === Number(process.env[STANDSTILL])) {
      await work();
      return;
    }
    // The process was killed and has left its lock. When two take it over at once, both work: that does no harm.
    if ((holder && !isRunning(holder)) || isSilent(lock)) rmSync(lock, { force: true });
    else await setTimeout(PAUSE);
  }
}

/** Removes files of a cache that nobody has needed for that long. */
export function prune(folder: string, age = KEPT, needed: ReadonlySet<string> = new Set()): void {
  const now = new Date();
  const last = now.getTime() - age;
  for (const name of existsSync(folder) ? readdirSync(folder) : []) {
    const file = join(folder, name);
    const { mtimeMs } = statSync(file, { throwIfNoEntry: false }) ?? {};
    if (mtimeMs === undefined) continue;
    // What is needed counts as new: another checkout that needs it no longer must not take it away.
    if (needed.has(name)) utimesSync(file, now, now);
    else if (mtimeMs < last) rmSync(file, { force: true });
  }
}
