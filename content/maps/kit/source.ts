import type { Ground } from './ground';
import type { Point, Shape } from './shapes';
import type { Thing } from './thing';

/** Ways are several shapes. */
type Shapes = readonly (Shape | readonly Shape[])[];

/** What a map is made of: what lies where, and how it looks. The walk grid follows from the finished picture. */
export interface MapSource {
  seed: number;
  /** Bends and bridges of the road as it is painted, in pixels, from where one arrives to where the map ends. */
  road?: readonly Point[];
  /** What lies at the level where one walks; everything else rises around it, or lies deep below. */
  floor: Shapes;
  /** Roads, squares and other places with a ground of their own. */
  paved?: Shapes;
  /** Water, lava, chasms. */
  pits?: Shapes;
  /** Rocks, islands and walls within the floor. */
  blocks?: Shapes;
  /** Ways over the pits. */
  bridges?: Shapes;
  /** What stands at a certain place. */
  things?: readonly (readonly [thing: Thing, x: number, y: number])[];
  /** What lies about; the first ones get the best places. */
  scatter?: readonly Scatter[];
  /** One is safe here. */
  safe?: boolean;
  /** The floor hangs over the depth. */
  floating?: boolean;
  /** How far natural edges wander, in pixels; 0 for built ones. */
  wander: number;
  look: Look;
}

export interface Scatter {
  things: readonly Thing[];
  /** On the heights, on open ground, at the foot of walls. */
  on: 'top' | 'floor' | 'foot';
  /** Pixels between two of them. */
  gap: number;
  /** The part of the places that is taken, 0..1. */
  share?: number;
  /** They may hide what one walks on. */
  hides?: boolean;
}

export interface Look {
  floor: Ground;
  paved?: Ground;
  /** Planks or stones of bridges. */
  bridge?: Ground;
  /** What lies on the heights. */
  top: Ground;
  /** The faces of cliffs and walls: `y` counts down from the upper rim, `edge` up from the foot. */
  face: Ground;
  pit?: Ground;
  /** Heights of the two steps by which the land rises, and the depth of pits. */
  rise: readonly [first: number, second: number];
  depth?: number;
  /** Lines around things. */
  ink: string;
  /** Colour of what lies in shadow, and how dark that is, 0..1. */
  shadow: string;
  dark: number;
  /** The colour of what no lamp reaches; undefined in daylight. */
  night?: string;
  /** Banks of it lie over everything, thicker beside the ways than on them; `thick` runs to 1. */
  fog?: { color: string; thick: number };
  /** How much darker it is where nobody can walk, 0..1. */
  beyond?: number;
  /** The light that pits throw into the night. */
  shine?: string;
  /** Pixels over which the heights sink into the dark; 0 in daylight. */
  fade?: number;
}
