/*
 * Lays out the furnace page of the blacksmith's and its two popups, and paints their pictures. The
 * page shows a row of furnaces, a button to collect fruits and a shelf of ripening ones; the first
 * popup picks items to smelt and sums up the value, fruits and cost; the second shows what the
 * fruits held. Cells are sized so that whole rows fill their lists, which ties the sizes here to
 * the lists further down.
 */
import { mark } from '#content/art/controls';
import { kiln, plate, showcase, thing, workshop } from '#content/art/forge';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay } from '#content/art/posters';
import { circle, draw, rect } from '#content/art/svg';
import { bar, button, cell, label, panel, picture, popup, richLabel, roundButton, row, screen } from '#content/ui/kit';
import { socket } from '#content/ui/kit/pictures';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import { backdrop, CENTERED, PAGE_SIZE, PASSIVE } from './parts';

const BUTTON = { extension: 'button', button: { downScale: 0.97, sound: 'ui6' } } as const;
/**
 * For lists that show a fixed number of cells. The smelting list is turned by page buttons instead
 * of scrolling: two columns give 384 + 8 + 384 = 776 and four rows 4 * 102 + 3 * 8 = 432, exactly
 * its size, so a page holds eight rows.
 */
const fixed = { scroll: 'none', selection: 'none' } as const;

/**
 * `lmh` has the same rectangle as `icon` and comes after it, so its padlocked kiln hides the
 * furnace. The lock plate and text follow, to stay readable on top. An open furnace needs all
 * three out of sight.
 */
const furnaceCard = component(
  [250, 340],
  {
    icon: loader([5, 0, 240, 280], { fit: 'scale' }),
    lm: loader([5, 280, 240, 58], { fit: 'scaleFree' }),
    title: label([17, 284, 216, 50], '', 'title', { size: 24, ...CENTERED }),
    lmh: loader([5, 0, 240, 280], { fit: 'scale' }),
    lockPlate: panel([14, 196, 222, 66], 'plain'),
    txt_lock: label([20, 198, 210, 62], '', 'name', { size: 19, color: '#ffb3a6', ...CENTERED }),
  },
  BUTTON,
);

/**
 * Same size, name strip and title place as a furnace card, so it lines up with the row of cards
 * beside it.
 */
const harvest = component(
  [250, 340],
  {
    bowl: image(
      [0, 30, 250, 250],
      picture(draw(250, 250, (d) => d.add(emblem(d, 'fruit-bowl', RAMPS.jade, 125, 125, 146)))),
    ),
    txt_count: richLabel([45, 228, 160, 44], '', 'title', { size: 30, align: 'center' }),
    lm: loader([5, 280, 240, 58], { fit: 'scaleFree' }),
    title: label([17, 284, 216, 50], '领取熔炉果实', 'title', { size: 24, color: '#b8ffc6', ...CENTERED }),
  },
  BUTTON,
);

/**
 * Ten slots fill the shelf exactly: 10 * 98 + 9 * 4 = 1016.
 */
const fruitSlot = component([98, 124], {
  pz: loader([3, 0, 92, 92], { fit: 'scaleFree' }),
  icon: loader([9, 6, 80, 80], { fit: 'scale' }),
  ripening: image([66, 2, 28, 28], picture(mark('sands-of-time', 28, RAMPS.gold))),
  txt_time: label([0, 94, 98, 28], '', 'number', { size: 18, color: '#ff6b5e', ...CENTERED }),
});

/**
 * Solid up to .6 of the radius, about 23 of 38, then fading out, so it looks like a halo once the
 * plus button lies over its middle.
 */
const addGlow = draw(76, 76, (d) => d.add(circle(38, 38, 38, { fill: d.radial('.6 #ffe28a, 1 #ffb52e 0') })));
/**
 * The highlight stands before `btn_add` to lie behind it, and lets touches through, as its square
 * is near the count and button. The item cell is passive too, so it takes no press of its own.
 */
const smeltRow = component([384, 102], {
  bg: panel([0, 0, 384, 102], 'plain'),
  item: cell([8, 10, 82, 82], 'itemNew', PASSIVE),
  title: richLabel([98, 4, 278, 32], '', 'name', { size: 20, autoSize: 'shrink' }),
  txt_value: label([98, 38, 112, 28], '', 'hint', { color: '#ffc777', autoSize: 'shrink' }),
  txt_owned: label([98, 66, 112, 28], '', 'hint', { autoSize: 'shrink' }),
  btn_minus: roundButton(208, 37, 'minus'),
  txt_count: label([268, 47, 50, 40], '', 'number', CENTERED),
  highlight: image([310, 29, 76, 76], picture(addGlow), {}, PASSIVE),
  btn_add: roundButton(318, 37, 'plus'),
});

/**
 * Five cells with gaps of 2 fill 308, the width of their list. The sockets behind them step by the
 * same 62, from x 884 to 1132, so an empty place shows its socket; change the cell's width or gap
 * and both must follow.
 */
const fruitCell = component([60, 60], {
  pz: loader([0, 0, 60, 60], { fit: 'scaleFree' }),
  icon: loader([5, 4, 50, 50], { fit: 'scale' }),
  txt: label([16, 34, 42, 26], 'x1', 'number', { size: 18 }),
});

/**
 * Five fit in a line, 5 * 150 + 4 * 6 = 774 of 780. A second line needs 170 + 8 + 170 = 348, more
 * than the list's 214, so that list scrolls.
 */
