/*
 * Defines the cards and pages that sell packs, together with two screens, one for a single pack's
 * contents and one for a special offer. Cards are built by shared functions, grouped into lists by
 * component name and placed on 1280 by 720 pages. The names used by `list` and `nest` are keys of
 * `packComponents`, so the whole map has to end up in one package. Buy buttons, prices and times
 * start empty and are filled at run time.
 */
import { band } from '#content/art/controls';
import { BLEED } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { heap, offerCard, packFrame, pennant } from '#content/art/stores';
import { button, cellList, divider, floor, label, panel, picture, roundButton, screen, shade } from '#content/ui/kit';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import type { Rect } from '@/engine/ui/schema';
import { bubble, CENTRED, host, INERT, PRESSED, soldOut, stamp, veil } from '../shop/parts';

/**
 * Spread ahead of a list's own options, so an option written after it wins.
 */
const ROW = { layout: 'row', scroll: 'horizontal', selection: 'none' } as const;

/** What every pack card shows behind its texts. */
const face = (w: number, h: number, textY: number, goods: Rect) => ({
  cartoon: loader([8, 8, w - 16, h - 16], { fit: 'scaleNoBorder' }),
  below: nest([0, 0, w, h], 'ui://common/empty', undefined, INERT),
  frame: image([0, 0, w, h], picture(packFrame(w, h, textY))),
  picture: loader(goods),
  name: label([52, 10, 168, 52], '', 'title', { ...CENTRED, size: 23, wrap: true }),
  label: loader([10, 2, 42, 60]),
});

/**
 * Empty slots sit at two depths: `below`, from `face`, is declared before the frame, while `above`
 * follows the button but precedes the veil and stamp. The 800 wide list of `lanmu3` shows two
 * whole cards, 2 * 284 + 8 = 576; a third would need 868, so it scrolls sideways.
 */
const limitedCard = component([284, 600], {
  ...face(284, 600, 400, [40, 230, 204, 204]),
  rewards: cellList([10, 418, 264, 86], 'itemNew_84', { ...ROW, columnGap: 4, align: 'center' }),
  btn_view: roundButton(212, 66, 'help'),
  btn_buy: button([32, 514, 220, 66], ''),
  above: nest([0, 0, 284, 600], 'ui://common/empty', undefined, INERT),
  veil: veil(284, 600),
  stamp: stamp(142, 546),
});

/**
 * The lower part is measured from the bottom edge, so one function serves both heights. The button
 * starts at 522 when `h` is 600 and at 218 when it is 296, and ends 18 above the edge in both. The
 * stamp is set at half the width, 115, and at the button's middle, `h - 48`.
 */
const specialCard = (h: number, goods: Rect) =>
  component([230, h], {
    ...face(230, h, h - 130, goods),
    limit: label([14, h - 134, 202, 28], '', 'gold', { ...CENTRED, size: 20 }),
    time: label([16, h - 107, 198, 26], '', 'hint', { ...CENTRED, size: 18 }),
    btn_buy: button([20, h - 78, 190, 60], ''),
    veil: veil(230, h),
    stamp: stamp(115, h - 48),
  });

/**
 * One column of the page, 600 high. It takes a single tall card or exactly two small ones, 2 * 296
 * + 8 = 600, and it does not scroll, so a taller card or gap would no longer fit.
 */
const cardGroup = (item: string) =>
  component([230, 600], {
    list: list([0, 0, 230, 600], {
      ...{ item, layout: 'flowColumn', scroll: 'none', selection: 'none' },
      ...{ lineGap: 8, columnGap: 15 },
    } as const),
  });

/**
 * Sets the scaling point to the middle of the gift, so it swells evenly instead of drifting.
 */
const PULSING = { pivot: [0.5, 0.5] } as const;
/**
 * The pulse takes 950 ms: up to 1.2 in 475, then back to 1. The second step starts at the time and
 * scale where the first one ends, so changing one of them means changing both, or the gift jumps.
 * `target` has to match the child name `gift`.
 */
const btn_tehui = component(
  [250, 170],
  {
    plate: image([0, 14, 250, 156], picture(offerCard(250, 156, 112, RAMPS.rose))),
    gift: image([70, 54, 110, 80], picture(heap(110, RAMPS.rose, [['present', RAMPS.rose, 50, 50, 70]])), {}, PULSING),
    name: label([14, 20, 200, 40], '', 'title', { ...CENTRED, size: 24 }),
    time: label([12, 130, 226, 32], '', 'paper', { ...CENTRED, size: 18 }),
  },
  {
    ...PRESSED,
    transitions: {
      t0: {
        steps: [
          { target: 'gift', at: 0, ms: 475, prop: 'scale', from: [1, 1], to: [1.2, 1.2] },
          { target: 'gift', at: 475, ms: 475, prop: 'scale', from: [1.2, 1.2], to: [1, 1] },
        ],
      },
    },
  },
);

/**
 * Puts the strip and its two labels into the `bonus` group, so they can be shown or hidden as one.
 * The name has to match the `bonus` child of the card.
 */
const BONUS = { group: 'bonus' } as const;
/**
 * Sized so that eight fill the recharge list, which does not scroll: four across take 4 * 166 + 3
 * * 5 = 679 of 682, two down take 2 * 298 + 8 = 604 of 606. A ninth card would fall outside.
 */
