import '@/core/registry';

/** Counts the users of pictures taken by address and frees a picture some time after the last one let go. */
export declare class ResManager {
  static readonly instance: ResManager;
  retain(address: string): void;
  release(address: string | null | undefined): void;
  /** Frees at once what nobody uses any more; runs by itself every 1000 frames. */
  loopRelease(): void;
  /** Lets the old address go, holds the new one and answers it. */
  changeIconUrl(address: string, old: string | null | undefined): string;
  getIconUrl_small(id: number | string, old?: string): string;
  SaveMosuleIconDic(module: string, key: number | string, address: string): void;
  SaveMosuleIconDic_110(module: string, key: number | string, address: string): void;
  deleteModuleIcon(module: string): void;
  SaveMosulePicDic(module: string, address: string | null): void;
  deleteModulePicDic(module: string): void;
  /** Destroys a loaded picture now. */
  destroyRes(address: string): boolean;
  removePackage(id: string): boolean;
}

declare module '@/core/registry' {
  interface Registry {
    ResManager: typeof ResManager;
  }
}
