import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { CACHE } from './paths';

const HASH_LENGTH = 32;
const running = new Map<string, Promise<Buffer>>();

export const hashOf = (data: string | Uint8Array): string =>
  createHash('sha256').update(data).digest('hex').slice(0, HASH_LENGTH);

export const cacheFile = (name: string): string => join(CACHE, name);

/** Atomic: another build that shares the cache never sees half a file. */
export function store(name: string, data: string | Uint8Array): void {
  mkdirSync(CACHE, { recursive: true });
  const temporary = cacheFile(`${randomUUID()}.tmp`);
  writeFileSync(temporary, data);
  renameSync(temporary, cacheFile(name));
}

/** The cache file of that name, made first if it is missing. */
export async function cached(name: string, make: () => Promise<Uint8Array>): Promise<Buffer> {
  if (existsSync(cacheFile(name))) return readFileSync(cacheFile(name));
  const result =
    running.get(name) ??
    make().then((data) => {
      store(name, data);
      running.delete(name);
      return Buffer.from(data);
    });
  running.set(name, result);
  return result;
}
