/*
 * Builds the screen of a board in play from two layers: a scrolling map that holds the nodes, and
 * controls that stay in place around it. Node positions come from the BOARDS table and become
 * nested components as the module loads. Most controls are tied to a corner or an edge, so they
 * keep their distance from it when the screen is not 1280 by 720. boardParts gives the components
 * the names by which nests and lists refer to them.
 */
import { mark } from '#content/art/controls';
import { feature } from '#content/art/features';
import { RAMPS } from '#content/art/palette';
import { BOARD_SIZE, BOARDS, NODE_MIDDLE } from '#content/tables/kit/boards';
import { label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { healthBars } from '#content/ui/modes/kit/fighters';
import { component, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeDef } from '@/engine/ui/schema';
import { INFO, STRIP, TOKEN, TOKEN_FOOT } from './boardSizes';
import { lobbyParts } from './lobby';

/** The board in play: its landscape with the nodes, and around it the dice, the party and what the run has brought. */

const passive = { touchable: false } as const;
const ONE_LINE = { autoSize: 'shrink', wrap: false } as const;
const CENTRED = { align: 'center', ...ONE_LINE } as const;
const FACE = { fit: 'scaleFree' } as const;
const NODE = 2 * NODE_MIDDLE;
/** From a token's upper left corner to its middle. */
const TOKEN_MIDDLE = [TOKEN[0] / 2, TOKEN[1] - TOKEN_FOOT] as const;

/**
 * The token's foot, not its centre, is put on the middle of the node. With a TOKEN of 104 by 116
 * and a foot of 42, that point is 52, 74 from the token's corner, so gz starts 52 left of the
 * middle and 74 above it, and reaches 42 below.
 */
const node = component([NODE, NODE], {
  gz: loader([NODE_MIDDLE - TOKEN_MIDDLE[0], NODE_MIDDLE - TOKEN_MIDDLE[1], ...TOKEN], {}, passive),
  n0: loader([NODE_MIDDLE - 27, NODE_MIDDLE - 46, 54, 54], {}, passive),
  n1: label([-14, 30, NODE + 28, 26], '', 'number', { size: 18, ...CENTRED }),
});

/** Each lies where the table of its board has it, and has its name there. */
const nodes = Object.fromEntries(
  Object.values(BOARDS)
    .flat()
    .map(({ name, x, y }) => [
      name,
      nest([x - NODE_MIDDLE, y - NODE_MIDDLE, NODE, NODE], 'node', node, { visible: false, touchable: false }),
    ]),
) as Record<string, NodeDef<'component', typeof node>>;

/**
 * The nodes of all tables in BOARDS go into this one map, and they start hidden. Names must differ
 * from board to board, since Object.fromEntries keeps the last of two equal ones and the other
 * node would be lost. The table gives middles, hence the shift by NODE_MIDDLE.
 */
const boardMap = component(
  [1280, 720],
  { bg_02: loader([0, 0, ...BOARD_SIZE], FACE), ...nodes },
  { scroll: 'both', clip: false },
);

/**
 * The same 140 by 18 is repeated by the nests n3 and n1 in health. Those share one rectangle, with
 * the ceiling listed first so that the health bar is drawn over it.
 */
const bars = healthBars(140, 18);
const eventButton = component([76, 76], { icon: loader([0, 0, 76, 76]) }, { extension: 'button' });
/** The bar is above the figure's hair, and what waits there above both. */
const health = component([140, 104], {
  n0: nest([32, -34, 76, 76], 'eventButton', eventButton, { visible: false }),
  n3: nest([0, 48, 140, 18], 'boardCeiling', bars.ceilingBar, passive),
  n1: nest([0, 48, 140, 18], 'boardHealth', bars.healthBar, passive),
});

/** A currency of the run. */
const chip = component([132, 52], {
  bg: panel([0, 4, 132, 44], 'inset'),
  n0: loader([2, 2, 48, 48], {}, passive),
  n1: label([50, 6, 76, 40], '', 'number', { align: 'center', size: 20, autoSize: 'shrink' }),
});
/**
 * The list does not scroll and has room for four chips: 4 * 132 + 3 * 5 = 543 of 564. A fifth
 * would need 680.
 */
const chipStrip = component([...STRIP], {
  bg: loader([0, 0, ...STRIP], FACE),
  n2: list([8, 4, STRIP[0] - 16, 52], {
    item: 'chip',
    layout: 'row',
    columnGap: 5,
    align: 'center',
    scroll: 'none',
    selection: 'none',
  }),
});

const member = component([88, 92], {
  bg: panel([0, 0, 88, 92], 'plain'),
  head: loader([8, 6, 72, 72], {}, passive),
  frame: loader([5, 3, 78, 78], FACE, passive),
  element: loader([0, 0, 28, 28], {}, passive),
  level: label([4, 66, 80, 24], '', 'number', { size: 18, align: 'center' }),
});

const step = component(
  [60, 60],
  {
    off: panel([0, 0, 60, 60], 'plain', { pages: { button: ['up'] } }),
    on: panel([0, 0, 60, 60], 'paper', { pages: { button: ['selected'] } }),
    title: label([0, 4, 60, 52], '', 'title', { align: 'center' }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

const die = component(
  [132, 132],
  {
    ground: image([0, 0, 132, 132], picture(feature('board', 116)), {}, passive),
    title: label([-4, 96, 140, 34], '', 'title', { size: 24, ...CENTRED }),
  },
  { extension: 'button' },
);

/** The die that is in the hand lies in front. */
const dieSwitch = component(
  [108, 104],
  {
    ground: panel([0, 0, 108, 84], 'plain'),
    n3: loader([52, 8, 46, 46], {}, { ...passive, alpha: 0.65 }),
    n2: loader([6, 10, 64, 64], {}, passive),
    arrows: image([72, 50, 30, 30], picture(mark('cycle', 30, RAMPS.aqua)), {}, passive),
    title: label([-4, 78, 116, 28], '', 'name', { size: 20, ...CENTRED }),
  },
  { extension: 'button' },
);

const bagButton = component(
  [100, 112],
  {
    sign: image([8, 0, 84, 84], picture(feature('bag', 84)), {}, passive),
    title: label([-6, 82, 112, 30], '', 'name', { size: 20, ...CENTRED }),
  },
  { extension: 'button' },
);

const TOP_LEFT = { relate: ['left', 'top'] } as const;
const TOP_RIGHT = { relate: ['right', 'top'] } as const;
const LOW_RIGHT = { relate: ['right', 'bottom'] } as const;
const LOW = { relate: ['center', 'bottom'] } as const;
/**
 * Wide enough for eight steps: 8 * 60 + 7 * 6 = 522, and with a margin of 8 that makes 530 of 538.
 */
const STEPS = [288, 628, 8 * 66 + 10, 76] as const;

/**
 * The party list has room for five members, 5 * 92 + 4 * 6 = 484 of 490. ks1 is listed last to lie
 * above the controls, and is untouchable so as not to block them. t1 fades it in by 300 ms, lets
 * it stand until 1100 and has it faded out at 1400. It changes alpha alone, so ks1, which starts
 * invisible, has to be made visible too.
 */
export const boardParts = {
  node,
  boardMap,
  eventButton,
  boardCeiling: bars.ceilingBar,
  boardHealth: bars.healthBar,
  health,
  chip,
  chipStrip,
  member,
  step,
  die,
  dieSwitch,
  bagButton,
  dafuweng_ui: screen(
    {
      n101: nest([0, 0, 1280, 720], 'boardMap', boardMap, { relate: ['width', 'height'] }),
      help: roundButton(24, 16, 'help', TOP_LEFT),
      plate: panel([94, 14, 420, 78], 'plain', TOP_LEFT),
      n6: richLabel([110, 18, 388, 34], '', 'body', { size: 20, ...ONE_LINE }, TOP_LEFT),
      n114: richLabel([110, 54, 388, 34], '', 'body', { size: 20, ...ONE_LINE }, TOP_LEFT),
      party: list(
        [24, 112, 88, 5 * 98],
        { item: 'member', layout: 'column', lineGap: 6, scroll: 'none', selection: 'none' },
        TOP_LEFT,
      ),
      strip: nest([608, 14, ...STRIP], 'chipStrip', chipStrip, TOP_RIGHT),
      btn_close: roundButton(1200, 14, 'close', TOP_RIGHT),
      n111: nest([640, 82, ...INFO], 'coinInfo', lobbyParts.coinInfo, { ...TOP_RIGHT, visible: false }),
      n14: nest([570, 260, 140, 104], 'health', health, { visible: false }),
      n108: list(
        [...STEPS],
        { item: 'step', layout: 'row', columnGap: 6, margin: [8, 0, 0, 8], scroll: 'none' },
        { ...LOW, visible: false },
      ),
      btn_bag: nest([884, 594, 100, 112], 'bagButton', bagButton, { ...LOW_RIGHT, title: '背包' }),
      btn_switch: nest([1002, 602, 108, 104], 'dieSwitch', dieSwitch, { ...LOW_RIGHT, title: '换骰子' }),
      btn_die: nest([1130, 574, 132, 132], 'die', die, { ...LOW_RIGHT, title: '掷骰' }),
      ks1: loader([0, 230, 1280, 260], FACE, { visible: false, ...passive }),
    },
    {
      transitions: {
        t1: {
          steps: [
            { target: 'ks1', at: 0, ms: 300, prop: 'alpha', from: 0, to: 1 },
            { target: 'ks1', at: 1100, ms: 300, prop: 'alpha', from: 1, to: 0 },
          ],
        },
      },
    },
  ),
};
