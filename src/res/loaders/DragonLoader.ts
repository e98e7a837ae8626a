import type { Texture } from 'pixi.js';
import '@/core/registry';

/** Loads the three files of one skeletal animation for one user; files that several want are fetched once. */
export declare class DragonLoader {
  static create(): DragonLoader;
  static recycle(loader: DragonLoader | null | undefined): void;
  loadLonggu(name: number | string, callback: (name: string) => void, owner: object): void;
  getStyle(): string;
  isLoadDone(): boolean;
  readonly dragonboneData: ArrayBuffer | null;
  readonly textureData: object | null;
  readonly texture: Texture | null;
  readonly url_dragonboneData: string;
  readonly url_textureData: string;
  readonly url_texture: string;
}

declare module '@/core/registry' {
  interface Registry {
    DragonLoader: typeof DragonLoader;
  }
}
