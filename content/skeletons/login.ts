/*
 * Builds three actors for one screen: two portraits taken from the first two entries of HEROES,
 * and one skeleton holding three clouds. Each keeps a single looping motion, idle. The order of
 * HEROES matters here, since the heroes are picked by position.
 */
import { dice } from '#content/art/svg';
import { HEROES } from './heroes';
import { Ink } from './kit/ink';
import { portrait } from './kit/portrait';
import { type Actor, wave } from './kit/rig';

/** The living things on the login screen: two heroes, and clouds that drift behind them. */

const [knight, lady] = HEROES;
const SIZE = 0.5;
/** Dense enough for a phone's screen. */
const DENSITY = 1.5;

/**
 * Piles up 26 faint puffs. Each takes six numbers from next() in a fixed order, so an added or
 * moved call changes the puffs after it.
 */
function cloud(seed: number, width: number): string {
  const next = dice(seed);
  const ink = new Ink();
  for (let i = 0; i < 26; i++) {
    const along = next() * 2 - 1;
    // Thickness falls to 0 at both ends and peaks in the middle, so puffs there are taller and sit
    // higher.
    const thick = (1 - along * along) * (0.5 + next() * 0.5);
    const [rx, ry] = [width * (0.08 + next() * 0.1), 18 + thick * 46 + next() * 20];
    ink.raw(ink.haze(along * width * 0.42, next() * 60 - 30 - thick * 26, rx, ry, '#c8d2ff', 0.04 + next() * 0.1));
  }
  return ink.toString();
}

const CLOUDS = [
  { name: 'far', at: [-360, -240], width: 560, way: 90, phase: 0 },
  { name: 'middle', at: [330, -170], width: 640, way: 130, phase: 0.35 },
  { name: 'near', at: [-40, -30], width: 760, way: 170, phase: 0.7 },
] as const;

const clouds: Actor = {
  name: 'LODING3',
  density: 0.6,
  bones: { root: { at: [0, 0] }, ...Object.fromEntries(CLOUDS.map(({ name, at }) => [name, { parent: 'root', at }])) },
  parts: CLOUDS.map(({ name, width }, i) => ({ slot: name, bones: [name], art: { [name]: cloud(i + 3, width) } })),
  motions: {
    idle: {
      frames: 1200,
      loop: true,
      pose: (t) => Object.fromEntries(CLOUDS.map(({ name, way, phase }) => [name, { x: way * wave(t, phase) }])),
    },
  },
};

/** Each breathes and blinks at a pace of its own. */
function hero(look: (typeof HEROES)[number], name: string, frames: number): Actor {
  // Drops the other motions of the portrait and stretches idle to the given length. With 150 and
  // 186 frames the two heroes fall into step only every 4650 frames.
  const { motions, ...rest } = portrait({ ...look, name });
  return { ...rest, scale: SIZE, density: DENSITY, motions: { idle: { ...motions.idle!, frames } } };
}

export default [hero(knight!, 'LODING1', 150), hero(lady!, 'LODING2', 186), clouds];
