/*
 * Builds the large portrait of a figure as an actor: named drawings, a skeleton, swinging chains
 * and three motions. The head is the small figure's own drawing enlarged, while body and arms are
 * painted at full size, so head joints have to go through the same enlargement to meet their art.
 * Drawings are made first and collected by name; the parts then look them up by those names and
 * tie them to bones. Motions refer to the same bone and slot names, so a rename has to be made in
 * all of these places.
 */
import { drawArms } from './body/arms';
import { coat } from './body/coat';
import type { Portrait } from './body/kit';
import { knight } from './body/knight';
import { lady } from './body/lady';
import { drawHuman } from './human';
import { Ink } from './ink';
import type { Actor, Bone, Motion, Part, Pose } from './rig';
import { track, wave } from './rig';

export type { Portrait };

/** The head is that of the small figure, grown. */
const HEAD = { scale: 3.7, x: -6, y: -538 } as const;
/**
 * Scaling acts before the shift, exactly as in `inHead`; if the two differed, hair and tail would
 * turn round points beside their drawing. Missing art gives an empty string.
 */
const grown = (art: string | undefined): string =>
  art ? `<g transform="translate(${HEAD.x} ${HEAD.y}) scale(${HEAD.scale})">${art}</g>` : '';
/**
 * Turns a point of the small head into portrait pixels: (0, -122) becomes x = -6 and y = -538 -
 * 122 * 3.7 = -989.4.
 */
const inHead = (x: number, y: number): readonly [number, number] => [HEAD.x + x * HEAD.scale, HEAD.y + y * HEAD.scale];

/**
 * Positions are absolute figure pixels, not offsets from the parent: the waist at -640 sits 80
 * above the hips at -560. Parents stand before their children.
 */
const BONES: Readonly<Record<string, Bone>> = {
  root: { at: [0, 0] },
  hips: { parent: 'root', at: [0, -560] },
  waist: { parent: 'hips', at: [0, -640] },
  chest: { parent: 'waist', at: [4, -760] },
  head: { parent: 'chest', at: [8, -890] },
  armF1: { parent: 'chest', at: [-122, -822] },
  armF2: { parent: 'armF1', at: [-196, -712], tip: [-170, -600] },
  armB1: { parent: 'chest', at: [122, -820] },
  armB2: { parent: 'armB1', at: [204, -706], tip: [150, -610] },
  skirt1: { parent: 'hips', at: [0, -590] },
  skirt2: { parent: 'skirt1', at: [0, -400] },
  skirt3: { parent: 'skirt2', at: [0, -230], tip: [0, -60] },
  cape1: { parent: 'chest', at: [0, -830] },
  cape2: { parent: 'cape1', at: [-10, -580] },
  cape3: { parent: 'cape2', at: [-16, -330], tip: [-20, -80] },
  hair1: { parent: 'head', at: inHead(0, -122) },
  hair2: { parent: 'hair1', at: inHead(0, -98) },
  hair3: { parent: 'hair2', at: inHead(0, -78), tip: inHead(0, -58) },
  tail1: { parent: 'head', at: inHead(-25, -150) },
  tail2: { parent: 'tail1', at: inHead(-42, -134) },
  tail3: { parent: 'tail2', at: inHead(-43, -106), tip: inHead(-46, -74) },
};

export function drawPortrait(look: Portrait): Record<string, string> {
  const head = drawHuman(look, 0.62);
  const parts: Record<string, string> = {};
  for (const name of ['face', 'eyes', 'eyesShut', 'mouth', 'mouthOpen', 'hair', 'hairBack', 'tail']) {
    // An absent drawing leaves no key at all, which is what the test for `art.tail` in `portrait`
    // relies on.
    if (head[name]) parts[name] = grown(head[name]);
  }
  // Handed to the body and arm painters as their only way to deliver art. Each call gets a fresh
  // `Ink`, so no strokes carry over between parts, and painting a name twice keeps the later
  // drawing.
  const part = (name: string, paint: (ink: Ink) => void): void => {
    const ink = new Ink(3, 2.3);
    paint(ink);
    parts[name] = ink.toString();
  };
  // `female` is tested first, so a female look with the knight outfit still gets `lady`.
  const body = look.female ? lady : look.outfit === 'knight' ? knight : coat;
  body(look, part);
  drawArms(look, part);
  return parts;
}

