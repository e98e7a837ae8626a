/*
 * Declares the abyss screens as one package and draws the pictures for them. Small components are
 * built first, and the screens nest or list them by the names they are registered under, so a
 * renamed key has to change in both places. LEDGES and ROW_HEIGHT place the ledges and the depth
 * labels, and the ruler's ticks are spaced to agree with them. The components hold layout and
 * starting states, with many texts blank and the loaders without a picture. The skins map holds
 * the art by file name, and two loops add numbered files to it as the module loads.
 */
import { band, mark } from '#content/art/controls';
import { ledge, shaft } from '#content/art/dream';
import { dialog, gilded, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { emblem, inlay, poster, rays } from '#content/art/posters';
import { elementSigns } from '#content/art/series';
import { type Art, circle, draw, g, path, rect } from '#content/art/svg';
import {
  button,
  cellList,
  divider,
  floor,
  label,
  panel,
  picture,
  richLabel,
  roundButton,
  row,
  screen,
  shade,
} from '#content/ui/kit';
import { component, definePackage, graph, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';
import { medal } from '../tower/shilianta/medal';

/** The lightless abyss: a shaft with seven ledges, and the chosen floor at its side. */

const hidden = { visible: false } as const;
const passive = { touchable: false } as const;
const inactive = { grayed: true, alpha: 0.55 } as const;
const shrunk = { autoSize: 'shrink' } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const wrapped = { autoSize: 'shrink', wrap: true, valign: 'top' } as const;
/**
 * For strips of cells that neither scroll nor select, so the cells put in have to fit the given
 * width.
 */
const ONE_ROW = { layout: 'row', scroll: 'none', selection: 'none' } as const;
/**
 * A seventh of the 588 that slots, depths and the ruler share. If it changes, the fixed 588 values
 * and the ruler's spacing of 21 must change with it.
 */
const ROW_HEIGHT = 84;
/** The left edge of each floor's ledge. */
const LEDGES = [30, 190, 60, 210, 80, 200, 110];

/**
 * Has no size and no children. It is nested to hold a place in the drawing order: in slot between
 * the picture and the torch, in baoxiang between the cave and the bubbles. Both nests are
 * untouchable, so what is put there takes no taps.
 */
const layer = component([0, 0], {});
const stamina = picture(mark('power-lightning', 40, RAMPS.amber));

/**
 * The boss labels lie in the same rectangles as the ordinary pair, so one pair is to be filled at
 * a time, or two numbers print over each other.
 */
const BOSS_COLOR = '#ff9a86';
/** The number and the name of a floor, and the same for a boss floor. */
const floorLabel = component([140, 52], {
  plate: panel([0, 0, 140, 52], 'plain'),
  number: label([8, 0, 38, 52], '', 'gold', { ...centred, wrap: false }),
  name: label([46, 0, 76, 52], '', 'name', { ...centred, wrap: false, size: 20 }),
  boss_number: label([8, 0, 38, 52], '', 'gold', { ...centred, wrap: false, color: BOSS_COLOR }),
  boss_name: label([46, 0, 76, 52], '', 'name', { ...centred, wrap: false, size: 20, color: BOSS_COLOR }),
});
/**
 * Children are listed from back to front. The picture is 110 high and starts at -26, so it ends at
 * 84, the bottom of its row, while its top reaches 26 into the row above. The band, the rays and
 * the torch start hidden. A downScale of 1 keeps the ledge from shrinking when pressed.
 */
const slot = component(
  [320, 80],
  {
    chosen: image([-30, -4, 380, 76], picture(band(380, 76, '#ffd873', 0.42)), {}, hidden),
    n1: image([5, -34, 120, 100], picture(draw(120, 100, (d) => d.add(rays(d, 60, 50, 50, RAMPS.aqua)))), {}, hidden),
    picture: loader([0, -26, 130, 110]),
    eff: nest([0, 0, 0, 0], 'layer', layer, passive),
    n0: image([-6, -22, 48, 48], picture(mark('torch', 48, RAMPS.amber)), {}, hidden),
    label: nest([140, 8, 140, 52], 'floorLabel', floorLabel),
  },
  { extension: 'button', button: { downScale: 1 } },
);
/**
 * Names run from n31 at the top to n37; k = 2 gives n33 at x 60, y 168. The cast tells the type
 * checker of n31 alone, so the other six exist at run time but are unknown to the types.
 */
const slots = component(
  [530, 7 * ROW_HEIGHT],
  Object.fromEntries(LEDGES.map((x, k) => [`n${31 + k}`, nest([x, k * ROW_HEIGHT, 320, 80], 'slot', slot)])) as Record<
    'n31',
    NodeDef<'component', typeof slot>
  >,
);
/**
 * Four ticks fall to a row, 21 apart, and the second is the long one. It lies at 13 + 21 = 34 in
 * the first row and at 118 in the next, which is the middle of the depth label there (18 + 32 / 2
 * = 34, then 84 more). So each long tick points at a label.
 */
const ruler = draw(24, 588, (d) => {
  const ticks = Array.from({ length: 28 }, (_, i) => `M2 ${13 + i * 21}h${i % 4 === 1 ? 20 : 9}`);
  d.add(path(`M2 0V588${ticks.join('')}`, { stroke: '#b9a6ff', 'stroke-width': 2, opacity: 0.7 }));
});
/**
 * Label n1 stands beside ledge n31, n2 beside n32 and so on, because main nests both columns at y
 * 110 with the same height.
 */
const depths = component([110, 588], {
  ruler: image([0, 0, 24, 588], picture(ruler)),
  ...Object.fromEntries(
    LEDGES.map((_, k) => [`n${k + 1}`, label([28, k * ROW_HEIGHT + 18, 84, 32], '', 'hint', { ...shrunk, size: 20 })]),
  ),
});

const curseText = component([300, 28], { n86: label([0, 0, 300, 28], '', 'body', { ...shrunk, size: 19 }) });
const secondCurse = component([340, 110], {
  bg: panel([0, 0, 340, 110], 'tooltip'),
  n3: label([20, 12, 300, 36], '', 'gold', shrunk),
  n2: label([20, 52, 300, 48], '', 'body', { ...wrapped, size: 19 }),
});

/**
 * The chevron is drawn pointing up and turned about the middle of the sign, so 0 gives up and 180
 * gives down. The disc and its gold ring do not turn, which keeps the shading the same on both
 * buttons.
 */
const arrow = (turn: number) =>
  component(
    [64, 64],
    {
      sign: image(
        [0, 0, 64, 64],
        picture(
          draw(64, 64, (d) =>
            d.add(
              circle(32, 32, 28, { fill: d.linear('0 #3a3f78, 1 #171a38') }),
              gilded(d, 'M4 32a28 28 0 1 0 56 0a28 28 0 1 0 -56 0', 3),
              path('M19 38L32 23L45 38', {
                transform: `rotate(${turn} 32 32)`,
                fill: 'none',
                stroke: '#ffe7a8',
                'stroke-width': 6,
                'stroke-linecap': 'round',
                'stroke-linejoin': 'round',
              }),
            ),
          ),
        ),
      ),
    },
    { extension: 'button' },
  );
const buttons = {
  up: arrow(0),
  down: arrow(180),
  toNext: medal('torch', 'amber', '当前层'),
  boxButton: medal('locked-chest', 'gold', '每周宝箱'),
  rankButton: medal('laurels-trophy', 'gold', '征服之路'),
};

/**
 * n72 and n80 share a rectangle, as do n73 and n81: the grey button shows at first and the live
 * one is hidden, so the two of a pair must be switched together. n67 is listed last to lie over
 * the elite panel, which begins at 268 while n67 spans 256 to 366. t3 fades n29 in over 260 ms but
 * changes alpha alone; n29 starts invisible, so it has to be made visible as well.
 */
const main = screen(
  {
    n0: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    heading: label([24, 14, 340, 56], '无光深渊', 'headline', shrunk),
    n28: nest([20, 110, 110, 588], 'depths', depths),
    n29: nest([140, 110, 530, 588], 'slots', slots, hidden),
    tiliPlate: panel([626, 22, 184, 44], 'plain'),
    tiliSign: image([632, 24, 40, 40], stamina),
    txt_tili: richLabel([674, 22, 126, 44], '', 'name', centred),
    n30: nest([706, 90, 100, 112], 'boxButton', buttons.boxButton),
    n46: nest([706, 214, 100, 112], 'rankButton', buttons.rankButton),
    n107: label([676, 328, 150, 48], '', 'hint', { ...centred, wrap: true }),
    n25: nest([724, 428, 64, 64], 'up', buttons.up),
    n27: nest([706, 504, 100, 112], 'toNext', buttons.toNext),
    n26: nest([724, 628, 64, 64], 'down', buttons.down),
    board: panel([830, 14, 438, 694]),
    sx: loader([846, 30, 406, 140]),
    floor: label([868, 44, 230, 60], '', 'headline', { ...shrunk, size: 40 }),
    n102: richLabel([868, 114, 250, 36], '', 'name', { ...shrunk, size: 20, wrap: false }),
    n48: roundButton(1186, 108, 'help'),
    cursePlate: panel([852, 182, 394, 76], 'inset'),
    curseSign: image([860, 194, 52, 52], picture(mark('cursed-star', 52, RAMPS.rose))),
    n55: label([920, 188, 250, 34], '', 'gold', shrunk),
    n86: nest([920, 222, 260, 28], 'curseText', curseText),
    n47: roundButton(1182, 190, 'plus'),
    elitePlate: panel([852, 268, 394, 112], 'inset'),
    eliteSign: image([860, 298, 52, 52], picture(mark('crowned-skull', 52, RAMPS.amber))),
    n104: label([920, 274, 316, 34], '', 'gold', shrunk),
    n105: richLabel([920, 312, 316, 62], '', 'body', { ...wrapped, size: 19 }),
    giftTitle: label([860, 404, 130, 64], '首通奖励', 'gold', { ...shrunk, wrap: true }),
    n62: cellList([1000, 396, 246, 84], 'itemNew_84', ONE_ROW),
    line: divider([870, 496, 358]),
    factorPlate: panel([910, 537, 278, 46], 'inset'),
    n78: richLabel([936, 537, 226, 46], '', 'body', { ...centred, size: 24 }),
    n72: roundButton(872, 530, 'minus', hidden),
    n80: roundButton(872, 530, 'minus', inactive),
    n73: roundButton(1166, 530, 'plus', hidden),
    n81: roundButton(1166, 530, 'plus', inactive),
    costSign: image([864, 626, 40, 40], stamina),
    n77: label([906, 626, 70, 40], '', 'gold', { size: 28 }),
    n79: button([982, 610, 256, 72], '挑战'),
    n69: roundButton(1214, 6, 'close'),
    n67: nest([906, 256, 340, 110], 'secondCurse', secondCurse, hidden),
  },
  {
    opaque: true,
    transitions: { t3: { steps: [{ target: 'n29', at: 0, ms: 260, prop: 'alpha', from: 0, to: 1 }] } },
  },
);

/**
 * Four entries fill n7 of st_ty: 4 * 110 + 3 * 10 = 470 of its 480. That list does not scroll, so
 * a fifth would run out of it.
 */
const layerEntry = row([290, 110], {
  picture: loader([10, 10, 90, 90]),
  name: label([112, 24, 166, 62], '', 'title', shrunk),
});
const layerLine = component([600, 32], {
  text: richLabel([0, 0, 600, 32], '', 'body', { size: 21, wrap: true, autoSize: 'height' }),
  n24: graph([0, 0, 600, 32], { shape: 'rect' }),
});

const bubble = component(
  [116, 116],
  {
    btn_3: loader([0, 0, 116, 116]),
    item: loader([20, 16, 76, 76]),
    count: label([8, 82, 100, 28], '', 'number', centred),
  },
  { extension: 'button' },
);
const tier = component([420, 140], {
  img_t: loader([0, 0, 420, 140]),
  img_xz: loader([0, 0, 420, 140]),
  caption: richLabel([24, 8, 372, 36], '', 'name', shrunk),
  n7: cellList([24, 46, 376, 84], 'itemNew_84', ONE_ROW),
  n9: image([178, 54, 64, 64], picture(mark('padlock', 64, RAMPS.steel))),
});
/**
 * img_ty reaches 8 beyond the component on every side. Nested at 710, 60 in baoxiang it covers 486
 * by 616 from 702, 52, exactly the rectangle of bg_bx3, so the preview takes the place of the
 * right-hand page while it is visible.
 */
const tiers = component(
  [470, 600],
  {
    img_ty: loader([-8, -8, 486, 616]),
    n6: label([28, 20, 370, 40], '', 'title', shrunk),
    n10: label([28, 62, 414, 30], '', 'hint', { ...shrunk, size: 20 }),
    n2: roundButton(400, 12, 'back'),
    list: list([25, 102, 420, 476], { item: 'tier', scroll: 'vertical', selection: 'none', lineGap: 8 }),
  },
  { opaque: true },
);

/**
 * In baoxiang the bubbles mirror each other about x 405, the middle of bg_bx1: the outer two have
 * their middles at 130 + 58 = 188 and 564 + 58 = 622, both 217 away. n36 and n3 overlap, so the
 * hint and the claim button are alternatives.
 */
const wuguangshenyuan = definePackage('wuguangshenyuan', {
  layer,
  floorLabel,
  slot,
  slots,
  depths,
  curseText,
  secondCurse,
  ...buttons,
  wuguangshenyuan: main,
  layerEntry,
  layerLine,
  st_ty: screen({
    n28: shade(),
    floor: floor([130, 60, 1020, 610]),
    bg_tc: loader([122, 52, 1036, 626]),
    n3: richLabel([164, 84, 290, 56], '', 'title', { ...shrunk, wrap: false }),
    n7: list([160, 156, 290, 480], { item: 'layerEntry', scroll: 'none', lineGap: 10 }),
    num1: loader([480, 84, 130, 130]),
    n11: label([628, 96, 460, 56], '', 'headline', shrunk),
    n10: richLabel([628, 156, 460, 40], '', 'body', { ...shrunk, size: 24 }),
    textPlate: panel([476, 224, 644, 416], 'inset'),
    n32: list([498, 236, 600, 392], { item: 'layerLine', scroll: 'vertical', selection: 'none', lineGap: 4 }),
    n2: roundButton(1112, 36, 'close'),
  }),
  bubble,
  tier,
  tiers,
  baoxiang: screen({
    n35: shade(),
    floor: floor([100, 60, 1080, 600]),
    bg_bx1: loader([100, 60, 610, 600]),
    bg_bx2: nest([281, 280, 0, 0], 'layer', layer, { ...passive, scale: 0.62 }),
    n25: nest([130, 290, 116, 116], 'bubble', bubble),
    n26: nest([240, 110, 116, 116], 'bubble', bubble),
    n27: nest([454, 110, 116, 116], 'bubble', bubble),
    n28: nest([564, 290, 116, 116], 'bubble', bubble),
    bg_bx3: loader([702, 52, 486, 616]),
    heading: label([750, 100, 390, 40], '每周宝箱', 'gold', { ...centred, size: 24 }),
    n9: label([750, 144, 390, 60], '', 'headline', centred),
    line: divider([770, 214, 350]),
    n10: label([750, 246, 390, 100], '', 'headline', { ...centred, size: 68 }),
    n11: label([760, 360, 370, 70], '', 'body', { ...centred, wrap: true, size: 24 }),
    n36: label([760, 466, 370, 50], '暂无可领取的宝箱', 'hint', { ...centred, size: 22 }),
    n3: button([815, 456, 260, 72], '领取'),
    n6: button([835, 556, 220, 60], '奖励预览', 'blue'),
    n31: nest([710, 60, 470, 600], 'tiers', tiers, hidden),
    n24: roundButton(1176, 20, 'close'),
  }),
});
export default wuguangshenyuan;

const rock = (tone: Material, shape?: string) =>
  draw(130, 110, (d) => {
    d.add(ledge(d, 65, 52, 60, tone, 0.62));
    // The shape is centred on the ledge, 39 + 52 / 2 = 65, and its foot at 4 + 52 = 56 comes just
    // below the ledge's y of 52, so it seems to stand there.
    if (shape) d.add(paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.bone }, 39, 4, 52));
  });

