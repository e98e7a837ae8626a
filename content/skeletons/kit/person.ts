/*
 * Builds the rig description of a human figure: a fixed skeleton, drawings hung on its bones, and
 * a table of named motions. A look goes in at person, which has the body and the weapon drawn,
 * binds the drawings to bones and passes the same look on to motions. There the outfit and the
 * weapon's kind become a step width and resting angles, which the pose functions close over. Poses
 * depend on nothing but those and the time, so no state is carried from frame to frame. Bones,
 * slots and motions are tied together by plain strings, so a renamed one must change wherever it
 * is used.
 */
import { drawHuman, type Look } from './human';
import type { Actor, Bone, Chain, Motion, Part, Pose, Turn } from './rig';
import { step, track, wave } from './rig';
import { drawWeapon, type Weapon } from './weapons';

/**
 * Positions share one drawing space and are not relative to the parent: legF runs from y -57 over
 * -32 to -9, so y shrinks going up and the ground lies near 0. The same table serves every look,
 * so the drawings must keep their joints at these points. The last bone of a limb or a strip
 * carries a tip, because no child bone marks where it ends.
 */
const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  hips: { parent: 'root', at: [2, -58] },
  chest: { parent: 'hips', at: [2, -66] },
  head: { parent: 'chest', at: [3, -100] },
  legF1: { parent: 'hips', at: [-6, -57] },
  legF2: { parent: 'legF1', at: [-5.6, -32] },
  footF: { parent: 'legF2', at: [-6, -9], tip: [4, -3] },
  legB1: { parent: 'hips', at: [7, -57] },
  legB2: { parent: 'legB1', at: [7.4, -32] },
  footB: { parent: 'legB2', at: [7, -9], tip: [17, -3] },
  armF1: { parent: 'chest', at: [-15, -87] },
  armF2: { parent: 'armF1', at: [-15.4, -71] },
  handF: { parent: 'armF2', at: [-15, -57], tip: [-15, -50] },
  weapon: { parent: 'handF', at: [-15, -55] },
  armB1: { parent: 'chest', at: [16, -87] },
  armB2: { parent: 'armB1', at: [15.6, -71] },
  handB: { parent: 'armB2', at: [16, -57], tip: [16, -50] },
  skirt1: { parent: 'hips', at: [2, -62] },
  skirt2: { parent: 'skirt1', at: [2, -44], tip: [2, -24] },
  cape1: { parent: 'chest', at: [-2, -91] },
  cape2: { parent: 'cape1', at: [-6, -66] },
  cape3: { parent: 'cape2', at: [-9, -44], tip: [-10, -20] },
  hair1: { parent: 'head', at: [0, -122] },
  hair2: { parent: 'hair1', at: [0, -98] },
  hair3: { parent: 'hair2', at: [0, -78], tip: [0, -58] },
  tail1: { parent: 'head', at: [-25, -150] },
  tail2: { parent: 'tail1', at: [-42, -134] },
  tail3: { parent: 'tail2', at: [-43, -106], tip: [-46, -74] },
  aura: { parent: 'root', at: [2, -60] },
  flight: { parent: 'root', at: [2, -60] },
};

/**
 * Bones stand in order from the attached end to the free one. The limits are also read by the dead
 * motion, as the angle its strips settle at, so changing one here changes how a fallen figure
 * lies.
 */
const CHAINS: readonly Chain[] = [
  { bones: ['cape1', 'cape2', 'cape3'], pull: 0.16, swing: 0.82, limit: 48 },
  { bones: ['hair1', 'hair2', 'hair3'], pull: 0.24, swing: 0.78, limit: 26 },
  { bones: ['tail1', 'tail2', 'tail3'], pull: 0.18, swing: 0.82, limit: 44 },
  { bones: ['skirt1', 'skirt2'], pull: 0.34, swing: 0.7, limit: 20 },
];

/** A person's build: how wide it steps, and the weapon's kind decides how it strikes. */
export interface Person extends Look {
  name: string;
  /**
   * Its kind selects the resting hold and the strike, and a bow shoots where the others slash. A
   * new kind needs its own entry in HELD, since motions reads the angles from there without a
   * fallback.
   */
  weapon: Weapon;
}

