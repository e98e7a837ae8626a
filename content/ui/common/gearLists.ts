import { mark } from '#content/art/controls';
import { feature } from '#content/art/features';
import { BLEED, dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { emptyChest, PART_SIGNS, selectionFrame } from '#content/art/storage';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef, Rect } from '@/engine/ui/schema';
import { button, floor, label, panel, picture, roundButton, row, screen, shade } from '../kit';
import { checks, marks, panels } from '../kit/pictures';
import { cells } from '../kit/shared';

/** What the lists of equipment share: their cell, the drop-down menus and the attribute filter. */

const FILL = { relate: ['width', 'height'] } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const PRESS = { extension: 'button', button: { downScale: 0.96 } } as const;

/**
 * Copies the node instead of changing it, because the nodes come from the shared `cells.item` and
 * other users of that cell must keep their places.
 */
const moved = <N extends NodeDef>(node: N, rect: Rect): N => ({ ...node, rect });

/** Places for the marks that a piece can carry all at once. */
export const spreadMarks = {
  img_lock: moved(cells.item.children.img_lock, [77, 42, 28, 28]),
  tz: moved(cells.item.children.tz, [30, 80, 26, 26]),
};

/**
 * The spread marks replace `img_lock` and `tz` under the same keys, so these keep their place in
 * the drawing order and merely move. The selection frame reaches 5 px beyond the cell on all sides
 * and starts hidden.
 */
const gear_cell = component(
  [110, 110],
  {
    ...cells.item.children,
    ...spreadMarks,
    img_xz: image([-5, -5, 120, 120], picture(selectionFrame()), {}, { visible: false, touchable: false }),
    cd: loader([38, -2, 34, 34], { fit: 'scale' }, { visible: false }),
  },
  PRESS,
);

/**
 * Fits a single row: 40 px plus 6 above and below. The list does not scroll, so the menu has to
 * grow with its entries, and the list grows along: five rows need 5 × 40 + 12 = 212 px.
 */
const menu = component([220, 52], {
  bg: image([-8, -8, 236, 68], panels.tooltip, {}, FILL),
  list: list([6, 6, 208, 40], { item: 'menu_row', scroll: 'none', selection: 'none' }, FILL),
});

/**
 * At another width the title stretches and the arrow stays 6 px from the right edge.
 */
const menu_button = component(
  [170, 60],
  {
    bg: image([-8, -4, 186, 68], panels.plain, {}, FILL),
    icon: loader([8, 14, 32, 32], { fit: 'scale' }),
    title: label([44, 4, 96, 52], '', 'body', { size: 20, autoSize: 'shrink' }, FILL),
    arrow: image([142, 22, 22, 16], marks.arrow, {}, { relate: ['right'] }),
  },
  PRESS,
);

/**
 * `active` starts hidden and frames the button when code shows it.
 */
const attribute_button = component(
  [116, 60],
  {
    bg: image([-8, -4, 132, 68], panels.plain, {}, FILL),
    active: image([-2, 2, 120, 56], marks.chosen, {}, { ...FILL, visible: false }),
    sign: image([8, 17, 26, 26], picture(mark('funnel', 32, RAMPS.gold))),
    title: label([36, 4, 76, 52], '', 'body', { size: 20, align: 'center', ...ONE_LINE }, FILL),
  },
  PRESS,
);

/**
 * Ties the frame and the tick of an attribute together, so that showing or hiding the group
 * `chosen` switches both.
 */
const CHOSEN = { group: 'chosen' };

/**
 * Two attributes fit side by side in `sx_ty`: 2 × 346 + 10 = 702, out of 720 - 2 × 8 = 704 px.
 * That list keeps no selection, since several attributes can be ticked and each row shows its own
 * state.
 */
