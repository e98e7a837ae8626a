/*
 * Builds a chest that can turn out to be a mimic, and two slimes that carry loot. The chest has
 * one skeleton for both roles: the mouth, face and tongue of the mimic are hidden parts that
 * single motions bring out through shows, timed to the turn of the lid. The slimes keep what slime
 * gives them and gain drawn parts and two motions.
 */
import { drawProp } from './kit/body/prop';
import { CREATURE_NAMES } from './kit/creatureNames';
import { Ink, lock, outline, oval } from './kit/ink';
import { type Actor, type Motion, type Pose, track, wave } from './kit/rig';
import { slime } from './kit/slime';

const GOLD = '#e9b64a';
const IVORY = '#fff4e0';
/**
 * The lid's turn in degrees while the mimic is awake. The hinge is at the left end, so negative
 * turns lift the lid: 0 is shut and -64 is wide open.
 */
const AJAR = -30;

const drawn = (paint: (ink: Ink) => unknown): string => {
  const ink = new Ink();
  paint(ink);
  return String(ink);
};

/**
 * Heights grow downwards, so a tip with the smaller number points up: the maw's teeth go from -36
 * up to -52, those of the face from -31 down to -15.
 */
function teeth(ink: Ink, root: number, tip: number, places: readonly number[]): void {
  for (const x of places) ink.shape(lock(x, root, x + 1, tip, 10), IVORY, { shade: 1.6, width: 1.1 });
}

function coins(ink: Ink, places: readonly (readonly [number, number])[]): void {
  for (const [x, y] of places) ink.shape(oval(x, y, 8, 5.5, x), '#ffd24a', { shade: 1.6, width: 1 });
}

/** A chest, and the mimic that looks like one until it is opened: the motions ending in 01 are the chest's. */
function chest(name: string): Actor {
  const art = drawProp({ name, kind: 'chest', color: '#9a5a34', trim: GOLD, light: '#ffe07a' });
  // The maw belongs to the box and stays in place when the lid lifts, while the face, with the
  // upper teeth and the eyes, rides on the lid. The two rows stand at different x, so the teeth do
  // not meet tip to tip.
  const maw = drawn((ink) => {
    ink.shape(outline('-40 -36 .6, -20 -52, 28 -72, 36 -54, 42 -34 .6'), '#5a1428', { shade: 6, width: 0 });
    teeth(ink, -36, -52, [-14, -1, 12, 25, 37]);
  });
  const face = drawn((ink) => {
    teeth(ink, -31, -15, [-10, 17, 29, 41]);
    for (const x of [-8, 17]) {
      ink.shape(outline(`${x - 8} -60 .8, ${x + 9} -55 .8, ${x + 4} -47, ${x - 6} -49`), '#ffe84a', { shade: 1 });
      ink.fill(oval(x + 1, -53, 1.8, 4), '#3a0a18');
    }
  });
  const tongue = drawn((ink) =>
    ink.shape(outline('6 -42, 34 -47, 56 -38, 62 -16, 53 -10, 47 -28, 30 -35'), '#e8507a', { shade: 3 }),
  );
  // biome-ignore format: one heap
  const hoard = drawn((ink) => coins(ink, [[0, -50], [14, -51], [-12, -44], [26, -45], [8, -44], [-24, -39], [-6, -38], [18, -39], [33, -38]]));

  // These parts are hidden by default, so a motion that leaves them out shows a plain chest.
  const alive = { maw: () => 0, face: () => 0, tongue: () => 0 };
  // The lid starts at or near AJAR in these motions, so they can follow one another. In attack it
  // goes from -30 to -48 at frame 7 and snaps to -22 at frame 10, just when the box has leapt 56
  // forward.
  const mimic = (frames: number, pose: Motion['pose'], loop = false): Motion => ({
    frames,
    loop,
    fade: 0.08,
    pose,
    shows: alive,
  });
  // Math.max keeps only the upward half of the wave, so the box hops but never sinks into the
  // ground.
  const pant = (t: number): Pose => ({
    box: { sy: 1 + wave(t) * 0.04, y: -Math.max(0, wave(t)) * 4 },
    lid: AJAR + wave(t, 0.1) * 6,
    tongue: wave(t, -0.15) * 8,
  });
  // Hidden up to frame 9 and shown from frame 10. The lid starts to rise at frame 9, so nothing
  // gives the mimic away while the box still shakes.
  const revealed = (_: number, f: number) => (f < 10 ? -1 : 0);
  // The parts run from back to front, with the lid over the hoard and the maw. In also, the names
  // after CREATURE_NAMES win over it: idle and stand mean the shut chest, walk and run the waking
  // mimic.
  return {
    name,
    density: 2,
    scale: 1.15,
    bones: {
      root: { at: [0, 0] },
      box: { parent: 'root', at: [0, 0] },
      lid: { parent: 'box', at: [-42, -36] },
      tongue: { parent: 'box', at: [10, -40] },
      glow: { parent: 'root', at: [2, -54] },
    },
    parts: [
      { slot: 'glow', bones: ['glow'], art: { glow: art.glow }, hidden: true, glow: true },
      { slot: 'base', bones: ['box'], art: { base: art.base } },
      { slot: 'hoard', bones: ['box'], art: { hoard }, hidden: true },
      { slot: 'maw', bones: ['box'], art: { maw }, hidden: true },
      { slot: 'tongue', bones: ['tongue'], art: { tongue }, hidden: true },
      { slot: 'lid', bones: ['lid'], art: { lid: art.moving } },
      { slot: 'face', bones: ['lid'], art: { face }, hidden: true },
    ],
    motions: {
      idle01: {
        frames: 60,
        loop: true,
        pose: (t) => ({ glow: t * 90 }),
        shows: { glow: () => 0 },
        seen: { glow: (t) => 0.25 + wave(t) * 0.1 },
      },
      open01: {
        frames: 30,
        // The lid first presses down by 4 degrees, then flies up to -64 by frame 12. The hoard
        // appears at frame 7, when the lid is already on its way.
        pose: (_, f) => ({ lid: track(f, [0, 0], [4, 4], [12, -64, 'over'], [30, -64]), glow: f * 3 }),
        shows: { glow: () => 0, hoard: (_, f) => (f < 7 ? -1 : 0) },
        seen: { glow: (_, f) => track(f, [0, 0.25], [12, 1], [30, 0.7]) },
      },
      open02: {
        frames: 30,
        // The box shakes for ten frames, leaps to -40 at frame 16 and lands at 23. The lid comes
        // to rest at AJAR, where idle02 takes over.
        pose: (_, f) => ({
          box: { r: f < 10 ? wave(f / 4) * 5 : 0, y: track(f, [10, 0], [16, -40, 'out'], [23, 0, 'in']) },
          lid: track(f, [9, 0], [14, -48, 'out'], [30, AJAR]),
        }),
        shows: { maw: revealed, face: revealed, tongue: revealed },
      },
      idle02: mimic(24, pant, true),
      attack: mimic(24, (_, f) => ({
        box: { x: track(f, [0, 0], [5, -12], [10, 56, 'in'], [24, 0]), y: track(f, [5, 0], [8, -22], [11, 0]) },
        lid: track(f, [0, AJAR], [7, -48], [10, -22, 'in'], [24, AJAR]),
      })),
      stuck: mimic(14, (_, f) => ({ box: { r: track(f, [0, 0], [3, -12, 'out'], [14, 0]) }, lid: AJAR })),
      // Either kind ends as an empty box.
      dead: { frames: 20, pose: (_, f) => ({ lid: track(f, [0, -56], [8, -74, 'out'], [20, -70]) }) },
    },
    also: {
      ...CREATURE_NAMES,
      idle: 'idle01',
      attack_idle: 'idle02',
      walk: 'idle02',
      walk2: 'idle02',
      skill: 'attack',
      run: 'idle02',
      magic: 'attack',
      skill2: 'attack',
      skill3: 'attack',
      stand: 'idle01',
    },
  };
}

