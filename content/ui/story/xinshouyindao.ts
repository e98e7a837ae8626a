/*
 * Lays out the step guide, with its spoken lines, notes, pointing arrow, mask, caption and reward
 * preview, and the picture guide with its pages, then paints the pictures for both. Small
 * components such as `head`, `lineBox` and `gauge` are nested into the screens, and each screen's
 * motion is a transition named `t0`. `skins` holds the drawings under file names; the guide pages
 * among them are composed by `page` from a mood, a seed and a row of feature signs. Sizes in the
 * drawings follow the loaders that show them.
 */
import { emblem, titleBand } from '#content/art/dungeonHud';
import { type FeatureName, feature } from '#content/art/features';
import { dialog } from '#content/art/frames';
import { downArrow, ringed } from '#content/art/guides';
import { RAMPS } from '#content/art/palette';
import { inlay, poster, rays } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { characterBusts, characterFigures, petFigures } from '#content/art/series';
import { type Art, draw, path, rect } from '#content/art/svg';
import { component, definePackage, graph, image, loader, nest } from '@/engine/ui/author';
import type { TransitionStep } from '@/engine/ui/schema';
import { BEHIND, label, panel, picture, ribbon, roundButton, screen, shade } from '../kit';
import { dimmer } from './xinshou/pageGuide';

/** The step guide's screens and the picture guide. */

const FULL = [0, 0, 1280, 720] as const;
const cover = { relate: ['width', 'height'] } as const;
const low = { relate: ['center', 'bottom'] } as const;
/**
 * For decoration: touches go through it to whatever lies behind.
 */
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const PARAGRAPH = { autoSize: 'shrink', wrap: true, lineSpacing: 6 } as const;
/**
 * A full-screen tint that grows with the screen; a higher opacity hides more, 0.5 behind a spoken
 * line and 0.8 behind `npc3`.
 */
const veil = (opacity: number) => graph(FULL, { shape: 'rect', color: `rgba(4,6,16,${opacity})` }, cover);
/**
 * The start is the opposite of the end: by default 0 to 1, and with `to` 0 it runs 1 to 0. It
 * suits full fades only, as `to` 0.5 would also start at 0.5 and change nothing.
 */
const fade = (target: string, at: number, ms: number, to = 1): TransitionStep => ({
  ...{ target, at, ms, prop: 'alpha' },
  ...{ from: 1 - to, to },
});

/** It stands on its origin, and turns about it. */
const head = component([0, 0], { n3: loader([-190, -470, 380, 532]) });
/**
 * The figure's origin is at (0, 617), so its 380 by 532 picture covers x -190 to 190 and y 147 to
 * 679, and the panel listed after it hides the legs. The screen puts this box at x 310, which
 * centres the 1000 px panel: 140 to 1140 of 1280.
 */
const lineBox = component(
  [960, 720],
  {
    n4: nest([0, 617, 0, 0], 'head', head),
    bg: panel([-170, 530, 1000, 170], 'ink'),
    n9: label([-130, 546, 400, 40], '', 'title'),
    n7: label([-130, 590, 920, 92], '', 'body', { ...PARAGRAPH, size: 26, valign: 'top' }),
  },
  { transitions: { t0: { steps: [fade('n4', 0, 750), fade('n7', 0, 500)] } } },
);

const FILL = picture(draw(16, 16, (d) => d.add(rect(0, 0, 16, 16, 0, { fill: d.linear('0 #ffe9a0, 1 #d88a1e') }))));
/**
 * The track is 2 px larger than the fill on every side and forms its border. The fill is laid out
 * at the full 400, so the gauge looks full until `t0` is started, which then takes 2000 ms to grow
 * it from 1.
 */
const gauge = component(
  [400, 12],
  { track: graph([-2, -2, 404, 16], { shape: 'rect', color: '#141022' }), fill: image([0, 0, 400, 12], FILL) },
  { transitions: { t0: { steps: [{ target: 'fill', at: 0, ms: 2000, prop: 'width', from: 1, to: 400 }] } } },
);

