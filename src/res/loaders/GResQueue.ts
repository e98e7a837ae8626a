import type { Texture } from 'pixi.js';
import '@/core/registry';

/** Called with the picture, or nothing after the last failure, and its address. */
export type ImageCallback = (picture: Texture | null, address: string) => void;

/** Loads pictures one at a time, with retries. */
export declare class GResQueue {
  constructor(group: string);
  readonly group: string;
  asyncLoaderUrl(address: string, callback: ImageCallback, owner: object | null, front?: boolean): void;
  pop(address: string): void;
  isLoadingUrl(address: string): boolean;
  clean(call?: boolean): void;
  init(call?: boolean): void;
}

declare module '@/core/registry' {
  interface Registry {
    GResQueue: typeof GResQueue;
  }
}
