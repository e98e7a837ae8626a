import { atEachSize, UIRoot } from '@/engine/ui';
import type { HeldWindow } from '../HeldWindows';

/** In the middle from left to right, also when the stage changes its size, that far from the top. */
export const atTop =
  (y: number) =>
  (window: HeldWindow): void => {
    window.y = y;
    atEachSize(window, () => window.setXY((UIRoot.inst.width - window.width) >> 1, window.y));
  };

/** In the middle of the stage. */
export function atMiddle(window: HeldWindow): void {
  const { width, height } = UIRoot.inst;
  window.setXY((width - window.width) >> 1, (height - window.height) >> 1);
}
