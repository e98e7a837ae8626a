/*
 * Assembles the town as a strip 2240 wide, wider than the screen, and puts it into a 1280 wide
 * view that scrolls sideways. Small helpers make the loaders, name plates and anchor points;
 * `buildings` combines them into components, and `com_function` places these among untouchable
 * props. The sky with its clouds is a component apart, so it doesn't scroll with the strip. Most
 * loaders carry no address, and the name of a node is what links it to its painting.
 */
import { label } from '#content/ui/kit/style';
import { component, graph, group, holder, loader, nest } from '@/engine/ui/author';
import type { ComponentDef, NodeDef, NodeOptions, Rect } from '@/engine/ui/schema';
import { campaignPost } from './campaignPost';

/** The layout of the town and its backdrop. Code loads the pictures; `a_zhucheng_mv` has their sources. */

export const TOWN_WIDTH = 2240;
/** The middle of the dungeon's gate, of the stairs and of the fountain. */
export const TOWN_CENTRE = 1470;

export const art = (rect: Rect, options: NodeOptions = {}) => loader(rect, { fit: 'scaleFree' }, options);
/**
 * A point without size, given in the coordinates of its building, to which something can be
 * attached later.
 */
const spot = (x: number, y: number) => holder([x, y, 0, 0]);
/**
 * Takes the middle rather than the left edge, as `name` does, so both get the same two numbers.
 * For (201, 132) the plate spans x 119 to 283 and the text 133 to 269, with 2 free above and below
 * it.
 */
const plate = (centre: number, y: number) => art([centre - 82, y, 164, 36]);
const name = (centre: number, y: number, text: string) =>
  label([centre - 68, y + 2, 136, 32], text, 'title', {
    size: 21,
    strokeWidth: 3,
    align: 'center',
    autoSize: 'shrink',
  });

/**
 * The `const` type parameter keeps the exact names of the parts, so `typeof buildings` knows what
 * each building contains. The parts are spread after `n0`, the picture of the building; a part
 * also called `n0` would replace it.
 */
const building = <const C extends Readonly<Record<string, NodeDef>>>(w: number, h: number, parts: C) =>
  component([w, h], { n0: art([0, 0, w, h]), ...parts }, { extension: 'button', button: { downScale: 0.97 } });
/**
 * Leaves out the button extension that `building` adds.
 */
const scenery = (w: number, h: number) => component([w, h], { n0: art([0, 0, w, h]) });

/**
 * `btn_dxc` nests this by the name 'dungeonPlate', so it must be exported under that key along
 * with the buildings.
 */
const dungeonPlate = component([200, 44], {
  n4: art([0, 0, 200, 44]),
  name: label([18, 2, 164, 40], '地下城', 'title', { align: 'center', autoSize: 'shrink' }),
});

/**
 * The keys do double duty: `stand` uses them as the names of the components to nest, and they are
 * exported unchanged at the end. Coordinates inside are relative to the building, and may go past
 * its edges, as the 192 wide plate of the 180 wide `eventDoor` does with x -6.
 */
const buildings = {
  btn_skill: building(400, 210, {
    com_tx1: spot(104, 124),
    com_tx2: spot(296, 124),
    com_tx3: spot(367, 78),
    com_tx4: spot(201, 14),
    n2: plate(201, 132),
    name: name(201, 132, '浮空城'),
  }),
  btn_mysc: building(200, 195, { com_tx1: spot(100, 22), n6: plate(100, 160), name: name(100, 160, '命运神祠') }),
  btn_mijing: building(160, 160, { com_tx: spot(80, 76), n2: plate(80, 125), name: name(80, 125, '秘境') }),
  btn_zhanyi: campaignPost,
  btn_dxc: building(280, 280, {
    n12: art([80, 136, 120, 120]),
    com_tx: spot(140, 198),
    n8: art([60, 190, 40, 40]),
    n9: art([180, 190, 40, 40]),
    n10: art([114, -8, 36, 36]),
    n4: nest([40, 236, 200, 44], 'dungeonPlate', dungeonPlate),
  }),
  btn_rank: building(150, 250, {
    com_tx: spot(75, 44),
    n2: plate(75, 215),
    name: name(75, 215, '英雄丰碑'),
    n4: graph([0, 0, 150, 250], { shape: 'rect' }),
  }),
  btn_bag: scenery(220, 180),
  btn_pet: scenery(210, 175),
  btn_equip: building(225, 175, { com_tx: spot(165, 12), n5: plate(104, 146), name: name(104, 146, '铁匠铺') }),
  btn_shop: building(195, 170, { com_tx: spot(78, 112), n4: plate(97, 141), name: name(97, 141, '杂货铺') }),
  btn_duihuan: building(210, 175, {
    com_tx: spot(168, 26),
    n4: plate(104, 146),
    name: name(104, 146, '兑换工坊'),
    n7: graph([0, 0, 210, 175], { shape: 'rect' }),
  }),
  eventDoor: building(180, 180, {
    n1: art([0, 0, 180, 180], { visible: false }),
    com_tx: spot(90, 84),
    n3: art([-6, 151, 192, 36]),
    n6: label([8, 153, 164, 32], '', 'title', { size: 21, strokeWidth: 3, align: 'center', autoSize: 'shrink' }),
    n5: label([0, 124, 180, 26], '', 'number', { size: 18, align: 'center', autoSize: 'shrink' }),
  }),
};

