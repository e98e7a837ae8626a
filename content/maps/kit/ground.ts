import { channels } from '#content/art/moods';
import { at, clouds, type Noise, plates, shared } from './noise';

/** A point of the ground and the colour that it gets, 0..255 each. */
export interface Spot {
  x: number;
  y: number;
  /** Pixels to the edge of the surface it lies on. */
  edge: number;
  r: number;
  g: number;
  b: number;
}

/** Colours a point of the ground. */
export type Ground = (spot: Spot) => void;

export const large = (): Noise => shared('large', () => clouds(512, 5, 3));
export const middle = (): Noise => shared('middle', () => clouds(170, 4, 8));
export const small = (): Noise => shared('small', () => clouds(46, 3, 21));

/** The same value from 0 to 1 for the same pair. */
function chance(x: number, y: number): number {
  let mixed = Math.imul(x, 0x9e3779b1) ^ Math.imul(y, 0x85ebca6b);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0xc2b2ae35);
  return ((mixed ^ (mixed >>> 13)) >>> 0) / 4294967296;
}

const TONES = 256;

/** Tones from dark to light, with soft steps between them as a brush leaves them. */
export function tones(...colors: string[]): Float32Array {
  const table = new Float32Array(TONES * 3);
  for (let i = 0; i < TONES; i++) {
    const place = (i / (TONES - 1)) * (colors.length - 1);
    const from = Math.min(colors.length - 2, Math.floor(place));
    const part = place - from;
    // Flat in the middle of a tone, quick between two.
    const t = part < 0.34 ? 0 : part > 0.66 ? 1 : (part - 0.34) / 0.32;
    const [a, b] = [channels(colors[from]!), channels(colors[from + 1]!)];
    for (let c = 0; c < 3; c++) table[i * 3 + c] = a[c]! + (b[c]! - a[c]!) * t;
  }
  return table;
}

export function take(spot: Spot, table: Float32Array, value: number): void {
  const i = 3 * (value <= 0 ? 0 : value >= 1 ? TONES - 1 : Math.round(value * (TONES - 1)));
  spot.r = table[i]!;
  spot.g = table[i + 1]!;
  spot.b = table[i + 2]!;
}

export function shade(spot: Spot, by: number): void {
  spot.r *= by;
  spot.g *= by;
  spot.b *= by;
}

/** Soft patches of the tones: meadows, earth, snow, moss. `fine` is the share of the small patches. */
export function patches(colors: readonly string[], fine = 0.35): Ground {
  const table = tones(...colors);
  const [a, b, c] = [large(), middle(), small()];
  return (spot) => {
    const { x, y } = spot;
    const value = at(a, x, y * 1.5) * (1 - fine) * 0.6 + at(b, x + 311, (y * 1.6) | 0) * (1 - fine) * 0.4;
    take(spot, table, value + at(c, x, (y * 1.7) | 0) * fine);
  };
}

/** Wind-blown sand or snow: long waves over soft patches. */
export function waves(colors: readonly string[], length = 34): Ground {
  const table = tones(...colors);
  const [a, b] = [large(), middle()];
  return (spot) => {
    const { x, y } = spot;
    const bend = at(b, x, y) * 60 + at(a, x + 97, y) * 170;
    const wave = Math.sin(((y * 1.55 + bend + x * 0.18) * 2 * Math.PI) / length);
    take(spot, table, at(a, x, (y * 1.5) | 0) * 0.72 + (wave > 0.35 ? 0.2 : wave < -0.75 ? -0.05 : 0.06));
  };
}

/** Flagstones, rock or ice broken into plates. */
export function broken(colors: readonly string[], joint: string, size = 96, gap = 2.2, seed = 5): Ground {
  const table = tones(...colors);
  const [jr, jg, jb] = channels(joint) as [number, number, number];
  const { crack, tone } = shared(`plates ${size} ${seed}`, () => plates(size, seed));
  const [a, c] = [middle(), small()];
  return (spot) => {
    const { x, y } = spot;
    const far = at(crack, x, y);
    if (far < gap) {
      spot.r = jr;
      spot.g = jg;
      spot.b = jb;
      return;
    }
    take(spot, table, at(tone, x, y) * 0.45 + at(a, x, y) * 0.35 + at(c, x, y) * 0.2);
    // Light catches the upper rims, the lower ones lie in shadow.
    if (far < gap + 3) shade(spot, at(crack, x, y + 4) > at(crack, x, y - 4) ? 1.13 : 0.88);
  };
}

