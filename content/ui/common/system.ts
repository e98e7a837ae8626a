/*
 * Lays out windows and signs that belong to no single feature: the loading cover, the buff list,
 * the level-up banner, phone binding and a test board. Two module-level helpers, a drawn pair of
 * wings and a button factory, feed the `system` table. Nodes are positioned by `[x, y, width,
 * height]`. The buff list finds its row by the string 'effectRow', which has to match the key in
 * the table. The skins table holds the pictures for the phone window's two loaders, keyed by node
 * name plus '.png'.
 */
import { ribbon as banner } from '#content/art/controls';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { draw, g, path } from '#content/art/svg';
import { component, image, list, loader, rich, text } from '@/engine/ui/author';
import {
  button,
  field,
  floor,
  label,
  panel,
  picture,
  popup,
  roundButton,
  screen,
  shade,
  spinner,
  styles,
} from '../kit';

/** Windows and signs of the game itself: waiting, level-up, name plates, phone binding, tests. */

const effectRow = component([620, 100], {
  bg: panel([0, 4, 620, 92], 'paperInset'),
  n2: loader([12, 10, 80, 80], { fit: 'scale' }),
  n3: label([106, 10, 490, 34], '', 'paperTitle', { size: 24, autoSize: 'shrink' }),
  n5: rich([106, 46, 490, 46], '', { ...styles.paper, size: 19, valign: 'top', wrap: true }),
  n6: label([0, 0, 10, 10], '', 'hint', {}, { visible: false }),
});

/**
 * Just the left wing is computed; the right one is its mirror image. The drawing is 620 wide, so x
 * 310 is the axis where the feather roots meet.
 */
const wings = picture(
  draw(620, 150, (d) => {
    // Each step shortens the feather by 30 and lowers it by 13. Feather 0 has reach 290 and low
    // 26, so its tip is at x 20, y 18; feather 6 has reach 110 and low 104, with its tip at x 200,
    // y 96. Later feathers paint over the roots of earlier ones.
    const feathers = Array.from({ length: 7 }, (_, i) => {
      const [reach, low] = [290 - i * 30, 26 + i * 13];
      return path(
        `M310 ${60 + i * 6}C${310 - reach * 0.5} ${low} ${310 - reach * 0.8} ${low + 4} ${310 - reach} ${low - 8}C${310 - reach * 0.75} ${low + 34} ${310 - reach * 0.4} ${low + 44} 310 ${92 + i * 5}z`,
        {
          fill: d.linear(`0 ${RAMPS.gold[1]}, 1 ${RAMPS.gold[2]}`, 0),
          stroke: RAMPS.gold[3],
          'stroke-width': 1.6,
        },
      );
    }).join('');
    // The blurred glow goes in first so that the feathers stand on top of it.
    d.add(g({ filter: d.blur(9), opacity: 0.55 }, path('M40 70Q310 10 580 70Q310 150 40 70z', { fill: '#ffcf5a' })));
    // The flip maps x to 620 - x, so the tip at 20 reappears at 600 while the roots at 310 stay
    // where they are.
    d.add(feathers, g({ transform: 'translate(620 0) scale(-1 1)' }, feathers));
  }),
);

/**
 * Fills a grid of three columns from a zero-based index, with even indexes gold and odd ones blue.
 * Index 4 gives column 1, row 1, so x 270 and y 280, in blue. The third column ends at x 676, just
 * inside the test board's right edge at 690.
 */
const testButton = (i: number, title: string) =>
  button([60 + (i % 3) * 210, 200 + Math.floor(i / 3) * 80, 196, 60], title, i % 2 ? 'blue' : 'gold');

/**
 * `btn_code` and `txt_cd` share one rectangle and the text starts hidden, so showing one calls for
 * hiding the other. The level-up banner grows its wings for 280 ms around their centre pivot, then
 * fades as a whole from 1700 to 2100 ms.
 */
