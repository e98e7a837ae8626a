import { dice } from '#content/art/svg';
import type { Point } from './shapes';

/** Where one walks on a fight map, laid out from a seed. Pixels, seen from above. */
export interface Plan {
  width: number;
  height: number;
  seed: number;
  /** The bends of the road, from where one arrives to where the map ends. */
  road: readonly Point[];
  /** Ways that leave it. */
  paths: readonly (readonly Point[])[];
  glades: readonly Glade[];
  /** Where nothing may stand beside the road either. */
  kept?: readonly Point[];
  /** Where a river crosses, if the theme has one; it looks for a place by itself otherwise. */
  river?: number;
}

/** An open place. */
export interface Glade {
  x: number;
  y: number;
  rx: number;
  ry: number;
}

/**
 * - `trail`: a long winding road with dead ends beside it;
 * - `fork`: the road divides, and both ways lead on;
 * - `arena`: a short road to one large place.
 */
export type PlanKind = 'trail' | 'fork' | 'arena';

/** At the edges of a map, where the camera can't follow, the screen's controls would cover whoever stands there. */
export const MARGIN = { side: 336, top: 230, bottom: 216 } as const;

const SIZES = { trail: [3584, 1408], fork: [3584, 1408], arena: [2816, 1408] } as const;
const COLUMNS = 6;
/** The shortest and the longest road of a trail. */
const LENGTH = [2700, 4700] as const;
/** By how much the road climbs or falls between two bends: steeper ones lead away from where one sees it go on. */
const CLIMB = [130, 300] as const;
/** Pixels between a dead end and the road beside it. */
const APART = 360;
/** The largest glade, from its middle. */
const GLADE = [300, 165] as const;
/** Pixels between the outermost road and the margin. */
const REST = 190;
/** How far off the way the land's edge may wander. */
const SLACK = 24;

type Dice = () => number;
type Row = 0 | 1;
type Node = readonly [column: number, row: Row];
type Draft = Pick<Plan, 'road' | 'paths' | 'glades'>;

const lengthOf = (line: readonly Point[]): number =>
  line.slice(1).reduce((sum, [x, y], i) => sum + Math.hypot(x - line[i]![0], y - line[i]![1]), 0);
const across = (row: Row): Row => (row ? 0 : 1);

/** A plan is the same for the same kind and seed. */
export function layOut(kind: PlanKind, seed: number): Plan {
  const [width, height] = SIZES[kind];
  const next = dice(seed * 7919 + 13);
  const make = { trail, fork, arena }[kind];
  let draft = make(width, height, next);
  for (let tries = 0; kind === 'trail' && tries < 40; tries++) {
    const length = lengthOf(draft.road);
    if (length >= LENGTH[0] && length <= LENGTH[1]) break;
    draft = make(width, height, next);
  }
  const isMirrored = next() < 0.5;
  const flip = ([x, y]: Point): Point => [Math.round(isMirrored ? width - x : x), Math.round(y)];
  return {
    width,
    height,
    seed,
    road: draft.road.map(flip),
    paths: draft.paths.map((path) => path.map(flip)),
    glades: draft.glades.map(({ x, y, rx, ry }) => {
      const [left, top] = flip([x, y]);
      return { x: left, y: top, rx: Math.round(rx), ry: Math.round(ry) };
    }),
  };
}

/** Two rows of places; roads and side ways lead from one to the next. */
function places(width: number, height: number, next: Dice, shifts: readonly number[] = []): (node: Node) => Point {
  const edge = MARGIN.side + REST;
  const step = (width - 2 * edge) / (COLUMNS - 1);
  const rows = [MARGIN.top + SLACK + GLADE[1], height - MARGIN.bottom - SLACK - GLADE[1]];
  const spots = Array.from({ length: COLUMNS }, (_, column) =>
    rows.map((y, row): Point => {
      const isEnd = column === 0 || column === COLUMNS - 1;
      const inward = next() * 80;
      return [
        edge + (column + (shifts[column] ?? 0)) * step + (isEnd ? 0 : (next() - 0.5) * 170),
        row ? y - inward : y + inward,
      ];
    }),
  );
  return ([column, row]) => spots[column]![row]!;
}

