/*
 * Turns the look of a slime into an Actor whose body, hat, face and optional claws ride on one
 * chain of bones. The drawings come from drawSlime, while the bones and motions are the same for
 * each look, so a crab or a ghost hops like any other slime. Motions mostly squash the base bone,
 * and the bones above it add a lean. The numbers returned under shows pick a face by its place in
 * the art of the face part: 0 open, 1 shut, 2 hurt.
 */
import { drawSlime, type Slime } from './body/slime';
import { CREATURE_NAMES } from './creatureNames';
import type { Actor, Bone, Motion, Pose } from './rig';
import { track, wave } from './rig';

/**
 * Up is negative. Everything from base to hat2 hangs in one line, so a squash or jump given to
 * base carries the whole slime with it. The aura hangs on root instead and stays on the ground
 * during a jump.
 */
const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  base: { parent: 'root', at: [0, -2] },
  middle: { parent: 'base', at: [0, -26] },
  top: { parent: 'middle', at: [0, -50], tip: [0, -76] },
  hat1: { parent: 'top', at: [-2, -64] },
  hat2: { parent: 'hat1', at: [-4, -80], tip: [-8, -100] },
  aura: { parent: 'root', at: [0, -34] },
};

/** Volume stays: what gets flatter gets wider. */
const squeeze = (by: number): { sx: number; sy: number } => ({ sx: 1 / Math.sqrt(by), sy: by });

