declare module '@/core/registry' {
  interface Registry {
    Main: typeof Main;
  }
}

/** Root of the game module. */
export declare class Main {
  /** True while the system has paused the app. */
  static readonly CYCLE_PAUSE: boolean;
}