const rewardCell = component([150, 170], {
  item: cell([20, 0, 110, 110], 'itemNew', PASSIVE),
  title: richLabel([2, 112, 146, 54], '', 'name', { size: 20, valign: 'top', ...CENTERED }),
});

const fruit = (size: number) => mark('shiny-apple', size, RAMPS.amber, RAMPS.jade);
/**
 * The outer buttons of the pager, in one row at y 606 with the single steps between them.
 */
const far = (x: number, title: string) => button([x, 606, 96, 60], title, 'dark');

/**
 * Names beginning with a digit need quotes. The filter tabs do not scroll, and three of them take
 * 3 * 120 + 2 * 6 = 372 of the 376 available.
 */
export const furnaceComponents = {
  furnaceCard,
  harvest,
  fruitSlot,
  smeltRow,
  fruitCell,
  rewardCell,
  filterTab: row([120, 60], { title: label([6, 0, 108, 56], '', 'name', CENTERED) }),
  '8ronglian': component(PAGE_SIZE, {
    bg9: backdrop(),
    list_furnace: list([26, 34, 770, 340], { item: 'furnaceCard', layout: 'row', columnGap: 10, selection: 'none' }),
    btn_collect: nest([812, 34, 250, 340], 'harvest', harvest),
    shelf: panel([24, 392, 1036, 146], 'plain'),
    list_fruit: list([34, 406, 1016, 124], { item: 'fruitSlot', layout: 'row', columnGap: 4, selection: 'none' }),
    txt_help: richLabel([40, 544, 1004, 58], '', 'hint', { size: 19, color: '#e6d6bd', ...CENTERED }),
  }),
  '8rltc_1': screen({
    ...popup([1190, 630], '契约熔炼', { close: 'btn_back' }, 'ink'),
    tabs: list([72, 96, 376, 60], { item: 'filterTab', layout: 'row', columnGap: 6, scroll: 'none' }),
    hint: label([470, 106, 378, 44], '长按加减可以连续投入', 'hint', { align: 'right', autoSize: 'shrink' }),
    list_item: list([72, 164, 776, 432], { item: 'smeltRow', layout: 'flowRow', columnGap: 8, lineGap: 8, ...fixed }),
    btn_farBack: far(212, '-10'),
    btn_previous: roundButton(324, 606, 'previous'),
    txt_page: label([390, 616, 140, 40], '', 'number', { size: 24, align: 'center' }),
    btn_next: roundButton(536, 606, 'next'),
    btn_farOn: far(612, '+10'),
    side: panel([866, 96, 344, 566], 'inset'),
    tc_1: loader([938, 102, 200, 234], { fit: 'scale' }),
    valueName: label([884, 338, 150, 30], '熔炼值', 'gold', { size: 20, autoSize: 'shrink' }),
    txt_value: label([1036, 338, 156, 30], '', 'number'),
    progress: bar([884, 372, 308, 24], 'exp'),
    fruitName: label([884, 404, 200, 30], '可得果实', 'gold', { size: 20, autoSize: 'shrink' }),
    txt_fruit: label([1092, 404, 100, 30], '', 'number'),
    ...Object.fromEntries(
      [0, 1, 2, 3, 4].map((i) => [`socket${i}`, image([884 + 62 * i, 438, 60, 60], socket, {}, { alpha: 0.6 })]),
    ),
    list_fruit: list([884, 438, 308, 60], { item: 'fruitCell', layout: 'row', columnGap: 2, ...fixed }),
    goldName: label([884, 508, 308, 28], '熔炼所需凡尼币', 'hint', CENTERED),
    txt_gold: label([884, 536, 308, 34], '', 'gold', CENTERED),
    btn_cancel_recast: button([908, 578, 260, 72], '开始熔炼'),
  }),
  '8rltc_2': screen({
    ...popup([900, 560], '熔炉果实', {}, 'ink'),
    board: image([182, 82, 916, 576], picture(showcase(916, 576, RAMPS.amber, [458, 130], 460))),
    fruit: image([575, 136, 130, 130], picture(fruit(130))),
    hint: label([290, 268, 700, 36], '果实里藏着护石，已放入仓库', 'gold', CENTERED),
    list: list([250, 322, 780, 214], {
      item: 'rewardCell',
      layout: 'flowRow',
      columnGap: 6,
      lineGap: 8,
      align: 'center',
      valign: 'middle',
      scroll: 'vertical',
      selection: 'none',
    }),
    btn_salvage: button([350, 544, 260, 72], '全部分解', 'red'),
    btn_take: button([670, 544, 260, 72], '全部领取'),
  }),
};

/**
 * The shade on bg9.png starts at x 800 and deepens to the right, behind the button for collecting,
 * which begins at 812. `kiln(null)` draws the kiln without a tone for the locked picture, and the
 * padlock is added after it so that it lies in front.
 */
export const furnaceSkins = {
  'bg9.png': workshop(RAMPS.amber, [411, 230], 306, (d) =>
    rect(800, 0, 284, 306, 0, { fill: d.linear('0 #07130f 0, 1 #07130f .6', 0) }),
  ),
  'lm.png': plate(240, 58, RAMPS.bronze),
  'lmh.png': draw(240, 280, (d) => d.add(inlay(kiln(null), 0, 0), thing(d, 'padlock', RAMPS.steel, [120, 156], 70))),
  'ic_1.png': kiln(RAMPS.sapphire),
  'ic_3.png': kiln(RAMPS.amber),
  'tc_1.png': kiln(RAMPS.amber),
  '../icon_korvanil/520019.png': fruit(150),
  '../icon_korvanil_110/gs1.png': fruit(110),
};