function motions(): Record<string, Motion> {
  // Gives 1, the place of `eyesShut` in the eyes part, on frames 79 to 82 of every 110. Idle lasts
  // 150 frames and so blinks once per loop; talk adds 40 and blinks on its frames 39 to 42.
  const blink = (f: number) => (f % 110 > 78 && f % 110 < 83 ? 1 : 0);
  // Every wave runs a whole number of cycles while `t` goes from 0 to 1, so the loop closes
  // without a jump. The chest moves at double speed, two breaths per loop; negative shifts make
  // head and hair follow late.
  const breathe = (t: number): Pose => ({
    hips: { x: wave(t) * 2.4 },
    waist: { sx: 1 + wave(t, 0.1) * 0.004 },
    chest: { y: -2 - wave(t * 2) * 3.4, sy: 1 + wave(t * 2) * 0.007, r: wave(t) * 0.5 },
    head: { r: wave(t, -0.1) * 1.2, y: -wave(t * 2, -0.08) * 1.6 },
    armF1: { r: wave(t * 2, -0.1) * -0.7 },
    armB1: { r: wave(t * 2, -0.1) * 1.2 },
    skirt1: wave(t, 0.1) * 0.7,
    cape1: wave(t, 0.2) * 1.4,
    cape2: wave(t, 0.05) * 1.8,
    hair1: wave(t, -0.2) * 0.9,
    hair2: wave(t, -0.3) * 1.6,
    tail1: wave(t, -0.2) * 2,
  });
  // Each entry holds for three frames, so the pattern lasts 36 frames and fits twice into the 72
  // of talk. Frame 4 reads entry 1 and opens the mouth; frame 10 reads entry 3 and closes it.
  const chatter = (f: number): number => [0, 1, 1, 0, 1, 0, 0, 1, 1, 1, 0, 0][Math.floor(f / 3) % 12]!;
  return {
    idle: { frames: 150, loop: true, fade: 0.3, pose: breathe, shows: { eyes: (_, f) => blink(f) } },
    talk: {
      frames: 72,
      loop: true,
      fade: 0.2,
      // Later entries replace a bone's whole turn instead of adding to it: the chest loses the
      // `sy` swell it has in `breathe`. Breathing also runs about twice as fast here, since `t`
      // covers 72 frames instead of 150.
      pose: (t) => ({
        ...breathe(t),
        head: { r: wave(t * 2) * 2.2 + wave(t * 3) * 0.8, y: wave(t * 4) * 2 },
        armB2: wave(t * 2, 0.1) * 4,
        chest: { r: wave(t) * 1, y: -wave(t * 2) * 3 },
      }),
      shows: { mouth: (_, f) => (f < 72 ? chatter(f) : 0), eyes: (_, f) => blink(f + 40) },
    },
    click_1: {
      frames: 66,
      fade: 0.2,
      // Each track starts and ends at 0, so the gesture leaves nothing behind on its last frame.
      // Keys at frame 66 have to move along with `frames`.
      pose: (t, f) => ({
        ...breathe(t),
        hips: { y: track(f, [0, 0], [6, 10], [12, -12, 'out'], [19, 0], [66, 0]) },
        chest: { r: track(f, [0, 0], [8, 3], [16, -3], [50, -2], [66, 0]) },
        head: {
          r: track(f, [0, 0], [7, 4], [16, -9, 'over'], [30, 5], [44, -6], [66, 0]),
          y: track(f, [0, 0], [7, 6], [14, -6], [66, 0]),
        },
        armB1: track(f, [0, 0], [16, -14, 'over'], [48, -10], [66, 0]),
        armB2: track(f, [0, 0], [18, 16], [48, 12], [66, 0]),
      }),
      shows: { eyes: (_, f) => (f > 12 && f < 52 ? 1 : 0), mouth: (_, f) => (f > 10 && f < 54 ? 1 : 0) },
    },
  };
}

/** A large picture, ready to be built. */
export function portrait(look: Portrait): Actor {
  const art = drawPortrait(look);
  // Ties a slot to one bone without bending. The order of `names` matters, because `shows` picks
  // by place: with `eyes`, `eyesShut`, 0 is open and 1 is shut. The `!` only quiets the type
  // check, so each name must already be in `art`.
  const pinned = (slot: string, bone: string, ...names: string[]): Part => ({
    slot,
    bones: [bone],
    art: Object.fromEntries(names.map((name) => [name, art[name]!])),
  });
  // One drawing bent along several bones, listed from the fixed end outwards; the slot name
  // doubles as the drawing's name.
  const bending = (slot: string, ...bones: string[]): Part => ({ slot, bones, art: { [slot]: art[slot]! } });
  return {
    name: look.name,
    density: 1,
    bones: BONES,
    chains: [
      { bones: ['hair1', 'hair2', 'hair3'], pull: 0.2, swing: 0.8, limit: 14 },
      { bones: ['cape1', 'cape2', 'cape3'], pull: 0.1, swing: 0.86, limit: 16 },
      { bones: ['skirt1', 'skirt2', 'skirt3'], pull: 0.2, swing: 0.8, limit: 8 },
      { bones: ['tail1', 'tail2', 'tail3'], pull: 0.16, swing: 0.84, limit: 20 },
    ],
    parts: [
      bending('cape', 'cape1', 'cape2', 'cape3'),
      ...(art.tail ? [bending('tail', 'tail1', 'tail2', 'tail3')] : []),
      look.hairStyle === 'long'
        ? bending('hairBack', 'hair1', 'hair2', 'hair3')
        : pinned('hairBack', 'head', 'hairBack'),
      pinned('legs', 'root', 'legs'),
      bending('torso', 'hips', 'waist', 'chest'),
      bending('skirt', 'skirt1', 'skirt2', 'skirt3'),
      bending('armB', 'armB1', 'armB2'),
      pinned('face', 'head', 'face'),
      pinned('eyes', 'head', 'eyes', 'eyesShut'),
      pinned('mouth', 'head', 'mouth', 'mouthOpen'),
      pinned('hair', 'head', 'hair'),
      pinned('arms', 'root', 'arms'),
      bending('armF', 'armF1', 'armF2'),
    ],
    motions: motions(),
    also: { stand: 'idle', win: 'click_1', open: 'click_1', fall: 'click_1' },
  };
}
