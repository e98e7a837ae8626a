/*
 * Lays out the synthesis page, the batch synthesis popup and a confirmation dialog, and paints the
 * page's background and category icons. On the page, recipes are chosen at the left through tabs,
 * a filter and a list, while the result, its materials and the amount controls are arranged around
 * STAGE at the right. Rows and cards are separate components that the lists refer to by name, so
 * renaming a key in synthesisComponents means changing the `item` strings as well. Both drop-downs
 * come last among their siblings because they open over the lists below them.
 */
import { mark } from '#content/art/controls';
import { altar, halo, thing, workshop } from '#content/art/forge';
import { RAMPS } from '#content/art/palette';
import { g, rect } from '#content/art/svg';
import {
  button,
  floor,
  label,
  panel,
  picture,
  popup,
  ribbon,
  richLabel,
  roundButton,
  row,
  screen,
  shade,
  slider,
} from '#content/ui/kit';
import { component, group, image, list, loader } from '@/engine/ui/author';
import { anchor, backdrop, CENTERED, dropDownAt, PAGE_SIZE, PASSIVE } from './parts';

/**
 * Horizontal middle of the right part. list_material has the same middle: 408 + 660 / 2 = 738. The
 * altar in the background uses it too, so the result icon stays above it.
 */
const STAGE = 738;

/**
 * Four tabs fill the list exactly, 4 × 88 + 3 × 2 = 358, and it does not scroll. A fifth category
 * needs narrower tabs or a wider list.
 */
const categoryTab = row([88, 92], {
  icon_off: loader([18, 4, 52, 52], { fit: 'scale' }, { pages: { button: ['up'] } }),
  icon_on: loader([16, 2, 56, 56], { fit: 'scale' }, { pages: { button: ['selected'] } }),
  title: label([2, 58, 84, 28], '', 'name', { size: 19, ...CENTERED }),
});

const recipeRow = row([352, 64], {
  icon: loader([14, 10, 44, 44], { fit: 'scale' }),
  title: label([68, 2, 274, 60], '', 'body', { autoSize: 'shrink', wrap: false }),
  glow: anchor([0, 0, 352, 64]),
});

/**
 * Three of these fill list_material: 3 × 216 + 2 × 6 = 660. Fewer are centred by the list.
 */
const materialRow = component([216, 92], {
  bg: panel([0, 0, 216, 92], 'plain'),
  icon: loader([8, 22, 48, 48], { fit: 'scale' }),
  title: label([60, 6, 152, 48], '', 'body', { size: 19, autoSize: 'shrink', wrap: true }),
  amount: richLabel([60, 54, 152, 30], '', 'number', { align: 'left', autoSize: 'shrink' }),
});

/**
 * The popup's list holds three columns, 3 × 300 + 2 × 10 = 920, and four rows, 4 × 104 + 3 × 10 =
 * 446. It does not scroll, so twelve cards are the limit.
 */
const qualityCard = component(
  [300, 104],
  {
    bg: panel([0, 0, 300, 104], 'plain'),
    icon: loader([8, 12, 80, 80], { fit: 'scale' }),
    title: label([94, 8, 198, 88], '', 'name', { size: 21, autoSize: 'shrink' }),
  },
  { extension: 'button', button: { downScale: 0.97, sound: 'ui6' } },
);

/**
 * Joins the amount controls and the gold text to the page's `detail` group, which switches them
 * together. The materials, txt_message and the two synthesis buttons stay outside it.
 */
const DETAIL = { group: 'detail' };

