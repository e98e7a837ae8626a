import { sideInset } from '@/core/launch/clearSides';
import { DESIGN_WIDTH, stage } from '@/engine/stage';
import { atEachSize, type UIList, type UIObject } from '@/engine/ui';

/** The distance from the left edge of the stage to a page that is centred on it. */
const sideMargin = (): number => Math.max(0, stage.stageWidth - DESIGN_WIDTH) / 2;

/** How much of that is free: the tabs beside the page make way for a notch. */
const freeMargin = (): number => sideMargin() - sideInset();

/** What stands at the left of a page goes on to the tabs. */
export function moveToSide(part: UIObject): void {
  let moved = 0;
  atEachSize(part, () => {
    part.x -= freeMargin() - moved;
    moved = freeMargin();
  });
}

/** A strip grows to both sides of the stage. */
export function stretchToSides(strip: UIObject): void {
  let added = 0;
  atEachSize(strip, () => {
    const more = sideMargin() - added;
    strip.x -= more;
    strip.width += 2 * more;
    added += more;
  });
}

/** A list beside the tabs uses their free room, and its cards pass the side of the screen while they are scrolled. */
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
