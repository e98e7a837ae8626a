import { DESIGN_HEIGHT, stage } from '@/engine/stage';
import { atEachSize, type UIList } from '@/engine/ui';

/** What lies below a page on the screen of the design. */
const PAGE_MARGIN = 12;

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
