/*
 * Turns a dungeon thing into an actor made of a glow, a fixed base and one moving piece. The kind
 * of thing selects a hinge and a pair of movements: `rest` takes the loop's progress from 0 to 1,
 * `open` takes a frame from 0 to 30. Idle plays the first, opening plays the second, and the
 * used-up state freezes the second at frame 30. The last key of every `open` track is therefore
 * also the lasting look of the used thing.
 */
import { drawProp, type Prop } from './body/prop';
import type { Actor, Motion, Turn } from './rig';
import { track, wave } from './rig';

/** What the moving piece does when nothing happens, and when the thing is opened or used. */
const MOVES: Readonly<Record<Prop['kind'], { rest: (t: number) => Turn; open: (f: number) => Turn }>> = {
  chest: { rest: () => 0, open: (f) => ({ r: track(f, [0, 0], [4, 5], [12, -64, 'over'], [30, -64]) }) },
  altar: {
    // The shift of 0.2 puts the tilt ahead of the lift, so the piece floats instead of rocking in
    // step.
    rest: (t) => ({ y: wave(t) * 4, r: wave(t, 0.2) * 3 }),
    // 30 frames at 12 degrees make one full turn, so the piece ends upright.
    open: (f) => ({ y: track(f, [0, 0], [30, -26]), r: f * 12 }),
  },
  spring: {
    // Width shrinks while height grows, which reads as a squash and stretch.
    rest: (t) => ({ sy: 1 + wave(t * 2) * 0.1, sx: 1 - wave(t * 2) * 0.04 }),
    open: (f) => ({ sy: track(f, [0, 1], [8, 1.5, 'over'], [30, 0.05]) }),
  },
  portal: {
    rest: (t) => ({ r: wave(t) * 7, sx: 1 + wave(t * 2) * 0.03, sy: 1 - wave(t * 2) * 0.02 }),
    // The sway has a period of 15 frames: two full swings, back at 0 on frame 30.
    open: (f) => ({ r: wave(f / 15) * 9, sx: track(f, [0, 1], [30, 1.16]), sy: track(f, [0, 1], [30, 1.1]) }),
  },
  oracle: { rest: (t) => ({ y: wave(t) * 2 }), open: (f) => ({ y: track(f, [0, 0], [14, -16], [30, -12]) }) },
  heart: {
    rest: (t) => {
      // Two beats, then a pause.
      const beat = Math.max(0, wave(t * 4)) * (t % 0.5 < 0.25 ? 1 : 0.5) * 0.12;
      return { sx: 1 + beat, sy: 1 + beat };
    },
    open: (f) => ({
      sx: track(f, [0, 1], [12, 1.5, 'over'], [30, 1]),
      sy: track(f, [0, 1], [12, 1.5, 'over'], [30, 1]),
    }),
  },
  dummy: {
    rest: (t) => ({ r: wave(t) * 1.4 }),
    // Swings shrink and change sides, -26, 16, -9, 4, then settle at 0, where the used-up pose
    // also stands.
    open: (f) => ({ r: track(f, [0, 0], [4, -26, 'out'], [10, 16], [16, -9], [22, 4], [30, 0]) }),
  },
  sigil: {
    rest: (t) => ({ sx: 0.8 + wave(t) * 0.05, sy: 0.6 + wave(t, 0.2) * 0.06 }),
    // Starts from its own narrow shape, not from the resting one, and ends as a tall sliver: 0.1
    // wide and 1.4 high.
    open: (f) => ({
      sx: track(f, [0, 0.1], [8, 1.1, 'out'], [20, 0.9], [30, 0.1, 'in']),
      sy: track(f, [0, 0.4], [9, 1.2, 'out'], [30, 1.4]),
    }),
  },
  bell: {
    rest: (t) => ({ r: wave(t) * 3 }),
    open: (f) => ({ r: track(f, [0, 0], [5, -28, 'out'], [12, 22], [19, -14], [25, 7], [30, 0]) }),
  },
  tomb: {
    rest: (t) => ({ x: wave(t) * 5, y: wave(t * 2) * 4 }),
    open: (f) => ({
      y: track(f, [0, 0], [30, -70, 'in']),
      sx: track(f, [0, 1], [30, 0.1]),
      sy: track(f, [0, 1], [30, 0.1]),
    }),
  },
  egg: {
    // Rocks twice in the first half of the loop, then lies still. The wave is at 0 when `t`
    // reaches 0.5, so the cut makes no jump.
    rest: (t) => ({ r: wave(t * 4) * (t < 0.5 ? 5 : 0) }),
    open: (f) => ({
      r: wave(f / 6) * 12,
      sx: track(f, [0, 1], [24, 1.2], [30, 0.05]),
      sy: track(f, [0, 1], [24, 1.2], [30, 0.05]),
    }),
  },
  purse: {
    rest: (t) => ({ sy: 1 + wave(t) * 0.03 }),
    // Tossed up 26, it speeds up on the way down to land on frame 16, then makes a smaller hop of
    // 8.
    open: (f) => ({ y: track(f, [0, 0], [8, -26, 'out'], [16, 0, 'in'], [22, -8], [30, 0]) }),
  },
  statue: {
    rest: (t) => ({ y: wave(t) * 3 }),
    open: (f) => ({
      y: track(f, [0, 0], [30, -60]),
      sx: track(f, [0, 1], [18, 1.8], [30, 0.05]),
      sy: track(f, [0, 1], [18, 1.8], [30, 0.05]),
    }),
  },
  well: {
    rest: (t) => ({ r: wave(t) * 5 }),
    open: (f) => ({ y: track(f, [0, 0], [30, 30]), sy: track(f, [0, 1], [30, 0.05]) }),
  },
  anvil: {
    rest: (t) => ({ r: -6 + wave(t) * 5 }),
    // Two blows, landing on frames 9 and 18. It starts and ends at -6, the middle of the resting
    // swing.
    open: (f) => ({ r: track(f, [0, -6], [5, -52, 'out'], [9, 6, 'in'], [14, -44, 'out'], [18, 6, 'in'], [30, -6]) }),
  },
  trap: {
    rest: () => ({ sy: 0.12 }),
    // Springs up within four frames and is back at its flat resting height of 0.12 by frame 30.
    open: (f) => ({ sy: track(f, [0, 0.12], [4, 1.1, 'out'], [20, 1], [30, 0.12]) }),
  },
};

