import {
  copyFileSync,
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';
import { type Zippable, zipSync } from 'fflate';
import { PACK_FOLDERS, packOf } from '#server/content';
import { LIST, listedFiles, RELEASES } from './versions';

/**
 * What the shells of apps ask a web server for, beside the files that the app brings: a list that names the release in
 * which each file last changed, the files that have changed since the first, and packs.
 */

/** The launch page asks for this release unless the shell names another, whose files count as those of the one before. */
const FIRST = 2;
const PACKAGED = String(FIRST - 1);
/** The former release stays until the next is there: an interrupted build must not begin to count anew. */
const UNFINISHED = 'next';
/** Walk grids, without which an app shows no map. For any other pack that stays away it has a copy inside. */
const NEEDED = ['ini'];
/** These take as much room as a third of the build. Pictures of modules aren't among them: they come one by one. */
const LARGE = ['ditu', 'lg', 'avt', 'eff', 'snd'];
/** What deflating wouldn't make smaller. */
const DENSE = /\.(png|jpg|mp3)$/;

export interface Release {
  number: number;
  /** The release in which each file last changed. */
  list: Readonly<Record<string, string>>;
  /** What the files were like. */
  files: Readonly<Record<string, string>>;
}

/** The newest release in that folder; null before the first. */
export function lastRelease(folder: string): Release | null {
  const releases = `${folder}/${RELEASES}`;
  if (!existsSync(releases)) return null;
  const numbers = readdirSync(releases).filter((name) => name !== UNFINISHED);
  if (!numbers.length) return null;
  const number = Math.max(...numbers.map(Number));
  const root = `${releases}/${number}`;
  return { number, list: JSON.parse(readFileSync(`${root}/${number}.json`, 'utf8')), files: listedFiles(root) };
}

/** Puts pages and scripts into a build. What its operator has set stays. */
export function copyClient(from: string, to: string): void {
  const isSet = existsSync(`${to}/settings.js`);
  cpSync(from, to, { recursive: true, filter: (file) => !(isSet && file.endsWith('settings.js')) });
}

function write(file: string, data: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, data);
}

/** Writes the release of a built client, which is a new one if a file has changed since the last. Answers its number. */
export function writeRelease(folder: string, last: Release | null, withPacks: boolean): number {
  const files = listedFiles(folder);
  const paths = Object.keys(files);
  const hasChanged = (path: string) => last !== null && files[path] !== last.files[path];
  const number = last ? last.number + Number(paths.some(hasChanged)) : FIRST;
  const root = `${folder}/${RELEASES}/${UNFINISHED}`;
  rmSync(root, { recursive: true, force: true });
  const list = paths.map((path) => [path, hasChanged(path) ? String(number) : (last?.list[path] ?? PACKAGED)] as const);
  write(`${root}/${number}.json`, JSON.stringify(Object.fromEntries(list)));
  for (const [path, version] of list) {
    if (version === PACKAGED) continue;
    mkdirSync(dirname(`${root}/${path}`), { recursive: true });
    copyFileSync(`${folder}/${path}`, `${root}/${path}`);
  }
  for (const kind of withPacks ? [...NEEDED, ...LARGE] : NEEDED) writePacks(folder, root, paths, kind);
  copyFileSync(`${folder}/${LIST}`, `${root}/${LIST}`);
  rmSync(`${folder}/${RELEASES}/${number}`, { recursive: true, force: true });
  renameSync(root, `${folder}/${RELEASES}/${number}`);
  if (last && last.number !== number) rmSync(`${folder}/${RELEASES}/${last.number}`, { recursive: true });
  return number;
}

function writePacks(folder: string, root: string, paths: readonly string[], kind: string): void {
  const place = PACK_FOLDERS[kind]!;
  const at = `resource/${place}/`;
  const packs: Record<string, Zippable> = {};
  for (const path of paths) {
    if (!path.startsWith(at)) continue;
    const file = path.slice(at.length);
    const pack = packOf(place, file);
    const level = DENSE.test(file) ? 0 : 9;
    (packs[pack] ??= {})[file.replace(`${pack}/`, '')] = [readFileSync(`${folder}/${path}`), { level }];
  }
  for (const [pack, files] of Object.entries(packs)) write(`${root}/${kind}/${pack}.zip`, zipSync(files));
}
