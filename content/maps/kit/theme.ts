import { dice } from '#content/art/svg';
import type { Glade, Plan } from './plan';
import { box, curve, nearest, oval, type Point, type Shape, way } from './shapes';
import type { Look, MapSource, Scatter } from './source';
import type { Thing } from './thing';

/** Things that belong together, by pixels from their middle. */
export type Sight = readonly (readonly [thing: Thing, dx: number, dy: number])[];

/** How a kind of place looks, whatever its plan. */
export interface Theme {
  look: Look;
  /** How far edges wander, in pixels. */
  wander: number;
  /** Halls and straight corridors, in place of glades and winding ways. */
  built?: boolean;
  /** The ground hangs over the depth. */
  floating?: boolean;
  /** Pixels across the road; 0 for none. */
  road?: number;
  /** One for each open place; they come in turn, and stand at its edge, beside the road. */
  sights?: readonly Sight[];
  /** Stands behind the map's end. */
  goal?: Sight;
  /** They line the road in turn, that many pixels apart. */
  wayside?: { things: readonly Thing[]; gap: number };
  /** Pools at the edges of some of the places, or a river that the road crosses. */
  waters?: 'pools' | 'river';
  scatter?: readonly Scatter[];
}

/** Makes a map of a plan. */
export type MapMaker = (plan: Plan) => MapSource;

const WAY = 224;
const PATH = 184;
const ROAD = 92;
/** Pixels between the road and what stands beside it. */
const CLEAR = 34;
const RIVER = 84;

export function theme(look: Theme): MapMaker {
  return (plan) => {
    const next = dice(plan.seed * 331 + 5);
    const { road: broad = ROAD, built = false } = look;
    const [road, ...paths] = [plan.road, ...plan.paths].map((line) => (built ? square(line) : line));
    const lines = (width: number, narrow: number) => [
      built ? halls(width, road!) : way(width, ...road!),
      ...paths.map((path) => (built ? halls(narrow, path) : way(narrow, ...path))),
    ];
    const places = plan.glades.map(({ x, y, rx, ry }) =>
      built ? box(x - rx * 0.92, y - ry * 0.92, rx * 1.84, ry * 1.84, 24) : oval(x, y, rx, ry),
    );
    const ground = lines(broad || ROAD, (broad || ROAD) * 0.66).flat();
    const things: [Thing, number, number][] = [];
    const pits: (Shape | readonly Shape[])[] = [];
    const bridges: (readonly Shape[])[] = [];
    /** Pixels between the road and a round spot of that width. */
    const away = (x: number, y: number, rx: number) => nearest(ground, x, y, 2000) - rx;

    const put = (sight: Sight, x: number, y: number): void => {
      for (const [thing, dx, dy] of sight) {
        if (!thing.base || away(x + dx, y + dy, thing.base[0]) > CLEAR) things.push([thing, x + dx, y + dy]);
      }
    };
    const [endX, endY] = road!.at(-1)!;
    if (look.goal) put(look.goal, endX, endY);
    const { sights = [] } = look;
    plan.glades.forEach((glade, i) => {
      const spot = edgeOf(glade, (x, y) => away(x, y, 0), built);
      const isEnd = Math.hypot(glade.x - endX, glade.y - endY) < 60;
      if (sights.length && !(isEnd && look.goal)) put(sights[(i + plan.seed) % sights.length]!, ...spot);
      if (look.waters !== 'pools' || next() < 0.4) return;
      const [rx, ry] = [70 + next() * 40, 30 + next() * 14];
      for (const side of [1, -1]) {
        const [x, y] = [2 * glade.x - spot[0] + side * 20, 2 * glade.y - spot[1]];
        if (away(x, y, rx) < CLEAR + 20) continue;
        pits.push(oval(x, y, rx, ry));
        break;
      }
    });
    if (look.wayside) line(road!, look.wayside, broad / 2 + CLEAR, (thing, x, y) => put([[thing, 0, 0]], x, y));
    if (look.waters === 'river') river(plan, [road!, ...paths], next, broad || ROAD, pits, bridges);
    return {
      seed: plan.seed,
      floor: [...places, ...lines(WAY, PATH)],
      ...(broad && { paved: lines(broad, broad * 0.66) }),
      pits,
      bridges,
      things,
      wander: look.wander,
      floating: look.floating ?? false,
      scatter: look.scatter ?? [],
      look: look.look,
    };
  };
}

