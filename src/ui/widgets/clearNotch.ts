import { GConst } from '@/core/const/GConst';
import { atEachSize, UIGroup, type UIObject, UIRoot } from '@/engine/ui';

/**
 * From this width on, the dungeon screen has room to move its top row inwards without touching what lies in the middle.
 */
const ROOMY = 1450;

/** Whether the top row of the dungeon screen makes way for a notch. */
export const isTopRowMoved = (): boolean => GConst.iconOffset() && UIRoot.inst.width >= ROOMY;
export const TOP_ROW_SHIFT = 80;

/**
 * For screens that `clearSides` doesn't suit: moves controls inwards, each from the side of the screen that it is near,
 * for as long as a notch covers the sides: a device may be turned or unfolded while they show. With `beside` they all
 * move with that neighbour.
 */
export function clearNotch(
  controls: readonly UIObject[],
  distance: number,
  isCovered: () => boolean = GConst.iconOffset,
  beside?: UIObject,
): void {
  for (const control of controls) {
    // A group has no place of its own.
    const placed = beside ?? (control instanceof UIGroup ? control.members[0]! : control);
    const isRight = placed.localToRoot(placed.width / 2, 0).x > UIRoot.inst.width / 2;
    let moved = 0;
    atEachSize(control, () => {
      const wanted = isCovered() ? (isRight ? -distance : distance) : 0;
      control.drift(wanted - moved, 0);
      moved = wanted;
    });
  }
}
