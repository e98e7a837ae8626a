/** A joint: what hangs on it turns round this point. Figure pixels, the ground at 0, upwards below 0. */
export interface Bone {
  readonly parent?: string;
  readonly at: readonly [x: number, y: number];
  /** End of the last bone of a chain that swings. */
  readonly tip?: readonly [x: number, y: number];
}

/** One drawing of an actor. With several bones it bends along them. */
export interface Part {
  readonly slot: string;
  readonly bones: readonly string[];
  /** Drawings by name; the first one shows until a motion asks for another. */
  readonly art: Readonly<Record<string, string>>;
  readonly hidden?: boolean;
  readonly glow?: boolean;
}

/** Hair, cloth and tails: they swing after what they hang on. */
export interface Chain {
  readonly bones: readonly string[];
  /** How strongly it is drawn back to its rest, 0..1. */
  readonly pull: number;
  /** How much of its swing is left after a thirtieth of a second, 0..1. */
  readonly swing: number;
  readonly limit?: number;
}

/** Two bones that reach for a point with the end of the third. `bend` 1 moves the middle joint forward. */
export interface Limb {
  readonly bones: readonly [upper: string, lower: string, end: string];
  readonly bend: 1 | -1;
}

/** Degrees, or more than a turn; below 0 swings what hangs down forward. */
export type Turn = number | { r?: number; x?: number; y?: number; sx?: number; sy?: number };

/** Turns by bone; limbs by name with the point they reach for, from its rest, and the end's own angle. */
export type Pose = Readonly<Record<string, Turn>>;

export interface Motion {
  /** Thirtieths of a second. */
  readonly frames: number;
  readonly loop?: boolean;
  /** Seconds in which the pose before melts into this one. */
  readonly fade?: number;
  /** `t` runs from 0 to 1. */
  pose(t: number, frame: number): Pose;
  /** Which drawing a slot shows: its place in the part's list, -1 for none. */
  readonly shows?: Readonly<Record<string, (t: number, frame: number) => number>>;
  /** How much of a slot is seen, 0..1. */
  readonly seen?: Readonly<Record<string, (t: number, frame: number) => number>>;
}

export interface Actor {
  /** Style under which it is loaded. */
  readonly name: string;
  /** Size on the stage; 1 for a drawing in its own size. */
  readonly scale?: number;
  /** Where its ground is, on the stage. */
  readonly offset?: readonly [x: number, y: number];
  /** Pixels of the atlas for one figure pixel. */
  readonly density: number;
  readonly bones: Readonly<Record<string, Bone>>;
  /** Back to front. */
  readonly parts: readonly Part[];
  readonly chains?: readonly Chain[];
  readonly limbs?: Readonly<Record<string, Limb>>;
  /** The first one is the default. */
  readonly motions: Readonly<Record<string, Motion>>;
  /** Further names of motions. */
  readonly also?: Readonly<Record<string, string>>;
}

export const TAU = Math.PI * 2;
export const wave = (t: number, shift = 0): number => Math.sin((t + shift) * TAU);
const clamp = (value: number): number => Math.max(0, Math.min(1, value));

/** How a value goes to the next key: softly, speeding up, slowing down, past it and back, or evenly. */
export type Ease = 'soft' | 'in' | 'out' | 'over' | 'even';

const EASES: Readonly<Record<Ease, (t: number) => number>> = {
  soft: (t) => t * t * (3 - 2 * t),
  in: (t) => t * t * t,
  out: (t) => 1 - (1 - t) ** 3,
  over: (t) => 1 + 2.2 * (t - 1) ** 3 + 1.2 * (t - 1) ** 2,
  even: (t) => t,
};

export type Key = readonly [frame: number, value: number, ease?: Ease];

/** A value by frame from its keys; the ease belongs to the way that leads to its key. */
export function track(frame: number, ...keys: readonly Key[]): number {
  let before = keys[0]!;
  for (const key of keys) {
    if (frame <= key[0]) {
      const span = key[0] - before[0];
      const t = span ? clamp((frame - before[0]) / span) : 1;
      return before[1] + (key[1] - before[1]) * EASES[key[2] ?? 'soft'](t);
    }
    before = key;
  }
  return before[1];
}

/** A foot that walks: on the ground in the first half, through the air in the second. */
export function step(t: number, stride: number, lift: number): { x: number; y: number; r: number } {
  const phase = ((t % 1) + 1) % 1;
  if (phase < 0.5) {
    const q = phase * 2;
    return { x: stride * (0.5 - q), y: 0, r: track(q, [0, -16], [0.22, 0, 'out'], [0.7, 0], [1, 26, 'in']) };
  }
  const q = (phase - 0.5) * 2;
  return {
    x: stride * (EASES.soft(q) - 0.5),
    y: -lift * Math.sin(q * Math.PI) ** 0.9,
    r: track(q, [0, 26], [0.35, 34, 'out'], [1, -16]),
  };
}
