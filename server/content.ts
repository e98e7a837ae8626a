import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, normalize, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { zipSync } from 'fflate';

/** Version of the resources inside the app, and of the newest copies on this server. */
export const PACKAGED_VERSION = 1;
export const CONTENT_VERSION = 2;

/** What operators change without a new app: only these have newer copies here. */
const HOT = /^resource\/config\//;

const RELEASES = 'korvanil_weixin/release_korvanil';
const RELEASE = `${RELEASES}/${CONTENT_VERSION}`;

/** Scripts of the client that an app brings and the content server could replace. */
const SCRIPTS = ['merger.min.js', 'figures.min.js', 'main.min.js'];

/** Asset folder of each kind of pack, by the folder in the pack's path. */
const PACK_FOLDERS: Readonly<Record<string, string>> = {
  ditu: 'assets/scene3',
  lg: 'assets/kvl_dragonbone',
  avt: 'assets/avatar_morvathel',
  eff: 'assets/eff',
  snd: 'sound_korvanil',
  ini: 'mapdata',
  mdu: 'module_zip_kvl',
};

const root = fileURLToPath(new URL('../build/content/', import.meta.url));

/** The name of the pack that a file of a folder belongs to. */
export function packOf(folder: string, file: string): string {
  const last = file.slice(file.lastIndexOf('/') + 1);
  const name = last.split(/[_.]/, 1)[0]!;
  if (folder !== PACK_FOLDERS.snd || last.includes('_')) return name;
  const letters = /^\D+(?=\d)/.exec(name)?.[0];
  return letters && letters !== 'jiemian' ? letters : name;
}

/** The pictures of a module, whether they come in its pack or by themselves. */
const atSource = (path: string): string => path.replace('/module_zip_kvl', '/module_korvanil');

function read(path: string): Uint8Array | null {
  const file = normalize(join(root, atSource(path)));
  if (!file.startsWith(root) || !existsSync(file) || !statSync(file).isFile()) return null;
  return readFileSync(file);
}

const slashed = (path: string): string => path.split(sep).join('/');

/** All files of a folder, also those further down. */
const list = (folder: string): string[] => {
  const path = join(root, atSource(folder));
  return existsSync(path) ? (readdirSync(path, { recursive: true }) as string[]).map(slashed) : [];
};

/** Resource paths with the version in which each last changed. */
export function versionList(): Record<string, string> {
  const files = list('').filter((path) => statSync(join(root, path)).isFile());
  const version = (path: string) => String(HOT.test(path) ? CONTENT_VERSION : PACKAGED_VERSION);
  return Object.fromEntries([...SCRIPTS, ...files].map((path) => [path, version(path)]));
}

/** The files of a pack by name: those in its own folder, or those beside it that belong to it. */
function packFiles(folder: string, pack: string): Record<string, Uint8Array> {
  const at = `resource/${folder}`;
  const own = list(`${at}/${pack}`).map((file) => [file, read(`${at}/${pack}/${file}`)] as const);
  const flat = list(at).filter((file) => packOf(folder, file) === pack);
  const found = [...own, ...flat.map((file) => [file, read(`${at}/${file}`)] as const)];
  return Object.fromEntries(found.filter((entry): entry is [string, Uint8Array] => entry[1] !== null));
}

/** A file as the host finds it after unpacking: `assets/eff/1203/1203_1.png` is packaged without the pack's folder. */
function unpacked(path: string): Uint8Array | null {
  const folder = Object.values(PACK_FOLDERS).find((one) => path.startsWith(`resource/${one}/`)) ?? '';
  const [pack, ...file] = path.slice(`resource/${folder}/`.length).split('/');
  return folder && packOf(folder, file.join('/')) === pack ? read(`resource/${folder}/${file.join('/')}`) : null;
}

/** The content server: packaged files, the version list, newer copies and zip packs. Null for what isn't there. */
export function contentFile(path: string): Uint8Array | string | null {
  if (path === `${RELEASE}/${CONTENT_VERSION}.json`) return JSON.stringify(versionList());
  // The asset server has the resource folder under a name of its own.
  if (!path.startsWith(`${RELEASE}/`)) return read(path) ?? read(path.replace(/^pallo_res\//, 'resource/'));
  const inner = path.slice(RELEASE.length + 1);
  const [, kind = '', pack = ''] = /^(\w+)\/([\w-]+)\.zip$/.exec(inner) ?? [];
  const folder = PACK_FOLDERS[kind];
  if (!folder) return read(inner) ?? unpacked(inner);
  const files = packFiles(folder, pack);
  return Object.keys(files).length ? zipSync(files, { level: 0 }) : null;
}