export const gearLists = {
  gear_cell,
  menu,
  menu_button,
  attribute_button,
  menu_row: component(
    [208, 40],
    {
      line: image([0, 39, 208, 1], panels.inset, {}, { relate: ['width'], alpha: 0.6 }),
      icon: loader([6, 5, 30, 30], { fit: 'scale' }),
      title: label([44, 0, 160, 40], '', 'body', { size: 20, ...ONE_LINE }, { relate: ['width'] }),
    },
    PRESS,
  ),
  sx_category: row([200, 60], { title: label([8, 0, 184, 60], '', 'body', { align: 'center', ...ONE_LINE }) }),
  sx_attribute: component(
    [346, 68],
    {
      bg: panel([0, 0, 346, 68], 'plain'),
      box: image([10, 14, 40, 40], checks.box),
      chosen: group(),
      frame: image([-4, -4, 354, 76], marks.chosen, {}, CHOSEN),
      tick: image([10, 14, 40, 40], checks.boxOn, {}, CHOSEN),
      name: label([58, 4, 280, 60], '', 'body', { size: 20, autoSize: 'shrink' }),
    },
    PRESS,
  ),
  sx_ty: screen({
    mask: shade(),
    floor: floor([140, 70, 1000, 620]),
    board: loader([140 - BLEED, 70 - BLEED - 34, 1000 + 2 * BLEED, 620 + 2 * BLEED + 34], { fit: 'scaleFree' }),
    title: label([500, 37, 280, 48], '词条筛选', 'title', { align: 'center', ...ONE_LINE }),
    btn_close: roundButton(1102, 46, 'close'),
    categories: list([166, 116, 212, 548], { item: 'sx_category', lineGap: 8, margin: [6, 6, 6, 6] }),
    well: panel([388, 118, 728, 462], 'inset'),
    attributes: list([392, 122, 720, 454], {
      item: 'sx_attribute',
      layout: 'flowRow',
      scroll: 'vertical',
      selection: 'none',
      lineGap: 8,
      columnGap: 10,
      margin: [8, 8, 8, 8],
    }),
    empty: label([452, 320, 600, 50], '暂无此类词条', 'hint', { size: 22, align: 'center' }),
    caption: label([396, 604, 130, 60], '已选词条', 'hint', { size: 20, ...ONE_LINE }),
    count: label([530, 604, 90, 60], '', 'gold', { size: 26 }),
    btn_clear: button([690, 604, 200, 60], '清空', 'blue'),
    btn_sure: button([910, 604, 200, 60], '确定'),
  }),
};

/** The button and the list of a `DropDownMenu`. The list belongs after everything that it unfolds over. */
export const menuButton = (x: number, y: number, width: number, group?: string) =>
  nest([x, y, width, 60], 'ui://common/menu_button', menu_button, { group });
/**
 * Starts hidden, and its height of 52 px is that of a menu with one row.
 */
export const menuList = (x: number, y: number, width = 220) =>
  nest([x, y, width, 52], 'ui://common/menu', menu, { visible: false });

export const attributeButton = (x: number, y: number, width: number, group?: string) =>
  nest([x, y, width, 60], 'ui://common/attribute_button', attribute_button, { title: '词条', group });

/**
 * The margins leave room around the outer cells for the selection frame, which stands out 5 px.
 * Another `item` replaces the usual cell.
 */
export const gearList = (rect: Rect, columnGap: number, lineGap: number, item = 'ui://common/gear_cell') =>
  list(rect, {
    item,
    layout: 'flowRow',
    scroll: 'vertical',
    selection: 'none',
    columnGap,
    lineGap,
    margin: [5, 4, 5, 5],
  });

/** The picture and the text of an empty list around a point, for the group of that name. */
export const emptyHint = (x: number, y: number, text: string, group: string) => ({
  empty_image: image([x - 75, y - 110, 150, 150], picture(emptyChest()), {}, { group, touchable: false }),
  empty_text: label([x - 220, y + 44, 440, 60], text, 'hint', { size: 22, align: 'center' }, { group }),
});

// biome-ignore format: by the `png` of the filter rows
const FILTER_SIGNS = [
  'stack', ...PART_SIGNS, 'card-random', 'rune-stone', 'rupee', 'saphir', 'emerald', 'topaz', 'amethyst', 'spark-spirit',
  'spell-book',
];

/**
 * The position in `FILTER_SIGNS` becomes the file number: 'stack' is `sx_0.png`, the signs of
 * `PART_SIGNS` follow from 1, and 'card-random' comes right after the last of them. Inserting or
 * reordering a sign therefore shifts the icons of the rows behind it; new ones belong at the end.
 */
export const gearListSkins = {
  'bt_2.png': feature('warehouse', 64),
  'sx_ty.png': dialog(1000, 620, 'ink', 400),
  ...Object.fromEntries(FILTER_SIGNS.map((shape, i) => [`cangku/sx_${i}.png`, mark(shape, 36, RAMPS.silver)])),
};
