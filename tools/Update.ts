import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { basename, dirname } from 'node:path';
import { FORMER } from '@/boot/page/versions';
import { LIST, listedFiles, listVersions } from './versions';

/** Milliseconds for which the pages that are open find the files that they began with. */
const KEPT = 7 * 86_400_000;

/** A new build in the folder of an earlier one. Pages that are open ask for what it replaces or removes by its version. */
export class Update {
  private readonly former: Readonly<Record<string, string>>;

  constructor(private readonly folder: string) {
    this.former = existsSync(`${folder}/${LIST}`) ? listedFiles(folder) : {};
    const root = `${folder}/${FORMER}`;
    for (const version of existsSync(root) ? readdirSync(root) : []) {
      if (statSync(`${root}/${version}`).mtimeMs < Date.now() - KEPT) rmSync(`${root}/${version}`, { recursive: true });
    }
  }

  /** Puts a file in its place, unless the same one lies there. */
  put(path: string, file: string): void {
    const place = `${this.folder}/${path}`;
    if (existsSync(place) && readFileSync(place).equals(readFileSync(file))) return;
    this.keep(path);
    mkdirSync(dirname(place), { recursive: true });
    copyFileSync(file, place);
  }

  /** Removes what an earlier build has listed and this one hasn't made, and lists the new one. Other files are the operator's. */
  finish(made: ReadonlySet<string>): void {
    for (const path of Object.keys(this.former)) {
      if (made.has(path)) continue;
      this.keep(path);
      rmSync(`${this.folder}/${path}`, { force: true });
    }
    listVersions(this.folder, made);
  }

  private keep(path: string): void {
    const version = this.former[path];
    if (!version || !existsSync(`${this.folder}/${path}`)) return;
    const place = `${this.folder}/${FORMER}/${version}`;
    const copy = `${place}/${basename(path)}`;
    mkdirSync(place, { recursive: true });
    // After an interrupted build the file may be newer than its version, but then the copy is there.
    if (!existsSync(copy)) copyFileSync(`${this.folder}/${path}`, copy);
    const now = new Date();
    utimesSync(place, now, now);
  }
}
