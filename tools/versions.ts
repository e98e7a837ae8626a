import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { posix } from 'node:path';
import { FORMER, versionOf } from '@/boot/page/versions';
import { LAUNCH_SCRIPT } from './pages';

export const LIST = 'versions.json';
/** What apps ask for, which has versions of its own. */
export const RELEASES = 'korvanil_weixin/release_korvanil';
/** These are asked for at each visit: pages, and what operators set without a new build. */
const UNLISTED = new RegExp(`\\.html$|^(settings\\.js|${LIST})$|^(${RELEASES}|${FORMER})/`);
type Versions = Record<string, Record<string, string>>;
/** Bytes. */
const LARGE = 20_000;

/**
 * Lists the versions of all files that a build has made, and has its pages use them: with its version in its address, a file
 * stays in the browser's cache until a build changes it.
 */
export function listVersions(folder: string, made?: ReadonlySet<string>): void {
  const dataOf = (name: string) => readFileSync(`${folder}/${name}`);
  /** For what asks for files before it knows the list. */
  const addVersions = (to: string, files: readonly string[]) => {
    let text = readFileSync(`${folder}/${to}`, 'utf8');
    for (const file of files) text = text.replaceAll(file, `${file}?${versionOf(dataOf(file))}`);
    writeFileSync(`${folder}/${to}`, text);
  };
  const names = (readdirSync(folder, { recursive: true }) as string[])
    .map((name) => name.replaceAll('\\', '/'))
    .filter((name) => made?.has(name) ?? true)
    .sort();
  const launch = names.filter((name) => name === LAUNCH_SCRIPT);
  const pictures = names.filter((name) => /^[^/]+\.(png|jpg)$/.test(name));
  for (const name of launch) addVersions(name, pictures);

  const versions: Versions = {};
  /** The first file with that data, of those that are worth an address of their own. */
  const first = new Map<string, string>();
  for (const name of names) {
    const file = statSync(`${folder}/${name}`);
    if (UNLISTED.test(name) || !file.isFile()) continue;
    const { dir, base } = posix.parse(name);
    const data = dataOf(name);
    const version = versionOf(data);
    const hash = createHash('sha256').update(data).digest('hex');
    const twin = first.get(hash);
    if (!twin && file.size > LARGE) first.set(hash, name);
    (versions[dir] ??= {})[base] = twin ? `${twin}?${version}` : version;
  }
  writeFileSync(`${folder}/${LIST}`, JSON.stringify(versions));
  for (const name of names.filter((one) => one.endsWith('.html'))) {
    const page = readFileSync(`${folder}/${name}`, 'utf8');
    writeFileSync(`${folder}/${name}`, page.replace('class="player"', `class="player" data-versions="${LIST}"`));
    addVersions(name, launch);
  }
}

/** The files of a built client with their versions, by path. */
export function listedFiles(folder: string): Record<string, string> {
  const versions = JSON.parse(readFileSync(`${folder}/${LIST}`, 'utf8')) as Versions;
  return Object.fromEntries(
    Object.entries(versions).flatMap(([dir, files]) =>
      Object.entries(files).map(([file, version]) => [posix.join(dir, file), version.split('?').pop()!]),
    ),
  );
}
