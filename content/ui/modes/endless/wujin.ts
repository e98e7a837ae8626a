/*
 * Defines the endless mode's package: the entry screen with ten stages along a road, the panel of
 * the chosen stage's nodes, the folding bar of difficulties, and the gift window. Places on the
 * map come from STOPS, shared with the drawn road, while BAR sets both the cells of the bar and
 * its movements. Node and transition names such as n34 or t6 are what other code has to go by, so
 * renaming one here breaks its callers. The skins at the end supply the pictures by file name.
 */
import { RAMPS } from '#content/art/palette';
import { draw, path } from '#content/art/svg';
import { BEHIND, divider, floor, label, picture, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { component, definePackage, graph, image, list, loader, nest } from '@/engine/ui/author';
import type { TransitionDef, TransitionStep } from '@/engine/ui/schema';
import { strip } from '../kit/ranks';
import {
  backdrop,
  DEMONS,
  dreamBanner,
  embers,
  lair,
  medallion,
  road,
  STOPS,
  sign,
  slab,
  stop,
  veil,
} from './wujin/art';

/**
 * Two nodes fill a row of the list exactly: 2 · 166 + 8 for the gap is 340, and the list's 352
 * less margins of 6 on both sides is 340 too. One unit more and the nodes would stand in a single
 * column.
 */
const NODE = [166, 76] as const;
/**
 * Shared by the component, its place on the screen and the slab drawn for bg_3.png, so that the
 * frame isn't stretched out of shape.
 */
const PANEL = [384, 616] as const;
/**
 * Cells of 80 stand every 86, which leaves 6 between them; the last, index 5, starts at 16 + 86 ·
 * 5 = 446. The arrow value is the arrow's x while the bar is folded, and ms is how long the bar's
 * movements take.
 */
const BAR = { x: 16, y: 614, step: 86, arrow: 101, ms: 220 };
const stretched = { fit: 'scaleFree' } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const pressed = { extension: 'button' } as const;
/**
 * For backgrounds that follow the size of the screen and must let touches through to what lies
 * under them.
 */
const whole = { relate: ['width', 'height'], touchable: false } as const;
const corner = { relate: ['left', 'bottom'] } as const;

const stage = component(
  [116, 144],
  {
    gdt: loader([0, 0, 116, 144], stretched),
    g1: loader([22, 26, 72, 72]),
    caption: label([0, 108, 116, 30], '', 'name', { ...centred, size: 20 }),
  },
  pressed,
);
/**
 * Larger than the other stages, with its ring's middle at (111, 79). The picture g10 is centred
 * there: 73 + 38 and 41 + 38.
 */
const lastStage = component(
  [222, 170],
  {
    gdt1: loader([0, 0, 222, 170], stretched),
    g10: loader([73, 41, 76, 76]),
    caption: label([41, 126, 140, 34], '', 'gold', { ...centred, size: 24 }),
  },
  pressed,
);
/**
 * Takes 0 to 8; the tenth stop has its own component. The offsets 58 and 62 are the ring's middle
 * in the crag picture, so the ring lands on the stop: (96, 520) gives a box at (38, 458). Change
 * them only together with the picture.
 */
const stageAt = (index: number) => nest([STOPS[index]![0] - 58, STOPS[index]![1] - 62, 116, 144], 'stage', stage);

/**
 * Both grounds fill the same box and neither is hidden here, so the code that fills a node decides
 * whether lit is seen.
 */
const node = component(
  NODE,
  {
    ground: image([0, 0, ...NODE], picture(strip(NODE, RAMPS.ink))),
    lit: image([0, 0, ...NODE], picture(strip(NODE, RAMPS.ruby, 3))),
    sign: loader([7, 20, 36, 36]),
    n4: label([42, 18, 118, 40], '', 'name', { ...centred, size: 20, wrap: false }),
  },
  pressed,
);

const purse = component(
  [200, 64],
  {
    ground: image([0, 6, 200, 52], picture(strip([200, 52], RAMPS.ruby))),
    coin: image([0, 2, 60, 60], picture(medallion('daemon-skull', RAMPS.rose, 60))),
    n2: label([62, 12, 96, 40], '', 'gold', { ...centred, size: 24 }),
    help: label([158, 12, 30, 40], '?', 'hint', { ...centred, size: 24, bold: true }),
  },
  pressed,
);
const chest = component([84, 84], { bx_1: loader([0, 0, 84, 84]) }, pressed);

const nodePanel = component(PANEL, {
  bg_3: loader([0, 0, ...PANEL], stretched),
  caption: label([28, 24, 220, 50], '', 'headline', { autoSize: 'shrink' }),
  n4: nest([24, 78, 200, 64], 'purse', purse),
  n5: nest([264, 26, 84, 84], 'chest', chest),
  giftLabel: label([236, 108, 136, 30], '首通奖励', 'gold', { ...centred, size: 19 }),
  line: divider([24, 146, 336]),
  n3: list([16, 166, 352, 432], {
    item: 'node',
    layout: 'flowRow',
    scroll: 'vertical',
    selection: 'none',
    lineGap: 8,
    columnGap: 8,
    margin: [6, 6, 6, 6],
  }),
});

const demon = component([80, 80], { n0: loader([0, 0, 80, 80]) }, pressed);
/**
 * Hidden unless told otherwise. Index 0 is used twice on the screen, for n27, which shows from the
 * start, and for n29, the first cell of the opened bar, so the two lie in the same place.
 */
const demonAt = (index: number, visible = false) =>
  nest([BAR.x + BAR.step * index, BAR.y, 80, 80], 'demon', demon, { ...corner, visible });

/**
 * Makes a button of a round picture over a caption. The picture is centred by 14 + 68 / 2 = 48,
 * half the width; the caption is given where the button is nested.
 */
const tool = (shape: string, tones = RAMPS.amber) =>
  component(
    [96, 96],
    {
      sign: image([14, 0, 68, 68], picture(medallion(shape, tones, 68))),
      title: label([0, 66, 96, 28], '', 'name', { ...centred, size: 19 }),
    },
    pressed,
  );
const blessings = tool('sparkles', RAMPS.violet);
const reset = tool('backward-time');
const home = component(
  [60, 60],
  { sign: image([0, 0, 60, 60], picture(medallion('castle', RAMPS.sapphire, 60))) },
  pressed,
);

/**
 * The dark ground follows the width and height of the screen, while the slab, the emblem and the
 * name keep their places around x 640. The screen nests it hidden as n38.
 */
const namePanel = screen({
  n2: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.72)' }, { relate: ['width', 'height'] }),
  gk_ty: loader([360, 210, 560, 300], stretched),
  emblem: loader([560, 244, 160, 160]),
  n1: label([390, 414, 500, 60], '', 'headline', centred),
});

