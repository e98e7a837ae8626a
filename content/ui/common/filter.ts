/*
 * Defines a combo box with icons as three components that refer to each other by name: the box
 * names `filter_list` as its drop-down, and that list names `filter_item` as its row. Renaming one
 * of them means changing the string in the other.
 */
import { component, image, list, loader, nest } from '@/engine/ui/author';
import { label } from '../kit';
import { marks, panels } from '../kit/pictures';

const FILL = { relate: ['width', 'height'] } as const;

/**
 * The background stands out 8 px on every side, so it is 216 × 76 for a box of 200 × 60. When the
 * box is resized, the title widens with it and the arrow keeps to the right edge.
 */
const filter = component(
  [200, 60],
  {
    bg: image([-8, -8, 216, 76], panels.plain, {}, FILL),
    icon: loader([10, 12, 36, 36]),
    title: label([52, 0, 108, 60], '', 'body', { autoSize: 'shrink', wrap: false }, FILL),
    arrow: image([162, 20, 28, 20], marks.arrow, {}, { relate: ['right', 'middle'] }),
  },
  { extension: 'combo', combo: { dropdown: 'filter_list', visibleItems: 9 } },
);

/** A combo box whose entries have icons. */
export const filters = {
  filter,
  filter_list: component([200, 240], {
    bg: image([-8, -8, 216, 256], panels.tooltip, {}, FILL),
    list: list([6, 6, 188, 228], { item: 'filter_item', layout: 'column', scroll: 'vertical' }, FILL),
  }),
  filter_item: component(
    [188, 54],
    {
      bg: image([-8, -6, 204, 66], panels.inset, {}, { pages: { button: ['selected'] } }),
      icon: loader([8, 9, 36, 36]),
      title: label([52, 0, 130, 54], '', 'body', { autoSize: 'shrink', wrap: false }),
    },
    { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
  ),
};

/** The element box of a `RosterFilter`, 200 × 60; its grade box is a plain `combo`. */
export const filterCombo = (x: number, y: number) => nest([x, y, 200, 60], 'ui://common/filter', filter);
