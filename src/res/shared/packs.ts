import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { tryUse } from '@/core/registry';

/** Called with the pack's name, its type and whether it has landed. */
export type PackCallback = (name: string, type: number, ok: boolean) => void;

/** How the packs of one kind are asked about and fetched. */
const KINDS = {
  skeleton: ['actZip_toDown_dragonBone', 'able_zip_dragonBone'],
  avatar: ['actZip_toDown_avt', 'able_zip_avt'],
  effect: ['actZip_toDown_eff', 'able_zip_eff'],
  grid: ['actZip_toDown_ini', 'able_zip_ini'],
  sound: ['actZip_toDown_snd', 'able_zip_snd'],
} as const;

export type PackKind = keyof typeof KINDS;

/**
 * Pack first, then load: true when the file's zip pack is being fetched and the callback will come, whether it lands or
 * not. False when the files are to be loaded at once, as they are when newer copies of all of them lie on the content
 * server. `files` are resource paths below "resource/".
 */
export function packFirst(
  kind: PackKind,
  name: string,
  files: () => readonly string[],
  callback: PackCallback,
  owner: object,
): boolean {
  const packs = tryUse('ResExtra');
  if (!packs || !tryUse('ConfigUtil')?.resExtra_start) return false;
  const [needed, fetch] = KINDS[kind];
  if (!packs[needed](name)) return false;
  if (tryUse('GameLoad')?.hasCdn_batch(files().map((file) => `resource/${file}`))) return false;
  packs.I[fetch](name, callback, owner);
  return true;
}

/** A newer copy of a resource lies on the content server; the path is the one below "resource/". */
export const isNewer = (path: string): boolean => tryUse('GameLoad')?.hasCdn(`resource/${path}`) ?? false;

/** Builds of the iOS app may come with pictures that the device reads as they are, under names of their own. */
export const hasCompressedPictures = (): boolean =>
  WebParamInfo.VER_KTX && WebParamInfo.getInfo().releaseType === 'ios';

/** The file that the content server's version list names for a picture. */
export const pictureOnServer = (path: string): string => path + (hasCompressedPictures() ? '_p.ktx' : '.png');
