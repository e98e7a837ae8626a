/*
 * Lays out the daily sign-in, the gift code page and two sheets of one shape, and paints the
 * pictures they need. The daily page repeats a small pressable day in a grid and shows the reward
 * beside it; the sheets pair a list of days with a larger last day. The posters at the end have
 * boards placed to lie under these same lists and texts, so layout and art have to be changed
 * together.
 */
import { chosen, mark } from '#content/art/controls';
import { panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { type Art, draw, g, rect } from '#content/art/svg';
import { button, field, label, panel, picture } from '#content/ui/kit';
import {
  dayCell,
  dayGround,
  dayList,
  lastDayCell,
  lastDayGround,
  seal,
  signInTexts,
} from '#content/ui/kit/activities/signIn';
import { component, image, list, loader, nest } from '@/engine/ui/author';

/** The sign-ins of the permanent activities, and the page for gift codes. */

const PAGE = [1036, 616] as const;
const passive = { touchable: false } as const;
const hidden = { visible: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const press = { extension: 'button', button: { downScale: 0.96 } } as const;
const ground = () => loader([0, 0, 1036, 616], { fit: 'scaleFree' }, passive);

/**
 * The day itself is the button, so every layer on it is passive. n6 is the seal that stays, hidden
 * until needed; img_s is only for the animation and rests at alpha 0. img_g reaches 4 beyond the
 * 104 by 100 face on every side, to frame it. The transition t0 makes img_s visible at once,
 * shrinks it from 2.6 to its own size in 260 ms, then fades it in 115, 375 ms in all, and leaves
 * it invisible again.
 */
const signDay = component(
  [108, 104],
  {
    d1: loader([0, 0, 104, 100], {}, passive),
    n3: label([6, 2, 40, 26], '', 'hint', { size: 18 }, passive),
    icon: loader([22, 20, 60, 60], {}, passive),
    n7: label([8, 72, 90, 26], '', 'number', { size: 18, autoSize: 'shrink' }, passive),
    n6: image([26, 24, 54, 54], picture(seal('jade', 54)), {}, { ...passive, ...hidden }),
    img_s: loader([16, 14, 74, 74], {}, { ...passive, alpha: 0 }),
    img_g: loader([-4, -4, 112, 108], {}, { ...passive, ...hidden }),
  },
  {
    ...press,
    transitions: {
      t0: {
        steps: [
          { target: 'img_s', at: 0, ms: 0, prop: 'alpha', from: 1, to: 1 },
          { target: 'img_s', at: 0, ms: 260, prop: 'scale', from: [2.6, 2.6], to: [1, 1] },
          { target: 'img_s', at: 260, ms: 115, prop: 'alpha', from: 1, to: 0 },
        ],
      },
    },
  },
);

const reward = component([230, 230], { face: panel([0, 0, 230, 230], 'inset') }, press);
const glow = [1102, -10, -25] as const;
/**
 * With x at 24 the days run to 754 and the last day starts at 24 + 746 = 770, a gap of 16. The
 * nested cell is built with the same options as the lastDay that is packed under that name; keep
 * the two alike.
 */
const sheet = (x: number) =>
  component(PAGE, {
    ground: ground(),
    ...signInTexts(24, 14, 980),
    days: dayList([x, 70, 730, 536]),
    last: nest([x ? x + 746 : 780, 120, 236, 420], 'lastDay', lastDayCell({ whole: true, glow: [-5, -7] })),
  });

/**
 * The month's grid does not scroll and has room for 30 days: 6 × 108 + 5 × 3 = 663 of 672 across,
 * 5 × 104 + 4 × 3 = 532 of 536 down. The reward, its picture, the texts and x1 are all centred on
 * x 875; the picture is passive, so that a press reaches the reward below it.
 */
export const signInPages = {
  signDay,
  reward,
  day: dayCell({ glow: [glow[1], glow[2]] }),
  lastDay: lastDayCell({ whole: true, glow: [-5, -7] }),
  huodong1: component(PAGE, {
    bgm4: ground(),
    heading: label([26, 10, 400, 56], '每日签到', 'headline', { size: 38, autoSize: 'shrink' }),
    clock: loader([430, 22, 34, 34], {}, passive),
    notice: label([470, 18, 260, 42], '', 'gold', { autoSize: 'shrink' }),
    n8: list([29, 73, 672, 536], {
      item: 'signDay',
      layout: 'flowRow',
      columns: 6,
      lineGap: 3,
      columnGap: 3,
      scroll: 'none',
      selection: 'none',
    }),
    icon: nest([760, 140, 230, 230], 'reward', reward),
    iconPicture: loader([790, 170, 170, 170], {}, passive),
    n5: label([736, 384, 278, 44], '', 'title', centred),
    n6: label([736, 428, 278, 40], '', 'gold', centred),
    x1: loader([775, 486, 200, 60]),
  }),
  huodong2: component(PAGE, {
    bgm5: ground(),
    heading: label([118, 150, 800, 60], '使用激活码，领取丰厚奖励', 'headline', { size: 36, ...centred }),
    time: label([318, 214, 400, 40], '活动时间: 永久', 'gold', centred),
    ...field('n9', [238, 290, 560, 70]),
    n7: button([398, 400, 240, 72], '领取', 'gold'),
  }),
  /** For developers. */
  packTests: component(PAGE, {
    tests: list([24, 24, 690, 568], {
      item: 'ui://common/btn_gold_48',
      layout: 'flowRow',
      columns: 3,
      lineGap: 20,
      columnGap: 16,
      selection: 'none',
    }),
  }),
  huodong6: sheet(24),
  huodong7: sheet(24),
};

type Box = readonly [x: number, y: number, w: number, h: number];
/**
 * A size of 0 leaves the emblem out, and shape and tone then have no effect, as with the calendar
 * of bgm4.png. Boards come last and cover what lies under them.
 */
const poster = (
  land: SceneOptions,
  shape: string,
  tone: Material,
  [x, y, size]: readonly [number, number, number],
  ...boards: Box[]
): Art =>
  draw(1036, 616, (d) => {
    const scene = draw(1036, 616, (part) => paintScene(part, land));
    d.add(
      g({ mask: d.mask(rect(0, 0, 1036, 616, 18, { fill: '#fff' })) }, inlay(scene, 0, 0)),
      size ? emblem(d, shape, RAMPS[tone], x, y, size) : '',
      sparks(d, 14),
      ...boards.map((board) => panelBody(d, 'ink', board)),
    );
  });
const plate = (tone: Material): Art =>
  draw(104, 100, (d) => {
    // Takes the third and fourth shades of the ramp for the wash over the panel, which leaves a
    // rim of the panel showing.
    const [, , middle, deep] = RAMPS[tone];
    d.add(
      panelBody(d, 'plain', [2, 2, 100, 96]),
      rect(6, 6, 92, 88, 8, { fill: d.linear(`0 ${middle} .7, 1 ${deep} .5`) }),
    );
  });
/**
 * Sized like the loader x1. The mark of 44 is centred: 78 + 44 + 78 = 200 and 8 + 44 + 8 = 60.
 */
const status = (shape: string, tone: Material): Art =>
  draw(200, 60, (d) => d.add(panelBody(d, 'plain', [2, 2, 196, 56]), inlay(mark(shape, 44, RAMPS[tone]), 78, 8)));

/** The character who is the grand prize of the first limited sign-in; the second has a sword. */
const SWORD_DANCER = 28;

/**
 * The prefix in a name keeps two pictures called bgm4.png apart. The first board of the plain one,
 * 4, 62, 712, 554, lies under the grid of days, the second under the reward and its texts. Both
 * grand prizes are drawn 216 by 250, so they can stand in the same place. The figure is picked by
 * its index, and the exclamation mark checks nothing at run time: an index without a figure would
 * leave undefined in the table.
 */
export const signInSkins = {
  'bgm4.png': poster(
    { mood: 'dawn', seed: 61 },
    'calendar',
    'aqua',
    [0, 0, 0],
    [4, 62, 712, 554],
    [722, 120, 306, 440],
  ),
  'bgm5.png': poster({ mood: 'forest', seed: 62 }, 'ticket', 'jade', [518, 80, 110], [98, 140, 840, 360]),
  'd1.png': plate('ink'),
  'd2.png': plate('amber'),
  'img_s.png': seal('jade', 74),
  'img_g.png': chosen(),
  'x1.png': status('check-mark', 'jade'),
  'x2.png': status('padlock', 'steel'),
  'x3.png': status('present', 'gold'),
  'xinshouhuodong/bgm4.png': poster({ mood: 'ember', seed: 63 }, 'oni', 'ruby', [0, 0, 0]),
  'xinshouhuodong/ndt1.png': dayGround('ruby'),
  'xinshouhuodong/ndt2.png': seal('ruby'),
  'xinshouhuodong/img_14lqan.png': lastDayGround('ruby', 'oni'),
  'xinshouhuodong/img_14ylq.png': seal('gold'),
  'xinshouhuodong/dajiang1.png': characterFigures('{}', 216, 250)[SWORD_DANCER]!,
  'bgm7_1.png': poster({ mood: 'dawn', seed: 64, water: 0.6 }, 'palm-tree', 'aqua', [0, 0, 0]),
  'ndt1.png': dayGround('aqua'),
  'ndt2.png': seal('aqua'),
  'img_14lq3.png': lastDayGround('aqua', 'palm-tree'),
  'big4.png': seal('gold'),
  'dajiang2.png': draw(216, 250, (d) => d.add(emblem(d, 'broadsword', RAMPS.aqua, 108, 142, 146))),
};