/** A place around a bend of the road; it keeps to the margins. */
function gladeAt([x, y]: Point, width: number, height: number, next: Dice, size = 1): Glade {
  const [rx, ry] = [(190 + next() * 110) * size, (118 + next() * 47) * size];
  const [left, top] = [MARGIN.side + SLACK + rx, MARGIN.top + SLACK + ry];
  return {
    x: Math.min(width - left, Math.max(left, x)),
    y: Math.min(height - MARGIN.bottom - SLACK - ry, Math.max(top, y)),
    rx,
    ry,
  };
}

function trail(width: number, height: number, next: Dice): Draft {
  const edge = MARGIN.side + REST;
  const step = (width - 2 * edge) / (COLUMNS - 1);
  const [top, low] = [MARGIN.top + SLACK + GLADE[1], height - MARGIN.bottom - SLACK - GLADE[1]];
  const middle = (top + low) / 2;
  const shift = () => (next() - 0.5) * 110;
  let y = top + next() * (low - top);
  let way = y > middle ? -1 : 1;
  const road: Point[] = [[edge, y]];
  for (let column = 1; column < COLUMNS; column++) {
    const rise = CLIMB[0] + next() * (CLIMB[1] - CLIMB[0]);
    if (y + way * rise < top || y + way * rise > low || next() < 0.2) way = -way;
    y = Math.min(low, Math.max(top, y + way * rise));
    road.push([edge + column * step + (column < COLUMNS - 1 ? shift() : 0), y]);
  }
  // They branch off backwards, so that nobody who goes on runs into one.
  const ends = road.slice(0, -1).flatMap(([x, y], i): (readonly [Point, Point])[] => {
    const place: Point = [x + shift(), y > middle ? top : low];
    const isFree = Math.abs(place[1] - y) > APART && Math.abs(place[1] - road[i + 1]![1]) < CLIMB[1] * 1.5;
    return isFree && next() < 0.7 ? [[road[i + 1]!, place]] : [];
  });
  return {
    road,
    paths: ends,
    glades: [...road, ...ends.map(([, end]) => end)].map((place) => gladeAt(place, width, height, next)),
  };
}

function fork(width: number, height: number, next: Dice): Draft {
  // The two ways part at a wide angle, so that nobody takes one for the other.
  const at = places(width, height, next, [0, -0.35, 0, 0, 0.35]);
  const inner = [1, 2, 3, 4];
  const middle = (column: number): Point => {
    const [[x, upper], [, lower]] = [at([column, 0]), at([column, 1])];
    return [x, (upper + lower) / 2 + (next() - 0.5) * 160];
  };
  const [first, last] = [middle(0), middle(COLUMNS - 1)];
  const row: Row = next() < 0.5 ? 0 : 1;
  const along = (side: Row) => [first, ...inner.map((column) => at([column, side])), last];
  const link = next() < 0.5 ? 2 : 3;
  const glade = (point: Point, size = 1) => gladeAt(point, width, height, next, size);
  return {
    road: along(row),
    paths: [along(across(row)), [at([link, 0]), at([link, 1])]],
    // Small ones, so that the land between the two ways ends in a point.
    glades: [
      glade(first, 0.72),
      glade(last, 0.72),
      ...inner.flatMap((column) => [glade(at([column, 0])), glade(at([column, 1]))]),
    ],
  };
}

function arena(width: number, height: number, next: Dice): Draft {
  const [rx, ry] = [580, 400];
  const centre: Point = [width - MARGIN.side - SLACK - rx, (MARGIN.top + height - MARGIN.bottom) / 2];
  const edge = MARGIN.side + REST;
  const [upper, lower] = [MARGIN.top + SLACK + GLADE[1], height - MARGIN.bottom - SLACK - GLADE[1]];
  const way = next() < 0.5 ? 1 : -1;
  const y = centre[1] - way * (CLIMB[1] / 2);
  const start: Point = [edge, Math.min(lower, Math.max(upper, y))];
  const bend: Point = [edge + 400 + next() * 80, Math.min(lower, Math.max(upper, y + way * CLIMB[1]))];
  const end: Point = [centre[0] + rx * 0.6, centre[1] + (next() - 0.5) * 160];
  return {
    road: [start, bend, [centre[0] - rx * 0.4, centre[1]], end],
    paths: [],
    glades: [
      gladeAt(start, width, height, next),
      gladeAt(bend, width, height, next),
      { x: centre[0], y: centre[1], rx, ry },
    ],
  };
}
