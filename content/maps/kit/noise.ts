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
  let weight = 1;
  let sum = 0;
  for (let octave = 0; octave < octaves; octave++) {
    const cells = Math.max(1, Math.round((SIDE / size) * 2 ** octave));
    const next = dice(seed + octave * 31);
    const grid = Float32Array.from({ length: cells * cells }, next);
    const step = cells / SIDE;
    for (let y = 0; y < SIDE; y++) {
      const gy = y * step;
      const row = Math.floor(gy);
      const fy = soft(gy - row);
      const [upper, lower] = [(row % cells) * cells, ((row + 1) % cells) * cells];
      for (let x = 0; x < SIDE; x++) {
        const gx = x * step;
        const column = Math.floor(gx);
        const fx = soft(gx - column);
        const [left, right] = [column % cells, (column + 1) % cells];
        const a = grid[upper + left]! * (1 - fx) + grid[upper + right]! * fx;
        const b = grid[lower + left]! * (1 - fx) + grid[lower + right]! * fx;
        noise[y * SIDE + x]! += weight * (a * (1 - fy) + b * fy);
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
  for (let y = 0; y < SIDE; y++) {
    const row = Math.floor(y / h);
    for (let x = 0; x < SIDE; x++) {
      const column = Math.floor(x / w);
      let [nearest, second, value] = [1e9, 1e9, 0];
      for (let dy = -1; dy <= 1; dy++) {
        for (let dx = -1; dx <= 1; dx++) {
          const [px, py, t] = points[((row + dy + rows) % rows) * columns + ((column + dx + columns) % columns)]!;
          const [ax, ay] = [(column + dx + px) * w - x, ((row + dy + py) * h - y) / flat];
          const far = ax * ax + ay * ay;
          if (far < nearest) {
            second = nearest;
            nearest = far;
            value = t;
          } else if (far < second) second = far;
        }
      }
      crack[y * SIDE + x] = (Math.sqrt(second) - Math.sqrt(nearest)) / 2;
      tone[y * SIDE + x] = value;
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
