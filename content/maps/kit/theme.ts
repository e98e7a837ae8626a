import { dice } from '#content/art/svg';
import type { Glade, Plan } from './plan';
import { box, nearest, oval, type Point, rounded, type Shape, valley, way } from './shapes';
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
  /** Pixels across the road. */
  road?: number;
  /** They come in turn, one for each open place, and stand at its edge beside the road. */
  sights?: readonly Sight[];
  /** Stands where the map ends. */
  goal?: Sight;
  /** They line the road in turn, that many pixels apart. */
  wayside?: { things: readonly Thing[]; gap: number };
  /** Pools in some of the open places, or a river if there is room for one. */
  waters?: 'pools' | 'river';
  scatter?: readonly Scatter[];
}

/** Makes a map of a plan. */
export type MapMaker = (plan: Plan) => MapSource;

type Size = readonly [rx: number, ry: number];
type Shapes = (Shape | readonly Shape[])[];

const WAY = 224;
const PATH = 190;
const ROAD = 92;
/** A path is that much narrower than the road. */
const SLIM = 0.66;
/** Pixels between the road and what stands beside it. */
const CLEAR = 40;
const FAR = 2000;
/** Half the height from which a glade is a place of its own. */
const GREAT = 200;
/** Pixels across the widest place of a road's ground. */
const WIDEST = 400;
/** Pixels that stay free around a place that is kept. */
const KEPT = 60;
/** A glade of more than this half width has a second sight. */
const SPACE = 260;
/** Half the width from which a thing needs a place of its own. */
const WIDE = 90;
const RIVER = 84;
/** Pixels from the middle of a river to the ends of its bridges. */
const BANK = 70;

export const theme =
  (look: Theme): MapMaker =>
  (plan) =>
    new Layout(look, plan).source;

class Layout {
  readonly source: MapSource;
  private readonly next: () => number;
  private readonly road: readonly Point[];
  private readonly paths: readonly (readonly Point[])[];
  private readonly paved: Shape[];
  private readonly floor: Shape[];
  private readonly things: [Thing, number, number][] = [];
  private readonly pits: Shapes = [];
  private readonly bridges: Shapes = [];
  /** The points that the road passes: its bends and the ends of its bridges. */
  private marks: readonly Point[];

  constructor(
    private readonly look: Theme,
    private readonly plan: Plan,
  ) {
    const { built, road: width = ROAD, wayside, waters, wander, floating, scatter } = look;
    this.next = dice(plan.seed * 331 + 5);
    this.road = built ? square(plan.road) : plan.road;
    this.marks = this.road;
    this.paths = built ? plan.paths.map(square) : plan.paths;
    this.paved = this.ways(width, width * SLIM);
    this.floor = built ? this.rooms() : this.valleys();
    if (waters === 'river' && plan.glades.length > 3) this.addRiver(width);
    this.addSights();
    if (wayside) this.lineRoad(wayside, width / 2 + CLEAR);
    this.source = {
      seed: plan.seed,
      road: this.marks,
      floor: this.floor,
      paved: this.paved,
      pits: this.pits,
      bridges: this.bridges,
      things: this.things,
      scatter: scatter ?? [],
      wander,
      floating: floating ?? false,
      look: look.look,
    };
  }

  private ways(road: number, path: number): Shape[] {
    const make = this.look.built ? corridor : way;
    return [...make(road, ...this.road), ...this.paths.flatMap((points) => make(path, ...points))];
  }

  /** The ground along the ways: as wide as the glades at the bends of a road, so that these have no corners. */
  private valleys(): Shape[] {
    const { glades } = this.plan;
    const wide = ([x, y]: Point) => {
      const glade = glades.find((one) => Math.hypot(one.x - x, one.y - y) < one.ry);
      return glade ? Math.min(WIDEST, glade.ry * 2.2) : WAY;
    };
    return [
      ...glades.map(({ x, y, rx, ry }) => oval(x, y, rx, ry)),
      ...valley(
        WAY,
        this.road.map((point) => [...point, wide(point)] as const),
      ),
      ...this.paths.flatMap((path) => way(PATH, ...path)),
    ];
  }

  /** A room for each part of a road, and corridors to those beside it. */
  private rooms(): Shape[] {
    const { road, paths, glades } = this.plan;
    const [long, short] = [[road, ...paths.filter((path) => path.length > 2)], paths.filter((path) => path.length < 3)];
    const bends = long.flat();
    return [
      ...long.flatMap((line) =>
        line.slice(1).map(([x, y], i) => {
          const [fromX, fromY] = line[i]!;
          const [left, top] = [Math.min(x, fromX) - WAY / 2, Math.min(y, fromY) - WAY * 0.4];
          return box(left, top, Math.abs(x - fromX) + WAY, Math.abs(y - fromY) + WAY * 0.8, 20);
        }),
      ),
      ...short.flatMap((line) => corridor(PATH, ...square(line))),
      ...glades
        .filter(({ x, y, ry }) => ry > GREAT || bends.every((bend) => Math.hypot(bend[0] - x, bend[1] - y) > ry))
        .map((glade) => this.hall(glade)),
    ];
  }

