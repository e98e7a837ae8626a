/*
 * Joins a root, a folder, an optional pack folder and a file name into the address of a resource.
 * The root comes from `WebParamInfo`: the assets root, the base address or the content server.
 * Where zip packs apply, the host's facility names the folder, and for sounds and window pictures
 * a newer copy on the content server overrides the packed address. Settings and packs are read at
 * each call, so the same arguments can give another address after a pack has landed.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, tryUse } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { isNewer } from '../shared/packs';

type Id = number | string;

/** Endings of a skeletal animation's files by index: data, atlas, picture, data as JSON, compressed picture. */
const TAILS = ['', '_ske.dbbin', '_tex.json', '_tex.png', '_ske.json', '_tex_p.ktx'];
/**
 * The folder prefixes end in a slash because the parts are joined without a separator.
 */
const AVATARS = 'assets/avatar_morvathel/';
const SKELETONS = 'assets/kvl_dragonbone/';
const EFFECTS = 'assets/eff/';
const SOUNDS = 'sound_korvanil/';

/**
 * The root has to end in a slash, as 'app/' does, since the path follows it directly.
 */
const asset = (path: string): string => WebParamInfo.getInfo().assetsUrl + path;
/**
 * Adds 'resource/' itself, so a caller can hand the same path to this and to `isNewer`.
 */
const served = (path: string): string => `${WebParamInfo.getInfo().assetCnd}resource/${path}`;
/** The zip packs, once the host's facility has started. */
const packs = () => (tryUse('ConfigUtil')?.resExtra_start ? tryUse('ResExtra') : undefined);
/** Kind 0 is the picture, any other its description. */
const extension = (kind: number): string => (kind === 0 ? '.png' : '.json');
/**
 * '80001' becomes '80001/'. Undefined (packs not started) and false (no pack for this file) both
 * add nothing, which leaves the address of the loose file.
 */
const inPack = (pack: string | false | undefined): string => (pack ? `${pack}/` : '');

/** Forms the addresses of every kind of resource. */
export class UrlManager {
  static getItemIconUrl(id: Id): string {
    return asset(`icon_korvanil/${id}.png`);
  }

  static getItemIconUrl_110(id: Id): string {
    return asset(`icon_korvanil_110/${id}.png`);
  }

  static getItemSmallIconUrl(id: Id): string {
    return asset(`icon_korvanil_suoxiao/${id}.png`);
  }

  /**
   * An item without a config row or a `displayid` gets the address of icon 0 instead of failing.
   */
  static getItemIconUrlByItemConfigId(itemId: Id): string {
    return UrlManager.getItemIconUrl(LocalConfig.getItemLInfo(itemId)?.displayid ?? 0);
  }

  /**
   * Kind 0 of avatar 1050 in pack '1050' gives '1050/1050.png' below the avatar folder; without a
   * pack the middle folder is absent.
   */
  static getAvatar(id: Id, kind: number): string {
    const pack = packs()?.zipUrl_avt(String(id), extension(kind));
    return asset(AVATARS + inPack(pack) + id + extension(kind));
  }

  static getAvatarXml(id: Id): string {
    return asset(`${AVATARS}${id}.xml`);
  }

  /** Empty for a tail that doesn't exist. */
  static getDragonbone(name: string, tail: number): string {
    // An unknown tail must stop here, before the pack is asked for and a name without an ending is
    // joined to the root.
    const ending = UrlManager.getDragonboneTail(tail);
    if (!ending) return '';
    const pack = packs()?.zipUrl_ske(name, ending);
    // Only a pack name that begins with a digit counts as a folder; for others, such as 'CHUANG',
    // the file is addressed directly in the skeleton folder.
    return asset(SKELETONS + inPack(pack && /^\d/.test(pack) ? pack : false) + name + ending);
  }

  static getDragonWeapon(name: string, tail: number): string {
    return UrlManager.getDragonbone(name, tail);
  }

