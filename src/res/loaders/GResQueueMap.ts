import '@/core/registry';
import { GResQueue, type ImageCallback } from './GResQueue';

/** Loads map tiles one at a time, those nearest to the camera first. */
export declare class GResQueueMap extends GResQueue {
  queueMapUrl(
    address: string,
    x: number,
    y: number,
    callback: ImageCallback,
    owner: object | null,
    front?: boolean,
  ): void;
  sortOn(x: number, y: number): void;
}

declare module '@/core/registry' {
  interface Registry {
    GResQueueMap: typeof GResQueueMap;
  }
}