/**
 * Yields 1, the second drawing of the eyes slot (eyesShut), for four frames: at 41 the eyes are
 * shut from 41 to 44. It does not wrap round the end of a loop, so at + 4 should stay within the
 * motion's frames.
 */
const blink = (frame: number, at: number): number => (frame >= at && frame < at + 4 ? 1 : 0);

/** Where the weapon is held while nothing happens. */
const HELD: Readonly<Record<Weapon['kind'], { arm: number; fore: number; weapon: number }>> = {
  sword: { arm: 16, fore: -34, weapon: -112 },
  axe: { arm: 14, fore: -40, weapon: -108 },
  dagger: { arm: 12, fore: -62, weapon: 62 },
  spear: { arm: 6, fore: -62, weapon: 40 },
  staff: { arm: 20, fore: -46, weapon: 10 },
  bow: { arm: -8, fore: -44, weapon: 44 },
};

/**
 * Reads outfit and weapon kind once and returns the whole motion table. The inner functions stand,
 * gait, slash, shoot and cast each yield a pose; the table then picks them, runs them at other
 * speeds or lays single keys over them.
 */
function motions(person: Person): Record<string, Motion> {
  const { kind } = person.weapon;
  // The strikes and cast use these angles as first and last key, so they leave from and return to
  // the hold that stand shows. With a sword, armF1 in slash starts at 16, is at -196 on frame 5
  // and is back at 16 on frame 22.
  const held = HELD[kind];
  // Long clothes shorten the step: 15 for a robe, 19 for a dress, 23 otherwise. The faster walk2
  // multiplies this by 1.5, giving 22.5, 28.5 or 34.5.
  const wide = person.outfit === 'robe' ? 15 : person.outfit === 'dress' ? 19 : 23;
  // The resting pose, around which the others are written. Its middle values (chest 1, head -1,
  // armB1 -6, armB2 -22, feet at -3 and 3) are repeated as plain numbers in the end keys of other
  // motions, so a change here must be carried over there or those motions will no longer meet it.
  // The offsets -0.1, -0.18 and -0.24 let arm, forearm and weapon sway one after another instead
  // of as one stiff piece.
  const stand = (t: number): Pose => {
    const breath = wave(t);
    return {
      hips: { y: 1.2 + breath * 0.7, r: 0 },
      chest: { r: 1 + breath * 0.8, sy: 1 + breath * 0.012 },
      head: { r: -1 + wave(t, -0.12) * 1.4, y: breath * -0.3 },
      armF1: held.arm + wave(t, -0.1) * 2.4,
      armF2: held.fore + wave(t, -0.18) * 2.4,
      weapon: held.weapon + wave(t, -0.24) * 2,
      armB1: -6 + wave(t, 0.4) * 2.6,
      armB2: -22 + wave(t, 0.32) * 3,
      legF: { x: -3, y: 0 },
      legB: { x: 3, y: 0 },
    };
  };
  // One walking cycle for both speeds. The absolute value makes the hips bob twice per cycle, once
  // for each step: with a bounce of 1.1 they sit at 3.1 where the wave is 0 and at 0.9 where it is
  // 1 or -1. The head turns back by 0.9 of the lean, because it inherits the lean from the chest
  // and would otherwise look at the ground.
  const gait = (t: number, stride: number, lift: number, lean: number, bounce: number, swing: number): Pose => {
    const near = step(t, stride, lift);
    // Half a cycle apart from the other leg, so that the feet take turns.
    const away = step(t + 0.5, stride, lift);
    return {
      hips: { y: 2 + bounce - Math.abs(wave(t, 0.02)) * bounce * 2, r: lean * 0.4, x: 0 },
      chest: { r: lean + wave(t, 0.25) * 2.6 },
      head: { r: -lean * 0.9 + wave(t * 2, 0.1) * 1.6, y: wave(t * 2, 0.2) * 0.5 },
      armF1: held.arm * 0.6 + wave(t, 0.25) * swing * 0.5,
      armF2: held.fore - 6 + wave(t, 0.17) * swing * 0.2,
      // The weapon keeps its direction while the arm swings.
      weapon: held.weapon - wave(t, 0.2) * swing * 0.5,
      armB1: -wave(t, 0.25) * swing,
      armB2: -34 - wave(t, 0.17) * swing * 0.5,
      legF: { ...near, x: near.x + 3 },
      legB: { ...away, x: away.x - 3 },
    };
  };
  const planted = { legF: { x: -9, y: 0 } as Turn, legB: { x: 9, y: 0 } as Turn };

  // Frames 0 to 5 wind up, 5 to 8 strike, and the rest returns to the hold. The weapon's angle is
  // wound past a half turn, so a negative hold gets 360 added at the end: a sword held at -112
  // finishes at 248, the same direction, and turns 130 degrees from 118 instead of 230 backwards.
  // A dagger at 62 needs no such turn.
  const slash = (f: number): Pose => ({
    hips: {
      x: track(f, [0, 0], [5, -5, 'out'], [8, 9, 'in'], [15, 8], [22, 0]),
      y: track(f, [0, 1], [5, 3], [8, 5, 'in'], [14, 4], [22, 1]),
      r: track(f, [0, 0], [5, -5], [8, 7, 'in'], [22, 0]),
    },
    chest: { r: track(f, [0, 1], [5, -15, 'out'], [8, 19, 'in'], [14, 15], [22, 1]) },
    head: { r: track(f, [0, -1], [5, 9], [8, -14, 'in'], [14, -10], [22, -1]) },
    armF1: track(f, [0, held.arm], [5, -196, 'out'], [8, -52, 'in'], [10, -24, 'out'], [15, -16], [22, held.arm]),
    armF2: track(f, [0, held.fore], [5, -36], [8, -8, 'in'], [15, -14], [22, held.fore]),
    weapon: track(
      f,
      [0, held.weapon],
      [5, 196, 'out'],
      [8, 108, 'in'],
      [11, 124, 'out'],
      [15, 118],
      [22, held.weapon > 0 ? held.weapon : held.weapon + 360],
    ),
    armB1: track(f, [0, -6], [5, -44], [8, 44, 'in'], [15, 34], [22, -6]),
    armB2: track(f, [0, -22], [5, -60], [8, -30], [22, -22]),
    ...(f < 3 || f > 19 ? { legF: { x: -3, y: 0 }, legB: { x: 3, y: 0 } } : planted),
    legF: { x: track(f, [0, -3], [5, -9], [22, -3]), y: 0, r: track(f, [0, 0], [7, 0], [9, 14], [16, 10], [22, 0]) },
    legB: {
      x: track(f, [0, 3], [4, 3], [8, 19, 'out'], [16, 18], [22, 3]),
      y: track(f, [0, 0], [4, 0], [6, -6], [8, 0], [17, 0], [19, -3], [22, 0]),
    },
  });
  // The armB hand reaches for the string by frame 5, draws it back until 11 and lets go by 13. The
  // flight bone leaves at 11 and has moved 190 by 17; it hangs on root and not on the hand, so
  // what flies does not follow the arm.
  const shoot = (f: number): Pose => ({
    hips: {
      x: track(f, [0, 0], [5, -3], [11, -4], [13, -7, 'out'], [22, 0]),
      y: track(f, [0, 1], [5, 3], [17, 3], [22, 1]),
    },
    chest: { r: track(f, [0, 1], [5, 4], [11, -5], [13, 3, 'out'], [22, 1]) },
    head: { r: track(f, [0, -1], [5, -2], [11, 4], [13, -1, 'out'], [22, -1]) },
    armF1: track(f, [0, held.arm], [5, -78, 'out'], [11, -82], [13, -74, 'out'], [17, -76], [22, held.arm]),
    armF2: track(f, [0, held.fore], [5, -8], [17, -8], [22, held.fore]),
    weapon: track(f, [0, held.weapon], [5, 84], [11, 90], [13, 76, 'out'], [17, 82], [22, held.weapon]),
    armB1: track(f, [0, -6], [5, -92], [11, 24, 'out'], [13, 58, 'out'], [18, 40], [22, -6]),
    armB2: track(f, [0, -22], [5, -10], [11, -134], [13, -70, 'out'], [22, -22]),
    legF: { x: track(f, [0, -3], [4, -10], [18, -10], [22, -3]), y: 0 },
    legB: { x: track(f, [0, 3], [4, 10], [18, 10], [22, 3]), y: 0 },
    flight: { x: track(f, [11, 0], [17, 190, 'even']) },
  });
  // Gathers until frame 8, throws the arms up by 14, holds them, and comes back during the last 8
  // frames before end. Keys must stay in order, so end has to be above 22. The tremble in the arms
  // counts frames instead of the motion's share, so it keeps its pace whatever end is.
  const cast = (f: number, end: number): Pose => ({
    hips: { y: track(f, [0, 1], [8, 5], [14, -5, 'out'], [end - 8, -4], [end, 1]), x: 0 },
    chest: { r: track(f, [0, 1], [8, 9], [14, -9, 'out'], [end - 8, -8], [end, 1]) },
    head: { r: track(f, [0, -1], [8, 8], [14, -10, 'out'], [end - 8, -9], [end, -1]) },
    armF1: track(f, [0, held.arm], [8, 12], [14, -172, 'over'], [end - 8, -168 + wave(f / 12) * 3], [end, held.arm]),
    armF2: track(f, [0, held.fore], [8, -76], [14, -8, 'out'], [end - 8, -10], [end, held.fore]),
    weapon: track(f, [0, held.weapon], [8, held.weapon + 12], [14, 152, 'out'], [end - 8, 148], [end, held.weapon]),
    armB1: track(f, [0, -6], [8, 14], [14, -104, 'over'], [end - 8, -98 + wave(f / 10) * 4], [end, -6]),
    armB2: track(f, [0, -22], [8, -90], [14, -30, 'out'], [end - 8, -34], [end, -22]),
    legF: {
      x: track(f, [0, -3], [8, -8], [end - 6, -8], [end, -3]),
      y: 0,
      r: track(f, [0, 0], [14, 10], [end - 8, 10], [end, 0]),
    },
    legB: {
      x: track(f, [0, 3], [8, 8], [end - 6, 8], [end, 3]),
      y: 0,
      r: track(f, [0, 0], [14, 12], [end - 8, 12], [end, 0]),
    },
    aura: {
      r: f * 5,
      sx: track(f, [0, 0.3], [10, 0.7], [16, 1.15, 'out'], [end, 1.35]),
      sy: track(f, [0, 0.3], [10, 0.7], [16, 1.15, 'out'], [end, 1.35]),
    },
  });
  // Strength of the aura for a cast of the same length: with 36 it is full at 14, still 0.8 at 26
  // and gone at 34. Here end must be above 24, or the key at end - 10 would fall before the one at
  // 14.
  const glow = (end: number) => (_: number, f: number) =>
    track(f, [0, 0], [8, 0.7], [14, 1], [end - 10, 0.8], [end - 2, 0], [end, 0]);
  const strike = kind === 'bow' ? shoot : slash;
  // First frame at which the arc drawing shows: for a bow just after the string is let go, for the
  // others just before the slash is through at 8. The lunge and the leap in blow are timed from it
  // too.
  const flies = kind === 'bow' ? 12 : 7;
  // Drawing 0 shows for frames flies to flies + 4, which is 7 to 11 or 12 to 16; -1 shows none.
  // The fade under seen in blow covers the same span, so the two have to be changed together.
  const arc = { arc: (_: number, f: number) => (f >= flies && f <= flies + 4 ? 0 : -1) };
  /** A strike with a lunge and a leap of that many pixels; an archer springs back instead. */
  const blow = (lunge: number, leap: number): Motion => {
    // An archer moves half as far and the other way: a lunge of 26 becomes -13, and one of 14
    // becomes -7.
    const far = kind === 'bow' ? -lunge / 2 : lunge;
    // The leap is highest two frames before flies and lands two frames after it, so a slash comes
    // down with the body: up at 5, on the ground at 9. The height is negated because y grows
    // downwards.
    const root = (f: number): Turn => ({
      x: track(f, [2, 0], [flies + 1, far, 'out'], [15, far], [22, 0]),
      y: track(f, [0, 0], [flies - 2, -leap, 'out'], [flies + 2, 0, 'in']),
    });
    return {
      frames: 22,
      fade: 0.05,
      // Neither slash nor shoot poses root, so the lunge carries the whole figure and leaves the
      // strike itself as it is.
      pose: (_, f) => ({ ...strike(f), root: root(f) }),
      shows: { ...arc, mouth: (_, f) => (f > 4 && f < 15 ? 1 : 0) },
      seen: { arc: (_, f) => track(f, [flies, 0.6], [flies + 1, 1], [flies + 4, 0]) },
    };
  };

  // For each slot, shows gives the index of a drawing in the order in which person lists them: for
  // the eyes 0 is open, 1 shut, 2 hurt. Frame counts must match the last keys of the poses they
  // run, such as 22 for a strike, or the motion stops before it is back at rest.
  return {
    idle: { frames: 60, loop: true, fade: 0.14, pose: stand, shows: { eyes: (_, f) => blink(f, 41) } },
    walk: { frames: 24, loop: true, fade: 0.1, pose: (t) => gait(t, wide, 6.5, 3, 1.1, 24) },
    walk2: { frames: 17, loop: true, fade: 0.1, pose: (t) => gait(t, wide * 1.5, 12, 11, 2.2, 46) },
    attack: blow(0, 0),
    attack2: blow(26, 0),
    attack3: blow(14, 30),
    skill: {
      frames: 36,
      fade: 0.08,
      // The length is given to both cast and glow, and has to equal frames, so that arms and aura
      // finish with the motion.
      pose: (_, f) => cast(f, 36),
      shows: { mouth: (_, f) => (f > 12 && f < 28 ? 1 : 0), eyes: (_, f) => (f > 2 && f < 12 ? 1 : 0), aura: () => 0 },
      seen: { aura: glow(36) },
    },
    skill2: {
      frames: 32,
      fade: 0.06,
      // Two strikes in one motion. The first runs at 0.75 speed and breaks off around its frame
      // 12, before the arm has gone back; the second fits all 22 frames into the remaining 16,
      // since 16 * 1.375 is 22.
      pose: (_, f) => (f < 16 ? strike(f * 0.75) : strike(Math.max(0, (f - 16) * 1.375))),
      shows: {
        // These are the arc's frames converted to the two speeds: 10 to 14 are strike frames 7.5
        // to 10.5, and 21 to 24 are 6.9 to 11. Change the factors in pose and these windows must
        // follow. A bow shows the arc in the first window only.
        arc: (_, f) => ((f >= 10 && f <= 14) || (f >= 21 && f <= 24 ? kind !== 'bow' : false) ? 0 : -1),
        mouth: () => 1,
        aura: () => 0,
      },
      seen: { aura: (_, f) => track(f, [0, 0], [6, 0.7], [24, 0.6], [31, 0], [32, 0]) },
    },
    skill3: {
      frames: 54,
      fade: 0.08,
      // Cast is told an end of 60 though it is left at 32, so its return, which would begin at 52,
      // never starts and the arms are still raised when the strike follows. The strike then has
      // exactly its 22 frames, 32 to 54. It poses no aura, so the aura's turn and size are given
      // beside it.
      pose: (_, f) =>
        f < 32
          ? { ...cast(f, 60), ...(f > 30 ? {} : {}) }
          : { ...strike((f - 32) * 1.0), aura: { r: f * 6, sx: 1.4, sy: 1.4 } },
      shows: {
        // Strike frames 7 to 11, moved by the 32 frames of casting before them.
        arc: (_, f) => (f >= 39 && f <= 43 && kind !== 'bow' ? 0 : -1),
        mouth: (_, f) => (f > 12 ? 1 : 0),
        eyes: (_, f) => (f > 2 && f < 14 ? 1 : 0),
        // The drawing stays chosen throughout; its coming and going is left to the strength under
        // seen.
        aura: () => 0,
      },
      seen: { aura: (_, f) => track(f, [0, 0], [10, 0.9], [40, 1], [52, 0], [54, 0]) },
    },
    stuck: {
      frames: 14,
      fade: 0.03,
      // Takes stand at 0 so that breathing halts during the recoil, while forearm and weapon keep
      // their hold. The jolt is over in 2 or 3 frames and the rest is recovery, with end keys that
      // equal the resting values.
      pose: (_, f) => ({
        ...stand(0),
        hips: {
          x: track(f, [0, 0], [2, -9, 'out'], [6, -8], [14, 0]),
          y: track(f, [0, 1], [2, 4, 'out'], [14, 1]),
          r: track(f, [0, 0], [2, -8, 'out'], [14, 0]),
        },
        chest: { r: track(f, [0, 1], [2, -16, 'out'], [6, -12], [14, 1]) },
        head: { r: track(f, [0, -1], [3, -18, 'out'], [7, -8], [14, -1]) },
        armF1: track(f, [0, held.arm], [3, held.arm + 30, 'out'], [14, held.arm]),
        armB1: track(f, [0, -6], [3, -58, 'out'], [14, -6]),
        legF: { x: track(f, [0, -3], [3, -12, 'out'], [9, -12], [14, -3]), y: 0 },
        legB: { x: 3, y: 0, r: track(f, [0, 0], [2, -12], [14, 0]) },
      }),
      shows: { eyes: (_, f) => (f < 10 ? 2 : 0), mouth: (_, f) => (f < 10 ? 1 : 0) },
    },
    dead: {
      frames: 30,
      fade: 0.05,
      // The whole figure tips over at root, meets the ground at 17, rebounds to -80 at 20 and
      // settles at -85. The legs are posed bone by bone here instead of through the limbs legF and
      // legB, so they turn with the falling body and are not held to places for the feet.
      pose: (_, f) => ({
        root: {
          r: track(f, [0, 0], [6, -8, 'out'], [17, -84, 'in'], [20, -80, 'out'], [23, -85], [30, -85]),
          x: track(f, [0, 0], [17, 24, 'in'], [30, 24]),
          y: track(f, [0, 0], [8, -3, 'out'], [17, -11, 'in'], [20, -14, 'out'], [23, -11], [30, -11]),
        },
        hips: { y: 1 },
        chest: { r: track(f, [0, 1], [6, -14, 'out'], [17, 8], [30, 4]) },
        head: { r: track(f, [0, -1], [6, -16, 'out'], [17, 14], [20, -4, 'out'], [30, 6]) },
        armF1: track(f, [0, held.arm], [8, -60], [17, -20], [30, 10]),
        armF2: track(f, [0, held.fore], [12, -30], [30, -20]),
        weapon: track(f, [0, held.weapon], [30, 20]),
        armB1: track(f, [0, -6], [8, -96], [18, -140], [30, -118]),
        armB2: track(f, [0, -22], [30, -28]),
        legF1: track(f, [0, 0], [10, -22], [30, -10]),
        legF2: track(f, [0, 0], [10, 30], [30, 22]),
        legB1: track(f, [0, 0], [10, -34], [30, -24]),
        legB2: track(f, [0, 0], [10, 50], [30, 44]),
        // The ground holds up what would hang down.
        ...Object.fromEntries(
          CHAINS.flatMap(({ bones, limit = 0 }) => bones.map((bone) => [bone, track(f, [8, 0], [17, -limit])])),
        ),
      }),
      shows: { eyes: (_, f) => (f < 16 ? 2 : 1), mouth: (_, f) => (f < 16 ? 1 : 0) },
    },
    win: {
      frames: 48,
      fade: 0.1,
      pose: (_, f) => {
        const jump = track(f, [0, 0], [5, 5], [9, -20, 'out'], [14, 3, 'in'], [18, 0]);
        // Keeps only the part of the jump above the ground. While crouching, at 5, the hips sink
        // and the feet stay put; at the top, at -20, the feet rise by 18 and 23 and turn by 24 and
        // 40.
        const air = Math.min(0, jump);
        return {
          hips: { y: jump + 1 },
          chest: { r: track(f, [0, 1], [5, 6], [9, -6], [16, 0], [48, 0]) },
          head: { r: track(f, [0, -1], [5, 6], [10, -9], [18, -5 + wave(f / 16) * 3], [48, -3]) },
          armF1: track(f, [0, held.arm], [5, 20], [10, -178, 'over'], [36, -172 + wave(f / 14) * 4], [48, held.arm]),
          armF2: track(f, [0, held.fore], [10, -6], [36, -10], [48, held.fore]),
          weapon: track(f, [0, held.weapon], [10, 158, 'out'], [36, 152], [48, held.weapon]),
          armB1: track(f, [0, -6], [5, 20], [10, -66, 'over'], [18, 30], [38, 30], [48, -6]),
          armB2: track(f, [0, -22], [10, -60], [18, -112], [38, -112], [48, -22]),
          legF: { x: -3, y: air * 0.9, r: air * -1.2 },
          legB: { x: 3, y: air * 1.15, r: air * -2 },
        };
      },
      shows: { eyes: (_, f) => (f > 8 && f < 40 ? 1 : 0), mouth: (_, f) => (f > 6 && f < 40 ? 1 : 0) },
    },
    ...atHome(stand),
  };
}

