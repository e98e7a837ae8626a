import '@/core/registry';

/** Forms the addresses of every kind of resource. */
export declare class UrlManager {
  static getItemIconUrl(id: number | string): string;
  static getItemIconUrl_110(id: number | string): string;
  static getItemSmallIconUrl(id: number | string): string;
  static getItemIconUrlByItemConfigId(itemId: number | string): string;
  /** Kind 0 is the image, any other the frames. */
  static getAvatar(id: number | string, kind: number): string;
  static getAvatarXml(id: number | string): string;
  /** Empty for a tail that doesn't exist. */
  static getDragonbone(name: string, tail: number): string;
  static getDragonWeapon(name: string, tail: number): string;
  static getDragonboneTail(tail: number): string;
  static getEffectJson(id: number | string, kind: number): string;
  static getParticleJson(id: number | string, kind: number): string;
  static getMView_Skin(folder: string, file: string): string;
  static getSoundUrl(name: string, extension?: string): string;
  static useSoundUrl_hotUp(name: string, extension?: string): boolean;
  static getSkillIcon(name: string): string;
  static getBossIcon(id: number | string, kind?: number): string;
  static getStyle(id: number | string): string;
  static getHeroAvatar(id: number | string): string;
  static getHeroHeadAvatar(id: number | string): string;
  static getResFile(folder: string, file: string): string;
  static tzIcon(icon: string): string | null;
  /** A file name for `getMView_Skin`. */
  static pz_bgIcon(quality: number | string, item?: { quality?: number | string } | null): string | null;
  static refreshGame(): void;
}

declare module '@/core/registry' {
  interface Registry {
    UrlManager: typeof UrlManager;
  }
}
