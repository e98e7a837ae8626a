/*
 * Builds the actor of a four-legged animal from its look: one shared skeleton and one set of
 * motions, with drawings that differ from animal to animal. `drawBeast` supplies the art by slot
 * name, and `beast` binds each slot to bones. The motions pose bones by name and the four legs by
 * limb name, so the names in the bones, limbs, parts and poses have to agree. Looped motions work
 * from `t`, the share of the cycle, while the others mostly set keys at frame numbers.
 */
import { type Beast, drawBeast } from './body/beast';
import { CREATURE_NAMES } from './creatureNames';
import type { Actor, Bone, Chain, Motion, Pose, Turn } from './rig';
import { step, track, wave } from './rig';

/**
 * Joints are given in the same coordinates as the drawings, not relative to their parents: y is
 * negative above the ground and x grows towards the nose. The near foreleg, for one, is drawn
 * around x 20, where `foreF1` sits. Move a joint and the art in `drawBeast` has to move with it.
 */
const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  body: { parent: 'root', at: [-6, -58] },
  rump: { parent: 'body', at: [-34, -58] },
  chest: { parent: 'body', at: [20, -60] },
  neck: { parent: 'chest', at: [30, -70] },
  head: { parent: 'neck', at: [46, -86] },
  jaw: { parent: 'head', at: [56, -76] },
  foreF1: { parent: 'chest', at: [20, -54] },
  foreF2: { parent: 'foreF1', at: [15, -30] },
  pawF: { parent: 'foreF2', at: [20, -7], tip: [32, -3] },
  foreB1: { parent: 'chest', at: [33, -54] },
  foreB2: { parent: 'foreB1', at: [29, -30] },
  pawB: { parent: 'foreB2', at: [34, -7], tip: [46, -3] },
  hindF1: { parent: 'rump', at: [-36, -54] },
  hindF2: { parent: 'hindF1', at: [-29, -30] },
  heelF: { parent: 'hindF2', at: [-38, -7], tip: [-26, -3] },
  hindB1: { parent: 'rump', at: [-23, -54] },
  hindB2: { parent: 'hindB1', at: [-16, -30] },
  heelB: { parent: 'hindB2', at: [-24, -7], tip: [-12, -3] },
  tail1: { parent: 'rump', at: [-47, -66] },
  tail2: { parent: 'tail1', at: [-66, -74] },
  tail3: { parent: 'tail2', at: [-84, -82], tip: [-104, -92] },
  mane1: { parent: 'neck', at: [26, -88] },
  mane2: { parent: 'mane1', at: [14, -76], tip: [0, -62] },
  wing1: { parent: 'chest', at: [10, -80] },
  wing2: { parent: 'wing1', at: [-20, -100], tip: [-64, -130] },
  aura: { parent: 'root', at: [0, -52] },
  flight: { parent: 'root', at: [70, -60] },
};

/**
 * Of these five bones the motions turn `tail1` alone. The rest of the tail and the mane get no
 * pose of their own.
 */
const CHAINS: readonly Chain[] = [
  { bones: ['tail1', 'tail2', 'tail3'], pull: 0.2, swing: 0.82, limit: 50 },
  { bones: ['mane1', 'mane2'], pull: 0.3, swing: 0.74, limit: 22 },
];