type Buildings = typeof buildings;
/**
 * Reads the size from the building itself, so a placement gives only its corner and can't stretch
 * it. The cast gives `size` one type for all keys, while the uncast value is passed on to keep its
 * exact type.
 */
const stand = <K extends keyof Buildings>(key: K, x: number, y: number, options: NodeOptions = {}) =>
  nest([x, y, ...(buildings[key] as ComponentDef).size], key, buildings[key], options);
/**
 * Props let touches through unless the options say otherwise, since those are spread last. This
 * matters for `bg4`, which is listed after the buildings and spreads over many of them.
 */
const prop = (rect: Rect, options: NodeOptions = {}) => art(rect, { touchable: false, ...options });
/**
 * Unlike `art`, this names its picture at once. The file must be a key of `pictures` in
 * a_zhucheng_mv, which the compiler can't check in a plain string.
 */
const flying = (rect: Rect, file: string, options: NodeOptions = {}) =>
  loader(rect, { url: `ui://a_zhucheng_mv/${file}` }, options);
/**
 * `from` is an absolute coordinate, so it has to repeat the resting place of the node. `btn_skill`
 * stands at y 56 and glides to 48 and back without end; moved in the layout alone, it would jump
 * back to 56 when the motion starts.
 */
const sway = (target: string, prop: 'x' | 'y', from: number, by: number, ms: number) =>
  ({ target, prop, at: 0, ms, from, to: from + by, ease: 'sineInOut', repeat: -1, yoyo: true }) as const;
/**
 * This set and the one below are two decorations for the same place: `sc_12` and `fog_1` have the
 * same rectangle, as do `sc_13` and `fog_2`. Both groups start hidden, and showing both would lay
 * one over the other.
 */
const BOARD = { group: 'fuweng_city' };
const FOG = { group: 'miwu_city' };

/**
 * Entries run from the far to the near, so their order is part of the picture. What stands on the
 * axis subtracts half its own width from `TOWN_CENTRE`: the dungeon is 280 wide and starts at 1470
 * - 140 = 1330. The four motions have different lengths, which keeps them from moving in step.
 */