const stepNote = component([700, 130], {
  bg: panel([0, 0, 700, 130], 'ink'),
  text: label([30, 8, 640, 74], '', 'title', { ...PARAGRAPH, align: 'center' }),
  hint: label([150, 91, 400, 30], '点击任意处继续', 'hint', { ...centred, size: 20 }),
});
/**
 * Painted at half size; `npc3` shows it at 620 px, centred on x 640 like the picture in front of
 * it.
 */
const radiance = draw(310, 310, (d) => d.add(rays(d, 155, 155, 155, RAMPS.gold)));

/**
 * These must be the names of the parts in `xstc`. Each gets two steps, so the caption appears as
 * one within 300 ms, stays until 3200 and is gone at 3600.
 */
const CAPTION_PARTS = ['bg', 'n4', 'n2'];
/**
 * The keys `head`, `lineBox`, `gauge`, `dimmer` and `stepNote` are the names the nested parts
 * refer to. In `ty_mask` the alpha of 0.7 softens the strips' 0.8 black to 0.56. In `yindao` the
 * pictures and texts let touches through, while `n11` covers the strip of the hint, from 644 down
 * to 720.
 */
const xinshouyindao = definePackage('xinshouyindao', {
  head,
  lineBox,
  gauge,
  ty_renwu_tips: screen({ n0: veil(0.5), box: nest([310, 0, 960, 720], 'lineBox', lineBox, low) }, { opaque: true }),
  dimmer,
  stepNote,
  ty_zhiyin: component(
    [0, 0],
    { arrow: image([-42, -84, 84, 92], picture(downArrow)) },
    {
      transitions: {
        t0: {
          steps: [
            {
              target: 'arrow',
              prop: 'y',
              at: 0,
              ms: 400,
              from: -84,
              to: -102,
              repeat: 1,
              yoyo: true,
              ease: 'sineInOut',
            },
          ],
        },
      },
    },
  ),
  ty_mask: component(
    [1280, 720],
    {
      dimmer: nest(FULL, 'dimmer', dimmer, { alpha: 0.7 }),
      note: nest([290, 470, 700, 130], 'stepNote', stepNote, { relate: ['center'] }),
    },
    { opaque: true },
  ),
  npc3: screen(
    {
      n5: veil(0.8),
      radiance: image([330, -30, 620, 620], picture(radiance)),
      tx1: loader([430, 50, 420, 420]),
      wz1: loader([440, 470, 400, 100]),
      n2: nest([440, 596, 400, 12], 'gauge', gauge),
    },
    { opaque: true },
  ),
  xstc: screen(
    {
      bg: panel([370, 560, 610, 110], 'note', passive),
      n4: loader([290, 540, 150, 150], {}, passive),
      n2: label([452, 572, 508, 86], '', 'paper', { ...PARAGRAPH, size: 24 }),
    },
    { transitions: { t0: { steps: CAPTION_PARTS.flatMap((part) => [fade(part, 0, 300), fade(part, 3200, 400, 0)]) } } },
  ),
  yindao: screen(
    {
      n1: shade(),
      bg_s: loader([230, 70, 820, 430], {}, passive),
      bg_x: loader([230, 492, 820, 150], {}, passive),
      x0: loader([260, 112, 760, 360], {}, passive),
      ribbon: ribbon([440, 36, 400], passive),
      title: label([500, 46, 280, 48], '冒险指引', 'title', centred, passive),
      n7: label([280, 516, 720, 102], '', 'paper', { ...PARAGRAPH, size: 26, align: 'center' }, passive),
      hintBand: image([340, 646, 600, 48], picture(titleBand(600, 48)), {}, passive),
      hint: label([440, 652, 400, 36], '点击任意处继续', 'hint', { ...centred, size: 20 }, passive),
      n11: graph([BEHIND[0], 644, BEHIND[2], 76], { shape: 'rect' }),
      n3: roundButton(150, 262, 'previous'),
      n2: roundButton(1070, 262, 'next'),
    },
    { transitions: { t0: { steps: [fade('x0', 0, 500), fade('n7', 0, 500)] } } },
  ),
});
export default xinshouyindao;

/**
 * The size of the loader in `head`, so the figures are shown without scaling.
 */
