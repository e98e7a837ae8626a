/*
 * Builds the description of a hovering creature: bones, tail chain, drawings and motions, with
 * flyer as the way in. It has no legs that carry it, so the body is held up by a y offset around
 * -16 and the wings beat in most poses. flap makes the wing part of a pose, hover adds the rest,
 * and several motions spread hover and then replace single bones. As a later entry replaces a
 * whole bone, the order of those spreads matters.
 */
import { drawFlyer, type Flyer } from './body/flyer';
import { CREATURE_NAMES } from './creatureNames';
import type { Actor, Bone, Motion, Pose } from './rig';
import { track, wave } from './rig';

/**
 * Measured from the root with up as negative y, like a drawing and not as steps from the parent.
 * The breath hangs on the head and so follows its turns, while the aura hangs on the root and
 * stays when the body moves.
 */
const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  body: { parent: 'root', at: [0, -58] },
  head: { parent: 'body', at: [6, -78] },
  jaw: { parent: 'head', at: [14, -80] },
  wingF1: { parent: 'body', at: [-14, -74] },
  wingF2: { parent: 'wingF1', at: [-44, -96], tip: [-88, -98] },
  wingB1: { parent: 'body', at: [12, -76] },
  wingB2: { parent: 'wingB1', at: [-8, -108], tip: [-46, -122] },
  tail1: { parent: 'body', at: [-16, -42] },
  tail2: { parent: 'tail1', at: [-36, -32] },
  tail3: { parent: 'tail2', at: [-56, -32], tip: [-78, -42] },
  legF: { parent: 'body', at: [-4, -38] },
  legB: { parent: 'body', at: [14, -38] },
  aura: { parent: 'root', at: [4, -70] },
  breath: { parent: 'head', at: [44, -88] },
};

