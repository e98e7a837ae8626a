import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { tryUse } from '@/core/registry';
import { clock } from '@/engine/clock';
import { FIGURES_SCRIPT, GAME_SCRIPT } from '../page/scripts';
import { page } from '../page/values';
import { versioned } from '../page/versions';

/** What an address is, and so where it is fetched from. */
const UrlKind = {
  /** Complete addresses, and files that are never mapped. */
  parse_URL_full: 0,
  parse_URL_noControl: 1,
  /** Outside of the resource folder. */
  parse_URL_outControl: 2,
  /** Without a version list: a resource, the game module. */
  parse_URL_noLib: 3,
  parse_URL_des_noLib: 4,
  /** The game module inside the app, and a newer copy. */
  parse_URL_des_asset: 5,
  parse_URL_des_cdn: 6,
  /** In the folder of a pack: maps and others, without a version list and with one. */
  parse_URL_onlyZipMap: 7,
  parse_URL_onlyZip: 8,
  parse_URL_chZipMap: 9,
  parse_URL_chZip: 10,
  /** Any other resource beside a version list. */
  parse_URL_hotUp: 11,
} as const;

const FULL = ['blob:', 'http'];
const NEVER_MAPPED = ['jsonVersion.txt', 'resource/config/ver_app.json'];
const MAPS = 'assets/scene3/';
/** Folders that packs fill; maps first. */
const PACKS = [
  MAPS,
  'assets/kvl_dragonbone/',
  'assets/eff/',
  'assets/avatar_morvathel/',
  'mapdata/',
  'module_zip_kvl/',
] as const;

const info = (): WebParamInfo => WebParamInfo.getInfo();
const afterFirst = (text: string, part: string): string => text.slice(text.indexOf(part) + part.length);
const withoutQuery = (url: string): string => url.split('?', 1)[0]!;
const versionOf = (key: string): number => Number.parseInt(String(info().baseVLib?.[key]), 10);
const lists = (key: string): boolean => Object.hasOwn(info().baseVLib ?? {}, key);

/** The path below the resource folder, without a query. */
export const subPath = (url: string): string => withoutQuery(afterFirst(url, 'resource/'));
export const fileOf = (url: string): string => withoutQuery(url.slice(url.lastIndexOf('/') + 1));
export const fileNameOf = (url: string): string => url.slice(url.lastIndexOf('/') + 1).split('.', 1)[0]!;

/** The content server has a newer copy than the app. */
export const hasNewer = (key: string): boolean => lists(key) && versionOf(key) > Number(info().appRVersion);
export const served = (path: string): string => `${info().assetCnd}resource/${path}`;
export const packaged = (path: string): string => info().assetsUrl + path;
export const packFolder = (url: string): number => PACKS.findIndex((folder) => url.includes(folder));

/** The address of the newest copy, which no cache answers with an older one. */
const fresh = (url: string): string => info().gameUrl + (versioned(url) ?? `${url}?${clock.wall()}`);

const SCRIPTS = [GAME_SCRIPT, FIGURES_SCRIPT];

/** The scripts inside the app lie beside its resource folder. */
const packagedScript = (name: string): string =>
  info().releaseType === 'ios' ? name : (page.assetsUrl ?? '').replace(/resource\/$/, '') + name;

/** The pack folder that the host fills: all kinds, or maps alone; -1 for none. */
function runningPack(url: string): number {
  const host = tryUse('ConfigUtil');
  if (!host?.resExtra_start) return -1;
  if (host.stateVer_zipRes) return packFolder(url);
  return host.stateVer_zipMap && url.includes(MAPS) ? 0 : -1;
}

