import { channels } from '#content/art/moods';
import { at, clouds, type Noise, plates, shared } from './noise';

/**
 * The colour of a point of the ground, packed with red in the lowest byte. `edge` is the number of pixels to the edge of
 * the surface that it lies on.
 */
export type Ground = (x: number, y: number, edge: number) => number;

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

const pack = ([r, g, b]: readonly number[]): number => Math.round(r!) | (Math.round(g!) << 8) | (Math.round(b!) << 16);

/** Tones from dark to light, with soft steps between them as a brush leaves them. */
function tones(colors: readonly string[]): Int32Array {
  const all = colors.map(channels);
  return Int32Array.from({ length: TONES }, (_, i) => {
    const place = (i / (TONES - 1)) * (all.length - 1);
    const from = Math.min(all.length - 2, Math.floor(place));
    const part = place - from;
    // Flat in the middle of a tone, quick between two.
    const t = part < 0.34 ? 0 : part > 0.66 ? 1 : (part - 0.34) / 0.32;
    return pack(all[from]!.map((value, c) => value + (all[from + 1]![c]! - value) * t));
  });
}

const take = (table: Int32Array, value: number): number =>
  table[value <= 0 ? 0 : value >= 1 ? TONES - 1 : (value * (TONES - 1) + 0.5) | 0]!;

const lighter = (channel: number, by: number): number => Math.min(255, (channel * by) | 0);
const shade = (color: number, by: number): number =>
  lighter(color & 255, by) | (lighter((color >> 8) & 255, by) << 8) | (lighter((color >> 16) & 255, by) << 16);

/** Soft patches of the tones: meadows, earth, snow, moss. `fine` is the share of the small patches. */
export function patches(colors: readonly string[], fine = 0.35): Ground {
  const table = tones(colors);
  const [a, b, c] = [large(), middle(), small()];
  const [first, second] = [(1 - fine) * 0.6, (1 - fine) * 0.4];
  return (x, y) => take(table, at(a, x, y * 1.5) * first + at(b, x + 311, y * 1.6) * second + at(c, x, y * 1.7) * fine);
}

/** Wind-blown sand or snow: long waves over soft patches. */
export function waves(colors: readonly string[], length = 34): Ground {
  const table = tones(colors);
  const [a, b] = [large(), middle()];
  return (x, y) => {
    const turns = (y * 1.55 + at(b, x, y) * 60 + at(a, x + 97, y) * 170 + x * 0.18) / length;
    const phase = turns - Math.floor(turns);
    const wave = phase > 0.057 && phase < 0.443 ? 0.2 : phase > 0.635 && phase < 0.865 ? -0.05 : 0.06;
    return take(table, at(a, x, y * 1.5) * 0.72 + wave);
  };
}

/** Flagstones, rock or ice broken into plates. */
export function broken(colors: readonly string[], joint: string, size = 96, gap = 2.2, seed = 5): Ground {
  const table = tones(colors);
  const seam = pack(channels(joint));
  const { crack, tone } = shared(`plates ${size} ${seed}`, () => plates(size, seed));
  const [a, c] = [middle(), small()];
  return (x, y) => {
    const far = at(crack, x, y);
    if (far < gap) return seam;
    const color = take(table, at(tone, x, y) * 0.45 + at(a, x, y) * 0.35 + at(c, x, y) * 0.2);
    // Light catches the upper rims, the lower ones lie in shadow.
    return far < gap + 3 ? shade(color, at(crack, x, y + 4) > at(crack, x, y - 4) ? 1.13 : 0.88) : color;
  };
}

/** Dressed stone in rows. */
export function paving(colors: readonly string[], joint: string, width = 92, height = 46): Ground {
  const table = tones(colors);
  const seam = pack(channels(joint));
  const [a, c] = [middle(), small()];
  return (x, y) => {
    const row = Math.floor(y / height);
    const along = x + (row % 2 ? width / 2 : 0) + ((row * 37) % 19);
    const column = Math.floor(along / width);
    const [dx, dy] = [along - column * width, y - row * height];
    const wobble = at(c, x, y) * 2.4;
    const far = Math.min(dx, width - dx, dy * 1.2, (height - dy) * 1.2) + wobble;
    if (far < 2.6) return seam;
    const color = take(table, chance(column, row) * 0.4 + at(a, x, y) * 0.4 + at(c, x, y) * 0.2);
    return far < 6 ? shade(color, dy < height / 2 ? 1.1 : 0.9) : color;
  };
}

/** Squares of two kinds of stone, as on a board. */
export function squares(dark: Ground, light: Ground, size = 96): Ground {
  return (x, y, edge) => ((Math.floor(x / size) + Math.floor(y / (size * 0.62))) % 2 ? light : dark)(x, y, edge);
}

/** The face of a natural cliff: upright facets, darker towards the foot. */
export function cliff(...colors: string[]): Ground {
  const table = tones(colors);
  const [b, c] = [middle(), small()];
  return (x, y, edge) => {
    const color = take(table, at(b, x * 3, y) * 0.77 + at(c, x * 2, y) * 0.33 - y * 0.002);
    return y < 7 ? shade(color, 1.16) : edge < 12 ? shade(color, 0.8) : color;
  };
}

/** The face of a wall of dressed stone. */
export function masonry(colors: readonly string[], joint: string, row = 26): Ground {
  const table = tones(colors);
  const seam = pack(channels(joint));
  const [b, c] = [middle(), small()];
  return (x, y, edge) => {
    const course = Math.floor(y / row);
    const along = x + (course % 2) * row + course * 7;
    const stone = Math.floor(along / (row * 2));
    const [dx, dy] = [along - stone * row * 2, y - course * row];
    if (dx < 2.4 || dy < 2.4) return seam;
    const tone = chance(stone, course) * 0.45 + at(b, x, y) * 0.35 + at(c, x, y) * 0.25 - y * 0.0015;
    const color = take(table, tone);
    return y < 16 ? shade(color, 1.22) : dy < 6 ? shade(color, 1.12) : edge < 10 ? shade(color, 0.75) : color;
  };
}

/** Water with bright ripples, deeper towards the middle. */
export function water(...colors: string[]): Ground {
  const table = tones(colors);
  const [a, b, c] = [large(), middle(), small()];
  return (x, y, edge) => {
    const ripple = at(b, x + at(c, x, y) * 20, y * 2.6);
    const color = take(table, 0.95 - Math.min(0.5, edge / 160) + (at(a, x, y * 2) - 0.5) * 0.35);
    const isBright = ripple > 0.66 && ripple < 0.72;
    return isBright || edge < 9 ? shade(color, isBright && edge < 9 ? 1.75 : 1.32) : color;
  };
}

/** A depth without a floor, with mist and sparks in it. */
export function abyss(...colors: string[]): Ground {
  const table = tones(colors);
  const [a, b] = [large(), middle()];
  return (x, y) => {
    const color = take(table, at(a, x, y * 1.4) * 0.8 + at(b, x + 300, y * 2) * 0.2);
    return chance(x, y) < 0.00025 ? shade(color, 4.5) : color;
  };
}

/** Planks across a way. */
export function planks(...colors: string[]): Ground {
  const table = tones(colors);
  const c = small();
  return (x, y) => {
    const plank = Math.floor(x / 26);
    const dx = x - plank * 26;
    const color = take(table, chance(plank, 7) * 0.6 + at(c, x * 2, y * 0.4) * 0.4);
    return dx < 2.6 ? shade(color, 0.4) : dx < 6 ? shade(color, 1.15) : color;
  };
}
