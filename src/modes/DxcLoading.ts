import '@/core/registry';

// TODO(modes): a stand-in with only what other features need of it so far.
declare module '@/core/registry' {
  interface Registry {
    /** Loading screen of the dungeon maps, as the naming of newcomers uses it. */
    DxcLoading: {
      /** Builds that skip the naming step. */
      readonly VER_SKIP_NAME: boolean;
      /** Offers to skip the newcomer campaign, or does it; takes the win flag of its first step. */
      checkSkipNoviceWin(won?: unknown): boolean;
      /** Ends the naming step without a name. */
      finish_name(): void;
      /** Lets the newcomer choose his name. */
      checkXinshou(): void;
    };
  }
}