export function kindOf(url: string): number {
  if (FULL.some((start) => url.startsWith(start))) return UrlKind.parse_URL_full;
  if (NEVER_MAPPED.some((name) => url.includes(name))) return UrlKind.parse_URL_noControl;
  const listed = info().baseVLib !== null;
  if (SCRIPTS.includes(url)) {
    if (!listed) return UrlKind.parse_URL_des_noLib;
    return hasNewer(url) ? UrlKind.parse_URL_des_cdn : UrlKind.parse_URL_des_asset;
  }
  if (!url.includes('resource/')) return UrlKind.parse_URL_outControl;
  const pack = runningPack(url);
  if (pack < 0) return listed ? UrlKind.parse_URL_hotUp : UrlKind.parse_URL_noLib;
  if (listed) return pack ? UrlKind.parse_URL_chZip : UrlKind.parse_URL_chZipMap;
  return pack ? UrlKind.parse_URL_onlyZip : UrlKind.parse_URL_onlyZipMap;
}

const newest = (path: string): string => (hasNewer(`resource/${path}`) ? served(path) : packaged(path));

/** The pack-aware rule: newer copies and packs come from the content base, the rest from the app. */
export function pickUrl(url: string, log = false): string {
  const kind = kindOf(url);
  switch (kind) {
    case UrlKind.parse_URL_full:
      return url;
    case UrlKind.parse_URL_noControl:
      if (log) console.log(`= > [GameLoad] will to no control :${url}`);
      return url;
    case UrlKind.parse_URL_outControl:
      return (page.assetsUrl || info().assetsUrl) + url;
    case UrlKind.parse_URL_noLib:
    case UrlKind.parse_URL_des_noLib:
      return fresh(url);
    case UrlKind.parse_URL_des_asset:
      return packagedScript(url);
    case UrlKind.parse_URL_des_cdn:
      return info().assetCnd + url;
    case UrlKind.parse_URL_onlyZipMap:
    case UrlKind.parse_URL_onlyZip:
      return served(subPath(url));
    case UrlKind.parse_URL_chZipMap:
      return tryUse('ConfigUtil')?.sdk_canzip_map ? served(subPath(url)) : newest(subPath(url));
    case UrlKind.parse_URL_chZip:
      return fromPack(url, log);
    default:
      return newest(subPath(url));
  }
}

function fromPack(url: string, log: boolean): string {
  const path = subPath(url);
  const inner = url.split(PACKS[packFolder(url)]!, 2)[1]!;
  const unpacked = inner.indexOf('/') > 0;
  const result = unpacked ? served(path) : newest(path);
  if (log) {
    const way = unpacked ? 'zipUse' : hasNewer(`resource/${path}`) ? 'hotUp' : 'checkLib';
    const started = tryUse('ConfigUtil')?.resExtra_start;
    console.log(`= > [GameLoad] ver2 pick resExtra:${started}| 种类:${UrlKind.parse_URL_chZip}|${way}|${result}`);
  }
  return result;
}

/** On a mini-game host every resource lies in the folder of its version. */
export function miniGameUrl(url: string): string {
  if (!url.includes('resource/')) return url;
  const version = page.verLib?.[`resource/${subPath(url)}`] ?? '0';
  return `${page.baseUrl ?? ''}${version}/${url}`;
}

/** The rule without packs other than maps; `untouched` names files that stay as they are. */
export function plainUrl(url: string, untouched: readonly string[] | null): string {
  if (FULL.some((start) => url.startsWith(start))) return url;
  if (untouched?.some((name) => url.includes(name))) {
    console.log(`= > [GameLoad] 跳过的文档 ${url}`);
    return url;
  }
  if (!url.includes('resource/') && !SCRIPTS.includes(url)) return (page.assetsUrl || info().assetsUrl) + url;
  if (!info().baseVLib) return fresh(url);
  // Here, unlike in the other rule, a version that isn't a number counts as newer.
  const isOld = (key: string) => versionOf(key) <= Number(info().appRVersion);
  const script = SCRIPTS.find((name) => url.includes(name));
  if (script) return !lists(script) || isOld(script) ? packagedScript(script) : info().assetCnd + url;
  const path = subPath(url);
  if (tryUse('ConfigUtil')?.sdk_canzip_map && url.includes(MAPS)) return served(path);
  const key = `resource/${path}`;
  if (!lists(key)) return url;
  return isOld(key) ? packaged(path) : served(path);
}