function motions(): Record<string, Motion> {
  const hop = (t: number, high: number, far = 0): Pose => {
    // The sine is above zero while t * 1.5 - 0.32 lies between 0 and 1, so from t = 0.32 / 1.5 =
    // 0.2133 to t = 1.32 / 1.5 = 0.88. Those are the bounds in the next line; change them
    // together. The peak is near t = 0.547.
    const up = Math.max(0, Math.sin((t * 1.5 - 0.32) * Math.PI));
    const air = t > 0.2133 && t < 0.88 ? up : 0;
    // The crouch at 0.16 comes before take-off, and the squash at 0.93 follows the landing at
    // 0.88. At 0.66 the body is 1 / sqrt(0.66) = 1.23 times as wide. First and last value are both
    // 0.94, so a looped walk has no jump in shape.
    const shape = track(
      t,
      [0, 0.94],
      [0.16, 0.66],
      [0.32, 1.26, 'out'],
      [0.55, 1.02],
      [0.82, 1.16],
      [0.93, 0.7, 'out'],
      [1, 0.94],
    );
    return {
      base: { y: -air * high, x: far, ...squeeze(shape) },
      middle: { r: wave(t) * 4 },
      top: { r: wave(t, -0.12) * 7 },
    };
  };
  const breathe = (t: number): Pose => ({
    base: squeeze(1 + wave(t) * 0.045),
    middle: { r: wave(t, 0.2) * 1.6 },
    top: { r: wave(t, 0.05) * 3 },
  });
  // Shuts the eyes for frames 39 to 42 of the 50 in idle, since both bounds are exclusive.
  const blink = (f: number) => (f > 38 && f < 43 ? 1 : 0);
  return {
    idle: { frames: 50, loop: true, fade: 0.14, pose: breathe, shows: { face: (_, f) => blink(f) } },
    walk: { frames: 24, loop: true, fade: 0.1, pose: (t) => hop(t, 22) },
    walk2: { frames: 17, loop: true, fade: 0.1, pose: (t) => hop(t, 40) },
    attack: {
      frames: 26,
      fade: 0.05,
      // The slime draws back to x -14 by frame 7, lunges to 62 by frame 12 and is home at 25. The
      // hurt face doubles as the face of effort.
      pose: (_, f) => ({
        base: {
          x: track(f, [0, 0], [7, -14, 'out'], [12, 62, 'in'], [15, 54], [25, 0]),
          y: track(f, [7, 0], [10, -34, 'out'], [13, 0, 'in'], [18, 0], [21, -14], [25, 0]),
          ...squeeze(
            track(f, [0, 0.97], [7, 0.58], [10, 1.3, 'out'], [12, 1.1], [14, 0.56, 'out'], [19, 1.1], [26, 0.97]),
          ),
        },
        middle: track(f, [0, 0], [7, -14], [11, 24, 'in'], [16, 8], [26, 0]),
        top: track(f, [0, 0], [7, -20], [11, 26], [14, -18], [20, 8], [26, 0]),
      }),
      shows: { face: (_, f) => (f > 7 && f < 16 ? 2 : 0) },
    },
    skill: {
      frames: 36,
      fade: 0.08,
      // The aura part is hidden by default, so this motion has to list it under shows; seen then
      // fades it in by frame 13 and out by 34.
      pose: (_, f) => ({
        base: squeeze(track(f, [0, 1], [9, 0.62], [14, 1.34, 'out'], [18, 1.16], [26, 1.2], [32, 0.9], [36, 1])),
        middle: wave(f / 9) * track(f, [10, 0], [16, 5], [30, 0]),
        aura: {
          r: f * 4,
          sx: track(f, [0, 0.3], [14, 1, 'out'], [36, 1.35]),
          sy: track(f, [0, 0.3], [14, 1, 'out'], [36, 1.35]),
        },
      }),
      shows: { face: (_, f) => (f < 13 ? 1 : 0), aura: () => 0 },
      seen: { aura: (_, f) => track(f, [0, 0], [13, 1], [24, 0.8], [34, 0], [36, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      pose: (_, f) => ({
        base: {
          x: track(f, [0, 0], [3, -13, 'out'], [14, 0]),
          ...squeeze(track(f, [0, 1], [2, 0.72, 'out'], [6, 1.14], [10, 0.94], [14, 1])),
        },
        middle: track(f, [0, 0], [3, -22, 'out'], [8, 8], [14, 0]),
        top: track(f, [0, 0], [3, -20, 'out'], [9, 10], [14, 0]),
      }),
      shows: { face: (_, f) => (f < 10 ? 2 : 0) },
    },
    dead: {
      frames: 28,
      fade: 0.05,
      // Ends at a height of 0.26, which makes the width 1 / sqrt(0.26) = 1.96, and does not loop,
      // so the last pose is a puddle.
      pose: (_, f) => ({
        base: squeeze(track(f, [0, 1], [5, 1.24, 'out'], [13, 0.34, 'in'], [16, 0.46, 'out'], [20, 0.3], [28, 0.26])),
        middle: track(f, [0, 0], [5, -8], [14, 4], [28, 0]),
      }),
      shows: { face: (_, f) => (f < 12 ? 2 : 1) },
    },
    win: { frames: 40, fade: 0.1, pose: (t) => hop((t * 2) % 1, 30), shows: { face: () => 1 } },
  };
}

/** A slime, ready to be built. */
export function slime(look: Slime): Actor {
  // Only claws may be missing, and then their part is left out. The other drawings are asserted
  // with an exclamation mark, so drawSlime has to supply them even for a look whose top is 'none'.
  const art = drawSlime(look);
  return {
    name: look.name,
    density: 2,
    scale: look.scale ?? 1,
    bones: BONES,
    chains: [
      // Leaves and flames wave, the rest sits firmly.
      { bones: ['hat1', 'hat2'], pull: 0.22, swing: 0.82, limit: look.top === 'leaf' || look.top === 'flame' ? 42 : 9 },
    ],
    parts: [
      { slot: 'aura', bones: ['aura'], art: { aura: art.aura! }, hidden: true, glow: true },
      { slot: 'body', bones: ['base', 'middle', 'top'], art: { body: art.body! } },
      ...(art.claws ? [{ slot: 'claws', bones: ['middle'], art: { claws: art.claws } }] : []),
      { slot: 'hat', bones: ['hat1', 'hat2'], art: { hat: art.hat! } },
      { slot: 'face', bones: ['middle'], art: { face: art.face!, faceShut: art.faceShut!, faceHurt: art.faceHurt! } },
    ],
    motions: motions(),
    also: CREATURE_NAMES,
  };
}

export type { Slime };