  /** A room that takes in the corners of the corridors within it. */
  private hall({ x, y, rx, ry }: Glade): Shape {
    const corners = [this.road, ...this.paths]
      .flat()
      .filter(([px, py]) => Math.abs(px - x) < rx && Math.abs(py - y) < ry);
    const reach = (value: number, half: number, axis: 0 | 1, way: 1 | -1, room: number) =>
      corners.reduce((far, corner) => Math.max(far, way * (corner[axis] - value) + room), half);
    const [left, right] = [reach(x, rx, 0, -1, WAY / 2), reach(x, rx, 0, 1, WAY / 2)];
    const [top, low] = [reach(y, ry, 1, -1, WAY * 0.4), reach(y, ry, 1, 1, WAY * 0.4)];
    return box(x - left, y - top, left + right, top + low, 20);
  }

  /** Pixels from the road to a round spot. */
  private away(x: number, y: number, [rx, ry]: Size = [0, 0]): number {
    const points = [x - rx, y, x + rx, y, x, y - ry, x, y + ry];
    return Math.min(...[0, 2, 4, 6].map((i) => nearest(this.paved, points[i]!, points[i + 1]!, FAR)));
  }

  private hasRoom(x: number, y: number, [rx, ry]: Size): boolean {
    const edge = ry + this.look.wander * 0.5 + 10;
    if (this.plan.kept?.some((place) => Math.hypot(place[0] - x, place[1] - y) < rx + KEPT)) return false;
    return (
      [-rx, 0, rx].every((dx) => nearest(this.floor, x + dx, y, FAR) < -edge) &&
      this.pits.flat().every((pit) => pit.distance(x, y) > rx + 10) &&
      this.things.every(([thing, tx, ty]) => {
        const [ox, oy] = thing.base ?? [0, 0];
        return !thing.base || Math.hypot((tx - x) / (ox + rx + 6), (ty - y) / (oy + ry + 12)) > 1;
      })
    );
  }

  /** Puts a thing on the first of the places where it stands on the ground beside the road. */
  private put(thing: Thing, places: readonly Point[]): void {
    if (thing.base && thing.base[0] > WIDE) {
      this.clearPlace(thing, thing.base, places);
      return;
    }
    const [w, h] = thing.art.size;
    const size = thing.base ?? (thing.flat ? [w * 0.42, h * 0.4] : [0, 0]);
    const isFree = ([x, y]: Point) =>
      this.hasRoom(x, y, size) && (!thing.base || (this.away(x, y, size) > CLEAR && !this.hidesEnd(thing, x, y)));
    const place = places.find(isFree);
    if (place) this.things.push([thing, ...place]);
  }

  /** Whether somebody at an end of the road would stand behind it. */
  private hidesEnd({ art, foot }: Thing, x: number, y: number): boolean {
    const half = art.size[0] / 2 + KEPT;
    return [this.road[0]!, this.road.at(-1)!].some(
      ([endX, endY]) => Math.abs(endX - x) < half && y > endY && y - endY < foot[1] + KEPT,
    );
  }

  /** What is too wide for a glade gets ground of its own at its far edge, where it hides nothing. */
  private clearPlace(thing: Thing, size: Size, places: readonly Point[]): void {
    const [rx, ry] = size;
    const height = thing.foot[1];
    const place = places.find(([x, y]) => {
      const behind = [-0.8, 0, 0.8].flatMap((side) =>
        [0.5, 1].map((up) => [x + side * rx, y - ry - 20 - up * height] as const),
      );
      const isAlone = this.things.every(
        ([{ base = [0, 0] }, tx, ty]) => Math.hypot((tx - x) / (base[0] + rx + 10), (ty - y) / (base[1] + ry + 30)) > 1,
      );
      return (
        isAlone && this.away(x, y, size) > CLEAR && behind.every((point) => nearest(this.floor, ...point, FAR) > 0)
      );
    });
    if (!place) return;
    this.floor.push(oval(place[0], place[1] + 14, rx + 46, ry + 40));
    this.things.push([thing, ...place]);
  }

  private addSights(): void {
    const { look, plan, next } = this;
    const [endX, endY] = this.road.at(-1)!;
    const last = plan.glades.reduce((best, one) =>
      Math.hypot(one.x - endX, one.y - endY) < Math.hypot(best.x - endX, best.y - endY) ? one : best,
    );
    for (const [thing, dx, dy] of look.goal ?? []) this.put(thing, this.placesFor(last, [endX + dx, endY + dy]));
    const { sights = [] } = look;
    plan.glades.forEach((glade, i) => {
      const rim = this.rimOf(glade);
      const [x, y] = rim[0]!;
      if (look.waters && !this.bridges.length && next() < 0.6) this.addPool(2 * glade.x - x, 2 * glade.y - y);
      if (!sights.length) return;
      // Large places have several.
      const count = Math.ceil(glade.rx / SPACE) - Number(look.goal !== undefined && glade === last);
      for (let nth = 0; nth < count; nth++) {
        const [left, top] = rim[nth * 5]!;
        for (const [thing, dx, dy] of sights[(i + nth + plan.seed) % sights.length]!) {
          this.put(thing, this.placesFor(glade, [left + dx, top + dy]));
        }
      }
    });
  }