/** Where the moving piece turns. */
const HINGES: Readonly<Record<Prop['kind'], readonly [number, number]>> = {
  chest: [-42, -36],
  altar: [2, -100],
  spring: [2, -28],
  portal: [2, -56],
  oracle: [2, -76],
  trap: [2, -5],
  heart: [2, -50],
  dummy: [2, -30],
  sigil: [2, 0],
  bell: [2, -118],
  tomb: [40, -92],
  egg: [2, -14],
  purse: [-8, 0],
  statue: [2, -98],
  well: [2, -100],
  anvil: [96, -118],
};

/** A thing of the dungeon, ready to be built. */
export function prop(look: Prop): Actor {
  const art = drawProp(look);
  const { rest, open } = MOVES[look.kind];
  /** A dummy only glows while it's hit. */
  const glows = look.kind !== 'dummy';
  const still: Motion = {
    frames: 60,
    loop: true,
    // The glow turns 90 degrees per loop and then starts again from 0, which is seamless just for
    // a drawing that looks the same after a quarter turn.
    pose: (t) => ({ moving: rest(t), glow: t * 90 }),
    shows: { glow: () => 0 },
    seen: { glow: (t) => (glows ? 0.22 + wave(t) * 0.1 : 0) },
  };
  // Shared by `open` and `idle2`. The glow part is declared hidden, so its drawing 0 is asked for
  // by name; `seen` then sets its strength.
  const opened = { frames: 30, shows: { glow: () => 0 } };
  return {
    name: look.name,
    density: look.density ?? 2,
    scale: look.scale ?? 1,
    bones: {
      root: { at: [0, 0] },
      moving: { parent: 'root', at: HINGES[look.kind] },
      glow: { parent: 'root', at: [2, -54] },
    },
    parts: [
      { slot: 'glow', bones: ['glow'], art: { glow: art.glow }, hidden: true, glow: true },
      { slot: 'base', bones: ['root'], art: { base: art.base } },
      { slot: 'moving', bones: ['moving'], art: { moving: art.moving } },
    ],
    motions: {
      idle: still,
      open: {
        ...opened,
        // The glow grows from 0.6 to 1.2 by frame 14 and holds that size, while its strength peaks
        // on frame 12 and fades afterwards.
        pose: (_, f) => ({
          moving: open(f),
          glow: { r: f * 3, sx: track(f, [0, 0.6], [14, 1.2]), sy: track(f, [0, 0.6], [14, 1.2]) },
        }),
        seen: { glow: (_, f) => track(f, [0, 0.2], [12, 1], [30, glows ? 0.3 : 0]) },
      },
      // Used up: it keeps the last pose of `open`.
      idle2: { ...opened, loop: true, pose: () => ({ moving: open(30) }), seen: { glow: () => 0.15 } },
    },
    also: {
      idle1: 'idle',
      idle3: 'idle',
      stand: 'idle',
      idle_opened: 'idle2',
      opening: 'open',
      explode: 'open',
      hit: 'open',
      stuck: 'open',
    },
  };
}
