/*
 * Supplies the cell for one day and the dialog page that lists such cells below a line of text.
 */
import { label, panel, richLabel } from '#content/ui/kit';
import { PAGE } from '#content/ui/modes/kit/summon/dialogs';
import { component, graph, list, loader } from '@/engine/ui/author';

/** The boss's element for each day of the event. */

const DAY = [104, 118] as const;
const passive = { touchable: false } as const;
const CENTRED = { align: 'center', autoSize: 'shrink', wrap: false } as const;

/**
 * The list finds its cell by the name rotationDay. Seven cells fit a row, 7 * 104 + 6 * 11 = 794
 * of 800 px, and three rows take 374 of 390, so a 22nd day needs scrolling. In a cell n4 lies
 * under the icon and texts as a tint, while n7 comes last and darkens everything.
 */
export const rotationParts = {
  rotationDay: component([...DAY], {
    bg: panel([0, 0, ...DAY], 'plain'),
    n4: graph([0, 0, ...DAY], { shape: 'rect', color: 'rgba(255,214,110,0.28)', radius: 8 }, passive),
    n0: loader([24, 8, 56, 56], { fit: 'scale' }, passive),
    n2: label([4, 64, 96, 26], '', 'name', { size: 20, ...CENTRED }),
    n6: label([4, 90, 96, 24], '', 'gold', { size: 18, ...CENTRED }),
    n7: graph([0, 0, ...DAY], { shape: 'rect', color: 'rgba(6,8,22,0.55)', radius: 8 }, passive),
  }),
  tiaozhan_2: component([...PAGE], {
    n1: richLabel([10, 0, 800, 40], '', 'body', { size: 22, align: 'center', autoSize: 'shrink', wrap: false }),
    n2: list([10, 50, 800, 390], {
      item: 'rotationDay',
      layout: 'flowRow',
      lineGap: 10,
      columnGap: 11,
      scroll: 'vertical',
      selection: 'none',
    }),
  }),
};