/** What people do on the street where they live: their hands are free there. */
function atHome(stand: (t: number) => Pose): Record<string, Motion> {
  return {
    // Looks to both sides, a hand on the hip.
    idle2: {
      frames: 48,
      loop: true,
      fade: 0.14,
      // Keys after the spread replace those of stand whole and are not merged: the chest loses its
      // breathing scale here, while legs and weapon arm go on as in stand. First and last keys are
      // equal, so the loop closes without a jerk.
      pose: (t, f) => ({
        ...stand(t),
        chest: { r: track(f, [0, 1], [12, -3], [24, -3], [34, 5], [48, 1]) },
        head: { r: track(f, [0, -1], [10, -13], [22, -12], [32, 11], [42, 10], [48, -1]) },
        armB1: track(f, [0, -6], [8, 34], [40, 34], [48, -6]),
        armB2: track(f, [0, -22], [8, -96], [40, -96], [48, -22]),
      }),
      shows: { eyes: (_, f) => blink(f, 26) },
    },
    // Rocks on its heels.
    jiayuan_idle: {
      frames: 40,
      loop: true,
      fade: 0.16,
      // The feet stay where stand puts them while the hips shift by up to 2.4 times the wave, and
      // the chest leans against them to keep the balance. The arm angles are fixed numbers, so
      // they are the same for every weapon kind.
      pose: (t) => {
        const sway = wave(t);
        return {
          ...stand(t),
          hips: { x: sway * 2.4, y: 1 + Math.abs(sway) * 0.8, r: sway * 1.6 },
          chest: { r: 1 - sway * 2.6 },
          head: { r: -1 + wave(t, -0.1) * 4 },
          armF1: 20 + sway * 5,
          armF2: -18,
          armB1: -16 + sway * 5,
          armB2: -14,
        };
      },
      shows: { eyes: (_, f) => blink(f, 12) },
    },
    // Waves a hand over its head.
    jiayuan_happy: {
      frames: 36,
      fade: 0.1,
      // The upper arm stays raised from 6 to 30 while the forearm swings between about -30 and 22
      // every four frames, which makes the wave.
      pose: (t, f) => ({
        ...stand(t),
        hips: { y: 1 - Math.abs(wave(t * 1.5)) * 5 },
        chest: { r: track(f, [0, 1], [6, -5], [30, -5], [36, 1]) },
        head: { r: track(f, [0, -1], [6, 7], [30, 6], [36, -1]) },
        armB1: track(f, [0, -6], [6, -152, 'over'], [30, -150], [36, -6]),
        armB2: track(f, [0, -22], [7, -30], [11, 22], [15, -30], [19, 22], [23, -30], [27, 20], [36, -22]),
      }),
      shows: { eyes: (_, f) => (f > 4 && f < 31 ? 1 : 0), mouth: (_, f) => (f > 4 && f < 31 ? 1 : 0) },
    },
    // Starts, hops, and laughs about it.
    jiayuan_click: {
      frames: 32,
      fade: 0.05,
      pose: (t, f) => {
        const jump = track(f, [0, 0], [3, 5], [8, -17, 'out'], [13, 3, 'in'], [17, 0]);
        // As in win, a crouch must not push the feet into the ground, so only negative values lift
        // them: -17 at frame 8 raises them by 15.3 and 18.7.
        const air = Math.min(0, jump);
        return {
          ...stand(t),
          hips: { y: 1 + jump },
          chest: { r: track(f, [0, 1], [8, -9], [16, 5], [24, 3], [32, 1]) },
          head: { r: track(f, [0, -1], [8, -12], [16, 8], [20, 3], [24, 8], [32, -1]) },
          armF1: track(f, [0, 16], [7, -58, 'over'], [15, -34], [26, -34], [32, 16]),
          armF2: track(f, [0, -34], [7, -70], [15, -112], [26, -112], [32, -34]),
          armB1: track(f, [0, -6], [7, -76, 'over'], [15, -20], [32, -6]),
          armB2: track(f, [0, -22], [7, -58], [15, -70], [32, -22]),
          legF: { x: -3, y: air * 0.9, r: air * -1.2 },
          legB: { x: 3, y: air * 1.1, r: air * -1.8 },
        };
      },
      shows: { eyes: (_, f) => (f < 10 ? 0 : f < 28 ? 1 : 0), mouth: (_, f) => (f > 1 && f < 28 ? 1 : 0) },
    },
  };
}

