import type { Texture } from 'pixi.js';
import '@/core/registry';

/** The pictures of a sheet by frame name, in playing order. */
export interface SpriteSheet {
  readonly textures: Readonly<Record<string, Texture>>;
  readonly names: readonly string[];
}

/** Loads sprite sheets by id, shares them among their users and frees them 10 s after the last one. */
export declare class AtlasRES {
  static readonly I: AtlasRES;
  static readonly LUJIN_CDN_AVATAR = 0;
  static readonly LUJIN_RES_EFFECT = 1;
  static readonly NUM_RETRY_LOAD = 5;
  static readonly TIME_LOAD_WAIT = 10000;
  static readonly CLEANTIME = 10000;
  keyRes(id: number | string): SpriteSheet | null;
  /** 0: the callback will come, 1: refused, 2: built already, nothing is called. */
  forLoad(id: number | string, callback: (() => void) | null, owner: object | null, kind?: number): 0 | 1 | 2;
  /** 0 stands for no sheet. */
  changeResUse(id: number | string, old?: number | string): void;
  cleanResByName(id: number | string): void;
  cleanAllAtlasRes(): void;
}

declare module '@/core/registry' {
  interface Registry {
    AtlasRES: typeof AtlasRES;
  }
}
