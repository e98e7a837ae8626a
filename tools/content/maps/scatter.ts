/*
 * Walks over a staggered grid of points, moves each by chance, and puts a thing there if the
 * ground suits it and nothing is too close. The list `placed` is both input and output, so what
 * earlier calls put down limits later ones, and their order matters. With the same numbers from
 * `next`, the result is the same.
 */
import type { Scatter } from '#content/maps/kit/source';
import type { Thing } from '#content/maps/kit/thing';
import { Seen, type Terrain } from './Terrain';
import type { Placed } from './ways';

/** Pixels between a road and what stands beside it. */
const CLEAR = 40;

/** Puts things where there is room for them. */
export function scatter(terrain: Terrain, placed: Placed[], rule: Scatter, next: () => number): void {
  const { width, height } = terrain;
  const { things, gap, on, share = 1, hides = false } = rule;
  const kind = (x: number, y: number): number =>
    x < 0 || y < 0 || x >= width || y >= height ? -1 : terrain.seen[(y | 0) * width + (x | 0)]!;
  const fits = (thing: Thing, x: number, y: number): boolean => {
    const [rx, ry] = thing.base ?? [6, 4];
    const own = on === 'top' ? Seen.TOP : Seen.FLOOR;
    const around = [
      [0, 0],
      [-rx, 0],
      [rx, 0],
      [0, -ry],
      [0, ry],
      [-rx, -ry],
      [rx, ry],
    ] as const;
    // What stands just outside reaches into the picture.
    const allowed = (found: number) => found === own || (found === -1 && on === 'top');
    if (!around.every(([dx, dy]) => allowed(kind(x + dx, y + dy)))) return false;
    if (on === 'foot' && kind(x, y - ry - 26) !== Seen.FACE) return false;
    const { road } = terrain.land;
    // A base of 40 by 20 must be at least 68 from the road: the larger of 28 and 20, plus 40.
    if (thing.base && on !== 'top' && road && road.get(x, y) < Math.max(rx * 0.7, ry) + CLEAR) return false;
    if (hides || !thing.base) return true;
    const [w, h] = [thing.art.size[0] * 0.32, thing.foot[1]];
    for (const up of [0.25, 0.5, 0.75, 0.95]) {
      for (const side of [-1, 0, 1]) {
        const behind = kind(x + side * w, y - up * h);
        if (behind === Seen.PAVED || (on === 'top' && behind === Seen.FLOOR)) return false;
      }
    }
    return true;
  };
  for (let row = 0; row * gap * 0.62 < height + 200; row++) {
    for (let column = 0; column * gap < width + gap; column++) {
      // Odd rows are shifted by half a gap. With a gap of 100 and middling chance, row 3, column 2
      // lands on 250, 186.
      const x = (column + (row % 2) / 2 + (next() - 0.5) * 0.7) * gap;
      const y = (row + (next() - 0.5) * 0.7) * gap * 0.62;
      const thing = things[Math.floor(next() * things.length)]!;
      // Chance is drawn before the fit is tested, so each point uses four numbers whatever the
      // ground is like.
      if (next() >= share || !fits(thing, x, y)) continue;
      const room = thing.base?.[0] ?? 8;
      const near = (one: Placed) =>
        Math.hypot(one.x - x, (one.y - y) * 1.7) <
        (room + (one.thing.base?.[0] ?? 8)) * (thing.base && one.thing.base ? 1 : 0.8);
      const [w, h] = [thing.art.size[0] * 0.4, thing.foot[1] * 0.85];
      const covered = (one: Placed) =>
        on === 'floor' && one.thing.base && one.y < y && one.y > y - h && Math.abs(one.x - x) < w + one.thing.base[0];
      if (!placed.some((one) => near(one) || (thing.base && covered(one)))) placed.push({ thing, x, y });
    }
  }
}