/** A person with its weapon, ready to be built. */
export function person(look: Person): Actor {
  const art = drawHuman(look);
  const arms = drawWeapon(look.weapon);
  // A stiff part on a single bone. The order of names matters, since shows picks the drawings by
  // index, and each must be a key of what drawHuman returned; the assertion does not check that
  // when running.
  const pinned = (slot: string, bone: string, ...names: string[]): Part => ({
    slot,
    bones: [bone],
    art: Object.fromEntries(names.map((name) => [name, art[name]!])),
  });
  // A part spread over several bones so that it can bend, with one drawing that has the slot's own
  // name.
  const bending = (slot: string, ...bones: string[]): Part => ({ slot, bones, art: { [slot]: art[slot]! } });
  // Listed from the back of the figure to the front: the weapon comes before armF, so that the
  // hand lies over the grip. Cape and tail are added only if they were drawn, and the false
  // entries this leaves are filtered out below. Long back hair bends along its chain, while other
  // styles sit stiffly on the head in the same slot.
  const parts: (Part | false)[] = [
    { slot: 'aura', bones: ['aura'], art: { aura: arms.aura }, hidden: true, glow: true },
    'cape' in art && bending('cape', 'cape1', 'cape2', 'cape3'),
    'tail' in art && bending('tail', 'tail1', 'tail2', 'tail3'),
    look.hairStyle === 'long' ? bending('hairBack', 'hair1', 'hair2', 'hair3') : pinned('hairBack', 'head', 'hairBack'),
    bending('armB', 'armB1', 'armB2', 'handB'),
    bending('legB', 'legB1', 'legB2', 'footB'),
    bending('legF', 'legF1', 'legF2', 'footF'),
    pinned('neck', 'chest', 'neck'),
    pinned('torso', 'chest', 'torso'),
    bending('skirt', 'skirt1', 'skirt2'),
    { slot: 'jian1', bones: ['weapon'], art: { jian1: arms.weapon } },
    pinned('face', 'head', 'face'),
    pinned('eyes', 'head', 'eyes', 'eyesShut', 'eyesHurt'),
    pinned('mouth', 'head', 'mouth', 'mouthOpen'),
    pinned('hair', 'head', 'hair'),
    bending('armF', 'armF1', 'armF2', 'handF'),
    { slot: 'arc', bones: ['flight'], art: { arc: arms.arc }, hidden: true, glow: true },
  ];
  // The limbs legF and legB are what most poses move: they give a foot's place, and the three
  // named bones follow. Entries under also are further names for motions, and each must point to a
  // key of the table that motions returns.
  return {
    name: look.name,
    density: 2,
    bones: BONES,
    chains: CHAINS,
    limbs: {
      legF: { bones: ['legF1', 'legF2', 'footF'], bend: 1 },
      legB: { bones: ['legB1', 'legB2', 'footB'], bend: 1 },
    },
    parts: parts.filter((part) => part !== false),
    motions: motions(look),
    also: {
      attack1: 'attack',
      attack_violent: 'attack3',
      attack_idle: 'idle',
      run: 'walk2',
      jiayuan_walk: 'walk',
      magic: 'skill',
      hit: 'stuck',
      stand: 'idle',
    },
  };
}