export const skins: Record<string, Art> = {
  'bg.png': shaft(400),
  'z1.png': rock('steel', 'padlock'),
  'z2.png': rock('violet'),
  'z3.png': rock('ruby', 'crowned-skull'),
  'bg_tc.png': dialog(1036, 626, 'ink'),
  'bg_bx3.png': dialog(486, 616, 'ink'),
  'img_ty.png': dialog(486, 616, 'ink'),
  'bg_bx1.png': draw(610, 600, (d) => {
    const edge = scooped(5, 5, 600, 590, 16);
    // 640 * 600 / 720 - 228 is about 305, so what is at x 640 in the shaft lands in the middle of
    // the 610 wide picture, where the ledge is drawn too.
    const cave = [inlay(shaft(640), -228, 0, 600 / 720), ledge(d, 305, 412, 190, 'violet', 0.6)];
    // The outline that clips the cave also carries the gold edge, which is added afterwards to
    // cover the cut.
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ...cave), gilded(d, edge, 5));
  }),
  'btn_3.png': draw(116, 116, (d) =>
    d.add(
      circle(58, 58, 54, {
        fill: d.radial('0 #1b1440 .7, .8 #6a52d0 .7, 1 #d8ccff .95'),
        stroke: '#efe8ff',
        'stroke-width': 2,
      }),
      path('M22 46A38 38 0 0 1 48 20', {
        fill: 'none',
        stroke: '#fff',
        'stroke-width': 4,
        'stroke-linecap': 'round',
        opacity: 0.7,
      }),
    ),
  ),
  'img_t.png': draw(420, 140, (d) => d.add(rect(3, 3, 414, 134, 10, { fill: INK.raised, opacity: 0.7 }))),
  'img_xz.png': draw(420, 140, (d) => d.add(gilded(d, scooped(4, 4, 412, 132, 10), 4))),
  'zhengfuzhilu/bg_dik1.png': shaft(640),
};