/** Dressed stone in rows. */
export function paving(colors: readonly string[], joint: string, width = 92, height = 46): Ground {
  const table = tones(...colors);
  const [jr, jg, jb] = channels(joint) as [number, number, number];
  const [a, c] = [middle(), small()];
  return (spot) => {
    const { x, y } = spot;
    const row = Math.floor(y / height);
    const along = x + (row % 2 ? width / 2 : 0) + ((row * 37) % 19);
    const column = Math.floor(along / width);
    const [dx, dy] = [along - column * width, y - row * height];
    const wobble = at(c, x, y) * 2.4;
    const far = Math.min(dx, width - dx, (dy - 0) * 1.2, (height - dy) * 1.2) + wobble;
    if (far < 2.6) {
      spot.r = jr;
      spot.g = jg;
      spot.b = jb;
      return;
    }
    take(spot, table, chance(column, row) * 0.4 + at(a, x, y) * 0.4 + at(c, x, y) * 0.2);
    if (far < 6) shade(spot, dy < height / 2 ? 1.1 : 0.9);
  };
}

/** The face of a natural cliff: upright facets, darker towards the foot. */
export function cliff(...colors: string[]): Ground {
  const table = tones(...colors);
  const [b, c] = [middle(), small()];
  return (spot) => {
    const { x, y, edge } = spot;
    const facet = at(b, x * 3, y) * 0.7 + at(c, x * 2, y) * 0.3;
    take(spot, table, facet * 1.1 - y * 0.002);
    if (y < 7) shade(spot, 1.16);
    else if (edge < 12) shade(spot, 0.8);
  };
}

/** The face of a wall of dressed stone. */
export function masonry(colors: readonly string[], joint: string, row = 26): Ground {
  const table = tones(...colors);
  const [jr, jg, jb] = channels(joint) as [number, number, number];
  const [b, c] = [middle(), small()];
  return (spot) => {
    const { x, y, edge } = spot;
    const course = Math.floor(y / row);
    const along = x + (course % 2) * row + course * 7;
    const stone = Math.floor(along / (row * 2));
    const [dx, dy] = [along - stone * row * 2, y - course * row];
    if (dx < 2.4 || dy < 2.4) {
      spot.r = jr;
      spot.g = jg;
      spot.b = jb;
      return;
    }
    take(spot, table, chance(stone, course) * 0.45 + at(b, x, y) * 0.35 + at(c, x, y) * 0.25 - y * 0.0015);
    if (y < 16) shade(spot, 1.22);
    else if (dy < 6) shade(spot, 1.12);
    else if (edge < 10) shade(spot, 0.75);
  };
}

/** Water with bright ripples, deeper towards the middle. */
export function water(...colors: string[]): Ground {
  const table = tones(...colors);
  const [a, b, c] = [large(), middle(), small()];
  return (spot) => {
    const { x, y, edge } = spot;
    const ripple = at(b, x + at(c, x, y) * 20, (y * 2.6) | 0);
    take(spot, table, 0.95 - Math.min(0.5, edge / 160) + (at(a, x, y * 2) - 0.5) * 0.35);
    if (ripple > 0.66 && ripple < 0.72) shade(spot, 1.35);
    if (edge < 9) shade(spot, 1.3);
  };
}

/** A depth without a floor, with mist and sparks in it. */
export function abyss(...colors: string[]): Ground {
  const table = tones(...colors);
  const [a, b] = [large(), middle()];
  return (spot) => {
    const { x, y } = spot;
    take(spot, table, at(a, x, (y * 1.4) | 0) * 0.8 + at(b, x + 300, y * 2) * 0.2);
    if (chance(x, y) < 0.00025) shade(spot, 4.5);
  };
}

/** Planks across a way. */
export function planks(...colors: string[]): Ground {
  const table = tones(...colors);
  const c = small();
  return (spot) => {
    const { x, y } = spot;
    const plank = Math.floor(x / 26);
    const dx = x - plank * 26;
    take(spot, table, chance(plank, 7) * 0.6 + at(c, x * 2, y * 0.4) * 0.4);
    if (dx < 2.6) shade(spot, 0.4);
    else if (dx < 6) shade(spot, 1.15);
  };
}
