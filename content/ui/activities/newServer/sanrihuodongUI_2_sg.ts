/*
 * Lays out two pages of one size, a ranking and a list of goals, and packs them with the rows that
 * fill their lists. Both pages spread the same head and then add lists of their own. A list finds
 * its row by the key under which the row is packed, so renaming a row means changing the item that
 * names it. Empty texts and loaders wait for whoever opens the page.
 */
import { mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { button, cellList, frameA, label, panel, picture, screen } from '#content/ui/kit';
import { component, definePackage, image, list, loader } from '@/engine/ui/author';

/** One day of a server's first week. Its pictures lie with the week's. */

const PAGE = [1084, 616] as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Only place and width vary. The height stays 84 to suit the cell it names, and whatever does not
 * fit the width is reached by scrolling sideways.
 */
const items = (x: number, y: number, w: number) =>
  cellList([x, y, w, 84], 'itemNew_84', { layout: 'row', columnGap: 6, scroll: 'horizontal' });

const place = component([508, 100], {
  face: panel([0, 0, 504, 94], 'plain'),
  crown: loader([10, 14, 64, 64]),
  rank: label([10, 26, 64, 42], '', 'title', centred),
  name: label([84, 8, 200, 38], '', 'name', { autoSize: 'shrink' }),
  caption: label([84, 48, 200, 34], '', 'hint', { size: 19, autoSize: 'shrink' }),
  items: items(296, 5, 200),
});
/** The same for the first three, who fill a column of their own. */
const winner = component([510, 150], {
  face: panel([0, 0, 506, 146], 'plain'),
  crown: loader([6, 13, 120, 120], { fit: 'scale' }),
  rank: label([6, 41, 120, 60], '', 'headline', { ...centred, size: 38 }),
  name: label([134, 28, 160, 46], '', 'title', { size: 26, autoSize: 'shrink' }),
  caption: label([134, 76, 160, 40], '', 'gold', { size: 20, autoSize: 'shrink' }),
  items: items(300, 31, 200),
});
/**
 * The check mark starts hidden and stands beside the button, 770 to 824 against 842 to 1018, so
 * showing it covers nothing.
 */
const goal = component([1036, 104], {
  face: panel([0, 0, 1036, 98], 'plain'),
  title: label([24, 24, 420, 48], '', 'name', { autoSize: 'shrink' }),
  items: items(460, 7, 290),
  img_get: image([770, 22, 54, 54], picture(mark('check-mark', 54, RAMPS.jade)), {}, { visible: false }),
  btn_get: button([842, 20, 176, 60], '领取', 'gold'),
});
const head = {
  bg: loader([0, 0, 1084, 616], { fit: 'scaleFree' }, { touchable: false }),
  head: loader([24, 18, 1036, 110], {}, { touchable: false }),
  time: label([150, 26, 880, 40], '', 'gold', { autoSize: 'shrink' }),
  txt: label([150, 66, 890, 56], '', 'name', { size: 18, wrap: true, autoSize: 'shrink' }),
};

/**
 * The first list cannot scroll, so its height must hold three winners exactly: 3 × 150 + 2 × 6 =
 * 462. A taller winner or a wider gap needs a taller list.
 */
const detail = definePackage('sanrihuodongUI_2_sg', {
  place,
  winner,
  goal,
  qiri_ui2: screen({ bg: frameA() }),
  paihang: component(PAGE, {
    ...head,
    rank_list: list([24, 140, 510, 462], { item: 'winner', lineGap: 6, scroll: 'none', selection: 'none' }),
    rank_list1: list([550, 140, 512, 462], { item: 'place', lineGap: 2, scroll: 'vertical', selection: 'none' }),
  }),
  jiangli: component(PAGE, {
    ...head,
    list: list([24, 140, 1040, 462], { item: 'goal', lineGap: 4, scroll: 'vertical', selection: 'none' }),
  }),
});
export default detail;

declare module '@/engine/ui/view' {
  interface UIPackages {
    sanrihuodongUI_2_sg: typeof detail;
  }
}