/**
 * The place in this list decides the file number, so reordering it changes which picture a number
 * shows. Forest comes twice, with seeds 6 and 8.
 */
const MOODS = ['ember', 'frost', 'abyss', 'forest', 'sands', 'forest', 'dawn', 'night'] as const;
const signs = elementSigns('{}', 96);
for (const [i, mood] of MOODS.entries()) {
  const banner = (isCleared: boolean) =>
    poster([406, 140], { mood, seed: 3 + i }, 'left', (d) => {
      // The wreath comes first so that the sign lies over it, and both are centred near x 298: 236
      // + 124 / 2, and 260 + 96 * 0.8 / 2. The signs are read one place further on than the moods,
      // so sx1 takes signs[1], and a ninth mood would need a signs[9].
      const wreath = isCleared ? paintedShape(d, 'laurels', { main: RAMPS.gold }, 236, 8, 124) : '';
      return wreath + inlay(signs[i + 1]!, 260, 28, 0.8);
    });
  skins[`sx${i + 1}.png`] = banner(false);
  skins[`tg${i + 1}.png`] = banner(true);
}
const LAYER_SIGNS = [
  ['torch', 'amber'],
  ['echo-ripples', 'aqua'],
  ['silenced', 'sapphire'],
  ['eclipse', 'violet'],
] as const;
for (const [i, [shape, tone]] of LAYER_SIGNS.entries()) {
  skins[`num${i + 1}.png`] = draw(130, 130, (d) => d.add(emblem(d, shape, RAMPS[tone], 65, 65, 78)));
}

declare module '@/engine/ui/view' {
  interface UIPackages {
    wuguangshenyuan: typeof wuguangshenyuan;
  }
}
