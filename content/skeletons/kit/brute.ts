/*
 * Builds the complete description of a heavy fighter: skeleton, limbs, cloth chain, drawings and
 * motions. The way in is brute, which has drawBrute make the pictures for a look, ties them to
 * bones and adds the record that motions returns. Poses are functions that name bones and limbs by
 * string, so those strings have to agree between BONES, limbs, parts and the poses. Nothing is
 * played here; the result is data and pose functions for the rig.
 */
import { type Brute, drawBrute } from './body/brute';
import { CREATURE_NAMES } from './creatureNames';
import type { Actor, Bone, Motion, Pose, Turn } from './rig';
import { step, track, wave } from './rig';

/**
 * Positions are measured from the root, not from the parent, and up is negative y: the near leg
 * goes -48, -27, -8 down towards the ground at 0. Parents stand before their children. The names
 * are used again in chains, limbs, parts and the poses, so a renamed bone has to be followed
 * there.
 */
const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  hips: { parent: 'root', at: [0, -50] },
  chest: { parent: 'hips', at: [0, -64] },
  head: { parent: 'chest', at: [18, -108] },
  legF1: { parent: 'hips', at: [-16, -48] },
  legF2: { parent: 'legF1', at: [-15, -27] },
  footF: { parent: 'legF2', at: [-17, -8], tip: [-4, -3] },
  legB1: { parent: 'hips', at: [17, -48] },
  legB2: { parent: 'legB1', at: [18, -27] },
  footB: { parent: 'legB2', at: [16, -8], tip: [29, -3] },
  armF1: { parent: 'chest', at: [-32, -104] },
  armF2: { parent: 'armF1', at: [-42, -72] },
  handF: { parent: 'armF2', at: [-38, -40], tip: [-38, -28] },
  weapon: { parent: 'handF', at: [-38, -34] },
  armB1: { parent: 'chest', at: [38, -102] },
  armB2: { parent: 'armB1', at: [48, -72] },
  handB: { parent: 'armB2', at: [48, -42], tip: [48, -30] },
  cloth1: { parent: 'hips', at: [2, -48] },
  cloth2: { parent: 'cloth1', at: [2, -32], tip: [2, -14] },
  aura: { parent: 'root', at: [0, -62] },
  shock: { parent: 'root', at: [78, 0] },
};

/**
 * The helpers inside share one resting stance, so that motions can follow one another without a
 * jump. Looping poses are worked out from t, the single ones from the frame number f.
 */
