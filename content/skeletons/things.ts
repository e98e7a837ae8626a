/*
 * Makes the actors for dungeon events and for some single screens out of props and people that are
 * described by a few colours. The helpers take a finished prop and rearrange its motions and the
 * second names in also, without changing its drawings. Motions are reached by name, so a second
 * name has to point at a motion that the actor really has.
 */
import { person } from './kit/person';
import { prop } from './kit/prop';
import { type Actor, type Motion, track, wave } from './kit/rig';

const STONE = '#8a90a4';
const GOLD = '#e9b64a';

/** Light that comes and goes once. */
function burst(name: string, light: string): Actor {
  const actor = prop({ name, kind: 'sigil', color: STONE, trim: GOLD, light });
  // The prop's open motion becomes idle and is the only one left. The second names are replaced as
  // a whole, since the old ones could point at motions that are gone. This relies on a sigil
  // having an open motion.
  return { ...actor, motions: { idle: actor.motions.open! }, also: { newAnimation: 'idle' } };
}

/** A way that opens before somebody steps out of it. */
function door(name: string): Actor {
  const actor = prop({ name, kind: 'portal', color: STONE, trim: GOLD, light: '#6ac8ff' });
  // Size of the whole portal by frame: 0 at the start, full at 12, held until 45 and back to 0 at
  // 54. The last key equals the length of the motion, so nothing is left standing when it ends.
  const grow = (f: number) => track(f, [0, 0], [12, 1, 'over'], [45, 1], [54, 0, 'in']);
  return {
    ...actor,
    motions: {
      ...actor.motions,
      jiayuan_appear: {
        frames: 54,
        // Scaling the root takes all that hangs on it along. On top of that the moving part rocks,
        // and the glow turns 3 degrees a frame, 162 by the end.
        pose: (t, f) => ({ root: { sx: grow(f), sy: grow(f) }, moving: { r: wave(t * 2) * 8 }, glow: { r: f * 3 } }),
        shows: { glow: () => 0 },
        seen: { glow: () => 0.7 },
      },
    },
  };
}

/** The thing of a dungeon event: it answers a touch, and stays as it was left. */
function touched(actor: Actor): Actor {
  // These names come after the prop's own and win over them. A call for stand, stand2 or chufa
  // gets the open motion and die gets idle2, so the prop has to own both.
  return { ...actor, also: { ...actor.also, stand: 'open', stand2: 'open', chufa: 'open', die: 'idle2' } };
}

/** The portal to the next floor: an empty arch until it opens. */
function gate(name: string, light: string): Actor {
  const actor = prop({ name, kind: 'portal', color: STONE, trim: GOLD, light, scale: 1.25 });
  // One builder serves opening and closing: share gives the size of the moving part at a frame.
  // The number of frames should equal the last key of the track inside share, 24 for chufa and 18
  // for dead, or the movement would be cut short or stand still at its end.
  const opening = (share: (frame: number) => number, frames: number): Motion => ({
    frames,
    // Only the moving part changes size, so the arch around it stays as it is. The sine below
    // brings the light in and out again: in the 24 frames of chufa it peaks at 0.9 on frame 12 and
    // is dark at both ends.
    pose: (_, f) => ({ moving: { sx: share(f), sy: share(f) }, glow: { r: f * 4 } }),
    shows: { glow: () => 0 },
    seen: { glow: (t) => Math.sin(t * Math.PI) * 0.9 },
  });
  // The gate gets a real motion called idle3 below, so the second name idle3 is taken out to keep
  // the two from clashing. The other second names stay, and a prop without any gives an empty
  // object.
  const { idle3: _, ...also } = actor.also ?? {};
  return {
    ...actor,
    motions: {
      ...actor.motions,
      idle: {
        frames: 60,
        loop: true,
        // The portal is kept at about 0.14 of its width and 0.12 of its height. The motion chufa
        // starts at 0.12, close to this, so the opening does not begin with a jump. The prop's own
        // idle lives on as idle3.
        pose: (t) => ({ moving: { sx: 0.14 + wave(t) * 0.03, sy: 0.12 + wave(t) * 0.03 } }),
      },
      idle3: actor.motions.idle!,
      chufa: opening((f) => track(f, [0, 0.12], [20, 1, 'over'], [24, 1]), 24),
      dead: opening((f) => track(f, [0, 1], [5, 1.1], [18, 0.02, 'in']), 18),
    },
    also,
  };
}