const rechargeCard = component(
  [166, 298],
  {
    frame: loader([0, 0, 166, 298], { fit: 'scaleFree' }),
    name: label([10, 8, 146, 38], '', 'name', { ...CENTRED, size: 20, wrap: true }),
    picture: loader([18, 46, 130, 130]),
    amount: label([70, 146, 84, 32], '', 'number', { size: 24, autoSize: 'shrink' }),
    bonus: group(),
    strip: image([6, 182, 154, 56], picture(band(154, 56, '#b3261e', 0.9)), {}, BONUS),
    bonusLabel: label([10, 183, 146, 26], '', 'body', { ...CENTRED, size: 18 }, BONUS),
    bonusAmount: label([10, 207, 146, 30], '', 'gold', CENTRED, BONUS),
    first: image([8, 50, 34, 48], picture(pennant('star-formation', RAMPS.ruby))),
    price: label([10, 246, 146, 44], '', 'paperTitle', { ...CENTRED, size: 28 }),
  },
  PRESSED,
);

/**
 * Kept in a constant because the same definition is registered as `host` and nested in `chonzhiui`
 * under that name.
 */
const payHost = host(420);

/**
 * In `xq_ty` the background is moved out by `BLEED` and widened by twice that, so the art's margin
 * falls outside and the panel itself stays at 210, 126. That is 34 above the floor at 160, which
 * makes the height 440 + 34 = 474. `lanmu2` names `list1` as its item; `list2` has the same size,
 * so it can stand in the same list with small cards.
 */
export const packComponents = {
  soldOut,
  bubble,
  host: payHost,
  limitedCard,
  tallCard: specialCard(600, [20, 280, 190, 190]),
  smallCard: specialCard(296, [50, 44, 130, 130]),
  list1: cardGroup('tallCard'),
  list2: cardGroup('smallCard'),
  btn_tehui,
  rechargeCard,
  linkedPack: component([580, 34], {
    mark: image([0, 3, 20, 28], picture(pennant('present', RAMPS.rose))),
    txt: label([30, 0, 550, 34], '', 'gold', { autoSize: 'shrink' }),
  }),
  lanmu3: component([1280, 720], {
    girl: loader([206, 110, 264, 500], { fit: 'scaleNoBorder' }, INERT),
    btn_tehui: nest([210, 526, 250, 170], 'btn_tehui', btn_tehui),
    list: list([470, 98, 800, 600], { ...ROW, item: 'limitedCard', columnGap: 8 }),
  }),
  lanmu2: component([1280, 720], { list: list([230, 98, 1040, 600], { ...ROW, item: 'list1' }) }),
  chonzhiui: component([1280, 720], {
    host: nest([-30, 50, 590, 660], 'host', payHost),
    list: list([590, 98, 682, 606], {
      ...{ item: 'rechargeCard', layout: 'flowRow', scroll: 'none', selection: 'none', align: 'center' },
      ...{ lineGap: 8, columnGap: 5 },
    } as const),
  }),
  xq_ty: screen({
    mask: shade(),
    floor: floor([210, 160, 860, 440]),
    bg: loader([210 - BLEED, 126 - BLEED, 860 + 2 * BLEED, 474 + 2 * BLEED], { fit: 'scaleFree' }),
    name: label([490, 127, 300, 48], '', 'title', CENTRED),
    picture: loader([240, 215, 330, 330]),
    label: loader([256, 190, 48, 68]),
    stamp: stamp(405, 400),
    heading: label([600, 204, 420, 40], '礼包内容', 'gold', CENTRED),
    well: panel([590, 250, 440, 142], 'inset'),
    rewards: cellList([604, 266, 412, 112], 'itemNew', { ...ROW, columnGap: 16, align: 'center' }),
    limit: label([600, 406, 420, 34], '', 'body', CENTRED),
    time: label([600, 442, 420, 30], '', 'hint', { ...CENTRED, size: 20 }),
    btn_buy: button([680, 492, 260, 72], ''),
    btn_close: roundButton(1032, 136, 'close'),
  }),
  tehui: screen({
    mask: shade(),
    bg: loader([120, 76, 1040, 580], { fit: 'scaleFree' }),
    art: loader([750, 70, 410, 574], {}, INERT),
    title: label([170, 106, 560, 64], '', 'headline', { size: 48, autoSize: 'shrink' }),
    desc: label([172, 172, 580, 56], '', 'body', { autoSize: 'shrink', wrap: true }),
    rule: divider([160, 228, 560]),
    names: list([172, 250, 580, 106], { item: 'linkedPack', selection: 'none' }, INERT),
    goods: cellList([170, 372, 590, 90], 'itemNew_84', { ...ROW, columnGap: 10 }),
    time: label([172, 476, 560, 32], '', 'body', { size: 20 }),
    listPrice: label([470, 538, 290, 34], '', 'hint', { size: 22 }),
    count: label([470, 574, 290, 34], '', 'gold', { autoSize: 'shrink' }),
    btn_buy: button([172, 536, 270, 72], ''),
    btn_close: roundButton(1122, 54, 'close'),
  }),
};