/**
 * Callers that map over names must wrap it in a function of one argument, as t1 does; handed to
 * map directly, it would take the index for ms.
 */
const fadeIn = (target: string, ms = 300): TransitionStep => ({ target, at: 0, ms, prop: 'alpha', from: 0, to: 1 });

/** The bar opens to, or closes from, that many difficulties. */
function barMove(count: number, opens: boolean): TransitionDef {
  // Where the arrow stands when the bar is open: two difficulties give 101 + 86 = 187, six give
  // 101 + 86 · 5 = 531.
  const end = BAR.arrow + BAR.step * (count - 1);
  // Takes both ends of a movement and swaps them for closing, so a closing transition is the exact
  // reverse of its opening one. All steps start at 0 and run side by side.
  const step = (target: string, prop: TransitionStep['prop'], folded: number, open: number): TransitionStep => ({
    ...{ target, prop, at: 0, ms: BAR.ms },
    ...(opens ? { from: folded, to: open } : { from: open, to: folded }),
  });
  // The arrow slides, turns half round about its middle and pulls the band along; for two
  // difficulties the band grows from 96 to 247. The demon cells are not touched here, so showing
  // and hiding them is up to the caller. The transition names don't give the count: t6 opens five
  // and t7 six, as t5 is the fade of the node panel.
  return {
    steps: [step('n34', 'x', BAR.arrow, end), step('n34', 'rotation', 0, 180), step('n39', 'width', 96, end + 60)],
  };
}

/**
 * Drawn at the folded size and cut into nine parts. The rounded corners end at 14, inside the 16
 * of the slice, so they keep their shape while the band is widened up to 591.
 */
const band = draw(
  96,
  88,
  (d) =>
    d.add(
      path('M14 2H82Q94 2 94 14V74Q94 86 82 86H14Q2 86 2 74V14Q2 2 14 2Z', {
        fill: '#1c0a16',
        opacity: 0.9,
        stroke: '#c98f38',
        'stroke-width': 2,
      }),
    ),
  { slice: [16, 16, 16, 16] },
);

