import '@/core/registry';

/** Loads game files by address and kind; the callback gets the value, or nothing, and the address, once. */
export declare class GRES {
  /** Runs once after the configuration archive has loaded. */
  static init(): void;
  static getGameRes(
    address: string,
    callback: (value: never, address: string) => void,
    owner: object | null,
    kind: 'bin' | 'json' | 'image',
    priority?: number,
  ): void;
}

declare module '@/core/registry' {
  interface Registry {
    GRES: typeof GRES;
  }
}