const figures = characterFigures('{}', 380, 532);
const busts = characterBusts('{}', 150, 150);
/**
 * Turned into a list, so `pets[0]` is whichever key comes first; a new key ahead of it would
 * change `tx2.png`.
 */
const pets = Object.values(petFigures('{}', 420, 420));
const ARROW = 'M0 -9h30v-14l26 23l-26 23v-14h-30z';

/** A page of the picture guide: what leads to what. */
const page = (mood: SceneOptions['mood'], seed: number, ...signs: FeatureName[]): Art =>
  poster([760, 360], { mood, seed }, 'bottom', (d) =>
    signs
      .map((sign, i) => {
        // Centres the row on 380 with 240 px between signs: two stand at 260 and 500, three at
        // 140, 380 and 620. A fourth would put the first at 20 and cut it off at the edge.
        const x = 380 + 240 * (i - (signs.length - 1) / 2);
        // The 56 px arrow runs from x - 148 to x - 92, so its middle is exactly between this sign
        // and the one before.
        const arrow = path(ARROW, { transform: `translate(${x - 148} 150)`, fill: '#ffe9a0', stroke: '#2b1405' });
        // The first sign has no arrow, as nothing leads to it. Rays reach 150 px to the left,
        // while the previous sign ends 160 px away, so they never cover it.
        return rays(d, x, 150, 150, RAMPS.gold) + inlay(feature(sign, 160), x - 80, 70) + (i > 0 ? arrow : '');
      })
      .join(''),
  );

/**
 * The 56 px band starts at 22 and so lies in the middle of the 100 px height; the sign is centred
 * over it at x 150 to 250.
 */
const badge = (sign: FeatureName): Art =>
  draw(400, 100, (d) => d.add(inlay(titleBand(400, 56), 0, 22), inlay(feature(sign, 100), 150, 0)));

/**
 * The pages are 760 by 360 like the loader `x0`. The numbers in file names need not be indexes:
 * `rw_3` and `rw_12` do use figures 3 and 12, but `rw_8` takes bust 2 and `rw_9` bust 1. The `!`
 * marks rely on those entries being present in the series.
 */
export const skins: Record<string, Art> = {
  'yindao/bg_s.png': dialog(804, 414, 'ink'),
  'yindao/bg_x.png': dialog(804, 134, 'paper'),
  'yindao/yd_25_1.png': page('dawn', 26, 'tasks', 'gift'),
  'yindao/yd_40_1.png': page('abyss', 30, 'idle', 'abyss', 'dungeon'),
  'yindao/yd_46_1.png': page('dawn', 12, 'monthCard', 'signIn', 'recharge'),
  'yindao/yd_48_1.png': page('night', 17, 'monthCard', 'vip'),
  'yindao/yd_101_1.png': page('forest', 15, 'worldMap', 'lineUp', 'dungeon'),
  'yindao/yd_101_2.png': page('ember', 8, 'boss', 'gift', 'warehouse'),
  'yindao/yd_102_1.png': page('dusk', 11, 'manual', 'characters', 'rank'),
  'yindao/yd_103_1.png': page('ember', 5, 'recharge', 'forge'),
  'yindao/yd_104_1.png': page('forest', 9, 'pets', 'lineUp'),
  'yindao/yd_104_2.png': page('frost', 21, 'pets', 'exchange', 'boss'),
  'yindao/yd_105_1.png': page('night', 4, 'boss', 'autoFight', 'pets'),
  'yindao/yd_106_1.png': page('abyss', 44, 'story', 'summon'),
  'yindao/yd_107_1.png': page('forest', 33, 'worldMap', 'characters', 'boss'),
  'xinshoutaici/rw_3.png': figures[3]!,
  'xinshoutaici/rw_12.png': figures[12]!,
  'xinshoutaici/rw_8.png': ringed(busts[2]!, 150),
  'xinshoutaici/rw_9.png': ringed(busts[1]!, 150),
  'tx1.png': emblem('secret-book', 'leather', 'amber', 420),
  'tx2.png': pets[0]!,
  'wz1.png': badge('tasks'),
  'wz2.png': badge('pets'),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    xinshouyindao: typeof xinshouyindao;
  }
}
