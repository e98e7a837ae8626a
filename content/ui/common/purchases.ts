/*
 * Lays out four dialogs for buying and exchanging. One stands on the common popup, while the other
 * three spread the same board and add their own content over it. The art and the kit both export a
 * roundButton: the art's is a drawing and is imported as roundSign, the kit's is the control. In
 * the first dialog a faded, hidden picture lies exactly under each step button, so code that shows
 * one has to hide the button above it.
 */
import { mark, roundButton as roundSign } from '#content/art/controls';
import { BLEED, dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { group, image, loader } from '@/engine/ui/author';
import {
  button,
  cell,
  cellList,
  check,
  field,
  floor,
  label,
  panel,
  picture,
  popup,
  richLabel,
  roundButton,
  screen,
  shade,
  slider,
} from '../kit';
import { bleed } from '../kit/shared';

/**
 * Shrinks a text that is too long for its box instead of letting it run into its neighbours.
 */
const CENTRED = { align: 'center', autoSize: 'shrink' } as const;
/**
 * Ties the two end labels of the slider together, so that they can be hidden as one. The slider
 * and the step buttons are not in the group and must be handled separately.
 */
const RANGE = { group: 'range' } as const;

/** A paper board of 720 × 384 whose picture code loads. */
const board = (title: string) => ({
  mask: shade(),
  floor: floor([280, 176, 720, 384]),
  bg: loader([280 - BLEED, 142 - BLEED, 720 + 2 * BLEED, 418 + 2 * BLEED], { fit: 'scaleFree' }),
  title: label([490, 143, 300, 48], title, 'title', CENTRED),
  btn_close: roundButton(962, 152, 'close'),
});

/** Stands in for a step button that can't be used. */
const spent = (x: number, sign: 'plus' | 'minus') =>
  image(bleed([x, 446, 60, 60]), picture(roundSign(sign, 60, RAMPS.steel)), {}, { alpha: 0.35, visible: false });

/** Dialogs that buy or exchange something. */
export const purchases = {
  '7hechengzhuangtai': screen({
    ...popup([760, 500], ''),
    item: cell([306, 166, 120, 120], 'itemNew'),
    name: label([446, 160, 290, 44], '', 'paperTitle', { autoSize: 'shrink' }),
    remaining: label([740, 166, 236, 34], '', 'paperHint', { size: 20, align: 'right', autoSize: 'shrink' }),
    desc: richLabel([446, 206, 530, 84], '', 'paper', { size: 20, valign: 'top', wrap: true, autoSize: 'shrink' }),
    strip: panel([300, 304, 680, 76], 'plain'),
    exchangeMark: image([312, 320, 44, 44], picture(mark('cycle', 44, RAMPS.gold))),
    question: richLabel([362, 308, 556, 68], '', 'body', { ...CENTRED, wrap: true }),
    count: richLabel([490, 398, 300, 40], '', 'paperTitle', CENTRED),
    range: group(),
    min: label([404, 412, 70, 30], '1', 'paperHint', { size: 20 }, RANGE),
    max: label([800, 412, 76, 30], '', 'paperHint', { size: 20, align: 'right' }, RANGE),
    atMin: spent(320, 'minus'),
    atMax: spent(900, 'plus'),
    btn_minus: roundButton(320, 446, 'minus'),
    slider: slider([400, 446, 480, 60]),
    btn_plus: roundButton(900, 446, 'plus'),
    btn_ok: button([510, 522, 260, 72], ''),
  }),
  tc_goumai: screen({
    ...board('提示'),
    desc: richLabel([330, 226, 620, 150], '', 'paper', { size: 24, align: 'center', wrap: true }),
    toggle: check([510, 384, 60, 60]),
    toggleText: label([568, 384, 300, 60], '不再提示', 'paper'),
    btn2: button([370, 456, 230, 72], '取消', 'blue'),
    btn1: button([680, 456, 230, 72], '确定'),
  }),
  ty_kjgm: screen({
    ...board('快捷购买'),
    well: panel([330, 232, 620, 146], 'paperInset'),
    list: cellList([346, 250, 588, 112], 'itemNew', { layout: 'row', scroll: 'horizontal', align: 'center' }),
    cost: label([440, 394, 400, 44], '', 'paperTitle', CENTRED),
    btn_buy: button([520, 456, 240, 72], '购买'),
  }),
  tc_7: screen({
    ...board('兑换'),
    rate: richLabel([340, 208, 600, 40], '', 'paperTitle', CENTRED),
    myicon: loader([420, 254, 100, 100]),
    held: label([522, 320, 100, 32], '', 'paperHint', { size: 20, autoSize: 'shrink' }),
    arrow: image([610, 276, 60, 60], picture(mark('fast-forward-button', 60, RAMPS.gold))),
    geticon: loader([760, 254, 100, 100]),
    btn_minus: roundButton(326, 372, 'minus'),
    ...field('amount', [396, 372, 148, 60], { restrict: '0-9', maxLength: 7, keyboard: 'number' }, 'paper'),
    btn_plus: roundButton(554, 372, 'plus'),
    target: label([690, 362, 240, 32], '', 'paper', CENTRED),
    gain: label([690, 394, 240, 42], '', 'paperTitle', CENTRED),
    btn_cancel: button([370, 456, 230, 72], '取消', 'blue'),
    btn_ok: button([680, 456, 230, 72], '确定'),
  }),
};

/**
 * Drawn for the bg loader of the shared board, so a change of size must be made in both. The
 * loader starts at 142, not 176, and is 418 high, not 384, since the title's edge adds 34 at the
 * top; BLEED comes on top of that. In tc_7 the amount takes digits alone and at most seven of
 * them, so 9999999 is the largest entry, and an empty field or 0 remains possible.
 */
export const purchaseSkins = { 'buy_bg.png': dialog(720, 384, 'paper', 400) };
