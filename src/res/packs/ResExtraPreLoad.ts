import '@/core/registry';

/** Has the packs of the preload list fetched before the game starts. */
export declare class ResExtraPreLoad {
  static forInitModule(callback: () => void, owner: object): void;
}

declare module '@/core/registry' {
  interface Registry {
    ResExtraPreLoad: typeof ResExtraPreLoad;
  }
}