function motions(): Record<string, Motion> {
  // Angles of the near arm and the weapon at rest. The smash and the roar start from them and come
  // back to them, and the death starts from them; changing one here moves those ends along.
  const held = { armF1: 10, armF2: -50, weapon: 0 };
  // legF and legB are the entries of limbs in brute, not bones: the skeleton has legF1 and legF2
  // but no legF. The pose places the foot and leaves the joints between to the limb.
  const still: Record<string, Turn> = { legF: { x: -4, y: 0 }, legB: { x: 4, y: 0 } };
  const rest = (t: number): Pose => ({
    hips: { y: 2 + wave(t) * 1.2 },
    chest: { r: 2 + wave(t) * 1.2, sy: 1 + wave(t) * 0.018 },
    head: { r: wave(t, -0.14) * 1.8, y: wave(t, -0.1) * 0.8 },
    armF1: held.armF1 + wave(t, -0.1) * 2.4,
    armF2: held.armF2,
    weapon: held.weapon + wave(t, -0.2) * 2,
    armB1: -4 + wave(t, 0.4) * 3,
    armB2: -20 + wave(t, 0.3) * 3,
    ...still,
  });
  // One gait for both walks, told apart by the numbers: the slow one passes 30, 9, 4 and the fast
  // one 46, 15, 13. The hips never go lower than y 4, as the absolute value can only lift them.
  // The head turns back against the lean, by 9.1 when lean is 13, so that the face stays up.
  const stomp = (t: number, stride: number, lift: number, lean: number): Pose => {
    // The legs take the same step half a cycle apart. The 4 added and taken away below keeps them
    // at the stance of still.
    const [near, away] = [step(t, stride, lift), step(t + 0.5, stride, lift)];
    return {
      hips: { y: 4 - Math.abs(wave(t, 0.04)) * 4.4, r: wave(t) * 3 },
      chest: { r: lean + wave(t, 0.25) * 5 },
      head: { r: -lean * 0.7 - wave(t, 0.2) * 3 },
      armF1: held.armF1 + wave(t, 0.25) * 13,
      armF2: held.armF2 - 6,
      weapon: held.weapon - wave(t, 0.2) * 11,
      armB1: -wave(t, 0.25) * 24,
      armB2: -32,
      legF: { ...near, x: near.x + 4 },
      legB: { ...away, x: away.x - 4 },
    };
  };
  // The whole weight goes into one blow from above.
  const smash = (f: number): Pose => ({
    hips: {
      x: track(f, [0, 0], [10, -9, 'out'], [15, 16, 'in'], [23, 15], [34, 0]),
      y: track(f, [0, 2], [10, -2, 'out'], [15, 13, 'in'], [17, 8, 'out'], [23, 9], [34, 2]),
    },
    chest: { r: track(f, [0, 2], [10, -22, 'out'], [15, 30, 'in'], [17, 24, 'out'], [23, 26], [34, 2]) },
    head: { r: track(f, [0, 0], [10, 12, 'out'], [15, -22, 'in'], [23, -18], [34, 0]) },
    armF1: track(f, [0, held.armF1], [10, -188, 'out'], [15, -62, 'in'], [23, -64], [34, held.armF1]),
    armF2: track(f, [0, held.armF2], [10, -30], [15, -4, 'in'], [23, -8], [34, held.armF2]),
    weapon: track(f, [0, held.weapon], [10, 166, 'out'], [15, 171, 'in'], [23, 171], [34, held.weapon]),
    armB1: track(f, [0, -4], [10, -150, 'out'], [15, -34, 'in'], [23, -30], [34, -4]),
    armB2: track(f, [0, -20], [10, -44], [15, -30], [34, -20]),
    legF: { x: track(f, [0, -4], [9, -12], [28, -12], [34, -4]), y: 0 },
    legB: {
      x: track(f, [0, 4], [9, 4], [14, 26, 'out'], [27, 26], [33, 4]),
      y: track(f, [9, 0], [12, -12], [14, 0], [27, 0], [30, -6], [33, 0]),
    },
    shock: {
      sx: track(f, [15, 0.5], [20, 1.1, 'out'], [26, 1.2]),
      sy: track(f, [15, 0.4], [18, 1.1, 'out'], [26, 0.5]),
    },
  });
  // Serves both skill and win. The wave sits inside the value of the key at frame 32, so the
  // trembling grows from nothing at frame 15, is full at 32 and is gone again at 40.
  const roar = (f: number): Pose => ({
    hips: { y: track(f, [0, 2], [9, 9], [15, -1, 'out'], [32, 0], [40, 2]) },
    chest: { r: track(f, [0, 2], [9, 18], [15, -16, 'over'], [32, -14 + wave(f / 5) * 1.4], [40, 2]) },
    head: { r: track(f, [0, 0], [9, 12], [15, -24, 'over'], [32, -20 + wave(f / 4) * 2], [40, 0]) },
    armF1: track(f, [0, held.armF1], [9, -24], [15, 58, 'over'], [32, 54], [40, held.armF1]),
    armF2: track(f, [0, held.armF2], [9, -70], [15, -56], [32, -58], [40, held.armF2]),
    weapon: track(f, [0, held.weapon], [15, -66], [32, -70], [40, held.weapon]),
    armB1: track(f, [0, -4], [9, 20], [15, -76, 'over'], [32, -70], [40, -4]),
    armB2: track(f, [0, -20], [9, -70], [15, -64], [32, -66], [40, -20]),
    legF: { x: track(f, [0, -4], [9, -12], [34, -12], [40, -4]), y: 0 },
    legB: { x: track(f, [0, 4], [9, 12], [34, 12], [40, 4]), y: 0 },
    aura: {
      r: f * 3,
      sx: track(f, [0, 0.4], [16, 1.05, 'out'], [40, 1.3]),
      sy: track(f, [0, 0.4], [16, 1.05, 'out'], [40, 1.3]),
    },
  });
  // CREATURE_NAMES points at idle, walk2, attack, skill and stuck, so renaming one of these here
  // breaks its further names. For the motions without loop, frames equals the last key of their
  // tracks; change both together.
  return {
    idle: { frames: 64, loop: true, fade: 0.14, pose: rest },
    walk: { frames: 32, loop: true, fade: 0.1, pose: (t) => stomp(t, 30, 9, 4) },
    walk2: { frames: 22, loop: true, fade: 0.1, pose: (t) => stomp(t, 46, 15, 13) },
    attack: {
      frames: 34,
      fade: 0.05,
      // The shock picture is there from frame 15, when the body comes down, to frame 26, and -1
      // keeps it away otherwise. Its opacity stays 1 until frame 19 and reaches 0 at 26, so it has
      // faded before it is taken off.
      pose: (_, f) => smash(f),
      shows: { shock: (_, f) => (f >= 15 && f <= 26 ? 0 : -1) },
      seen: { shock: (_, f) => track(f, [15, 1], [19, 1], [26, 0]) },
    },
    skill: {
      frames: 40,
      fade: 0.08,
      // The aura is shown for the whole motion and leaves through its opacity alone, which is back
      // at 0 one frame before the end.
      pose: (_, f) => roar(f),
      shows: { aura: () => 0 },
      seen: { aura: (_, f) => track(f, [0, 0], [15, 1], [30, 0.8], [39, 0], [40, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      // The resting pose at time 0 fills in what is not named below, such as the weapon and the
      // legs. It has to be spread first, since the later entries replace whole bones. The jolt
      // peaks at frame 3 and is over at 14.
      pose: (_, f) => ({
        ...rest(0),
        hips: { x: track(f, [0, 0], [3, -8, 'out'], [14, 0]), y: track(f, [0, 2], [3, 5, 'out'], [14, 2]) },
        chest: { r: track(f, [0, 2], [3, -12, 'out'], [14, 2]) },
        head: { r: track(f, [0, 0], [3, -20, 'out'], [14, 0]) },
        armB1: track(f, [0, -4], [3, -36, 'out'], [14, -4]),
      }),
    },
    dead: {
      frames: 38,
      fade: 0.05,
      // The last keys do not lead back to the stance: the hips are down at 24 by frame 13, the
      // body tips over until 26, and that lying pose is held to the end.
      pose: (_, f) => ({
        // First to its knees, then onto its face.
        hips: {
          x: track(f, [0, 0], [12, -4], [26, 12, 'in'], [38, 12]),
          y: track(f, [0, 2], [5, -1, 'out'], [13, 24, 'in'], [18, 23], [26, 13, 'in'], [38, 13]),
          r: track(f, [0, 0], [16, 6], [26, 38, 'in'], [38, 38]),
        },
        chest: {
          r: track(f, [0, 2], [5, -14, 'out'], [14, 12], [18, 8], [26, 44, 'in'], [29, 38, 'out'], [33, 42], [38, 42]),
        },
        head: { r: track(f, [0, 0], [5, -22, 'out'], [16, 20], [26, -14], [38, -8]) },
        armF1: track(f, [0, held.armF1], [14, -10], [26, -96, 'in'], [38, -92]),
        armF2: track(f, [0, held.armF2], [26, -10], [38, -8]),
        weapon: track(f, [0, held.weapon], [14, -20], [26, 60, 'in'], [38, 64]),
        armB1: track(f, [0, -4], [8, -40], [16, -10], [26, -106, 'in'], [38, -102]),
        armB2: track(f, [0, -20], [38, -14]),
        legF: { x: track(f, [0, -4], [13, -22], [38, -26]), y: 0, r: track(f, [0, 0], [13, 44], [38, 60]) },
        legB: { x: track(f, [0, 4], [13, -14], [38, -18]), y: 0, r: track(f, [0, 0], [13, 44], [38, 60]) },
      }),
    },
    win: { frames: 40, fade: 0.1, pose: (_, f) => roar(f) },
  };
}

/** A heavy fighter, ready to be built. */
export function brute(look: Brute): Actor {
  const art = drawBrute(look);
  // The slot name is also the key of its drawing, so it must be one that drawBrute returns; the
  // exclamation mark quiets the compiler but checks nothing. The parts below run from back to
  // front, far arm before torso before near arm.
  const one = (slot: string, ...bones: string[]) => ({ slot, bones, art: { [slot]: art[slot]! } });
  return {
    name: look.name,
    density: 2,
    scale: look.scale ?? 1,
    bones: BONES,
    chains: [{ bones: ['cloth1', 'cloth2'], pull: 0.24, swing: 0.8, limit: 36 }],
    limbs: {
      legF: { bones: ['legF1', 'legF2', 'footF'], bend: 1 },
      legB: { bones: ['legB1', 'legB2', 'footB'], bend: 1 },
    },
    parts: [
      { ...one('aura', 'aura'), hidden: true, glow: true },
      one('armB', 'armB1', 'armB2', 'handB'),
      one('shoulderB', 'chest'),
      one('legB', 'legB1', 'legB2', 'footB'),
      one('legF', 'legF1', 'legF2', 'footF'),
      one('torso', 'hips', 'chest'),
      one('cloth', 'cloth1', 'cloth2'),
      one('head', 'head'),
      one('weapon', 'weapon'),
      one('armF', 'armF1', 'armF2', 'handF'),
      one('shoulder', 'chest'),
      { ...one('shock', 'shock'), hidden: true, glow: true },
    ],
    motions: motions(),
    also: CREATURE_NAMES,
  };
}

/**
 * Passed on so that callers can type a look without reaching into the body folder.
 */
export type { Brute };
