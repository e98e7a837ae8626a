import { sideInset } from '@/core/launch/clearSides';
import { DESIGN_WIDTH, stage } from '@/engine/stage';
import type { UIList } from '@/engine/ui';

/** The distance from the left edge of the stage to a page that is centred on it. */
export const sideMargin = (): number => Math.max(0, stage.stageWidth - DESIGN_WIDTH) / 2;

/** How much of that is free: the tabs beside the page make way for a notch. */
export const freeMargin = (): number => sideMargin() - sideInset();

/** A list beside the tabs uses their free room, and its cards pass the side of the screen while they are scrolled. */
export function widenToSide(list: UIList): void {
  const rest = DESIGN_WIDTH - list.x - list.width + sideInset();
  list.x -= freeMargin();
  list.width += 2 * freeMargin() + rest;
  list.pad(0, rest);
}
