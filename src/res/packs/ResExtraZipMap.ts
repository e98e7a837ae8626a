import '@/core/registry';

/** Fetches a map's picture pack before its tiles are loaded. */
export declare class ResExtraZipMap {
  static readonly I: ResExtraZipMap;
  will_toDownZipMap(mapId: number): boolean;
  /** Raises `RES_EXREA_MAP` with the map id when the pack has landed, failed or isn't needed. */
  startMapDownLoad(mapId: number): void;
  zipUrl_map_HasNewVer(mapId: number): boolean;
}

declare module '@/core/registry' {
  interface Registry {
    ResExtraZipMap: typeof ResExtraZipMap;
  }
}
