/*
 * Lays out a tower map, the room window, the choice of difficulty and a reset dialog, and paints
 * their pictures. The map is generated from one table of ten points: floor buttons, chests and the
 * links between neighbours are all computed from it, so moving a point moves everything that
 * belongs to that floor. Small components are defined first, nested by name into the main screen,
 * and registered under the same names in the package. The skins table is filled partly by a
 * literal and partly by loops that number the files from tables.
 */
import { band, mark } from '#content/art/controls';
import {
  cloudBank,
  difficultyCard,
  doorArt,
  dreamSky,
  ledge,
  nightBanner,
  roomBoard,
  starTrail,
  unknownSign,
} from '#content/art/dream';
import { medallion } from '#content/art/dungeonHud';
import type { Material } from '#content/art/icons';
import { INK, RAMPS } from '#content/art/palette';
import { emblem } from '#content/art/posters';
import { type Art, draw, ellipse } from '#content/art/svg';
import {
  button,
  divider,
  floor,
  label,
  panel,
  picture,
  popup,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { component, definePackage, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';
import { medal } from './shilianta/medal';
import { BOARD, centred, curseList, rewardList, roomParts, TEXT_X } from './shilianta/room';

/** The trial tower: a path of floating rocks that climbs through the night. */

const hidden = { visible: false } as const;
const passive = { touchable: false } as const;
const LEFT = { relate: ['left', 'top'] } as const;
const RIGHT = { relate: ['right', 'top'] } as const;
/**
 * Ties the counters at the top right to the group node named purse, so they can be handled as one;
 * the string must match that node's key.
 */
const PURSE = { ...RIGHT, group: 'purse' } as const;

/** Where the hero stands on each floor. */
// biome-ignore format: a path
const PATH = [
  [262, 610], [410, 560], [560, 610], [712, 566], [862, 600], [950, 480], [770, 400], [880, 296], [1030, 350], [1170, 286],
] as const;

/**
 * An empty component without size, used as a mount: its origin is exactly the point it is placed
 * at.
 */
const layer = component([0, 0], {});
const place = (x: number, y: number) => nest([x, y, 0, 0], 'layer', layer, passive);

const halo = draw(150, 70, (d) =>
  d.add(ellipse(75, 35, 66, 24, { fill: 'none', stroke: '#8ff4ff', 'stroke-width': 6, filter: d.blur(3) })),
);
/**
 * The floor's point on the path is (25, 29) inside this button. The rock picture has its ledge at
 * (65, 24) and is offset by (-40, 5), which lands there; the halo's middle comes to (25, 30) and
 * the number is centred on x 25. Shift one of them and the floor looks crooked.
 */
const floorButton = component(
  [64, 90],
  {
    chosen: image([-50, -5, 150, 70], picture(halo), {}, hidden),
    jd_1: loader([-40, 5, 130, 90]),
    title: label([-5, 50, 60, 36], '', 'title', { align: 'center' }),
  },
  { extension: 'button', button: { downScale: 1 } },
);
const chest = component([64, 64], {
  sign: image([0, 0, 64, 64], picture(mark('locked-chest', 64, RAMPS.gold, RAMPS.ruby))),
});
const link = component([120, 20], { t_1: loader([0, 0, 120, 20]) });
const start = component([170, 70], {
  rock: image([30, -26, 150, 100], picture(draw(150, 100, (d) => d.add(ledge(d, 75, 26, 70, 'jade'))))),
});

/**
 * Calls make for each point with a floor number that starts at 1, and flattens the results, so
 * make may return an empty list to leave a floor out.
 */
const along = <D>(make: (x: number, y: number, floor: number) => [string, NodeDef<'component', D>][]) =>
  Object.fromEntries(PATH.flatMap(([x, y], i) => make(x, y, i + 1)));
/**
 * Subtracting (25, 29) puts the button's rock on the path point: floor 1 at (262, 610) gets its
 * corner at (237, 581). The cast names btn_c1 alone to the type checker, though btn_c1 to btn_c10
 * exist at run time.
 */
const floors = along((x, y, no) => [
  [`btn_c${no}`, nest([x - 25, y - 29, 64, 90], 'floorButton', floorButton, { title: String(no) })],
]) as Record<'btn_c1', NodeDef<'component', typeof floorButton>>;
/**
 * Centred on the point's x and reaching 12 px below its y. Chests start hidden and let touches
 * through to the floor button beneath.
 */
const chests = along((x, y, no) => [
  [`bx_${no}`, nest([x - 32, y - 52, 64, 64], 'chest', chest, { ...hidden, ...passive })],
]) as Record<'bx_1', NodeDef<'component', typeof chest>>;
const links = along((x, y, no) => {
  // Floor numbers start at 1 and the array at 0, so PATH[no] is the next floor, not this one.
  const [toX, toY] = PATH[no] ?? [];
  // The tenth floor has no successor and yields no link, which leaves lian1 to lian9. A coordinate
  // of 0 would count as missing too, so path points need non-zero values.
  if (!toX || !toY) return [];
  // The angle is in degrees, with y growing downwards. From (262, 610) to (410, 560) it is
  // atan2(-50, 148), about -18.7, a climb to the right. The central pivot keeps the turned link on
  // its midpoint.
  const turned = { rotation: (Math.atan2(toY - y, toX - x) * 180) / Math.PI, pivot: [0.5, 0.5], ...passive } as const;
  // Half of 120 by 20 is taken off the midpoint: the first link, with its middle at (336, 585), is
  // placed at (276, 575). The length stays 120 however far apart the floors are.
  return [[`lian${no}`, nest([(x + toX) / 2 - 60, (y + toY) / 2 - 10, 120, 20], 'link', link, turned)]];
}) as Record<'lian1', NodeDef<'component', typeof link>>;

const badge = component(
  [100, 112],
  { xnd: loader([8, 0, 84, 84]), title: label([-4, 82, 108, 30], '', 'name', { ...centred, size: 20, wrap: false }) },
  { extension: 'button' },
);
const medals = {
  shopButton: medal('shop', 'amber', '商店'),
  blessingButton: medal('angel-wings', 'frost', '祝福'),
  resetButton: medal('clockwise-rotation', 'rose', '重置'),
};
/**
 * The name serves both as the registered component name and as the key into medals, so the two
 * cannot disagree. Rows are 108 px apart: 136, 244 and 352.
 */
const sideButton = (name: keyof typeof medals, row: number) =>
  nest([14, 136 + 108 * row, 100, 112], name, medals[name], LEFT);

const keySign = (size: number) => mark('key', size, RAMPS.frost, RAMPS.gold);
const dawnSign = (size: number) => mark('sunrise', size, RAMPS.amber, RAMPS.gold);
/**
 * Moves there and back in two equal steps, so a full round lasts twice ms, 28 seconds for the
 * first cloud. It ends where it began, and a repeat shows no jump. The from value should equal the
 * x the target is laid out at.
 */
const drift = (target: string, from: number, to: number, ms: number) => ({
  steps: [
    { target, at: 0, ms, prop: 'x', from, to },
    { target, at: ms, ms, prop: 'x', from: to, to: from },
  ] as const,
});

/**
 * Children are listed from back to front: links under floors, the hero over the floors, chests
 * over the hero, controls above these. The veil starts at alpha 0 and ignores touches, so it
 * doesn't block the map. In t2 it fades in over 500 ms, stays full until 800 and is gone at 1300;
 * n83 follows it in the list and is not covered.
 */
const main = screen(
  {
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    ys: loader([120, 280, 520, 150], {}, passive),
    ys1: loader([660, 120, 520, 150], {}, passive),
    fx7164: place(360, 240),
    fx7165: place(640, 300),
    fx7158: place(1120, 200),
    fx7159: place(240, 480),
    ...links,
    n36: nest([10, 616, 170, 70], 'start', start, passive),
    ...floors,
    DragonPlayer: { ...place(0, 0), scale: 0.62 },
    ...chests,
    n71: roundButton(16, 14, 'back', LEFT),
    heading: label([88, 14, 300, 56], '月神梦境', 'headline', { autoSize: 'shrink' }, LEFT),
    seasonPlate: image([0, 80, 420, 40], picture(band(420, 40)), {}, LEFT),
    season: label([30, 80, 150, 40], '赛季剩余', 'hint', { size: 20, align: 'right', autoSize: 'shrink' }, LEFT),
    txt_djs: label([192, 80, 220, 40], '', 'gold', { autoSize: 'shrink' }, LEFT),
    n59: sideButton('resetButton', 0),
    btn_buff: sideButton('blessingButton', 1),
    btn_shop: sideButton('shopButton', 2),
    n43: nest([1150, 470, 100, 112], 'badge', badge, hidden),
    purse: group(),
    keysPlate: panel([800, 22, 150, 44], 'plain', PURSE),
    keysSign: image([806, 22, 44, 44], picture(keySign(44)), {}, PURSE),
    n75: label([852, 22, 66, 44], '', 'name', centred, PURSE),
    n78: roundButton(920, 14, 'plus', PURSE),
    dawnPlate: panel([1000, 22, 150, 44], 'plain', PURSE),
    dawnSign: image([1006, 22, 44, 44], picture(dawnSign(44)), {}, PURSE),
    n80: label([1052, 22, 66, 44], '', 'name', centred, PURSE),
    n82: roundButton(1120, 14, 'plus', { ...PURSE, ...hidden }),
    btn_close: roundButton(1204, 14, 'close', RIGHT),
    btn_get: button([1020, 616, 240, 72], '一键领取', 'gold', hidden),
    veil: graph(
      [0, 0, 1280, 720],
      { shape: 'rect', color: '#dfe6ff' },
      { alpha: 0, ...passive, relate: ['width', 'height'] },
    ),
    n83: place(0, 0),
  },
  {
    opaque: true,
    transitions: {
      t0: drift('ys', 120, 260, 14_000),
      t1: drift('ys1', 660, 540, 11_000),
      t2: {
        steps: [
          { target: 'veil', at: 0, ms: 500, prop: 'alpha', from: 0, to: 1 },
          { target: 'veil', at: 800, ms: 500, prop: 'alpha', from: 1, to: 0 },
        ],
      },
    },
  },
);

const FACE = { group: 'face' } as const;
/**
 * The card's face is one group, and the confirm button stays outside it, hidden at first, below
 * the 440 px picture. Three cards with two gaps of 40 take 980 of the 1000 px list.
 */
const difficulty = component([300, 530], {
  face: { kind: 'group', rect: [0, 0, 0, 0] },
  picture: loader([0, 0, 300, 440], {}, FACE),
  name: label([30, 300, 240, 52], '', 'headline', centred, { ...FACE, ...passive }),
  tips: label([16, 354, 268, 62], '', 'body', { ...centred, size: 18, wrap: true }, { ...FACE, ...passive }),
  btn_explain: roundButton(228, 14, 'help', FACE),
  btn_sure: button([40, 454, 220, 72], '确定', 'gold', hidden),
});

/**
 * The canvas is 200 by 160, the same as both image nodes that show it in the reset dialog, so the
 * emblem is not scaled.
 */
const offer = (shape: string, tone: Material) =>
  picture(draw(200, 160, (d) => d.add(emblem(d, shape, RAMPS[tone], 100, 80, 96))));

/**
 * The keys are the names that nests and lists use; the difficulty card is registered as nandu
 * because the list in nandu_ty asks for that item. In the room window BOARD sets the floor and the
 * background loader alike, and also the size of the painted ty_bg.png. The confirm button has 110
 * px on either side within the 490 px text column, 110 + 270 + 110.
 */
const shilianta = definePackage('shilianta', {
  layer,
  floorButton,
  chest,
  link,
  start,
  badge,
  ...medals,
  shilianta_ui: main,
  ty: screen({
    n18: shade(),
    floor: floor(BOARD),
    ty_bg: loader(BOARD),
    ribbon: ribbon([400, 62, 480]),
    n1: label([460, 72, 360, 48], '', 'title', { ...centred, wrap: false }),
    btn_close: roundButton(1050, 78, 'close'),
    art: loader([245, 190, 250, 292]),
    n2: label([TEXT_X, 160, 350, 56], '', 'headline', { autoSize: 'shrink' }),
    n21: loader([918, 156, 64, 64]),
    btn_explain: roundButton(992, 158, 'help'),
    n22: label([TEXT_X, 226, 490, 40], '', 'hint', { size: 20, autoSize: 'shrink' }),
    line: divider([TEXT_X, 276, 490]),
    n10: curseList,
    n6: rewardList,
    ...roomParts,
    btn_sure: button([TEXT_X + 110, 528, 270, 72], ''),
  }),
  nandu: difficulty,
  nandu_ty: screen(
    {
      mask: shade(),
      ribbon: ribbon([420, 40, 440]),
      title: label([480, 50, 320, 48], '选择难度', 'title', centred),
      list: list([140, 140, 1000, 530], {
        item: 'nandu',
        layout: 'row',
        scroll: 'none',
        selection: 'none',
        columnGap: 40,
        align: 'center',
      }),
    },
    { transitions: { t0: { steps: [{ target: 'title', at: 0, ms: 200, prop: 'alpha', from: 0, to: 1 }] } } },
  ),
  tips_ty: screen({
    ...popup([720, 480], '重置梦境', {}, 'ink'),
    question: richLabel([320, 176, 640, 70], '', 'body', { ...centred, wrap: true }),
    keyPlate: panel([340, 256, 280, 236], 'inset'),
    keySign: image([380, 258, 200, 160], offer('key', 'frost')),
    keyName: label([350, 410, 260, 36], '月神钥匙', 'gold', centred),
    keys: richLabel([350, 446, 260, 36], '', 'name', centred),
    btn_key: button([370, 508, 220, 68], '重置', 'blue'),
    dawnPlate: panel([660, 256, 280, 236], 'inset'),
    dawnSign: image([700, 258, 200, 160], offer('sunrise', 'amber')),
    dawnName: label([670, 410, 260, 36], '曙光祝福特权', 'gold', centred),
    privileges: richLabel([670, 446, 260, 36], '', 'name', centred),
    btn_privilege: button([690, 508, 220, 68], '重置'),
  }),
});
export default shilianta;

/**
 * Drawn at the 130 by 90 size of the floor button's loader; the ledge position (65, 24) is what
 * the offsets there count on.
 */
const rock = (tone: Material) => draw(130, 90, (d) => d.add(ledge(d, 65, 24, 60, tone)));
/** The unknown room first, then by the kind of the room. */
const DOORS = [
  ['padlock', 'steel'],
  ['sunrise', 'amber'],
  ['crowned-skull', 'ruby'],
  ['crossed-swords', 'violet'],
  ['open-treasure-chest', 'gold'],
  ['health-potion', 'jade'],
] as const;
/**
 * The position in this table decides the file number, so reordering rows swaps the pictures
 * between difficulties.
 */
const DIFFICULTIES = [
  ['night', 'moon', 'frost'],
  ['abyss', 'evil-moon', 'violet'],
  ['ember', 'moon-claws', 'ruby'],
] as const;

/**
 * The wide Record type lets the loops below add computed names; they run while the module loads.
 */
export const skins: Record<string, Art> = {
  'bg_1.png': dreamSky(),
  'ys_1.png': cloudBank(1),
  'ys_2.png': cloudBank(2),
  'jd_1.png': rock('violet'),
  'jd_2.png': rock('gold'),
  't_1.png': starTrail('violet', 0.55),
  't_2.png': starTrail('gold', 1),
  'ty_bg.png': roomBoard(BOARD[2], BOARD[3]),
  'xq_ty.png': nightBanner(560, 84, 'moon'),
  'buff_ty.png': nightBanner(600, 84),
  'img_tiao.png': band(600, 96, INK.raised, 0.8),
  'dixiacheng_fuben/mj_ty.png': nightBanner(760, 220, 'moon'),
  'common/zl_1.png': unknownSign(110),
};
// Numbered from 0, so the padlock becomes men_0.png and the potion men_5.png.
for (const [i, [shape, tone]] of DOORS.entries()) skins[`dixiacheng_fuben/men_${i}.png`] = doorArt(shape, tone);
// These chests count from 1, unlike the doors: jade is men_jl1.png and violet men_jl3.png.
for (const [i, tone] of (['jade', 'sapphire', 'violet'] as const).entries()) {
  skins[`dixiacheng_fuben/men_jl${i + 1}.png`] = mark('locked-chest', 64, RAMPS[tone], RAMPS.gold);
}
// Each row yields two files, a card and a round medallion with an s after the number: the first
// gives nd_1.png and nd_1s.png.
for (const [i, [mood, shape, tone]] of DIFFICULTIES.entries()) {
  skins[`nd_${i + 1}.png`] = difficultyCard(mood, shape, tone);
  skins[`nd_${i + 1}s.png`] = medallion(shape, tone, 'ink');
}

declare module '@/engine/ui/view' {
  interface UIPackages {
    shilianta: typeof shilianta;
  }
}