  private addPool(x: number, y: number): void {
    const size: Size = [66 + this.next() * 40, 28 + this.next() * 14];
    if (this.away(x, y, size) > CLEAR && this.hasRoom(x, y, size)) this.pits.push(oval(x, y, ...size));
  }

  /** Where a thing may stand that is wanted at a place: there, further in, or elsewhere around the glade. */
  private placesFor(glade: Glade, [x, y]: Point): Point[] {
    const inward = [0, 0.15, 0.3, 0.45].map((part): Point => [x + (glade.x - x) * part, y + (glade.y - y) * part]);
    return [...inward, ...this.rimOf(glade)];
  }

  /** Places at the edge of a glade, those far from the road first; the far edge is better seen than the near one. */
  private rimOf({ x, y, rx, ry }: Glade): Point[] {
    const worth = ([sx, sy]: Point) => Math.min(this.away(sx, sy), 120) - (sy > y + 10 ? 70 : sy > y - 20 ? 20 : 0);
    return Array.from({ length: 16 }, (_, i): Point => {
      const turn = (i / 16) * 2 * Math.PI;
      const part = this.look.built ? 0.78 : 0.7;
      return [x + Math.cos(turn) * rx * part, y + Math.sin(turn) * ry * part];
    })
      .map((spot) => ({ spot, value: worth(spot) }))
      .sort((a, b) => b.value - a.value)
      .map(({ spot }) => spot);
  }

  /** Things along the road, on one side and the other. */
  private lineRoad({ things, gap }: NonNullable<Theme['wayside']>, off: number): void {
    let [walked, count] = [gap / 2, 0];
    this.road.slice(1).forEach(([x, y], i) => {
      const [fromX, fromY] = this.road[i]!;
      const length = Math.hypot(x - fromX, y - fromY);
      for (; walked < length; walked += gap) {
        const thing = things[count++ % things.length]!;
        const side = (off + (thing.base?.[0] ?? 0) + 6) * (count % 2 ? -1 : 1);
        const [ux, uy] = [(x - fromX) / length, (y - fromY) / length];
        const at: Point = [fromX + ux * walked - uy * side, fromY + uy * walked + ux * side];
        this.put(thing, [at]);
      }
      walked -= length;
    });
  }

  /** From the far to the near edge of the map, with a bridge for each way. */
  private addRiver(road: number): void {
    const { next, plan } = this;
    const bends = [this.road, ...this.paths].flat();
    const places = Array.from({ length: 40 }, (_, i) => plan.width * (0.3 + i * 0.01)).filter((x) => {
      const heights = this.crossings(x).map(([y]) => y);
      const isApart = heights.every((y, i) => heights.every((other, k) => i === k || Math.abs(y - other) > WAY + 60));
      return isApart && bends.every((bend) => Math.abs(bend[0] - x) > RIVER + 40);
    });
    const x = plan.river ?? places[Math.floor(next() * places.length)];
    if (!x) return;
    this.pits.push(
      way(RIVER, ...[0, 0.33, 0.66, 1].map((part): Point => [x + (next() - 0.5) * 50, plan.height * part])),
    );
    for (const [y, slope] of this.crossings(x)) {
      this.bridges.push(way(Math.max(road + 30, WAY - 24), [x - 96, y - slope * 96], [x + 96, y + slope * 96]));
    }
    this.marks = this.road.flatMap((point, i) => {
      const last = this.road[i - 1];
      if (!last || last[0] < x === point[0] < x) return [point];
      const on = (to: number): Point => [to, last[1] + ((to - last[0]) * (point[1] - last[1])) / (point[0] - last[0])];
      const side = last[0] < x ? -BANK : BANK;
      return [on(x + side), on(x - side), point];
    });
  }

  /** Where the ways cross that column, and how steeply. */
  private crossings(x: number): (readonly [y: number, slope: number])[] {
    return [this.road, ...this.paths].flatMap((points) => {
      const line = rounded(points);
      return line.slice(1).flatMap((to, i) => {
        const from = line[i]!;
        if (from[0] < x === to[0] < x) return [];
        const slope = (to[1] - from[1]) / (to[0] - from[0]);
        return [[from[1] + slope * (x - from[0]), slope] as const];
      });
    });
  }
}

/** Bends at right angles only. */
function square(line: readonly Point[]): readonly Point[] {
  return line.flatMap((point, i): readonly Point[] => {
    const last = line[i - 1];
    if (!last || Math.min(Math.abs(point[0] - last[0]), Math.abs(point[1] - last[1])) < 70) return [point];
    return [i % 2 ? [last[0], point[1]] : [point[0], last[1]], point];
  });
}

function corridor(width: number, ...line: readonly Point[]): Shape[] {
  const half = width / 2;
  return line.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = line[i]!;
    const [left, top] = [Math.min(x, fromX) - half, Math.min(y, fromY) - half * 0.8];
    return box(left, top, Math.abs(x - fromX) + width, Math.abs(y - fromY) + width * 0.8, 6);
  });
}