export const system = {
  /** Covers the game while a window's files load. */
  loadingNew: screen({
    shade: shade({ alpha: 0.7 }),
    spinner: spinner(592, 290),
    text: label([440, 396, 400, 40], '加载中...', 'body', { align: 'center' }),
    btn_back: { ...button([540, 470, 200, 64], '返回', 'blue'), visible: false },
  }),
  effectRow,
  tc_buff: screen({
    ...popup([680, 520], '增益效果', { close: 'n11' }),
    n2: list([330, 160, 620, 440], { item: 'effectRow', scroll: 'vertical', lineGap: 6 }),
    n10: label([330, 340, 620, 60], '暂时没有增益效果', 'paperHint', { size: 22, align: 'center' }),
  }),
  /** Level-up banner. */
  dengji: component(
    [620, 260],
    {
      wings: image([0, 60, 620, 150], wings, {}, { pivot: [0.5, 0.5] }),
      plaque: image([150, 96, 320, 72], 'ui://common/ribbon'),
      title: label([190, 104, 170, 50], '等级提升', 'title', { align: 'right' }),
      level: text([370, 96, 80, 64], '', { ...styles.headline, size: 40, color: '#fff6c8' }),
    },
    {
      transitions: {
        t0: {
          steps: [
            { target: 'wings', at: 0, ms: 280, prop: 'scale', from: [0.2, 0.2], to: [1, 1], ease: 'backOut' },
            { target: '', at: 0, ms: 200, prop: 'alpha', from: 0, to: 1 },
            { target: '', at: 1700, ms: 400, prop: 'alpha', from: 1, to: 0 },
          ],
        },
      },
    },
  ),
  /** Takes a phone number off the account, and binds another one. */
  Component12: screen({
    mask: shade(),
    floor: floor([340, 160, 600, 400]),
    ty_11: loader([332, 152, 616, 416], { fit: 'scaleFree' }),
    ty_12: loader([450, 118, 380, 72], { fit: 'scale' }),
    title: label([500, 126, 280, 48], '手机绑定', 'title', { align: 'center' }),
    btn_close: roundButton(912, 128, 'close'),
    txt_check: rich([380, 190, 520, 60], '', { ...styles.paper, size: 20, align: 'center', lineSpacing: 4 }),
    ...field(
      'txt_tel',
      [390, 256, 500, 60],
      { prompt: '请输入手机号', restrict: '0-9', maxLength: 15, keyboard: 'tel' },
      'paper',
    ),
    ...field(
      'txt_code',
      [390, 326, 300, 60],
      { prompt: '请输入验证码', restrict: '0-9', maxLength: 6, keyboard: 'number' },
      'paper',
    ),
    btn_code: button([704, 326, 186, 60], '获取验证码', 'blue'),
    txt_cd: label([704, 326, 186, 60], '', 'paper', { align: 'center' }, { visible: false }),
    btn_unbind: button([380, 446, 250, 72], '解除绑定', 'red'),
    btn_bind: button([650, 446, 250, 72], '绑定', 'gold'),
    txt_bind: rich([390, 398, 500, 36], '绑定手机到[color=#FF0000]当前账号[/color]', {
      ...styles.paper,
      size: 20,
      align: 'center',
    }),
  }),
  /** Buttons that try the packs of the host. */
  testZip: screen({
    shade: shade(),
    board: panel([30, 120, 660, 480], 'ink'),
    title: label([60, 140, 600, 44], 'zip', 'title'),
    btn_1: testButton(0, 'ask'),
    btn_2: testButton(1, 'download'),
    btn_3: testButton(2, 'delete'),
    btn_4: testButton(3, 'download + event'),
    btn_5: testButton(4, 'picture'),
    btn_6: testButton(5, 'grid: download'),
    btn_7: testButton(6, 'grid: read'),
  }),
};

/**
 * `ty_11` is a loader 8 pixels larger on each side than the floor under it, and its scaleFree fit
 * stretches this 600 by 400 picture to 616 by 416.
 */
export const systemSkins = {
  'ty_11.png': dialog(600, 400),
  'ty_12.png': banner(),
};
