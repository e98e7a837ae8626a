/*
 * Lays out the recasting page as two mirrored boards, current attributes on the left and new ones
 * on the right, with the piece, the cost and the recast button between them. The helpers taking
 * `x` build one side from its board's left edge, so OLD and NEW yield matching halves. Both lists
 * use the same attributeRow, and their transitions come in pairs: t1 and t4 bring in and fade out
 * the old list, t2 and t5 the new one.
 */
import { mark } from '#content/art/controls';
import { anvil, halo, plate, plusSign, workshop } from '#content/art/forge';
import { RAMPS } from '#content/art/palette';
import { button, cell, divider, label, panel, picture, richLabel } from '#content/ui/kit';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import { anchor, backdrop, CENTERED, fadeOut, MIDDLE, PAGE_SIZE, PASSIVE, popIn } from './parts';

/**
 * 542 is half the page width of 1084, so the piece stands in the middle.
 */
const PIECE = [542, 190] as const;
/**
 * Left edges of the 340 px boards. 726 + 340 = 1066 leaves the same 18 px margin at the right as
 * OLD does at the left.
 */
const [OLD, NEW] = [18, 726];

/**
 * The page names of the `button` controller decide which padlock shows, so they must agree with
 * the `pages` of both images. The two sizes share the middle (30, 30), which keeps the lock from
 * jumping when toggled.
 */
const lockToggle = component(
  [60, 60],
  {
    off: image([10, 10, 40, 40], picture(mark('padlock-open', 40, RAMPS.ink)), {}, { pages: { button: ['up'] } }),
    on: image([6, 6, 48, 48], picture(mark('padlock', 48, RAMPS.gold)), {}, { pages: { button: ['selected'] } }),
  },
  { extension: 'button', button: { mode: 'check', sound: 'ui6' }, controllers: { button: ['up', 'selected'] } },
);

const attributeRow = component([308, 72], {
  bg: loader([0, 0, 308, 72], { fit: 'scaleFree' }),
  kong6: loader([9, 23, 26, 26], { fit: 'scale' }),
  txt_sec: richLabel([38, 6, 206, 60], '', 'name', { size: 21, autoSize: 'shrink' }),
  btn_suo: nest([242, 6, 60, 60], 'lockToggle', lockToggle),
});

/**
 * Wider than the 82 px item so that the amount has room. list_cost lets neighbours overlap by 24
 * px, and three cells then fill it exactly: 3 × 136 - 2 × 24 = 360.
 */
const costCell = component([136, 112], {
  item: cell([27, 0, 82, 82], 'itemNew', PASSIVE),
  txt: label([0, 82, 136, 30], '', 'number', { size: 18, ...CENTERED }),
});

/**
 * The icon's middle is (140, 188) here; nested at (402, 2) it lands on PIECE, (542, 190), where
 * halo and itemGlow are centred too.
 */
const recastSlot = component(
  [280, 310],
  {
    icon: loader([30, 78, 220, 220], { fit: 'scale' }, MIDDLE),
    plus: image([100, 148, 80, 80], picture(plusSign)),
    namePlate: panel([0, 18, 280, 46], 'plain'),
    txt_name: richLabel([8, 18, 264, 46], '', 'title', { size: 24, ...CENTERED }),
  },
  { extension: 'button', button: { downScale: 0.97, sound: 'ui6' } },
);

/**
 * Four rows fit without scrolling: 4 × 72 + 3 × 8 = 312. The centred pivot is needed by the popIn
 * transitions, which scale the whole list.
 */
const attributes = (x: number) =>
  list([x + 16, 140, 308, 312], { item: 'attributeRow', lineGap: 8, scroll: 'vertical', selection: 'none' }, MIDDLE);
const watermark = (x: number, shape: string) =>
  image([x + 80, 190, 180, 180], picture(mark(shape, 180, RAMPS.ink)), {}, { alpha: 0.16 });
const note = (x: number, text: string) => label([x + 22, 456, 296, 56], text, 'hint', CENTERED);

export const recastComponents = {
  lockToggle,
  attributeRow,
  costCell,
  recastSlot,
  '5chongzhu': component(
    PAGE_SIZE,
    {
      bg: backdrop(),
      oldBoard: panel([OLD, 56, 340, 470]),
      newBoard: panel([NEW, 56, 340, 470]),
      oldMark: watermark(OLD, 'round-shield'),
      newMark: watermark(NEW, 'anvil-impact'),
      old_icon: label([OLD + 30, 74, 280, 44], '当前属性', 'title', CENTERED),
      new_icon: label([NEW + 30, 74, 280, 44], '新属性', 'title', { ...CENTERED, color: '#9dffb4' }),
      oldLine: divider([OLD + 30, 116, 280]),
      newLine: divider([NEW + 30, 116, 280]),
      oldNote: note(OLD, '最多可以锁定两条属性'),
      newNote: note(NEW, '重铸后可以保留或放弃新属性'),
      list_old: attributes(OLD),
      list_new: attributes(NEW),
      halo: image([PIECE[0] - 140, PIECE[1] - 140, 280, 280], picture(halo(280, RAMPS.ruby)), {}, PASSIVE),
      item: nest([PIECE[0] - 140, 2, 280, 310], 'recastSlot', recastSlot),
      itemGlow: anchor([...PIECE, 1, 1]),
      resultGlow: anchor([NEW + 170, 290, 1, 1]),
      cost_txt: label([442, 386, 200, 30], '消耗', 'gold', CENTERED),
      list_cost: list([362, 418, 360, 112], {
        item: 'costCell',
        layout: 'row',
        columnGap: -24,
        align: 'center',
        scroll: 'none',
        selection: 'none',
      }),
      btn_recast: button([417, 532, 250, 72], '重铸'),
      btn_cancel_recast: button([NEW, 538, 163, 60], '放弃', 'red'),
      btn_contine_recast: button([NEW + 177, 538, 163, 60], '保留', 'green'),
    },
    {
      transitions: {
        t1: { steps: popIn('list_old', 0.9) },
        t2: { steps: popIn('list_new', 1.15) },
        t4: { steps: fadeOut('list_old') },
        t5: { steps: fadeOut('list_new') },
      },
    },
  ),
};

export const recastSkins = {
  'bg3.png': workshop(RAMPS.ruby, PIECE, 372, (d) => anvil(d, [PIECE[0] + 4, 304], 0.62)),
  'chongzhu1.png': plate(308, 72, RAMPS.jade),
  'chongzhu2.png': plate(308, 72, RAMPS.ink),
};
