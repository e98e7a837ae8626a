import { copyFileSync, existsSync, mkdirSync, readdirSync, rmSync, statSync, utimesSync } from 'node:fs';
import { basename } from 'node:path';
import { FORMER } from '@/boot/page/versions';
import { LIST, listedFiles } from './versions';

/** Milliseconds for which the pages that are open find the files that they began with. */
const KEPT = 7 * 86_400_000;

/** Keeps what a build is about to replace or remove: pages that are open ask for it by its version. */
export function former(folder: string): (path: string) => void {
  const versions = existsSync(`${folder}/${LIST}`) ? listedFiles(folder) : {};
  const root = `${folder}/${FORMER}`;
  for (const version of existsSync(root) ? readdirSync(root) : []) {
    if (statSync(`${root}/${version}`).mtimeMs < Date.now() - KEPT) rmSync(`${root}/${version}`, { recursive: true });
  }
  return (path) => {
    const version = versions[path];
    if (!version || !existsSync(`${folder}/${path}`)) return;
    const place = `${root}/${version}`;
    const copy = `${place}/${basename(path)}`;
    mkdirSync(place, { recursive: true });
    // After an interrupted build the file may be newer than its version, but then the copy is there.
    if (!existsSync(copy)) copyFileSync(`${folder}/${path}`, copy);
    const now = new Date();
    utimesSync(place, now, now);
  };
}
