import { zipSync } from 'fflate';

type Data = Uint8Array | null;

/** The files that the client can load, by their paths below the content root. */
export interface ContentFiles {
  /** Waits until it is known which files there are. */
  open(): Promise<unknown>;
  has(path: string): boolean;
  paths(): Iterable<string>;
  /** Null for what there isn't; a promise for what has to be made first. */
  read(path: string): Data | Promise<Data>;
  /** Makes it on the spot if need be, and lets everything else wait. */
  readNow(path: string): Data;
}

declare global {
  /** Global, to outlast module resets of tests. */
  var contentFiles: ContentFiles;
}

/** Version of the resources inside the app, and of the newest copies on this server. */
const PACKAGED_VERSION = 1;
const CONTENT_VERSION = 2;

/** What operators change without a new app: only these have newer copies here. */
const HOT = /^resource\/config\//;

const RELEASES = 'korvanil_weixin/release_korvanil';
const RELEASE = `${RELEASES}/${CONTENT_VERSION}`;

/** Scripts of the client that an app brings and the content server could replace. */
const SCRIPTS = ['merger.min.js', 'figures.min.js', 'main.min.js'];

/** Asset folder of each kind of pack, by the folder in the pack's path. */
export const PACK_FOLDERS: Readonly<Record<string, string>> = {
  ditu: 'assets/scene3',
  lg: 'assets/kvl_dragonbone',
  avt: 'assets/avatar_morvathel',
  eff: 'assets/eff',
  snd: 'sound_korvanil',
  ini: 'mapdata',
  mdu: 'module_zip_kvl',
};

/** Each folder in these is a pack; the files of the others lie side by side. */
const SORTED = [PACK_FOLDERS.ditu, PACK_FOLDERS.mdu];

/** The name of the pack that a file of a folder belongs to. */
export function packOf(folder: string, file: string): string {
  if (SORTED.includes(folder)) return file.split('/', 1)[0]!;
  const last = file.slice(file.lastIndexOf('/') + 1);
  const name = last.split(/[_.]/, 1)[0]!;
  if (folder !== PACK_FOLDERS.snd || last.includes('_')) return name;
  const letters = /^\D+(?=\d)/.exec(name)?.[0];
  return letters && letters !== 'jiemian' ? letters : name;
}

/** The pictures of a module, whether they come in its pack or by themselves. */
const atSource = (path: string): string => path.replace('/module_zip_kvl', '/module_korvanil');

/** Resource paths with the version in which each last changed. */
function versionList(): Record<string, string> {
  const version = (path: string) => String(HOT.test(path) ? CONTENT_VERSION : PACKAGED_VERSION);
  return Object.fromEntries([...SCRIPTS, ...contentFiles.paths()].map((path) => [path, version(path)]));
}

function zipPack(folder: string, pack: string): null | Promise<Uint8Array> {
  const at = atSource(`resource/${folder}/`);
  const files = [...contentFiles.paths()].filter((path) => path.startsWith(at)).map((path) => path.slice(at.length));
  const own = files.filter((file) => packOf(folder, file) === pack);
  if (!own.length) return null;
  const read = async (file: string) => [file.replace(`${pack}/`, ''), await contentFiles.read(at + file)] as const;
  return Promise.all(own.map(read)).then((found) =>
    zipSync(Object.fromEntries(found.filter((entry): entry is [string, Uint8Array] => entry[1] !== null)), {
      level: 0,
    }),
  );
}

/** A file as the host finds it after unpacking: `assets/eff/1203/1203_1.png` is packaged without the pack's folder. */
function packed(path: string): string {
  const folder = Object.values(PACK_FOLDERS).find((one) => path.startsWith(`resource/${one}/`)) ?? '';
  const [pack, ...file] = path.slice(`resource/${folder}/`.length).split('/');
  return folder && packOf(folder, file.join('/')) === pack ? `resource/${folder}/${file.join('/')}` : path;
}

/**
 * The content server: packaged files, the version list, newer copies and zip packs. Null for what isn't there; a promise
 * for what has to be made first.
 */
export function contentFile(path: string): Data | string | Promise<Data> {
  if (path === `${RELEASE}/${CONTENT_VERSION}.json`) return JSON.stringify(versionList());
  const inner = path.startsWith(`${RELEASE}/`) ? path.slice(RELEASE.length + 1) : path;
  const [, kind = '', pack = ''] = (inner !== path && /^(\w+)\/([\w-]+)\.zip$/.exec(inner)) || [];
  const folder = PACK_FOLDERS[kind];
  if (folder) return zipPack(folder, pack);
  const names = inner === path ? [path] : [inner, packed(inner)].map(atSource);
  const name = names.find((one) => contentFiles.has(one));
  return name === undefined ? null : contentFiles.read(name);
}
