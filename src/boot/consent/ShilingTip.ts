import type { UIWindow } from '@/engine/ui/UIWindow';

declare module '@/core/registry' {
  interface Registry {
    ShilingTip: typeof ShilingTip;
  }
}

/** Tells which age the game is meant for. */
export declare class ShilingTip extends UIWindow {
  initEvent(): void;
  removeEvent(): void;
  closeWindow(): void;
}