function motions(): Record<string, Motion> {
  // The keys are limbs, not bones: each one places a whole leg by its foot. Zeros keep the foot
  // where it was drawn while the body moves above it.
  const feet = (x = 0): Record<string, Turn> => ({
    foreF: { x, y: 0 },
    foreB: { x, y: 0 },
    hindF: { x, y: 0 },
    hindB: { x, y: 0 },
  });
  // Breathing at a stand. The small shifts in phase make neck, head and jaw follow the chest one
  // after the other. `t` is multiplied by whole numbers only, so that the end of the loop can meet
  // its start.
  const rest = (t: number): Pose => ({
    body: { y: 1 + wave(t) * 0.9, r: wave(t, 0.1) * 0.5 },
    chest: { r: wave(t) * 0.8, sy: 1 + wave(t) * 0.014 },
    neck: wave(t, -0.1) * 2,
    head: wave(t, -0.2) * 2.4,
    jaw: 1 + wave(t, -0.3) * 1.6,
    tail1: 4 + wave(t) * 9,
    wing1: wave(t * 2) * 6,
    wing2: wave(t * 2, -0.15) * 7,
    ...feet(),
  });
  // Legs move in diagonal pairs: near fore with far hind, and the other two half a cycle later.
  // The 0.08 between the legs of a pair is about two of the 28 frames, which keeps them from
  // landing as one.
  const walk = (t: number, stride: number, lift: number): Pose => ({
    body: { y: 1.4 + wave(t * 2) * 1.2, r: wave(t * 2, 0.2) * 0.8 },
    rump: wave(t, 0.1) * 2.6,
    chest: wave(t, 0.6) * 2.2,
    neck: wave(t * 2, 0.1) * 2.4,
    head: 2 - wave(t * 2, 0.2) * 2,
    tail1: wave(t) * 8,
    foreF: step(t, stride, lift),
    hindB: step(t + 0.08, stride, lift),
    foreB: step(t + 0.5, stride, lift),
    hindF: step(t + 0.58, stride, lift),
  });
  // A gallop gathers all four legs under the body and throws them apart again.
  const gallop = (t: number): Pose => ({
    body: { y: -5 - wave(t, 0.12) * 6, r: wave(t, -0.12) * 9 },
    rump: wave(t, 0.3) * 12,
    chest: -wave(t, 0.3) * 9,
    neck: wave(t, 0.1) * 8,
    head: -wave(t, 0.05) * 8,
    tail1: -10 + wave(t, 0.4) * 12,
    wing1: 8 + wave(t) * 26,
    wing2: wave(t, -0.15) * 20,
    foreF: step(t + 0.02, 58, 18),
    foreB: step(t + 0.14, 58, 18),
    hindF: step(t + 0.56, 58, 18),
    hindB: step(t + 0.66, 58, 18),
  });
  // Crouch until frame 6, leap, land around 11 and 12, then step back to the stand by 26. The last
  // keys match the motion's 26 frames, so a new length means new keys.
  const pounce = (f: number): Pose => {
    const x = track(f, [0, 0], [6, -13, 'out'], [11, 42, 'in'], [16, 40], [26, 0]);
    const y = track(f, [0, 1], [6, 12, 'out'], [9, -18], [12, 2, 'in'], [16, 3], [26, 1]);
    // Shared lift of the forelegs, so both leave and meet the ground together. At frame 9 it is
    // -16, which raises the near paw by 20.8 and the far one by 17.6. The second track in each `y`
    // is the small step on the way back.
    const air = track(f, [6, 0], [9, -16, 'out'], [12, 0, 'in']);
    return {
      body: { x, y, r: track(f, [0, 0], [6, 8], [9, -16], [12, 6], [26, 0]) },
      neck: track(f, [0, 0], [6, 12], [10, -14], [13, 10], [26, 0]),
      head: track(f, [0, 0], [6, -10], [10, -8], [12, 14, 'in'], [18, 6], [26, 0]),
      jaw: track(f, [0, 2], [5, 4], [9, 34, 'out'], [12, 4, 'in'], [26, 2]),
      tail1: track(f, [0, 4], [7, 30], [13, -30], [26, 4]),
      foreF: {
        x: track(f, [0, 0], [6, 0], [11, 52], [17, 46], [22, 0], [26, 0]),
        y: air * 1.3 + track(f, [17, 0], [20, -7], [22, 0]),
        r: air * 1.6,
      },
      foreB: {
        x: track(f, [0, 0], [6, 0], [11, 44], [18, 38], [23, 0], [26, 0]),
        y: air * 1.1 + track(f, [18, 0], [21, -7], [23, 0]),
        r: air * 1.6,
      },
      hindF: {
        x: track(f, [0, 0], [7, 0], [12, 30], [19, 30], [24, 0], [26, 0]),
        y: track(f, [7, 0], [10, -10], [12, 0], [19, 0], [22, -6], [24, 0]),
      },
      hindB: {
        x: track(f, [0, 0], [7, 0], [12, 34], [20, 34], [25, 0], [26, 0]),
        y: track(f, [7, 0], [10, -10], [12, 0], [20, 0], [22, -6], [25, 0]),
      },
    };
  };
  // The head's key at frame 30 itself changes with `f`, so the raised head trembles; the tremble
  // grows towards that frame and fades after it. The feet stay planted throughout.
  const howl = (f: number): Pose => ({
    body: {
      y: track(f, [0, 1], [9, 6], [15, 2], [40, 1]),
      r: track(f, [0, 0], [9, 5], [15, -8, 'out'], [30, -7], [40, 0]),
    },
    chest: track(f, [0, 0], [15, -6], [30, -6], [40, 0]),
    neck: track(f, [0, 0], [9, 18], [15, -34, 'over'], [30, -32], [40, 0]),
    head: track(f, [0, 0], [9, 12], [15, -30, 'over'], [30, -28 + wave(f / 6) * 2], [40, 0]),
    jaw: track(f, [0, 2], [13, 4], [17, 28, 'out'], [28, 24], [34, 2], [40, 2]),
    tail1: track(f, [0, 4], [14, -26], [30, -20], [40, 4]),
    aura: {
      sx: track(f, [0, 0.4], [16, 1.1, 'out'], [40, 1.3]),
      sy: track(f, [0, 0.4], [16, 1.1, 'out'], [40, 1.3]),
      r: f * 2,
    },
    ...feet(),
  });
  return {
    idle: { frames: 54, loop: true, fade: 0.14, pose: rest },
    walk: { frames: 28, loop: true, fade: 0.1, pose: (t) => walk(t, 26, 8) },
    walk2: { frames: 15, loop: true, fade: 0.1, pose: gallop },
    attack: {
      frames: 26,
      fade: 0.05,
      // The slash is shown from frame 11, when the body is furthest forward at x 42, to 16, and
      // has faded out by then. It hangs on `flight`, a child of the root, so it does not move with
      // the body. Shift the keys of `pounce` and these frames have to follow.
      pose: (_, f) => pounce(f),
      shows: { rip: (_, f) => (f >= 11 && f <= 16 ? 0 : -1) },
      seen: { rip: (_, f) => track(f, [11, 1], [13, 1], [16, 0]) },
    },
    skill: {
      frames: 40,
      fade: 0.08,
      // The glow is switched on for the whole motion, and its opacity alone makes it come and go:
      // full at frame 15, gone at 38.
      pose: (_, f) => howl(f),
      shows: { aura: () => 0 },
      seen: { aura: (_, f) => track(f, [0, 0], [15, 1], [28, 0.8], [38, 0], [40, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      // `rest(0)` is a frozen stand that supplies feet, wings and tail. The entries after the
      // spread replace its own whole, so the body is thrown back 12 while the paws stay put.
      pose: (_, f) => ({
        ...rest(0),
        body: {
          x: track(f, [0, 0], [3, -12, 'out'], [14, 0]),
          y: track(f, [0, 1], [3, 6, 'out'], [14, 1]),
          r: track(f, [0, 0], [3, -7, 'out'], [14, 0]),
        },
        neck: track(f, [0, 0], [3, -22, 'out'], [14, 0]),
        head: track(f, [0, 0], [3, -16, 'out'], [14, 0]),
        jaw: track(f, [0, 2], [3, 22, 'out'], [14, 2]),
      }),
    },
    dead: {
      frames: 30,
      fade: 0.05,
      pose: (_, f) => {
        // How far the animal is down: 0 stands, 1 lies. It dips to -0.08 first, rearing up by 2.6,
        // hits the ground at 16, and bounces to 0.94, where the body is 31 down and not 33. The
        // last keys hold 1, so it stays down.
        const fall = track(f, [0, 0], [5, -0.08, 'out'], [16, 1, 'in'], [19, 0.94, 'out'], [22, 1], [30, 1]);
        return {
          body: { y: fall * 33, r: track(f, [0, 0], [5, -12, 'out'], [16, 4], [30, 4]) },
          rump: fall * 6,
          neck: track(f, [0, 0], [5, -26, 'out'], [17, 34, 'in'], [20, 26], [24, 32], [30, 32]),
          head: track(f, [0, 0], [5, -14, 'out'], [17, 12], [30, 8]),
          jaw: track(f, [0, 2], [6, 26, 'out'], [20, 10], [30, 8]),
          tail1: track(f, [0, 4], [18, -34], [30, -30]),
          foreF: { x: fall * 30, y: 0, r: fall * -10 },
          foreB: { x: fall * 24, y: 0, r: fall * -10 },
          hindF: { x: fall * 20, y: 0, r: 0 },
          hindB: { x: fall * 14, y: 0, r: 0 },
        };
      },
    },
    win: {
      frames: 36,
      loop: false,
      fade: 0.1,
      pose: (t, f) => {
        // Negative is up, and `Math.abs` makes both halves of the wave a hop. The factor drops to
        // 0 at frame 36, so the motion ends on the ground.
        const hop = -Math.abs(wave(t)) * 15 * (f < 36 ? 1 : 0);
        // One object serves all four legs. At the top of a hop of 15 the feet rise 12 and turn by
        // 18, so the legs stretch a little.
        const leg = { x: 0, y: hop * 0.8, r: hop * -1.2 };
        return {
          ...rest(t * 2),
          body: { y: 1 + hop, r: wave(t * 2) * 3 },
          head: -10 * Math.sin(t * Math.PI),
          jaw: 14 * Math.sin(t * Math.PI),
          tail1: wave(t * 4) * 26,
          foreF: leg,
          foreB: leg,
          hindF: leg,
          hindB: leg,
        };
      },
    },
  };
}

/** A four-legged animal, ready to be built. */
export function beast(look: Beast): Actor {
  const art = drawBeast(look);
  const scale = look.scale ?? 1;
  // The slot's name is also the key of its drawing. The `!` hides a missing one from the compiler,
  // so each name used below must be one that `drawBeast` fills.
  const one = (slot: string, ...bones: string[]) => ({ slot, bones, art: { [slot]: art[slot]! } });
  // The parts run from back to front: far legs before the body, near legs after it, the head over
  // the jaw. The wing is left out when no art was drawn for it, though its bones remain and are
  // still posed. Aura and slash start hidden and wait for a motion to show them.
  return {
    name: look.name,
    density: 2,
    scale,
    bones: BONES,
    chains: CHAINS,
    limbs: {
      foreF: { bones: ['foreF1', 'foreF2', 'pawF'], bend: -1 },
      foreB: { bones: ['foreB1', 'foreB2', 'pawB'], bend: -1 },
      hindF: { bones: ['hindF1', 'hindF2', 'heelF'], bend: 1 },
      hindB: { bones: ['hindB1', 'hindB2', 'heelB'], bend: 1 },
    },
    parts: [
      { ...one('aura', 'aura'), hidden: true, glow: true },
      one('tail', 'tail1', 'tail2', 'tail3'),
      one('hindB', 'hindB1', 'hindB2', 'heelB'),
      one('foreB', 'foreB1', 'foreB2', 'pawB'),
      one('body', 'rump', 'body', 'chest'),
      one('hindF', 'hindF1', 'hindF2', 'heelF'),
      one('foreF', 'foreF1', 'foreF2', 'pawF'),
      ...(art.wing ? [one('wing', 'wing1', 'wing2')] : []),
      one('jaw', 'jaw'),
      one('mane', 'neck', 'mane1', 'mane2'),
      one('head', 'head'),
      { ...one('rip', 'flight'), hidden: true, glow: true },
    ],
    motions: motions(),
    also: CREATURE_NAMES,
  };
}

export type { Beast };
