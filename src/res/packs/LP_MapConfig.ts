import '@/core/registry';
import type { L_MapData } from '@/config/tables/L_MapData';

/** Loads and holds the walk grid of the current scene, and the ports of the world map. */
export declare class LP_MapConfig {
  /** The first argument is the scene id; the others are handed to the callback. The row may still be without a grid. */
  static getMapData2_download(
    args: readonly unknown[],
    callback: (...rest: never[]) => void,
    owner: object,
  ): L_MapData | null;
  static recycle_LP_MapConfig(): void;
  static parseWordMapCfg_1(ports: Record<string, object>): void;
  static parseWordMapCfg_2(areas: Record<string, object>): void;
  static readonly portMap: Record<string, object>;
}

declare module '@/core/registry' {
  interface Registry {
    LP_MapConfig: typeof LP_MapConfig;
  }
}