/** The endless mode's entry screen and its first-clear gift. */
const endless = definePackage('wujin', {
  stage,
  lastStage,
  node,
  purse,
  chest,
  nodePanel,
  demon,
  blessings,
  reset,
  home,
  namePanel,
  wujin_ui: screen(
    {
      bg_1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, whole),
      bg_4: loader([0, 0, 1280, 720], stretched, whole),
      bg_2: loader([0, 0, 880, 720], stretched),
      n24: image([0, 0, 880, 720], picture(embers)),
      title1: loader([18, 8, 76, 76], {}, { relate: ['left'] }),
      title: label([100, 6, 330, 48], '无尽噩梦', 'headline', { autoSize: 'shrink' }, { relate: ['left'] }),
      difficulty: label([102, 52, 326, 30], '', 'gold', { size: 20, autoSize: 'shrink' }, { relate: ['left'] }),
      n12: stageAt(0),
      n13: stageAt(1),
      n14: stageAt(2),
      n15: stageAt(3),
      n16: stageAt(4),
      n17: stageAt(5),
      n18: stageAt(6),
      n19: stageAt(7),
      n20: stageAt(8),
      n21: nest([STOPS[9][0] - 111, STOPS[9][1] - 79, 222, 170], 'lastStage', lastStage),
      n23: nest([882, 88, ...PANEL], 'nodePanel', nodePanel),
      n41: richLabel([700, 22, 340, 40], '', 'name', { align: 'right', autoSize: 'shrink' }, { relate: ['right'] }),
      n43: roundButton(1056, 12, 'help', { relate: ['right'] }),
      n2: nest([1128, 12, 60, 60], 'home', home, { relate: ['right'] }),
      n3: roundButton(1200, 12, 'back', { relate: ['right'] }),
      n8: nest([664, 616, 96, 96], 'blessings', blessings, { title: '祝福详情' }),
      n10: nest([770, 616, 96, 96], 'reset', reset, { title: '重置' }),
      n39: image([8, BAR.y - 4, 96, 88], picture(band), {}, { ...corner, visible: false }),
      n27: demonAt(0, true),
      n29: demonAt(0),
      n30: demonAt(1),
      n31: demonAt(2),
      n32: demonAt(3),
      n44: demonAt(4),
      n45: demonAt(5),
      n34: roundButton(BAR.arrow, BAR.y + 10, 'next', { ...corner, pivot: [0.5, 0.5] }),
      n38: nest([0, 0, 1280, 720], 'namePanel', namePanel, { relate: ['width', 'height'], visible: false }),
    },
    {
      transitions: {
        t1: { steps: ['bg_2', 'n24', 'n27', 'n34'].map((part) => fadeIn(part)) },
        t5: { steps: [fadeIn('n23', 220)] },
        t2: barMove(2, true),
        t3: barMove(3, true),
        t4: barMove(4, true),
        t6: barMove(5, true),
        t7: barMove(6, true),
        t2_2: barMove(2, false),
        t3_3: barMove(3, false),
        t4_4: barMove(4, false),
        t6_6: barMove(5, false),
        t7_7: barMove(6, false),
      },
    },
  ),
  tgjl_ty: screen({
    n6: shade(),
    floor: floor([320, 180, 640, 360]),
    tgjl_ty: loader([320, 180, 640, 360], stretched),
    crest: image([580, 112, 120, 120], picture(medallion('locked-chest', RAMPS.amber, 120))),
    n1: label([370, 238, 540, 52], '', 'headline', centred),
    line: divider([420, 292, 440]),
    n3: list([350, 318, 580, 134], {
      item: 'ui://common/giftCell',
      layout: 'row',
      align: 'center',
      selection: 'none',
      columnGap: 22,
      margin: [12, 12, 12, 12],
    }),
    n2: label([350, 464, 580, 40], '', 'hint', { ...centred, size: 20 }),
    n4: roundButton(920, 160, 'close'),
  }),
});
export default endless;

declare module '@/engine/ui/view' {
  // Adds the package to the engine's interface under its name 'wujin', so that lookups by that
  // name are typed.
  interface UIPackages {
    wujin: typeof endless;
  }
}

// biome-ignore format: a table
const STAGE_SIGNS = [
  'evil-bat', 'spider-face', 'ghost', 'wolf-head', 'eyeball', 'gargoyle', 'grim-reaper', 'minotaur', 'dragon-head',
];

/**
 * File names count from 1, list indices from 0: the nine stage signs become g1 to g9, and the
 * larger g10 is set apart for the last stage. DEMONS is used twice, as em1 to em6 at 160 for the
 * name panel's emblem and as title1 to title6 at 76 for the heading. Slab sizes repeat those of
 * the loaders they are meant for.
 */
export const skins = {
  'bg_1.png': backdrop,
  'bg_2.png': road,
  'bg_3.png': slab(PANEL, 'evil-moon'),
  'bg_4.png': veil,
  'gdt.png': stop,
  'gdt1.png': lair,
  ...Object.fromEntries(STAGE_SIGNS.map((shape, i) => [`g${i + 1}.png`, sign(shape, RAMPS.bone)])),
  'g10.png': sign('crowned-skull', RAMPS.gold, 76),
  'bx_1.png': sign('locked-chest', RAMPS.gold, 84),
  'bx_2.png': sign('open-chest', RAMPS.bronze, 84),
  'node_fight.png': sign('crossed-swords', RAMPS.steel, 40),
  'node_boss.png': sign('horned-skull', RAMPS.ruby, 40),
  'node_done.png': sign('check-mark', RAMPS.jade, 40),
  ...Object.fromEntries(DEMONS.map(([shape, tones], i) => [`em${i + 1}.png`, medallion(shape, tones, 160)])),
  ...Object.fromEntries(DEMONS.map(([shape, tones], i) => [`title${i + 1}.png`, sign(shape, tones, 76)])),
  'gk_ty.png': slab([560, 300], 'pentacle'),
  'tgjl_ty.png': slab([640, 360], 'evil-moon'),
  'ty_5.png': dreamBanner([760, 220], true),
  'ty_2.png': dreamBanner([600, 84], false),
  'img_tiao.png': strip([600, 96], RAMPS.ruby),
};