  static getDragonboneTail(tail: number): string {
    return TAILS[tail] ?? '';
  }

  /**
   * Effects start from `baseUrl`, not from the assets root as avatars and skeletons do.
   */
  static getEffectJson(id: Id, kind: number): string {
    const pack = packs()?.zipUrl_eff(String(id), extension(kind));
    return WebParamInfo.getInfo().baseUrl + EFFECTS + inPack(pack) + id + extension(kind);
  }

  static getParticleJson(id: Id, kind: number): string {
    return `${WebParamInfo.getInfo().baseUrl}assets/particle/${id}${extension(kind)}`;
  }

  static getMView_Skin(folder: string, file: string): string {
    const path = `${folder}/${GetTextUtil.checkPng(folder, file)}`;
    // The packed folder is used only while no newer loose copy is listed. The check takes the
    // loose path, under 'module_korvanil', not the one in the packed folder.
    const packed = tryUse('ConfigUtil')?.sdk_canzip_mdu && !isNewer(`module_korvanil/${path}`);
    return packed ? served(`module_zip_kvl/${path}`) : asset(`module_korvanil/${path}`);
  }

  static getSoundUrl(name: string, ending = 'mp3'): string {
    const file = `${name}.${ending}`;
    // Comes before the packs, so that a newer loose file wins over the older one inside a pack.
    // Packed sounds are read from the content server too; only the last fallback uses the assets
    // root.
    if (isNewer(SOUNDS + file)) return served(SOUNDS + file);
    const pack = packs()?.zipUrl_snd(name, `.${ending}`);
    return pack ? served(`${SOUNDS}${pack}/${file}`) : asset(SOUNDS + file);
  }

  static useSoundUrl_hotUp(name: string, ending = 'mp3'): boolean {
    return isNewer(`${SOUNDS}${name}.${ending}`);
  }

  static getSkillIcon(name: string): string {
    return asset(`skill/${name}.png`);
  }

  static getBossIcon(id: Id, _kind = 1): string {
    return asset(`zaoyu/${id}.png`);
  }

  static getStyle(id: Id): string {
    return asset(`style/${id}.png`);
  }

  static getHeroAvatar(id: Id): string {
    return asset(`hero/${id}.png`);
  }

  static getHeroHeadAvatar(id: Id): string {
    return asset(`hero_head/${id}.png`);
  }

  static getResFile(folder: string, file: string): string {
    return asset(`${folder}/${file}`);
  }

  static tzIcon(icon: string | null | undefined): string | null {
    // Takes what follows the last underscore: 'a_b_3' gives '3' and so 'tz3.png'. Without an
    // underscore `lastIndexOf` gives -1 and the whole name is kept; 'a_' leaves nothing, and the
    // result is null.
    const suit = icon ? icon.slice(icon.lastIndexOf('_') + 1) : '';
    return suit ? UrlManager.getMView_Skin('zhuangbeichuandai', `tz${suit}.png`) : null;
  }

  /** A file name for `getMView_Skin`. */
  static pz_bgIcon(quality: Id, item?: { quality?: Id } | null): string | null {
    // A quality of 0, or one that is no number, gives way to the item's own: 0 with an item of
    // quality 4 gives 'pz_4.png'.
    const shown = Number(quality) ? quality : item?.quality;
    if (shown) return `pz_${shown}.png`;
    console.error('= > [UrlManager] 品质异常');
    return null;
  }

  /** Starts the client anew. */
  static refreshGame(): void {
    // The platform is tested first, so 'tavu' logs out even where `myWinAPI` is present. The page
    // reload is left for when neither applies.
    if (PlatFromConst.CURRENT_PLATFORM === 'tavu') OtherUtil.logout();
    else if (WebParamInfo.myWinAPI) OtherUtil.restartMiniProgram();
    else globalThis.location.reload();
  }
}

/**
 * Registers the class when the module loads; the declaration below gives the registry's users its
 * type.
 */
const classes = provide({ UrlManager });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
