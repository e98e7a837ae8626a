import type { UIWindow } from '@/engine/ui/UIWindow';

declare module '@/core/registry' {
  interface Registry {
    Win_GameYinSi: typeof Win_GameYinSi;
  }
}

/** Asks for the player's consent before the first login. */
export declare class Win_GameYinSi extends UIWindow {
  /** Whether the player has agreed before, here or in a document. */
  static get isAgreed(): boolean;
  /** Called with 1 for the privacy policy and 2 for the user agreement. */
  setOpenFun(open: (kind: number) => void, owner: object | null): void;
  /** The account that is known already; ticks the box of who agreed before. */
  setPid(account: string): void;
}