/** What the events of a dungeon look like: things to open, touch or fear, and those who trade. */
export default [
  prop({ name: '60001', kind: 'chest', color: '#9a5a34', trim: GOLD, light: '#ffe07a' }),
  touched(prop({ name: '60002', kind: 'altar', color: STONE, trim: GOLD, light: '#8ac8ff' })),
  touched(prop({ name: '60003', kind: 'spring', color: STONE, trim: '#6ab05a', light: '#7ae0ff' })),
  touched(prop({ name: '60004', kind: 'well', color: STONE, trim: '#a8485a', light: '#7ae0ff' })),
  person({
    name: '60005',
    hair: '#a8703c',
    hairStyle: 'bob',
    eyes: '#5a8a3a',
    outfit: 'ranger',
    cloth: '#b8843a',
    under: '#f0e4c8',
    trim: GOLD,
    leather: '#7a5030',
    crown: 'hat',
    weapon: { kind: 'staff', blade: '#cfdcec', trim: GOLD, light: '#ffd86a' },
  }),
  person({
    name: '60006',
    hair: '#3a2c30',
    hairStyle: 'swept',
    eyes: '#5a8a3a',
    outfit: 'ranger',
    cloth: '#6a2c4a',
    under: '#e8d8b8',
    trim: GOLD,
    leather: '#3a2c34',
    weapon: { kind: 'dagger', blade: '#cfdcec', trim: GOLD, light: '#ffd86a' },
  }),
  person({
    name: '60007',
    skin: '#b8a0c8',
    hair: '#3a3050',
    hairStyle: 'swept',
    eyes: '#ff5a8a',
    outfit: 'robe',
    cloth: '#2c2440',
    under: '#7a2c4a',
    trim: '#a88ad0',
    leather: '#2c2030',
    crown: 'horns',
    weapon: { kind: 'dagger', blade: '#c0a8e0', trim: '#a88ad0', light: '#c05aff' },
  }),
  gate('60008', '#7a8aff'),
  touched(prop({ name: '60009', kind: 'oracle', color: '#5a3a7a', trim: GOLD, light: '#d08aff' })),
  touched(prop({ name: '90011', kind: 'oracle', color: '#5a3a7a', trim: GOLD, light: '#d08aff' })),
  prop({ name: '60010', kind: 'trap', color: '#5a6074', trim: '#c85a3a', light: '#ff6a4a' }),
  prop({ name: '60011', kind: 'chest', color: '#4a5a8a', trim: '#c8d4e8', light: '#8ad8ff' }),
  touched(prop({ name: '60211', kind: 'altar', color: '#6a7a6a', trim: '#8ac86a', light: '#9aff8a' })),
  touched(prop({ name: '60212', kind: 'altar', color: '#5a4a5a', trim: '#c83a4a', light: '#ff5a6a' })),
  prop({ name: '100101', kind: 'chest', color: '#a83a4a', trim: GOLD, light: '#fff0a0', scale: 1.3 }),
  prop({ name: '81012', kind: 'chest', color: '#2c6a8a', trim: '#c8e8f4', light: '#9af4ff', scale: 1.3 }),
  prop({ name: '81014', kind: 'chest', color: '#5a3aa0', trim: '#7ae8f0', light: '#d0a0ff', scale: 1.3 }),
  touched(prop({ name: '60012', kind: 'statue', color: '#c8ccdc', trim: GOLD, light: '#ffe9a0' })),
  touched(prop({ name: '90001', kind: 'bell', color: '#7a4a34', trim: GOLD, light: '#ffe07a' })),
  touched(prop({ name: '90002', kind: 'tomb', color: STONE, trim: '#6ab05a', light: '#9affe0' })),
  touched(prop({ name: '90004', kind: 'egg', color: '#f4ead2', trim: '#a8783c', light: '#6ad0c0' })),
  touched(prop({ name: '90008', kind: 'altar', color: '#3a2c48', trim: '#c83a4a', light: '#ff3a7a' })),
  touched(prop({ name: '90009', kind: 'purse', color: '#6a4a8a', trim: GOLD, light: '#ffe07a' })),
  // What single screens show.
  burst('10003', '#c05aff'),
  burst('10007', '#ffc85a'),
  prop({ name: '20002', kind: 'dummy', color: '#8a5a3a', trim: '#b83a3a', light: '#e0483a', density: 3 }),
  prop({ name: '40087', kind: 'oracle', color: '#3a5a8a', trim: GOLD, light: '#8ad8ff' }),
  prop({ name: '81002_1', kind: 'chest', color: '#5a3a8a', trim: GOLD, light: '#ffe07a', density: 4 }),
  touched(prop({ name: '90005', kind: 'spring', color: STONE, trim: '#6ab05a', light: '#8aff9a' })),
  touched(prop({ name: '90006', kind: 'spring', color: STONE, trim: GOLD, light: '#7ad0ff' })),
  touched(prop({ name: '90007', kind: 'spring', color: STONE, trim: '#a86ad0', light: '#e0a0ff' })),
  prop({ name: '255018', kind: 'heart', color: '#f0486a', trim: '#ffc0d0', light: '#ff7a9a', density: 4 }),
  door('260104'),
  prop({ name: '3000001', kind: 'anvil', color: '#8a5a34', trim: GOLD, light: '#ffb04a', scale: 1.9, density: 1.75 }),
];
