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

/** What the screen's controls cover at a map's edges, where the camera can't follow: nobody may stand there. */
export const MARGIN = { left: 340, right: 390, top: 230, bottom: 190 } as const;

const SIZES = { trail: [3584, 1408], fork: [3584, 1408], arena: [2816, 1408] } as const;
const COLUMNS = 6;
/** The shortest and the longest way through a map with a winding road. */
const LENGTH = [3300, 4700] as const;

type Dice = () => number;
type Node = readonly [column: number, row: 0 | 1];
type Draft = Pick<Plan, 'road' | 'paths' | 'glades'>;

const lengthOf = (line: readonly Point[]): number =>
  line.slice(1).reduce((sum, [x, y], i) => sum + Math.hypot(x - line[i]![0], y - line[i]![1]), 0);

/** A plan is the same for the same kind and seed. */
export function layOut(kind: PlanKind, seed: number): Plan {
  const [width, height] = SIZES[kind];
  const next = dice(seed * 7919 + 13);
  const make = kind === 'arena' ? arena : kind === 'fork' ? fork : trail;
  let draft = make(width, height, next);
  for (let i = 0; i < 40 && kind !== 'arena'; i++) {
    const length = lengthOf(draft.road);
    if (length >= LENGTH[0] && length <= LENGTH[1]) break;
    draft = make(width, height, next);
  }
  const mirrored = next() < 0.5;
  const flip = ([x, y]: Point): Point => [Math.round(mirrored ? width - x : x), Math.round(y)];
  return {
    width,
    height,
    seed,
    road: draft.road.map(flip),
    paths: draft.paths.map((path) => path.map(flip)),
    glades: draft.glades.map(({ x, y, ...size }) => {
      const [left, top] = flip([x, y]);
      return { x: left, y: top, ...size };
    }),
  };
}

/** Two rows of places; the road and its side ways lead from one to the next. */
function places(width: number, height: number, next: Dice): (node: Node) => Point {
  const edge = Math.max(MARGIN.left, MARGIN.right) + 130;
  const step = (width - 2 * edge) / (COLUMNS - 1);
  const spots = Array.from({ length: COLUMNS }, (_, column) =>
    [MARGIN.top + 190, height - MARGIN.bottom - 170].map((y): Point => {
      const isEnd = column === 0 || column === COLUMNS - 1;
      return [edge + column * step + (isEnd ? 0 : (next() - 0.5) * 110), y + (next() - 0.5) * 70];
    }),
  );
  return ([column, row]) => spots[column]![row]!;
}

const gladeAt = ([x, y]: Point, next: Dice, size = 1): Glade => ({
  x,
  y,
  rx: (200 + next() * 70) * size,
  ry: (124 + next() * 26) * size,
});

function trail(width: number, height: number, next: Dice): Draft {
  const at = places(width, height, next);
  let row: 0 | 1 = next() < 0.5 ? 0 : 1;
  const nodes: Node[] = [[0, row]];
  for (let column = 1; column < COLUMNS; column++) {
    const turn = next();
    if (turn < 0.55) row = row ? 0 : 1;
    nodes.push([column, row]);
    // Straight across, before the road goes on.
    if (turn > 0.8 && column < COLUMNS - 1) nodes.push([column, (row = row ? 0 : 1)]);
  }
  const isUsed = ([column, row]: Node) => nodes.some(([c, r]) => c === column && r === row);
  const ends: Node[] = [];
  for (let column = 0; column < COLUMNS; column++) {
    for (const end of [0, 1] as const) if (!isUsed([column, end]) && next() < 0.62) ends.push([column, end]);
  }
  const paths = ends.map(([column, row]): readonly Point[] => {
    const beside = [column - 1, column + 1].filter((c) => isUsed([c, row]));
    const from: Node = beside.length ? [beside[Math.floor(next() * beside.length)]!, row] : [column, row ? 0 : 1];
    return [at(from), at([column, row])];
  });
  return {
    road: nodes.map(at),
    paths,
    glades: [...nodes.map((node) => gladeAt(at(node), next)), ...ends.map((node) => gladeAt(at(node), next, 0.9))],
  };
}

function fork(width: number, height: number, next: Dice): Draft {
  const at = places(width, height, next);
  const middle = (column: number): Point => {
    const [[x, upper], [, lower]] = [at([column, 0]), at([column, 1])];
    return [x, (upper + lower) / 2];
  };
  const row: 0 | 1 = next() < 0.5 ? 0 : 1;
  const other: 0 | 1 = row ? 0 : 1;
  const [first, second] = [middle(0), middle(COLUMNS - 1)];
  const inner = [1, 2, 3, 4];
  const road = [first, ...inner.map((column) => at([column, column < 3 ? row : row])), second];
  const paths = [[first, ...inner.map((column) => at([column, other])), second]];
  // A way between the two.
  const bridge = next() < 0.5 ? 2 : 3;
  paths.push([at([bridge, row]), at([bridge, other])]);
  const glades = [
    gladeAt(first, next, 1.15),
    gladeAt(second, next, 1.15),
    ...inner.flatMap((column) => [gladeAt(at([column, 0]), next), gladeAt(at([column, 1]), next)]),
  ];
  return { road, paths, glades };
}

function arena(width: number, height: number, next: Dice): Draft {
  const [rx, ry] = [590, 390];
  const [left, right] = [MARGIN.right + 130, width - MARGIN.right - rx - 10];
  const [upper, lower] = [MARGIN.top + 190, height - MARGIN.bottom - 170];
  const centre = (MARGIN.top + height - MARGIN.bottom) / 2;
  const isUp = next() < 0.5;
  const start: Point = [left, isUp ? lower : upper];
  const bend: Point = [left + 430 + next() * 80, isUp ? upper + 40 : lower - 40];
  const end: Point = [right + rx * 0.62, centre + (next() - 0.5) * 120];
  return {
    road: [start, bend, [right - 120, centre], end],
    paths: [],
    glades: [gladeAt(start, next, 1.1), gladeAt(bend, next), { x: right, y: centre, rx, ry }],
  };
}
