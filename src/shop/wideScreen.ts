import { sideInset } from '@/core/launch/clearSides';
import { DESIGN_WIDTH, stage } from '@/engine/stage';
import { atEachSize, type UIList, type UIObject } from '@/engine/ui';

/** The distance from the left edge of the stage to a page that is centred on it. */
const sideMargin = (): number => Math.max(0, stage.stageWidth - DESIGN_WIDTH) / 2;

/** The part of the margin that is free: the tabs beside the page make way for a notch. */
const freeMargin = (): number => sideMargin() - sideInset();

/** Moves a part at the left of a page out to the tabs. */
export function moveToSide(part: UIObject): void {
  let moved = 0;
  atEachSize(part, () => {
    part.x -= freeMargin() - moved;
    moved = freeMargin();
  });
}

/** Stretches a strip to both sides of the stage. */
export function stretchToSides(strip: UIObject): void {
  let added = 0;
  atEachSize(strip, () => {
    const more = sideMargin() - added;
    strip.x -= more;
    strip.width += 2 * more;
    added += more;
  });
}

/** Widens a list beside the tabs by their free room. Scrolled cards pass the side of the screen. */
export function widenToSide(list: UIList): void {
  const beyond = DESIGN_WIDTH - list.x - list.width;
  let [free, rest] = [0, 0];
  atEachSize(list, () => {
    const [more, moreRest] = [freeMargin() - free, beyond + sideInset() - rest];
    list.x -= more;
    list.width += 2 * more + moreRest;
    list.pad(0, moreRest);
    free += more;
    rest += moreRest;
  });
}
