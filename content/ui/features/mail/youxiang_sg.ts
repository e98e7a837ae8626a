/*
 * Defines the mailbox screen, a plainer mail page and the pictures for the screen. The screen has
 * two states held in groups, one with the list and the opened letter and one for an empty box.
 * Both groups start hidden, so the code that opens the screen must show one of them. Mail rows
 * nest a button that carries plate, mark and icon, while their texts lie on top. Two transitions
 * fade the letter in and let the picture of the empty box float.
 */
import { mark, topBar } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { emblem, sparks } from '#content/art/posters';
import { scene } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { draw } from '#content/art/svg';
import { button, cellList, divider, label, panel, picture, roundButton, row, screen } from '#content/ui/kit';
import { marks } from '#content/ui/kit/pictures';
import { component, definePackage, group, image, list, loader, nest } from '@/engine/ui/author';

/** So high that a piece of the sixth row shows: there is more below. */
const ROW = [330, 88] as const;
/**
 * Key of the figure in the map that characterFigures returns. It must exist there, since the
 * lookup is asserted. The picture stands on the bottom edge (104 + 616 = 720) and runs 40 past the
 * right edge of a 1280 screen.
 */
const COURIER = 5;
/**
 * Given to each part that shows only while there is mail. The group has to carry the same name,
 * and a part added without this would stay visible over the empty box. The divider takes no such
 * argument here, so it is spread into the result instead.
 */
const has = { group: 'grouphas' };
/**
 * The counterpart for the empty box. Its parts overlap the list and the letter, so the two groups
 * should not be visible together.
 */
const none = { group: 'group_none' };

/**
 * A downScale of 1 keeps the row at full size while pressed, so it does not shrink away from the
 * texts that mailRow lays over it. The icon ends at 84 and those texts start at 98.
 */
const mailButton = component(
  ROW,
  {
    plate: panel([4, 4, 322, 80], 'plain'),
    chosen: image([0, 0, ...ROW], marks.chosen),
    n5: loader([16, 10, 68, 68], { fit: 'scale' }),
  },
  { extension: 'button', button: { downScale: 1 } },
);
/**
 * The text grows in height with its content, and the component around it clips and scrolls.
 * Without that a long letter would run from its lower edge at 450 into the reward pocket at 460.
 */
const letter = component(
  [540, 236],
  { txtcontent: label([0, 0, 540, 236], '', 'paper', { valign: 'top', autoSize: 'height', lineSpacing: 4 }) },
  { scroll: 'vertical', clip: true },
);

/** The mailbox: the list, the opened letter, and the courier who brought it. */
const mail = definePackage('youxiang_sg', {
  mailButton,
  letter,
  mailRow: component(ROW, {
    n10: nest([0, 0, ...ROW], 'mailButton', mailButton),
    txt_title: label([98, 10, 210, 38], '', 'name', { size: 21, autoSize: 'shrink' }),
    txt_date: label([98, 48, 130, 28], '', 'hint'),
    txt_time: label([232, 48, 78, 28], '', 'hint', { align: 'right' }),
  }),
  youxiang_ui: screen(
    {
      bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      courier: image(
        [880, 104, 440, 616],
        picture(characterFigures('{}', 440, 616)[COURIER]!),
        {},
        { touchable: false },
      ),
      top: image([0, 0, 1280, 84], picture(topBar()), {}, { relate: ['width'] }),
      heading: label([36, 6, 400, 56], '邮件', 'headline', {}, { relate: ['left'] }),
      btn_close: roundButton(1206, 8, 'close', { relate: ['right'] }),
      grouphas: group([0, 0, 0, 0], { visible: false }),
      tray: panel([20, 86, 362, 608], 'ink', has),
      list: list([36, 102, 330, 500], { item: 'mailRow', lineGap: 2, selection: 'none' }, has),
      btn_delete: button([32, 616, 136, 60], '删除已读', 'red', has),
      btn_getAll: button([182, 616, 186, 60], '一键领取', 'blue', has),
      mid: loader([388, 78, 624, 624], { fit: 'scaleFree' }, has),
      seal: image([902, 106, 72, 72], picture(mark('wax-seal', 72, RAMPS.ruby, RAMPS.gold)), {}, has),
      mailtitle: label([430, 110, 466, 46], '', 'paperTitle', { size: 30, autoSize: 'shrink' }, has),
      n44: label([430, 156, 466, 30], '', 'paperHint', { size: 20 }, has),
      rule: { ...divider([430, 190, 540]), ...has },
      n22: nest([430, 214, 540, 236], 'letter', letter, has),
      pocket: panel([424, 460, 552, 134], 'paperInset', has),
      reward_list: cellList([436, 472, 528, 110], 'itemNew', { layout: 'row', scroll: 'horizontal' }, has),
      btn_get2: button([590, 604, 220, 68], '领取', 'gold', has),
      group_none: group([0, 0, 0, 0], { visible: false }),
      n15: loader([360, 150, 320, 320], {}, none),
      strip: loader([250, 480, 540, 96], { fit: 'scaleFree' }, none),
      nothing: label([280, 500, 480, 56], '信箱里空空如也', 'title', { align: 'center' }, none),
    },
    {
      transitions: {
        t0: { steps: [{ target: 'n22', at: 0, ms: 260, prop: 'alpha', from: 0, to: 1 }] },
        t1: { steps: [{ target: 'n15', at: 0, ms: 1400, prop: 'y', from: 150, to: 132, repeat: 1, yoyo: true }] },
      },
    },
  ),
  pageRow: row([330, 72], { txt_time: label([20, 12, 290, 48]) }),
  mailPage: component([1084, 616], {
    list: list([20, 16, 340, 510], { item: 'pageRow', lineGap: 8 }),
    n15: loader([30, 100, 320, 320]),
    reward_list: cellList([400, 16, 660, 490], 'itemNamed'),
    btn_getAll: button([90, 540, 200, 60], '一键领取', 'blue'),
    btn_get2: button([620, 534, 220, 68], '领取'),
  }),
});
/**
 * The fade t0 works on the nested letter, n22, and t1 moves n15 between y 150 and 132. Both find
 * their part by key, and t1 starts from the y in the layout, so moving n15 means changing the
 * transition too.
 */
export default mail;

/**
 * The panels match their loaders: 624 by 624 for the letter and 540 by 96 for the strip. The
 * envelope and the scroll are drawn at 96, larger than the 68 of the row icon, which scales them
 * to fit.
 */
export const skins = {
  'youxiangUI/bg.png': scene({ mood: 'dusk', seed: 33, moon: [0.88, 0.22, 0.06], castle: [0.62, 0.6, 0.24] }),
  'youxiangUI/mid.png': dialog(624, 624),
  'youxiangUI/tiao3.png': dialog(540, 96, 'plain'),
  'youxiangUI/n15.png': draw(320, 320, (d) =>
    d.add(emblem(d, 'mailbox', RAMPS.sapphire, 160, 160, 185), sparks(d, 10)),
  ),
  'youxiangUI/youjian1.png': mark('envelope', 96, RAMPS.paper, RAMPS.ruby),
  'youxiangUI/youjian3.png': mark('scroll-unfurled', 96, RAMPS.paper, RAMPS.ruby),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    youxiang_sg: typeof mail;
  }
}
