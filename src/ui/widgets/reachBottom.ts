import { DESIGN_HEIGHT, stage } from '@/engine/stage';
import { atEachSize, type UIList } from '@/engine/ui';

/** What lies below a page on the screen of the design. */
const PAGE_MARGIN = 12;
/** What lies between the end of a list and the frame around it. */
const FRAME_MARGIN = 8;

/** A list at the end of a page that stays in the middle: on a taller screen its rows go on to the bottom of that. */
export function reachBottom(list: UIList): void {
  let added = 0;
  list.overhang = PAGE_MARGIN;
  atEachSize(list, () => {
    const below = (stage.stageHeight - DESIGN_HEIGHT) / 2;
    list.height += below - added;
    added = below;
  });
}

/** A list at the end of a frame: rows that go on do so up to the frame, and the last one still keeps its distance. */
export function reachFrame(list: UIList): void {
  list.overhang = FRAME_MARGIN;
}
