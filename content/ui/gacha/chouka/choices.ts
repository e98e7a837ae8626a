/*
 * Lays out the windows for naming a pet or character and the screen for picking one of six
 * five-star cards. The builders choice and picker put their own content on one common dialog
 * frame, so the pet and character versions differ mainly in their texts. Cards are built
 * separately and referred to by name, as list items or nested parts, and those names must match
 * keys of the exported object.
 */
import { band, mark } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { filterCombo } from '#content/ui/common/filter';
import {
  bar,
  button,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { CENTERED, PARAGRAPH, PRESS, STILL, slot } from '#content/ui/roles/juese/parts';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { TransitionStep } from '@/engine/ui/schema';
import { STANDEE } from './art';

/**
 * Display text only: nothing here reads the 50 percent or the guarantee, so a change to the odds
 * needs a change to this wording too.
 */
const PET_RULES =
  '祈祷获得首领召唤兽时，有50%的概率为指定召唤兽；若不是，则下一只首领召唤兽必定为指定召唤兽。\n本池累积的概率提升只在本池生效，与其他祈祷分开计算。\n未指定时，首领召唤兽从本池的全部首领召唤兽中随机获得。';

/** A dialog whose body is a picture that code loads. */
const framed = (x: number, y: number, w: number, h: number, title: string) => ({
  mask: shade(),
  floor: floor([x, y, w, h]),
  bg: slot([x - 8, y - 8, w + 16, h + 16]),
  ribbon: ribbon([410, y - 38, 460]),
  title: label([470, y - 28, 340, 48], title, 'title', CENTERED),
  btn_close: roundButton(x + w - 38, y - 24, 'close'),
});

const choiceSlot = component(
  [220, 290],
  { frame: slot([0, 0, 220, 290]), figure: loader([12, 12, 196, 266], { fit: 'scale' }) },
  PRESS,
);

/**
 * Caption and slot share the centre x 360 (220 + 140 and 250 + 110). The tick hangs over the
 * slot's lower right corner at (470, 502), so it comes after the slot.
 */
const choice = (title: string, caption: string, rules = '') =>
  screen({
    ...framed(190, 120, 900, 500, title),
    caption: label([220, 166, 280, 40], caption, 'paperTitle', CENTERED),
    slot: nest([250, 212, 220, 290], 'choiceSlot', choiceSlot),
    mark: image([428, 460, 56, 56], picture(mark('check-mark', 56, RAMPS.jade)), {}, STILL),
    chosen: label([230, 514, 260, 44], '', 'paperTitle', CENTERED),
    sheet: panel([520, 176, 530, 360], 'paperInset'),
    rules: richLabel([544, 192, 482, 328], rules, 'paper', { ...PARAGRAPH, lineSpacing: 10, valign: 'middle' }),
    countdown: richLabel([520, 548, 530, 40], '', 'paper', { size: 20, ...CENTERED }),
  });

const candidate = component([184, 196], {
  bg: panel([6, 6, 172, 184], 'plain'),
  head: loader([14, 14, 156, 132], { fit: 'scaleNoBorder' }),
  element: loader([12, 12, 40, 40]),
  caption: label([12, 148, 160, 40], '', 'name', { size: 20, ...CENTERED }),
  mark: slot([0, 0, 184, 196], STILL),
  btn_look: nest([118, 90, 60, 60], 'lookButton'),
});

/**
 * Four cards fill a row: 4 × 184 + 3 × 10 = 766 of the list's 768, so a slightly wider card or gap
 * leaves three. The hint stands below the window, whose lower edge is at 650.
 */
const picker = (title: string) =>
  screen({
    ...framed(220, 80, 840, 570, title),
    list: list([256, 128, 768, 420], {
      item: 'candidate',
      layout: 'flowRow',
      scroll: 'vertical',
      selection: 'none',
      columnGap: 10,
      lineGap: 10,
    }),
    filter: filterCombo(262, 562),
    btn_ok: button([790, 556, 230, 72], '确定'),
    hint: label([440, 668, 400, 34], '[点击任意区域关闭]', 'hint', CENTERED, STILL),
  });

const offerButton = component(
  [176, 336],
  { bd: slot([0, 0, 176, 336]), caption: label([10, 284, 156, 38], '', 'title', { size: 24, ...CENTERED }) },
  { extension: 'button', button: { mode: 'check', sound: 'ui1' } },
);
const offer = component(STANDEE, {
  n0: nest([0, 0, 176, 336], 'offerButton', offerButton),
  n1: button([18, 342, 140, 54], '详情', 'blue', { visible: false }),
});
/**
 * The last card starts at 67 + 194 × 5 = 1037 and its button, 176 wide, ends at 1213, which leaves
 * 67 on the right as on the left.
 */
const offerAt = (place: number) => nest([67 + 194 * place, 116, ...STANDEE], 'offer', offer);
/**
 * The cards start together, but each takes 70 ms longer than the one before, so they land from
 * left to right: n12 after 200 ms, n17 after 550. The end value must equal the y in offerAt, or a
 * card comes to rest out of place.
 */
const dropIn = (no: number): TransitionStep => ({
  target: `n${12 + no}`,
  at: 0,
  ms: 200 + 70 * no,
  prop: 'y',
  from: 60,
  to: 116,
  ease: 'backOut',
});

export const choices = {
  choiceSlot,
  candidate,
  lookButton: component(
    [60, 60],
    { sign: image([8, 8, 44, 44], picture(mark('magnifying-glass', 44, RAMPS.gold))) },
    PRESS,
  ),
  zhs_zd_ty: choice('指定召唤兽说明', '指定召唤兽', PET_RULES),
  js_zd_ty: choice('自选限定角色说明', '自选限定角色'),
  zhs_xq_ty: picker('指定召唤兽'),
  js_xq_ty: picker('指定角色'),
  offerButton,
  offer,
  zxjs_ty: screen(
    {
      mask: shade(),
      tk_ddk1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      ribbon: ribbon([400, 20, 480]),
      heading: label([470, 30, 340, 48], '五星自选', 'title', CENTERED),
      n3: roundButton(1190, 22, 'close'),
      n12: offerAt(0),
      n13: offerAt(1),
      n14: offerAt(2),
      n15: offerAt(3),
      n16: offerAt(4),
      n17: offerAt(5),
      strip: image([-100, 528, 1480, 168], picture(band(740, 84)), {}, STILL),
      n28: label([110, 536, 680, 52], '', 'headline', { autoSize: 'shrink' }),
      n29: label([110, 592, 680, 92], '', 'body', { size: 20, ...PARAGRAPH }),
      n35: label([850, 546, 320, 44], '', 'gold', { size: 24, ...CENTERED }),
      n30: bar([850, 612, 320, 28], 'exp'),
      progress: label([850, 608, 320, 36], '', 'number', CENTERED),
      n22: button([880, 600, 260, 72], '领取'),
    },
    { transitions: { t0: { steps: [0, 1, 2, 3, 4, 5].map(dropIn) } } },
  ),
};
