/*
 * Builds the card component and the screen on which drawn cards are dealt: ten in two rows, or a
 * single enlarged one in the middle. Places and flights are both derived from placeOf, so a card
 * lands exactly where its node is laid out. The slots start hidden and the transitions do not
 * change that, so code has to make the needed ones visible. Each card's own `turn` is separate
 * from the dealing.
 */
import { CARD } from '#content/art/cards';
import { divider } from '#content/art/controls';
import { check, label, picture, screen } from '#content/ui/kit';
import { area, CENTERED, STILL, slot, wallpaper } from '#content/ui/roles/juese/parts';
import { component, group, image, loader, nest } from '@/engine/ui/author';
import type { NodeDef, TransitionStep } from '@/engine/ui/schema';

const [W, H] = CARD;
const PIVOT = { pivot: [0.5, 0.5] } as const;
/** When the flip skeleton has turned the back edge-on. */
const EDGE_ON = 166;

/**
 * `turn` hides the face at once, widens it from zero width between 166 and 366 ms, and fades in
 * the icon and name from 360 to 520. It leaves beimian alone. The centred pivot makes the face
 * open from its middle line.
 */
const card = component(
  CARD,
  {
    role: slot([0, 0, W, H], PIVOT),
    x: loader([8, 8, 42, 42]),
    n19: label([10, H - 57, W - 20, 50], '', 'name', { size: 20, ...CENTERED, wrap: true }),
    beimian: slot([0, 0, W, H]),
    n12: area([0, 0, W, H]),
    // Glows and flips are played around (55, 266) of this holder.
    n15: area([W / 2 - 55, H / 2 - 266, 1, 1]),
  },
  {
    opaque: true,
    transitions: {
      turn: {
        steps: [
          ...['role', 'x', 'n19'].map((target): TransitionStep => ({ target, at: 0, prop: 'alpha', to: 0 })),
          { target: 'role', at: EDGE_ON, prop: 'alpha', to: 1 },
          { target: 'role', at: EDGE_ON, ms: 200, prop: 'scale', from: [0, 1.12], to: [1, 1], ease: 'quadOut' },
          ...['x', 'n19'].map(
            (target): TransitionStep => ({ target, at: 360, ms: 160, prop: 'alpha', from: 0, to: 1 }),
          ),
        ],
      },
    },
  },
);

/**
 * Index of the slot for a single draw, and also the number of slots in a ten-card draw, 0 to 9.
 */
const SINGLE = 10;
const SINGLE_ZOOM = 1.5;
const MIDDLE = [640 - W / 2, 350 - H / 2] as const;
/**
 * Gives the top left corner. Card 7 has column 7 % 5 - 2 = 0 and is in the lower row, at the
 * middle x and y 366; card 0 is 416 px further left at y 76. Without the special case, 10 would
 * fall on card 5.
 */
const placeOf = (no: number) =>
  no === SINGLE ? MIDDLE : ([MIDDLE[0] + ((no % 5) - 2) * 208, no < 5 ? 76 : 366] as const);

/** The card flies out of the circle in the middle. */
function dealing(no: number, at: number, size = 1): TransitionStep[] {
  // Defaults that the steps below override where needed: alpha takes just 140 ms, and the scaling
  // overshoots with backOut. Even and odd cards spin in from opposite sides. With 70 ms between
  // starts, the tenth card leaves at 730 and lands at 1150.
  const step = { target: `a${no}`, at, ms: 420, ease: 'quadOut' };
  return [
    { ...step, ms: 140, prop: 'alpha', from: 0, to: 1 },
    { ...step, prop: 'xy', from: MIDDLE, to: placeOf(no) },
    { ...step, prop: 'rotation', from: no % 2 ? 140 : -140, to: 0 },
    { ...step, prop: 'scale', from: [0.1, 0.1], to: [size, size], ease: 'backOut' },
  ];
}

type Slot = `a${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`;
/**
 * Object.fromEntries loses the exact keys, so the cast restores them. It is not checked against
 * the array, and changing SINGLE means changing the Slot union too.
 */
const slots = Object.fromEntries(
  Array.from({ length: SINGLE + 1 }, (_, no) => [
    `a${no}`,
    nest([...placeOf(no), W, H], 'card', card, { ...PIVOT, visible: false }),
  ]),
) as Record<Slot, NodeDef<'component', typeof card>>;
const rule = (y: number) => image([100, y, 1080, 16], picture(divider(1080)), {}, { ...STILL, group: 'n17' });

export const cardScreen = {
  card,
  shilianchou: screen(
    {
      n0: wallpaper(),
      n17: group(),
      top: rule(36),
      bottom: rule(642),
      hint: label([440, 668, 400, 34], '[点击任意区域关闭]', 'hint', CENTERED),
      n2: check([990, 656, 280, 60], '跳过祈祷动画', { relate: ['right', 'bottom'] }),
      ...slots,
    },
    {
      opaque: true,
      transitions: {
        t1: { steps: Array.from({ length: SINGLE }, (_, no) => dealing(no, 100 + 70 * no)).flat() },
        t2: { steps: dealing(SINGLE, 100, SINGLE_ZOOM) },
      },
    },
  ),
};
