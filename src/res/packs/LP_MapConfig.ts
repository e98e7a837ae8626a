import '@/core/registry';

/** A scene's row of the map configuration, with its walk grid while that is held. */
export interface L_MapData {
  id: number;
  row: number;
  col: number;
  /** Rows of cells: 1 blocked, 2 see-through, 4 safe, 8 blocked for a while. */
  data: number[][] | null;
  width: number;
  height: number;
}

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
