/*
 * Lays out the city's announcement, gift, customer service, idle reward and feature unlock
 * pop-ups, and paints pictures for them. The two halves meet only through names: the components
 * hold mostly empty loaders and labels, to be filled at run time, while the skins give file names
 * to finished art. Sizes therefore have to agree by hand, as with the 716 by 546 frame of the idle
 * chest, which appears once as a loader's box and once as a drawing. A nested component is
 * referred to by a string, which must equal its key in the exported map.
 */
import { band, divider, mark } from '#content/art/controls';
import { type FeatureName, feature } from '#content/art/features';
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay, poster, rays, scanCode, sparks } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { draw } from '#content/art/svg';
import {
  button,
  cellList,
  check,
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
import { component, group, holder, image, loader, nest } from '@/engine/ui/author';
import type { Rect, TransitionDef } from '@/engine/ui/schema';

/**
 * `as const` keeps 'center' and 'shrink' as literal types here and in the next three constants.
 * Without it they would widen to `string`, and the pivot to `number[]`.
 */
const CENTER = { align: 'center', autoSize: 'shrink' } as const;
const PROSE = { wrap: true, valign: 'top', lineSpacing: 8, autoSize: 'shrink' } as const;
const STRETCH = { fit: 'scaleFree' } as const;
/**
 * Puts the pivot at half the width and height, so that the rays `n8` of the unlock window grow and
 * turn around their own middle. That middle is (640, 320), which `tips` and `jianzhu` share: 340 +
 * 300 = 510 + 130 = 530 + 110 = 640.
 */
const MIDDLE = { pivot: [0.5, 0.5] } as const;
/**
 * The fades all start at 0 and differ in length by 100 ms, so the targets settle one after
 * another: three names take 200, 300 and 400 ms. The names are plain strings, so renaming a node
 * of the screen also means renaming it in the call.
 */
const fadeIn = (...targets: string[]): TransitionDef => ({
  steps: targets.map((target, i) => ({ target, at: 0, ms: 200 + 100 * i, prop: 'alpha', from: 0, to: 1 })),
});

/**
 * Centred on a 1280 by 720 screen, with 160 left free at each side and 90 above and below. The
 * service window uses it too, and `keyArt` paints at the same 960 by 540, so a new size here calls
 * for a new one there.
 */
const BULLETIN: Rect = [160, 90, 960, 540];
/**
 * Three buttons, `n4`, `n11` and `n26`, share the rectangle [210, 520, 260, 72], so they are
 * alternatives: with more than one visible they lie on top of each other. The text keeps to the
 * left part because the key art has its figure at the right.
 */
const bulletin = screen(
  {
    n1: shade(),
    floor: floor(BULLETIN),
    ty_1: loader(BULLETIN, STRETCH),
    bg16: loader(BULLETIN, STRETCH),
    caption: label([210, 150, 470, 70], '', 'headline', { size: 46, autoSize: 'shrink' }),
    rule: image([200, 226, 440, 16], picture(divider(440))),
    story: label([212, 256, 430, 116], '', 'body', { size: 24, ...PROSE }),
    n12: cellList([210, 384, 470, 112], 'itemNew', { layout: 'row', scroll: 'horizontal' }),
    n4: button([210, 520, 260, 72], '查看详情'),
    n11: button([210, 520, 260, 72], '评价一下'),
    n27: group(),
    n26: button([210, 520, 260, 72], '立即前往', 'gold', { group: 'n27' }),
    n30: group(),
    n29: label([484, 536, 260, 40], '', 'gold', { autoSize: 'shrink' }, { group: 'n30' }),
    n25: roundButton(1082, 68, 'close'),
  },
  { transitions: { t0: fadeIn('caption', 'story', 'n12') } },
);

/**
 * The holder has no size of its own and serves as a point to attach a figure to, at half scale.
 * Nested at (760, 40) in the gift window, that point falls on (840, 518).
 */
const stand = component([320, 660], { n0: holder([80, 478, 0, 0], { scale: 0.5 }) });
/**
 * `role2` takes no touches, since its box runs from y 40 to 700 and so reaches beyond both the top
 * and the bottom of the panel (120 to 620). Its size repeats that of `stand`, which keeps the
 * nested component unscaled.
 */
const giftPush = screen(
  {
    mask: shade(),
    n3: loader([140, 120, 1000, 500], STRETCH),
    n7: loader([720, 160, 400, 400]),
    role2: nest([760, 40, 320, 660], 'giftStand', stand, { touchable: false }),
    n5: loader([112, 92, 96, 96]),
    caption: label([212, 156, 480, 66], '', 'headline', { size: 44, autoSize: 'shrink' }),
    n4: loader([206, 226, 480, 16]),
    n8: label([212, 252, 480, 38], '', 'gold', { size: 28, autoSize: 'shrink' }),
    n15: label([212, 294, 480, 34], '', 'body', { autoSize: 'shrink' }),
    n9: cellList([210, 350, 490, 112], 'itemNew', { layout: 'row', scroll: 'horizontal' }),
    n10: richLabel([212, 472, 480, 34], '', 'name'),
    n11: button([210, 516, 260, 72], ''),
    n0: roundButton(1102, 98, 'close'),
  },
  { transitions: { t0: fadeIn('caption', 'n7', 'n9') } },
);

/**
 * The tick box and its text are lined up by their middles: 540 + 30 and 550 + 20 both give y 570.
 */
const service = screen({
  mask: shade(),
  ty_1: loader(BULLETIN, STRETCH),
  caption: label([210, 130, 470, 64], '专属客服', 'headline', { size: 44, autoSize: 'shrink' }),
  story: label([212, 200, 440, 76], '遇到问题，或者只是想聊聊？扫一扫，我们一直都在。', 'body', PROSE),
  n5: loader([212, 290, 232, 232]),
  n6: check([204, 540, 60, 60]),
  n7: label([268, 550, 300, 40], '不再提示', 'body'),
  n3: roundButton(1082, 68, 'close'),
});

/**
 * The frame `sl_di1` is 8 larger than the floor on each side: 282 against 290, and 716 against
 * 700. Its picture includes the chest, painted around (170, 165), which lands near (452, 267) on
 * the screen; the texts start at x 586 to stay clear of it.
 */
const idleChest = screen({
  n14: shade(),
  floor: floor([290, 110, 700, 530]),
  sl_di1: loader([282, 102, 716, 546], STRETCH),
  ribbon: ribbon([440, 72, 400]),
  n5: label([500, 82, 280, 48], '', 'title', CENTER),
  n6: richLabel([590, 196, 366, 44], '', 'paperTitle', { size: 24, autoSize: 'shrink' }),
  well: panel([586, 256, 300, 60], 'plain'),
  coins: image([594, 260, 52, 52], picture(mark('two-coins', 52, RAMPS.gold))),
  n8: label([654, 264, 220, 44], '', 'gold', { size: 28, autoSize: 'shrink' }),
  shelf: panel([326, 388, 628, 138], 'paperInset'),
  n10: cellList([340, 402, 600, 112], 'itemNew', {
    layout: 'row',
    scroll: 'horizontal',
    align: 'center',
    columnGap: 20,
  }),
  n9: button([515, 542, 250, 72], '领取'),
  n11: roundButton(952, 86, 'close'),
});

/**
 * There is no close button, only the hint to tap an empty spot. The rays reach full size after 900
 * ms but go on turning until 1300 ms, when the sparks are fully visible too.
 */
const unlock = screen(
  {
    mask: shade(),
    floor: floor([320, 96, 640, 494]),
    n0: group(),
    n8: loader([340, 20, 600, 600], {}, { group: 'n0', ...MIDDLE, touchable: false }),
    img_lizi: loader([340, 120, 600, 380], {}, { group: 'n0', touchable: false }),
    tips: loader([510, 190, 260, 260]),
    jianzhu: loader([530, 210, 220, 220]),
    heading: label([390, 96, 500, 64], '新功能开启', 'headline', { size: 46, ...CENTER }),
    plate: image([240, 470, 800, 120], picture(band(800, 120))),
    txt_title: label([390, 478, 500, 54], '', 'headline', CENTER),
    txt_sec: label([320, 534, 640, 44], '', 'body', { size: 24, ...CENTER }),
    hint: label([440, 640, 400, 36], '点击空白处关闭', 'hint', CENTER),
  },
  {
    transitions: {
      t0: {
        steps: [
          { target: 'n8', at: 0, ms: 900, prop: 'scale', from: 0.2, to: 1 },
          { target: 'n8', at: 0, ms: 1300, prop: 'rotation', from: 0, to: 45 },
          { target: 'img_lizi', at: 0, ms: 1300, prop: 'alpha', from: 0, to: 1 },
        ],
      },
    },
  },
);

/**
 * `giftStand` has to be listed under just this key, because the gift window nests it by that name.
 */
export const popUpComponents = {
  taptap_ty: bulletin,
  giftStand: stand,
  hdlb: giftPush,
  tc_pj3: service,
  Cguajijiangli: idleChest,
  tips_js: unlock,
};

/**
 * The pattern '{}' leaves the bare number as the key, so `figures[5]` finds character 5.
 */
const figures = characterFigures('{}', 460, 644);
/**
 * The rays come before the figure in the joined string, and SVG paints in that order, so they stay
 * behind it. The `!` only silences the compiler: a number without a figure would pass `undefined`
 * to `inlay`.
 */
const keyArt = (land: SceneOptions, character: number) =>
  poster([960, 540], land, 'left', (d) => rays(d, 730, 250, 300, RAMPS.gold) + inlay(figures[character]!, 450, 0, 1.2));
/**
 * Kept in a constant because two file names share it, the plain one and the one with `_cht`; the
 * same goes for `returnArt`.
 */
const serviceArt = keyArt({ mood: 'dawn', seed: 26, castle: [0.5, 0.6, 0.2] }, 5);
const returnArt = keyArt({ mood: 'forest', seed: 15, water: 0.8 }, 40);
/** In the order of the feature locks. */
const UNLOCKS: readonly FeatureName[] = [
  'forge',
  'summon',
  'pets',
  'shop',
  'home',
  'exchange',
  'tower',
  'abyss',
  'boss',
  'island',
  'rank',
  'pets',
];

/**
 * Some names are computed. The fourth character of a scan code's name is its number, so 'plx1_cht'
 * gives 1 and shares its argument with 'plx1' and 'pld1'; a name without a digit there would give
 * NaN. For `UNLOCKS` the position counts from 1: 'forge' becomes 'jiesuo_1.png' and the second
 * 'pets' 'jiesuo_12.png', so a name inserted in the middle would shift all those after it.
 */
export const popUpSkins = {
  'gonggao/gb_heiwu.png': keyArt({ mood: 'abyss', seed: 30, moon: [0.6, 0.2, 0.07], castle: [0.52, 0.64, 0.2] }, 35),
  'gonggao/gb_feiyue.png': keyArt({ mood: 'ember', seed: 8, moon: [0.6, 0.3, 0.06] }, 28),
  'gonggao/gb_denglu.png': keyArt({ mood: 'dusk', seed: 11, castle: [0.5, 0.6, 0.24] }, 23),
  'gonggao/gb_lingjian.png': keyArt({ mood: 'frost', seed: 21 }, 38),
  'gonggao/gb_pingfen.png': keyArt({ mood: 'night', seed: 4, moon: [0.56, 0.2, 0.06], water: 0.8 }, 9),
  'gonggao/bg40.png': serviceArt,
  'gonggao/bg40_cht.png': serviceArt,
  'gonggao/bg_54.png': returnArt,
  'gonggao/bg54_cht.png': returnArt,
  ...Object.fromEntries(
    ['plx1', 'pld1', 'plx2', 'pld2', 'plx1_cht'].map((name) => [`${name}.png`, scanCode(Number(name[3]))]),
  ),
  'nl_1.png': poster([1000, 500], { mood: 'ember', seed: 3 }, 'left', (d) => rays(d, 780, 240, 340, RAMPS.amber)),
  'ts_title.png': divider(480),
  'ts_label.png': feature('welfare'),
  'ts_chest.png': draw(400, 400, (d) =>
    d.add(emblem(d, 'open-treasure-chest', RAMPS.amber, 200, 200, 235), sparks(d, 14)),
  ),
  'sl_di1.png': draw(716, 546, (d) =>
    d.add(inlay(dialog(700, 530), 0, 0), emblem(d, 'open-treasure-chest', RAMPS.amber, 170, 165, 190)),
  ),
  'img_san.png': draw(600, 600, (d) => d.add(rays(d, 300, 300, 300, RAMPS.gold))),
  'img_lizi.png': draw(600, 380, (d) => d.add(sparks(d, 40))),
  'tips.png': draw(260, 260, (d) => d.add(rays(d, 130, 130, 130, RAMPS.amber, 32))),
  ...Object.fromEntries(UNLOCKS.map((name, i) => [`jiesuo_${i + 1}.png`, feature(name, 220)])),
  'mainUI/img_2.png': mark('floating-crystal', 40, RAMPS.aqua),
};
