import '@/core/registry';

/** The entry class: where a resource comes from, and whether a newer copy lies on the content server. */
export declare class GameLoad {
  /** `path` begins with "resource/". */
  static hasCdn(path: string): boolean;
  /** True only when all of them have newer copies. */
  static hasCdn_batch(paths: readonly string[]): boolean;
  /** Address of a path below the resource folder on the content server, and inside the app. */
  static url_cdn(path: string): string;
  static url_asset(path: string): string;
  /** Maps every address that the resource manager fetches. */
  static url_pick(address: string): string;
}

declare module '@/core/registry' {
  interface Registry {
    GameLoad: typeof GameLoad;
  }
}