/** A masked slime with a sack on its back. It dozes until somebody comes near. */
function thief(name: string, color: string): Actor {
  const actor = slime({ name, color, light: '#e8ffe0', top: 'none', topColor: color, scale: 1.05 });
  // The coins are painted before the sack, which then covers their lower edges so that they seem
  // to stick out of it.
  const sack = drawn((ink) => {
    coins(ink, [
      [-52, -104],
      [-38, -108],
      [-45, -113],
    ]);
    ink.shape(
      outline('-62 -102 .6, -28 -104 .6, -36 -88, -10 -66, -12 -30, -50 -20, -80 -42, -74 -72, -54 -88'),
      '#c89a5a',
      { shade: 8 },
    );
    ink.stroke('-57 -88, -45 -85, -33 -89', '#b83a3a', 4);
    ink.shape(oval(-56, -54, 12), GOLD, { shade: 3, inside: ink.line('-56 -61, -56 -47', '#a8702a', 2.4) });
  });
  const mask = drawn((ink) => {
    ink.shape(lock(-30, -38, -54, -26, 9, 3), '#a83a4a', { shade: 1.5 });
    ink.shape(outline('-33 -46 .6, 2 -49, 34 -45 .6, 39 -27 .6, 4 -25, -37 -31 .6'), '#a83a4a', { shade: 2 });
  });
  const shut = { face: () => 1 };
  // The sack comes first and so lies behind the body; the mask goes just under the last part of
  // the slime. A new order of parts in slime would change what the mask covers.
  return {
    ...actor,
    parts: [
      { slot: 'sack', bones: ['middle'], art: { sack } },
      ...actor.parts.slice(0, -1),
      { slot: 'mask', bones: ['middle'], art: { mask } },
      ...actor.parts.slice(-1),
    ],
    motions: {
      ...actor.motions,
      idle_special: {
        frames: 70,
        loop: true,
        pose: (t) => ({ base: { sx: 1.1, sy: 0.8 + wave(t) * 0.05 } }),
        shows: shut,
      },
      birth: {
        frames: 20,
        // The leap starts from the flattened height of the doze, 0.8, peaks at -56 on frame 7 and
        // lands on 15. The body is squashed to 0.85 at frame 16 and back to its full height at 20.
        pose: (_, f) => ({
          base: {
            y: track(f, [0, 0], [7, -56, 'out'], [15, 0, 'in']),
            sy: track(f, [0, 0.8], [6, 1.25], [16, 0.85], [20, 1]),
          },
        }),
        shows: { face: () => 2 },
      },
    },
  };
}

/** Those who hold the treasure of a dungeon floor. */
export default [chest('61001'), thief('61002', '#7ac86a'), thief('61003', '#b08ae0')];
