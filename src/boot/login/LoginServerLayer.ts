import type { Callback } from '@/engine/events';

declare module '@/core/registry' {
  interface Registry {
    LoginServerLayer: typeof LoginServerLayer;
  }
}

/** The login controller. */
export declare class LoginServerLayer {
  /** Float tip for every message before the game runs. */
  static tip(text: string, animate?: boolean, noMerge?: boolean, final?: boolean): void;
  /** Called back when a role list arrives that is no reconnect. */
  static regLoginFirst(callback: Callback): void;
}