export const synthesisComponents = {
  categoryTab,
  recipeRow,
  materialRow,
  qualityCard,
  '6hecheng': component(PAGE_SIZE, {
    bg: backdrop(),
    board: panel([16, 16, 380, 584], 'tooltip'),
    tabs: list([27, 28, 358, 92], { item: 'categoryTab', layout: 'row', columnGap: 2, scroll: 'none' }),
    list_recipe: list([30, 194, 352, 394], { item: 'recipeRow', lineGap: 4, scroll: 'vertical' }),
    txt_category: label([30, 126, 352, 60], '全部配方', 'gold', CENTERED),
    halo: image([STAGE - 135, 66, 270, 270], picture(halo(270, RAMPS.aqua)), {}, PASSIVE),
    ready: image([STAGE - 150, 51, 300, 300], picture(halo(300, RAMPS.gold)), {}, PASSIVE),
    ribbon: ribbon([STAGE - 220, 14, 440]),
    txt_name: label([STAGE - 160, 22, 320, 44], '', 'title', CENTERED),
    icon: loader([STAGE - 100, 100, 200, 200], { fit: 'scale' }),
    list_material: list([408, 352, 660, 92], {
      item: 'materialRow',
      layout: 'row',
      columnGap: 6,
      align: 'center',
      scroll: 'none',
      selection: 'none',
    }),
    detail: group(),
    txt_count: label([STAGE - 150, 448, 300, 30], '', 'name', CENTERED, DETAIL),
    btn_minus: roundButton(STAGE - 240, 466, 'minus', DETAIL),
    slider: slider([STAGE - 160, 476, 320, 44], DETAIL),
    btn_plus: roundButton(STAGE + 180, 466, 'plus', DETAIL),
    txt_gold: richLabel([STAGE + 116, 536, 210, 60], '', 'body', { size: 20, ...CENTERED }, DETAIL),
    txt_message: label([STAGE - 280, 306, 560, 36], '', 'name', { color: '#ff8a7a', ...CENTERED }),
    btn_batch: button([STAGE - 316, 537, 190, 60], '批量合成', 'blue'),
    btn_hecheng: button([STAGE - 110, 530, 220, 72], '合成'),
    filter: dropDownAt(30, 126),
  }),
  plht_ty: screen({
    ...popup([1000, 600], '批量合成', {}, 'ink'),
    hint: label([540, 122, 560, 60], '选择目标品质，低级宝石将逐级合成。', 'hint', {
      size: 20,
      align: 'right',
      autoSize: 'shrink',
    }),
    list: list([180, 196, 920, 446], {
      item: 'qualityCard',
      layout: 'flowRow',
      columnGap: 10,
      lineGap: 10,
      scroll: 'none',
      selection: 'none',
    }),
    colour: dropDownAt(180, 122),
  }),
  tc_chuansong: screen({
    mask: shade(),
    floor: floor([280, 168, 720, 384]),
    bg: loader([280, 168, 720, 384], { fit: 'scaleFree' }),
    title: label([500, 176, 280, 48], '批量合成', 'title', CENTERED),
    jewel: image([592, 252, 96, 96], picture(mark('cut-diamond', 96, RAMPS.ruby))),
    question: label([330, 354, 620, 76], '', 'paper', { size: 24, ...CENTERED }),
    btn_cancel: button([360, 444, 240, 72], '取消', 'blue'),
    btn_ok: button([680, 444, 240, 72], '确定'),
    btn_close: roundButton(956, 182, 'close'),
  }),
};

/**
 * The position of an entry becomes its file number, so reordering the entries changes which icon
 * each tubiao name stands for. The second one gives tubiao2.png in ink and tubiao2_2.png in steel.
 */
const CATEGORY_SHAPES = [
  ['cut-diamond', RAMPS.ruby],
  ['breastplate', RAMPS.steel],
  ['round-potion', RAMPS.jade],
  ['padlock', RAMPS.gold],
] as const;

export const synthesisSkins = {
  'bg4.png': workshop(RAMPS.aqua, [STAGE, 210], 330, (d) => {
    // Runs row by row, left before right: (414, 118), (960, 118), (414, 238), (960, 238).
    const shelves = [118, 238].flatMap((y) => [414, 960].map((x) => [x, y] as const));
    // Paired with the shelves by index, so the cauldron stands at the lower right. There must be
    // at least as many wares as shelves, since the `!` below merely silences the type check.
    const wares = [
      ['round-potion', RAMPS.jade],
      ['cut-diamond', RAMPS.violet],
      ['crystal-cluster', RAMPS.sapphire],
      ['cauldron', RAMPS.bronze],
    ] as const;
    const shown = shelves.map(
      ([x, y], i) =>
        rect(x, y + 30, 102, 10, 3, { fill: d.linear('0 #a9743e, 1 #4a2710') }) +
        thing(d, wares[i]![0], wares[i]![1], [x + 51, y], 64),
    );
    // The opacity applies to the shelves alone, which keeps them behind the altar in weight.
    return g({ opacity: 0.75 }, ...shown) + altar(d, [STAGE, 306], RAMPS.aqua);
  }),
  ...Object.fromEntries(
    CATEGORY_SHAPES.flatMap(([shape, tones], i) => [
      [`tubiao${i + 1}.png`, mark(shape, 56, RAMPS.ink)],
      [`tubiao${i + 1}_${i + 1}.png`, mark(shape, 56, tones)],
    ]),
  ),
};
