/*
 * Builds a prize wheel window: ten cells on a ring, a pointer and a start button in the middle,
 * and a side board with totals and text lines. All positions on the disk derive from one size, so
 * the painted wheel, the cells and the pointer share a centre. The disk is its own component,
 * nested whole into the window.
 */
import { gilded } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { backdrop, card, figureOf, pointer, wheel } from '#content/art/perks';
import { circle, draw } from '#content/art/svg';
import { component, definePackage, image, nest } from '@/engine/ui/author';
import { button, cell, divider, label, picture, roundButton, screen } from '../kit';
import { CENTRED, INERT, PRESSED } from './shop/parts';
import { art, SHRINK, wallpaper } from './shop/perkParts';

const SIZE = 590;
const MIDDLE = SIZE / 2;

/**
 * Slots count from 1 at the top and go clockwise in steps of 36 degrees, at a radius of 204. The
 * 42 is half a cell and turns a centre into a top-left corner. Slot 1 lands at 253, 49; slot 3, at
 * 72 degrees, at 447, 190; slot 6, at the bottom, at 253, 457.
 */
function item(slot: number) {
  const angle = ((slot - 1) * Math.PI) / 5;
  return cell(
    [Math.round(MIDDLE - 42 + 204 * Math.sin(angle)), Math.round(MIDDLE - 42 - 204 * Math.cos(angle)), 84, 84],
    'itemNew',
  );
}

/**
 * The gilded ring is one arc that ends .01 beside its start, because SVG draws nothing for an arc
 * whose end points coincide.
 */
const hub = draw(150, 150, (d) =>
  d.add(
    circle(75, 75, 68, { fill: d.radial('0 #ff8a6a, .7 #d0281f, 1 #560811', 0.5, 0.35, 0.7) }),
    gilded(d, 'M75 7a68 68 0 1 0 .01 0Z', 7),
  ),
);
const spin = component(
  [150, 150],
  {
    face: image([0, 0, 150, 150], picture(hub)),
    title: label([18, 38, 114, 50], '抽奖', 'headline', CENTRED),
    cost: label([24, 86, 102, 28], '10积分', 'gold', { ...CENTRED, size: 19 }),
  },
  PRESSED,
);

/**
 * The height of 660 leaves space below the 590 pixel wheel for the reset button at 596. The
 * pointer's pivot is its own middle, which is also the wheel's, so turning it keeps it centred.
 * The start button follows it in order and so covers its hub.
 */
const disk = component([SIZE, 660], {
  n37: art([0, 0, SIZE, SIZE]),
  ...{ item1: item(1), item2: item(2), item3: item(3), item4: item(4), item5: item(5) },
  ...{ item6: item(6), item7: item(7), item8: item(8), item9: item(9), item10: item(10) },
  n2: image([MIDDLE - 160, MIDDLE - 160, 320, 320], picture(pointer(320)), {}, { ...INERT, pivot: [0.5, 0.5] }),
  btn_start: nest([MIDDLE - 75, MIDDLE - 75, 150, 150], 'spin', spin),
  n26: button([MIDDLE - 110, 596, 220, 60], '重置奖励', 'blue'),
});

/**
 * Seven lines from y 262 with a pitch of 42; the last, i = 6, ends at 554, above the timeover
 * label at 562.
 */
const tier = (i: number) => label([862, 262 + 42 * i, 376, 40], '', 'body', { ...SHRINK, size: 21 });

/**
 * The line names begin at txt_skill3 for index 0, so the number in a name is the index plus 3.
 * txt_skill0 is the points total instead. The figure n42 comes before the disk and therefore lies
 * behind it.
 */
const wheelWindow = definePackage('zhuanpan_1', {
  spin,
  disk,
  zhuanpan: screen({
    bg: wallpaper(),
    n42: art([-90, 130, 430, 602], INERT),
    n38: nest([236, 40, SIZE, 660], 'disk', disk),
    heading: label([24, 16, 300, 70], '幸运转盘', 'headline', { ...SHRINK, size: 48 }),
    n40: art([840, 96, 420, 600]),
    paidTitle: label([862, 118, 180, 32], '活动充值', 'gold', CENTRED),
    txt_chongzhi: label([862, 152, 180, 66], '', 'headline', { ...CENTRED, size: 48 }),
    pointsTitle: label([1058, 118, 180, 32], '我的积分', 'gold', CENTRED),
    txt_skill0: label([1058, 152, 180, 66], '', 'headline', { ...CENTRED, size: 48, color: '#9ff4f0' }),
    line: divider([880, 232, 340]),
    ...{ txt_skill3: tier(0), txt_skill4: tier(1), txt_skill5: tier(2), txt_skill6: tier(3) },
    ...{ txt_skill7: tier(4), txt_skill8: tier(5), txt_skill9: tier(6) },
    timeover: label([856, 562, 388, 34], '', 'gold', { ...CENTRED, size: 18 }),
    btn_up: button([930, 604, 240, 72], '充值'),
    btn_close: roundButton(1206, 8, 'close', { relate: ['right'] }),
  }),
});
export default wheelWindow;

/**
 * The wheel is painted at SIZE, the same as its loader, so its sectors are not scaled away from
 * the computed cells.
 */
export const skins = {
  'zhuanpan_1/bjj_x.png': backdrop({ mood: 'dusk', seed: 11, castle: [0.4, 0.6, 0.24] }, 0.3),
  'zhuanpan_1/youbian.png': card(420, 600, RAMPS.violet),
  'zhuanpan_1/ren.png': figureOf(23),
  'zhuanpan_1/zhuanpan.png': wheel(SIZE),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    zhuanpan_1: typeof wheelWindow;
  }
}
