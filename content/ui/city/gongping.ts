/*
 * Lays out the chat window from three nested levels: the sheet holds a `log`, whose list repeats
 * `line` for each message. The widths depend on one another: a line is 500 wide, and the log of
 * 520 leaves 10 at each side of it.
 */
import { mark } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';
import { button, field, floor, label, panel, picture, richLabel, roundButton } from '../kit';

/**
 * The width is fixed and the height follows the text, up to six lines, so entries of the list
 * differ in height.
 */
const line = component([500, 36], {
  n0: richLabel([0, 0, 500, 36], '', 'paper', {
    bold: true,
    autoSize: 'height',
    maxLines: 6,
    valign: 'top',
    lineSpacing: 6,
  }),
});
const log = component([520, 530], {
  n1: list([10, 10, 500, 510], { item: 'line', scroll: 'vertical', lineGap: 14, selection: 'none' }),
});

/** The chat: a sheet at the left edge that leaves the rest of the screen in play. */
const chat = definePackage('gongping', {
  line,
  log,
  liaotian: component([1280, 720], {
    floor: floor([0, 12, 750, 696]),
    rail: panel([4, 24, 220, 672], 'ink'),
    sign: image([58, 44, 64, 64], picture(mark('chat-bubble', 64, RAMPS.gold))),
    bg: loader([166, 4, 592, 712], { fit: 'scaleFree' }),
    n3: list([14, 122, 160, 380], { item: 'ui://common/tab_side', scroll: 'none', lineGap: 6 }),
    n5: button([22, 610, 144, 60], '位置', 'blue'),
    sheet: panel([198, 54, 528, 538], 'paperInset'),
    n12: nest([202, 58, 520, 530], 'log', log),
    empty: label([222, 290, 480, 40], '还没有人说话', 'paperHint', { size: 22, align: 'center' }),
    ...field('n7', [198, 610, 378, 60], { prompt: '说点什么…', maxLength: 100 }, 'paper'),
    n9: button([586, 610, 144, 60], '发送'),
    n2: roundButton(716, 4, 'close'),
  }),
});
export default chat;

/**
 * Drawn for the loader `bg`, whose box of 592 by 712 is 16 larger each way, the same allowance the
 * idle chest's frame has around its dialog.
 */
export const skins = { 'bg.png': dialog(576, 696) };

declare module '@/engine/ui/view' {
  interface UIPackages {
    gongping: typeof chat;
  }
}
