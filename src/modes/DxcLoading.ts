declare module '@/core/registry' {
  interface Registry {
    DxcLoading: typeof DxcLoading;
  }
}

/** Loading screen of the dungeon maps. */
export declare class DxcLoading {
  /** Builds that skip the naming step. */
  static readonly VER_SKIP_NAME: boolean;
  /** Offers to skip the newcomer campaign, or does it; takes the win flag of its first step. */
  static checkSkipNoviceWin(won?: unknown): boolean;
  /** Ends the naming step without a name. */
  static finish_name(): void;
  /** Lets the newcomer choose his name. */
  static checkXinshou(): void;
}