function motions(): Record<string, Motion> {
  // Beats per run of t should be a whole number in a loop, or the wings jump where it starts over.
  // The outer wing lags behind the inner one. The two minus signs in wingB1 cancel, so the far
  // wing beats the same way as the near one at 0.7 of its reach: 18.2 against 26 in hover.
  const flap = (t: number, beats: number, deep: number): Pose => ({
    wingF1: -8 + wave(t * beats) * deep,
    wingF2: wave(t * beats, -0.16) * deep * 0.9,
    wingB1: -2 - wave(t * beats) * deep * -0.7,
    wingB2: wave(t * beats, -0.16) * deep * 0.7,
  });
  // The base of both walks, stuck and win. tail1 gets a value here, and the rest of the tail is
  // left to the chain.
  const hover = (t: number): Pose => ({
    ...flap(t, 2, 26),
    body: { y: -16 + wave(t, 0.1) * 3 - wave(t * 2, 0.25) * 2.6, r: wave(t) * 1.6 },
    head: wave(t, -0.1) * 2.4,
    jaw: 2 + wave(t, 0.3) * 2,
    legF: 10 + wave(t, -0.2) * 7,
    legB: 16 + wave(t, -0.24) * 7,
    tail1: wave(t) * 9,
  });
  // Dividing by 24, the length of attack, makes three whole beats in it. The body draws back to
  // -18 at frame 7 and shoots to 62 at 12, where the legs swing forward with it.
  const dash = (f: number): Pose => ({
    ...flap(f / 24, 3, 30),
    body: {
      x: track(f, [0, 0], [7, -18, 'out'], [12, 62, 'in'], [15, 54], [24, 0]),
      y: track(f, [0, -16], [7, -30, 'out'], [12, -4, 'in'], [16, -8], [24, -16]),
      r: track(f, [0, 0], [7, -20], [12, 24, 'in'], [16, 10], [24, 0]),
    },
    head: track(f, [0, 0], [7, 12], [11, -10], [13, 16, 'in'], [24, 0]),
    jaw: track(f, [0, 2], [8, 30, 'out'], [12, 4, 'in'], [24, 2]),
    legF: track(f, [0, 10], [7, 36], [12, -70, 'in'], [24, 10]),
    legB: track(f, [0, 16], [7, 40], [12, -62, 'in'], [24, 16]),
  });
  // Draws the head back until frame 12 and throws it forward at 15, as the jaw opens. The breath
  // grows from frame 14 and shrinks by 34, the span in which skill shows it. The waves inside the
  // keys at 30 and 32 make breath and head quiver most around those frames.
  const blow = (f: number): Pose => ({
    ...flap(f / 40, 4, 24),
    body: {
      x: track(f, [0, 0], [12, -8], [15, 4, 'out'], [40, 0]),
      y: -18 + wave(f / 20) * 2,
      r: track(f, [0, 0], [12, -12], [15, 8, 'out'], [32, 8], [40, 0]),
    },
    head: track(f, [0, 0], [12, -24], [15, 8, 'out'], [32, 6 + wave(f / 4) * 2], [40, 0]),
    jaw: track(f, [0, 2], [12, 4], [15, 28, 'out'], [31, 26], [36, 2], [40, 2]),
    legF: 24,
    legB: 30,
    breath: {
      sx: track(f, [14, 0.3], [18, 1, 'out'], [30, 1.12 + wave(f / 3) * 0.06], [34, 0.4]),
      sy: track(f, [14, 0.3], [18, 1, 'out'], [30, 1 + wave(f / 3) * 0.1], [34, 0.3]),
    },
    aura: { r: f * 2, sx: track(f, [0, 0.4], [14, 1], [40, 1.2]), sy: track(f, [0, 0.4], [14, 1], [40, 1.2]) },
  });
  return {
    idle: { frames: 48, loop: true, fade: 0.14, pose: hover },
    walk: {
      frames: 24,
      loop: true,
      fade: 0.1,
      // Jaw and tail still come from hover; flap and the entries after it take the place of its
      // wings, body, head and legs.
      pose: (t) => ({
        ...hover(t),
        ...flap(t, 2, 32),
        body: { y: -18 - wave(t * 2, 0.25) * 3, r: 8 },
        head: -7,
        legF: 30,
        legB: 36,
      }),
    },
    walk2: {
      frames: 16,
      loop: true,
      fade: 0.1,
      // The same build as walk with more lean, 18 against 8, and two beats in 16 frames instead of
      // 24.
      pose: (t) => ({
        ...hover(t),
        ...flap(t, 2, 40),
        body: { y: -22 - wave(t * 2, 0.25) * 4, r: 18 },
        head: -16,
        legF: 48,
        legB: 54,
      }),
    },
    attack: { frames: 24, fade: 0.05, pose: (_, f) => dash(f) },
    skill: {
      frames: 40,
      fade: 0.08,
      pose: (_, f) => blow(f),
      shows: { aura: () => 0, breath: (_, f) => (f >= 14 && f <= 34 ? 0 : -1) },
      seen: {
        // Sinks to 0.4 as the breath takes over, and is at 0 from frame 34 although the picture
        // stays on.
        aura: (_, f) => track(f, [0, 0], [12, 0.9], [18, 0.4], [34, 0], [40, 0]),
        // Reaches 0 on frame 34, the last one on which the breath is shown, so it does not vanish
        // at a stroke.
        breath: (_, f) => track(f, [14, 0.6], [17, 1], [30, 0.95], [34, 0]),
      },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      // The wings go on beating, as hover runs with t here. The body's entry replaces that of
      // hover, so its height is given again as -16.
      pose: (t, f) => ({
        ...hover(t),
        body: { x: track(f, [0, 0], [3, -16, 'out'], [14, 0]), y: -16, r: track(f, [0, 0], [3, -24, 'out'], [14, 0]) },
        head: track(f, [0, 0], [3, -20, 'out'], [14, 0]),
        jaw: track(f, [0, 2], [3, 24, 'out'], [14, 2]),
      }),
    },
    dead: {
      frames: 30,
      fade: 0.05,
      // Stands without hover, since nothing may beat any more. The first keys are the middle
      // values of the hovering pose, such as -8 for wingF1 and 10 for legF. The body strikes the
      // ground at frame 15, bounces to 18 and lies at 24.
      pose: (_, f) => ({
        body: {
          y: track(f, [0, -16], [5, -28, 'out'], [15, 24, 'in'], [18, 18, 'out'], [21, 24], [30, 24]),
          r: track(f, [0, 0], [5, -20, 'out'], [15, 24, 'in'], [30, 20]),
        },
        head: track(f, [0, 0], [5, -20], [16, 22], [19, 10, 'out'], [30, 14]),
        jaw: track(f, [0, 2], [5, 28], [30, 10]),
        wingF1: track(f, [0, -8], [5, 50], [15, -34], [30, -40]),
        wingF2: track(f, [0, 0], [5, 34], [15, -30], [30, -34]),
        wingB1: track(f, [0, -2], [5, 30], [15, -40], [30, -46]),
        wingB2: track(f, [0, 0], [15, -20], [30, -26]),
        legF: track(f, [0, 10], [15, -40], [30, -44]),
        legB: track(f, [0, 16], [15, -30], [30, -34]),
      }),
    },
    win: {
      frames: 40,
      fade: 0.1,
      // One full turn in the first 20 frames. After that r is 0, which looks the same as 360, so
      // the change is not seen.
      pose: (t, f) => ({
        ...hover(t),
        ...flap(t, 4, 34),
        body: { y: -20 - Math.abs(wave(t)) * 18, r: f < 20 ? track(f, [0, 0], [20, 360, 'soft']) : 0 },
        head: -8,
        jaw: 18,
      }),
    },
  };
}

/** Something that hovers, ready to be built. */
export function flyer(look: Flyer): Actor {
  const art = drawFlyer(look);
  // A slot without a drawing gets an empty picture. The tail is treated otherwise: without a
  // drawing its part is left out below, while its bones and chain remain.
  const one = (slot: string, ...bones: string[]) => ({ slot, bones, art: { [slot]: art[slot] ?? '' } });
  return {
    name: look.name,
    density: 2,
    scale: look.scale ?? 1,
    bones: BONES,
    chains: [{ bones: ['tail1', 'tail2', 'tail3'], pull: 0.18, swing: 0.84, limit: 46 }],
    parts: [
      { ...one('aura', 'aura'), hidden: true, glow: true },
      one('wingB', 'wingB1', 'wingB2'),
      ...(art.tail ? [one('tail', 'tail1', 'tail2', 'tail3')] : []),
      one('legB', 'legB'),
      one('body', 'body'),
      one('legF', 'legF'),
      one('jaw', 'jaw'),
      one('head', 'head'),
      one('wingF', 'wingF1', 'wingF2'),
      { ...one('breath', 'breath'), hidden: true, glow: true },
    ],
    motions: motions(),
    also: CREATURE_NAMES,
  };
}

export type { Flyer };
