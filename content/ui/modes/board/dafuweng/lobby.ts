/*
 * Builds the lobby screen `rukou` and the cells that it nests or lists. The difficulties scroll in
 * a row across the middle, five doors stand along the bottom, and the currencies sit at the upper
 * right with two info plates that start hidden. Lists and nests refer to their cells by key, so
 * each cell must be exported in `lobbyParts` under that same name. The `relate` options tie each
 * part to an edge or the middle, so that the layout holds when the screen is not 1280 by 720.
 */
import { mark } from '#content/art/controls';
import { feature } from '#content/art/features';
import { gilded } from '#content/art/frames';
import { GOLD, RAMPS } from '#content/art/palette';
import { draw, path, rect } from '#content/art/svg';
import { badge, label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import { HEADER, INFO, STRIP, TILE } from './boardSizes';

/** The lobby of a board: its difficulties, and the ways to all that belongs to it. */

const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
/**
 * For pictures that fill their rectangle exactly; `ty_03` and `nd` are painted at the very size of
 * their loaders, so they are not distorted.
 */
const FACE = { fit: 'scaleFree' } as const;

/** A currency: its picture, how much there is, and a way to more. */
const coin = component([178, 52], {
  bg: panel([0, 4, 178, 44], 'inset'),
  n0: loader([2, 2, 48, 48], {}, passive),
  n1: label([48, 6, 70, 40], '', 'number', { align: 'center', size: 20, autoSize: 'shrink' }),
  n2: roundButton(120, -4, 'plus'),
});

/** What a currency is for, and where it is had. */
const coinInfo = component([...INFO], {
  bg: loader([0, 0, ...INFO], FACE),
  n1: richLabel([22, 16, INFO[0] - 44, 62], '', 'body', { size: 20, wrap: true, autoSize: 'shrink', valign: 'top' }),
  n2: label([22, 88, INFO[0] - 44, 32], '', 'gold', { size: 20, ...ONE_LINE }),
  n4: richLabel([22, 124, INFO[0] - 44, 50], '', 'hint', { size: 20, wrap: true, autoSize: 'shrink', valign: 'top' }),
});

/**
 * Two rows of caption and value. The captions end at 194, where the right-aligned values begin,
 * and the values end at 438, so `HEADER` must be wider than that.
 */
const staminaInfo = component([...HEADER], {
  bg: loader([0, 0, ...HEADER], FACE),
  next: label([24, 12, 170, 34], '恢复下一点', 'hint', { size: 20, ...ONE_LINE }),
  n6: label([194, 12, 244, 34], '', 'body', { align: 'right', ...ONE_LINE }),
  all: label([24, 50, 170, 34], '恢复全部', 'hint', { size: 20, ...ONE_LINE }),
  n4: label([194, 50, 244, 34], '', 'body', { align: 'right', ...ONE_LINE }),
});

/** Hangs from the upper rim of a difficulty and tells its state, in Chinese from top to bottom. */
const pennant = draw(84, 118, (d) => {
  // A swallowtail: straight down to 112 at both sides, with a notch rising to 94 in the middle.
  // The same path is filled and then gilded.
  const cloth = 'M5 4H79V112L42 94L5 112Z';
  const [, bright, middle, deep] = RAMPS.ruby;
  d.add(
    path(cloth, { fill: d.linear(`0 ${deep}, .3 ${middle}, 1 ${deep}`), opacity: 0.96 }),
    path('M11 4V98M73 4V98', { stroke: bright, 'stroke-width': 1.5, opacity: 0.4 }),
    gilded(d, cloth, 3),
    rect(0, 0, 84, 9, 4, { fill: d.linear(`0 ${GOLD.bright}, 1 ${GOLD.deep}`), stroke: GOLD.dark }),
  );
});

/**
 * Children are stacked in this order, so the pennant hangs over the picture and its text lies on
 * the pennant. The text ends at y 98, just above the notch at 6 + 94 = 100. The padlock's place is
 * fixed with its middle at x 116, while frame, picture and name follow `TILE`; a new tile width
 * means moving it by hand.
 */
const tile = component(
  [...TILE],
  {
    ty_03: loader([0, 0, ...TILE], FACE, passive),
    nd: loader([12, 16, TILE[0] - 24, 250], FACE, passive),
    n9: image([66, 90, 100, 100], picture(mark('padlock', 100, RAMPS.steel, RAMPS.gold)), {}, passive),
    n6: label([14, 290, TILE[0] - 28, 84], '', 'headline', { ...CENTRED, size: 34 }),
    pennant: image([14, 6, 84, 118], picture(pennant), {}, passive),
    n7: label([18, 18, 76, 80], '', 'title', { align: 'center', size: 20, lineSpacing: 0, autoSize: 'shrink' }),
  },
  { extension: 'button' },
);

/**
 * The parameter's type is taken from `feature`, so a name it does not know fails to compile. The
 * title is wider than the door, from -6 to 106: those 112 equal `STEP`, so neighbouring titles
 * meet but do not overlap.
 */
const door = (name: Parameters<typeof feature>[0]) =>
  component(
    [100, 112],
    {
      sign: image([8, 0, 84, 84], picture(feature(name, 84)), {}, passive),
      title: label([-6, 82, 112, 30], '', 'name', { size: 20, ...CENTRED }),
      badge: badge(76, -4),
    },
    { extension: 'button' },
  );

/**
 * The keys serve twice, as names of exported components and as the names by which `at` nests them.
 */
const doors = {
  toPass: door('battlePass'),
  toPartners: door('friends'),
  toRank: door('rank'),
  toShop: door('exchange'),
  toCurses: door('abyss'),
};
/**
 * Left edge of the first door, distance from door to door, and upper edge. The fifth door starts
 * at 706 + 4 × 112 = 1154 and ends at 1254, inside the 1280 of the screen.
 */
const [DOORS, STEP, DOOR_Y] = [706, 112, 594] as const;
/**
 * Places count from 0. The title is handed to the nested door, whose own title is empty.
 */
const at = (place: number, name: keyof typeof doors, title: string) =>
  nest([DOORS + STEP * place, DOOR_Y, 100, 112], name, doors[name], { title, relate: ['center', 'bottom'] });

/**
 * The row does not scroll, so `STRIP` has to hold all coins shown: three need 3 × 178 + 2 × 6 =
 * 546, plus 12 at either side.
 */
const coinStrip = component([...STRIP], {
  bg: loader([0, 0, ...STRIP], FACE),
  n2: list([12, 4, STRIP[0] - 24, 52], {
    item: 'coin',
    layout: 'row',
    columnGap: 6,
    align: 'center',
    scroll: 'none',
    selection: 'none',
  }),
});

const TOP_RIGHT = { relate: ['right', 'top'] } as const;
const TOP_LEFT = { relate: ['left', 'top'] } as const;

/**
 * `n7` and `n8` lie on the same rectangle, so just one of them can be read at a time. The margin
 * of `n18` ends the row at 1280 - 96 = 1184, which is 10 before the arrow `n16`.
 */
export const lobbyParts = {
  coin,
  coinInfo,
  coinStrip,
  staminaInfo,
  tile,
  ...doors,
  rukou: screen({
    bg_01: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    n4: roundButton(24, 16, 'help', TOP_LEFT),
    name: label([94, 16, 420, 60], '', 'headline', ONE_LINE, TOP_LEFT),
    n32: panel([24, 84, 420, 40], 'plain', TOP_LEFT),
    n6: label([40, 84, 388, 40], '', 'hint', { size: 20, ...ONE_LINE }, TOP_LEFT),
    n15: roundButton(26, 306, 'previous', { relate: ['left', 'middle'] }),
    n18: list(
      [0, 140, 1280, TILE[1]],
      // From edge to edge, with room for the arrows at both ends.
      {
        item: 'tile',
        layout: 'row',
        columnGap: 17,
        scroll: 'horizontal',
        selection: 'none',
        align: 'center',
        margin: [0, 96, 0, 96],
      },
      { relate: ['width', 'middle'] },
    ),
    n16: roundButton(1194, 306, 'next', { relate: ['right', 'middle'] }),
    n33: panel([96, 620, 480, 56], 'plain', { relate: ['center', 'bottom'] }),
    n7: label([114, 620, 444, 56], '', 'gold', CENTRED, { relate: ['center', 'bottom'] }),
    n8: label([114, 620, 444, 56], '', 'gold', CENTRED, { relate: ['center', 'bottom'] }),
    n10: at(0, 'toPass', '战令'),
    n11: at(1, 'toPartners', '同契者'),
    n12: at(2, 'toRank', '排行'),
    n13: at(3, 'toShop', '兑换'),
    n9: at(4, 'toCurses', '诅咒'),
    n5: nest([608, 14, ...STRIP], 'coinStrip', coinStrip, TOP_RIGHT),
    n2: roundButton(1200, 14, 'close', TOP_RIGHT),
    n19: nest([640, 82, ...INFO], 'coinInfo', coinInfo, { ...TOP_RIGHT, visible: false }),
    n26: nest([720, 82, ...HEADER], 'staminaInfo', staminaInfo, { ...TOP_RIGHT, visible: false }),
  }),
};
