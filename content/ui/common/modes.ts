/*
 * Builds a question window, cells for gifts and blessings, and two boards that list blessings.
 * Small components are defined first and then nested in larger ones, and modeParts registers them
 * under the names that nests and lists use to refer to them. A nest gets both the name and the
 * component itself, so the two must stay in step. The screens hold empty texts and loaders to be
 * filled from outside.
 */
import { paintedShape } from '#content/art/itemIcon';
import { RAMPS } from '#content/art/palette';
import { draw, rect } from '#content/art/svg';
import { component, group, list, loader, nest } from '@/engine/ui/author';
import { button, check, divider, floor, label, panel, popup, richLabel, screen, shade } from '../kit';
import { cells } from '../kit/shared';

/** What the challenge modes share: their question, gift cells, and the pop-ups of their blessings. */

const centred = { align: 'center', autoSize: 'shrink' } as const;
const wrapped = { wrap: true, autoSize: 'shrink' } as const;
const stretched = { fit: 'scaleFree' } as const;
/**
 * Ties the texts and the icon between them to the group n8, so that they can be shown or hidden as
 * one.
 */
const ICON = { group: 'n8' } as const;
const CHECK = { group: 'n16' } as const;

/**
 * The popup's close button is taken out and the rest is kept, so the question offers just its own
 * two buttons.
 */
const { btn_close: _, ...questionBoard } = popup([680, 330], '提示', { mask: 'n11' });
/**
 * n2 and the group n8 cover nearly the same area, so their texts would overlap if both were shown.
 * In n8 the left text is aligned right and ends at 590, the icon spans 602 to 678 and the right
 * text starts at 690, which makes one sentence with a gap of 12 on both sides of the icon.
 */
const question = screen({
  ...questionBoard,
  n2: richLabel([350, 294, 580, 104], '', 'paper', { ...centred, ...wrapped, size: 24 }),
  n8: group(),
  n10: richLabel([340, 280, 250, 110], '', 'paper', { ...wrapped, align: 'right' }, ICON),
  n7: loader([602, 297, 76, 76], {}, ICON),
  n6: richLabel([690, 280, 250, 110], '', 'paper', wrapped, ICON),
  n16: group(),
  n14: check([440, 366, 60, 60], '', CHECK),
  n15: label([504, 366, 420, 60], '', 'paperHint', { size: 20, autoSize: 'shrink' }, CHECK),
  n4: button([390, 436, 220, 68], '', 'blue'),
  n1: button([670, 436, 220, 68], ''),
});

const { itemNew } = cells;
/**
 * Reuses the children of the common cell; img_s1 and txt2 come after the spread, so they would
 * replace children of the same names.
 */
const giftCell = component(
  [110, 110],
  { ...itemNew.children, img_s1: loader([0, 0, 110, 110], stretched), txt2: label([4, 80, 100, 28], '', 'number') },
  { extension: 'button', button: { downScale: 0.95 } },
);

const buffCell = component([76, 76], { buff: loader([0, 0, 76, 76]), icon_1: loader([6, 6, 64, 64]) });

const about = component([420, 136], {
  n2: richLabel([0, 0, 420, 136], '', 'body', { ...wrapped, size: 20, valign: 'top' }),
});
/**
 * Eight cells of 76 with gaps of 14 take 706 of the list's 712. Its height of 232 shows two rows
 * and 56 of a third, which hints that it scrolls.
 */
const buffSection = component([760, 520], {
  mj_ty: loader([0, 0, 760, 220], stretched),
  n1: label([32, 16, 420, 52], '', 'headline', { autoSize: 'shrink' }),
  n4: nest([32, 72, 420, 136], 'buffAbout', about),
  n5: label([180, 226, 400, 38], '', 'gold', centred),
  line: divider([60, 264, 640]),
  n7: list([24, 288, 712, 232], {
    item: 'buffCell',
    layout: 'flowRow',
    scroll: 'vertical',
    selection: 'none',
    lineGap: 12,
    columnGap: 14,
  }),
});

const explanation = component([470, 48], {
  n1: richLabel([0, 0, 470, 48], '', 'body', { ...wrapped, size: 20, valign: 'top' }),
});
const buffRow = component([600, 96], {
  img_tiao: loader([0, 0, 600, 96], stretched),
  n2: nest([16, 10, 76, 76], 'buffCell', buffCell),
  txt_name: label([110, 8, 470, 36], '', 'gold', { autoSize: 'shrink' }),
  n1: nest([110, 46, 470, 48], 'buffExplanation', explanation),
});

/** A board that any tap closes. */
const glance = (x: number, w: number) => ({
  mask: shade(),
  floor: floor([x, 64, w, 576]),
  board: panel([x, 64, w, 576]),
  hint: label([440, 652, 400, 32], '点击任意位置关闭', 'hint', centred),
});

/**
 * The keys buffCell and buffRow are also the item names of the lists, so renaming one means
 * changing those strings.
 */
export const modeParts = {
  ty_x: question,
  giftCell,
  buffCell,
  buffAbout: about,
  buffSection,
  buffExplanation: explanation,
  buffRow,
  mj_ty: screen({ ...glance(236, 808), n0: nest([260, 88, 760, 520], 'buffSection', buffSection) }),
  buff_ty: screen({
    ...glance(316, 648),
    buff_ty: loader([340, 86, 600, 84], stretched),
    title: label([440, 100, 400, 56], '祝福详情', 'title', centred),
    list: list([340, 182, 600, 436], { item: 'buffRow', scroll: 'vertical', selection: 'none', lineGap: 8 }),
  }),
};

export const modeSkins = {
  's3.png': draw(110, 110, (d) =>
    d.add(
      rect(3, 3, 104, 104, 10, { fill: '#060812', opacity: 0.35 }),
      paintedShape(d, 'padlock', { main: RAMPS.steel, trim: RAMPS.gold }, 72, 6, 32),
    ),
  ),
};
