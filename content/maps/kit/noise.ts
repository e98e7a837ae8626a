import { dice } from '#content/art/svg';

/** Side of a noise picture; it repeats without a seam. */
export const SIDE = 1024;
const MASK = SIDE - 1;

/** Values from 0 to 1 at whole pixels. */
export type Noise = Float32Array;

export const at = (noise: Noise, x: number, y: number): number => noise[((y & MASK) << 10) | (x & MASK)]!;

const soft = (t: number): number => t * t * (3 - 2 * t);

/** Clouds whose largest patches are `size` pixels across. */
export function clouds(size: number, octaves: number, seed: number): Noise {
  const noise = new Float32Array(SIDE * SIDE);
  const [left, right] = [new Int32Array(SIDE), new Int32Array(SIDE)];
  const part = new Float32Array(SIDE);
  let weight = 1;
  let sum = 0;
  for (let octave = 0; octave < octaves; octave++) {
    const cells = Math.max(1, Math.round((SIDE / size) * 2 ** octave));
    const next = dice(seed + octave * 31);
    const grid = Float32Array.from({ length: cells * cells }, next);
    const step = cells / SIDE;
    for (let x = 0; x < SIDE; x++) {
      const column = Math.floor(x * step);
      part[x] = soft(x * step - column);
      left[x] = column % cells;
      right[x] = (column + 1) % cells;
    }
    for (let y = 0, i = 0; y < SIDE; y++) {
      const row = Math.floor(y * step);
      const fy = soft(y * step - row);
      const [upper, lower] = [(row % cells) * cells, ((row + 1) % cells) * cells];
      for (let x = 0; x < SIDE; x++, i++) {
        const [l, r] = [left[x]!, right[x]!];
        const a = grid[upper + l]! + (grid[lower + l]! - grid[upper + l]!) * fy;
        const b = grid[upper + r]! + (grid[lower + r]! - grid[upper + r]!) * fy;
        noise[i]! += weight * (a + (b - a) * part[x]!);
      }
    }
    sum += weight;
    weight *= 0.5;
  }
  return spread(noise, sum);
}

/** Uses the whole range from 0 to 1, since sums of chances crowd in the middle. */
function spread(noise: Noise, sum: number): Noise {
  for (let i = 0; i < noise.length; i++) {
    const value = (noise[i]! / sum - 0.5) * 2.1 + 0.5;
    noise[i] = Math.max(0, Math.min(1, value));
  }
  return noise;
}

export interface Plates {
  /** Pixels to the nearest crack. */
  crack: Noise;
  /** A value for each plate. */
  tone: Noise;
}

/** A floor broken into plates about `size` pixels across; `flat` squeezes them from above, as a slanting view does. */
export function plates(size: number, seed: number, flat = 0.62): Plates {
  const next = dice(seed);
  const columns = Math.round(SIDE / size);
  const rows = Math.round(SIDE / (size * flat));
  const [w, h] = [SIDE / columns, SIDE / rows];
  const points = Array.from(
    { length: columns * rows },
    () => [0.15 + next() * 0.7, 0.15 + next() * 0.7, next()] as const,
  );
  const crack = new Float32Array(SIDE * SIDE);
  const tone = new Float32Array(SIDE * SIDE);
  const [xs, ys] = [new Float64Array(9), new Float64Array(9)];
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      // The nearest crack lies between two of the nine points around.
      const around = xs.map((_, i) => {
        const [dx, dy] = [(i % 3) - 1, Math.floor(i / 3) - 1];
        const index = ((row + dy + rows) % rows) * columns + ((column + dx + columns) % columns);
        xs[i] = (column + dx + points[index]![0]) * w;
        ys[i] = (row + dy + points[index]![1]) * h;
        return index;
      });
      const [right, low] = [Math.min(SIDE, Math.ceil((column + 1) * w)), Math.min(SIDE, Math.ceil((row + 1) * h))];
      for (let y = Math.ceil(row * h); y < low; y++) {
        for (let x = Math.ceil(column * w); x < right; x++) {
          let [nearest, second, best] = [1e9, 1e9, 0];
          for (let i = 0; i < 9; i++) {
            const ax = xs[i]! - x;
            const ay = (ys[i]! - y) / flat;
            const far = ax * ax + ay * ay;
            if (far < nearest) {
              second = nearest;
              nearest = far;
              best = i;
            } else if (far < second) second = far;
          }
          crack[y * SIDE + x] = (Math.sqrt(second) - Math.sqrt(nearest)) / 2;
          tone[y * SIDE + x] = points[around[best]!]![2];
        }
      }
    }
  }
  return { crack, tone };
}

const made = new Map<string, unknown>();

/** The same noise serves all maps. */
export function shared<T>(name: string, make: () => T): T {
  if (!made.has(name)) made.set(name, make());
  return made.get(name) as T;
}