/** Bends at right angles only. */
function square(line: readonly Point[]): readonly Point[] {
  return line.flatMap((point, i): readonly Point[] => {
    const last = line[i - 1];
    if (!last || Math.min(Math.abs(point[0] - last[0]), Math.abs(point[1] - last[1])) < 70) return [point];
    return [i % 2 ? [last[0], point[1]] : [point[0], last[1]], point];
  });
}

function halls(width: number, line: readonly Point[]): Shape[] {
  return line.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = line[i]!;
    const half = width / 2;
    const [left, top] = [Math.min(x, fromX) - half, Math.min(y, fromY) - half * 0.8];
    return box(left, top, Math.abs(x - fromX) + width, Math.abs(y - fromY) + width * 0.8, 6);
  });
}

/** The place at the edge of a glade that is furthest from the road; the far edge is better seen than the near one. */
function edgeOf({ x, y, rx, ry }: Glade, away: (x: number, y: number) => number, built: boolean): Point {
  const part = built ? 0.72 : 0.6;
  const spots = Array.from({ length: 12 }, (_, i): Point => {
    const turn = (i / 12) * 2 * Math.PI;
    return [x + Math.cos(turn) * rx * part, y + Math.sin(turn) * ry * part];
  });
  const worth = ([sx, sy]: Point) => Math.min(away(sx, sy), 110) - (sy > y + 10 ? 60 : 0) - (sy > y - 20 ? 15 : 0);
  return spots.reduce((best, spot) => (worth(spot) > worth(best) ? spot : best));
}

function line(
  road: readonly Point[],
  { things, gap }: NonNullable<Theme['wayside']>,
  off: number,
  put: (thing: Thing, x: number, y: number) => void,
): void {
  let [walked, count] = [gap / 2, 0];
  road.slice(1).forEach(([x, y], i) => {
    const [fromX, fromY] = road[i]!;
    const length = Math.hypot(x - fromX, y - fromY);
    for (; walked < length; walked += gap) {
      const thing = things[count++ % things.length]!;
      const side = (off + (thing.base?.[0] ?? 0) + 6) * (count % 2 ? -1 : 1);
      const [ux, uy] = [(x - fromX) / length, (y - fromY) / length];
      put(thing, fromX + ux * walked - uy * side, fromY + uy * walked + ux * side);
    }
    walked -= length;
  });
}

/** A river from the upper to the lower edge, with a bridge for each way. */
function river(
  { width, height }: Plan,
  ways: readonly (readonly Point[])[],
  next: () => number,
  broad: number,
  pits: (Shape | readonly Shape[])[],
  bridges: (readonly Shape[])[],
): void {
  const x = width * (next() < 0.5 ? 0.4 : 0.6);
  const bed: Point[] = [0, 0.33, 0.66, 1].map((part) => [x + (next() - 0.5) * 60, height * part]);
  pits.push(way(RIVER, ...bed));
  for (const points of ways) {
    const fine = points.length > 2 ? curve(points) : points;
    fine.slice(1).forEach((to, i) => {
      const from = fine[i]!;
      if (from[0] < x === to[0] < x) return;
      const slope = (to[1] - from[1]) / (to[0] - from[0]);
      const y = from[1] + slope * (x - from[0]);
      const reach = 96;
      bridges.push(way(broad + 30, [x - reach, y - slope * reach], [x + reach, y + slope * reach]));
    });
  }
}