const com_function = component(
  [TOWN_WIDTH, 720],
  {
    n126: flying([700, 130, 50, 76], 'balloon_red'),
    n128: flying([1372, 96, 28, 43], 'balloon_blue'),
    n129: flying([1930, 190, 40, 61], 'balloon_blue'),
    btn_skill: stand('btn_skill', 965, 56),
    bg2: prop([0, 250, TOWN_WIDTH, 280]),
    sc_2: prop([350, 214, 170, 220]),
    btn_mysc: stand('btn_mysc', 950, 255),
    btn_mijing: stand('btn_mijing', 1162, 290),
    btn_dxc: stand('btn_dxc', TOWN_CENTRE - 140, 170),
    btn_rank: stand('btn_rank', 1615, 200),
    // Half of it is visible at the start, to show that the town can be scrolled.
    btn_zhanyi: stand('btn_zhanyi', 1772, 290),
    bg5: prop([0, 528, TOWN_WIDTH, 210]),
    sc_3: prop([TOWN_CENTRE - 85, 478, 170, 140]),
    sc_5: prop([1790, 430, 150, 170]),
    sc_6: prop([820, 424, 150, 170]),
    sc_7: prop([690, 510, 130, 110]),
    sc_8: prop([1900, 512, 130, 110]),
    btn_bag: stand('btn_bag', 220, 442),
    btn_pet: stand('btn_pet', 460, 447),
    btn_equip: stand('btn_equip', 950, 447),
    btn_shop: stand('btn_shop', 1180, 452),
    btn_duihuan: stand('btn_duihuan', 1575, 447),
    sc_9: prop([1345, 492, 70, 130]),
    sc_10: prop([1527, 492, 70, 130]),
    sc_11: prop([1762, 500, 70, 130]),
    fuweng_city: group([0, 0, 0, 0], { visible: false }),
    sc_12: prop([1150, 440, 230, 46], BOARD),
    sc_13: prop([1570, 440, 230, 46], BOARD),
    sc_14: prop([1310, 550, 56, 56], BOARD),
    sc_15: prop([1562, 550, 56, 56], BOARD),
    miwu_city: group([0, 0, 0, 0], { visible: false }),
    fog_1: flying([1150, 440, 230, 46], 'pennants', FOG),
    fog_2: flying([1570, 440, 230, 46], 'pennants', FOG),
    n139: stand('eventDoor', TOWN_CENTRE - 90, 442, { visible: false }),
    zc_1: prop([380, 600, 420, 130]),
    zc_2: prop([1800, 600, 420, 130]),
    bg4: prop([640, 60, 1390, 600]),
    com_tx: spot(1250, 220),
  },
  {
    transitions: {
      drift: {
        autoPlay: true,
        steps: [
          sway('btn_skill', 'y', 56, -8, 3200),
          sway('n126', 'y', 130, -22, 5200),
          sway('n128', 'y', 96, 14, 4300),
          sway('n129', 'y', 190, -18, 6100),
        ],
      },
    },
  },
);

/**
 * The content is 2240 wide in a window of 1280, which leaves 960 to scroll.
 */
const com_bglist = component(
  [1280, 720],
  { com_function: nest([0, 0, TOWN_WIDTH, 720], 'com_function', com_function) },
  { scroll: 'horizontal', clip: false },
);

// biome-ignore format: one block
const CLOUDS = [
  [-40, 60, 1.2], [330, 170, 1], [620, 30, 0.9], [660, 190, 0.8], [980, 120, 1.3], [1260, 40, 1], [1380, 190, 1.1], [120, 230, 0.7],
] as const;
/**
 * The third number scales a base of 300 by 100: cloud 0 becomes 360 by 120 at (-40, 60).
 */
const cloud = (index: number) => {
  // An index past the end of `CLOUDS` would throw here, while the module loads.
  const [x, y, size] = CLOUDS[index]!;
  return art([x, y, 300 * size, 100 * size]);
};
const LOW = { relate: ['bottom'] } as const;

/**
 * The steps are derived from `CLOUDS`, but the nodes are written out. Even indexes drift 90 to the
 * left and odd ones 70 to the right, each 2.1 s slower than the one before: `yj_1` goes from -40
 * to -130 in 17 s, `yj_2` from 330 to 400 in 19.1 s. A ninth cloud would also need a node `yj_9`
 * here and a picture in a_zhucheng_mv.
 */
const com_yun = component(
  [1280, 720],
  {
    bg1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder', valign: 'top' }, { relate: ['width', 'height'] }),
    cb_1: art([-310, 120, 1700, 360], LOW),
    yj_1: cloud(0),
    yj_2: cloud(1),
    yj_3: cloud(2),
    yj_4: cloud(3),
    yj_5: cloud(4),
    yj_6: cloud(5),
    yj_7: cloud(6),
    yj_8: cloud(7),
    sc_1: art([-360, 110, 2000, 340], LOW),
    bg3: art([0, 250, 1280, 200], { relate: ['width', 'bottom'] }),
  },
  {
    transitions: {
      drift: {
        autoPlay: true,
        steps: CLOUDS.map(([x], i) => sway(`yj_${i + 1}`, 'x', x, i % 2 ? 70 : -90, 17_000 + i * 2100)),
      },
    },
  },
);

export const townComponents = { ...buildings, dungeonPlate, com_function, com_bglist, com_yun };
