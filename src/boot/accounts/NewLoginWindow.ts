import type { Callback } from '@/engine/events';
import type { UIWindow } from '@/engine/ui/UIWindow';

declare module '@/core/registry' {
  interface Registry {
    NewLoginWindow: typeof NewLoginWindow;
  }
}

/** Takes an account name and a password from the player; calls back with both. */
export declare class NewLoginWindow extends UIWindow {
  constructor(callback: Callback, owner: object | null);
  initEvent(): void;
  closeWindow(): void;
}
