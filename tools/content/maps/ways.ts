import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { MARGIN, type Plan } from '#content/maps/kit/plan';
import type { Thing } from '#content/maps/kit/thing';
import { Seen, type Terrain } from './Terrain';

/** Pixels of a cell of the walk grid. */
export const CELL = 8;

/** Something at its place on a map, in pixels. */
export interface Placed {
  thing: Thing;
  x: number;
  y: number;
}

/** Values of the walk grid: one is seen through what one stands behind; where it is safe, nobody fights. */
const Cell = { FREE: 0, BLOCKED: 1, BEHIND: 2, SAFE: 4 } as const;
/** A party that runs on for half a step shall not stand on a wall. */
const WALL = 1;
/** What is thinner than twice this, such as a lamp, is in nobody's way. */
const THIN = 26;
/** Gaps and corners that are narrower than twice this are closed: one would get caught in them. */
const SMOOTH = 2;
/** The cells that a figure takes: to each side of its feet, and up to its head. */
const FIGURE = { side: 4, height: 15 } as const;

export interface Ways {
  columns: number;
  rows: number;
  /** Row after row. */
  cells: Int8Array;
}

/** Finds out where one can walk. */
export function findWays(
  plan: Plan,
  isSafe: boolean,
  terrain: Terrain,
  placed: readonly Placed[],
  pictures: ReadonlyMap<Thing, Canvas>,
): Ways {
  const { width, height } = terrain;
  const [columns, rows] = [Math.floor(width / CELL), Math.floor(height / CELL)];
  const blocked = widen(wallsOf(terrain, columns, rows), columns, rows, WALL);
  const mark = (x: number, y: number, cells: Uint8Array) => {
    if (x >= 0 && y >= 0 && x < columns && y < rows) cells[y * columns + x] = 1;
  };
  for (const { thing, x, y } of placed) {
    if (!thing.base || thing.base[0] < THIN) continue;
    const [rx, ry] = thing.base;
    const [top, low] = thing.deep ? [-thing.deep, 4] : [-ry, ry];
    for (let dy = top; dy <= low; dy += CELL / 2) {
      for (let dx = -rx; dx <= rx; dx += CELL / 2) {
        const isInside = thing.deep || (dx / rx) ** 2 + (dy / ry) ** 2 <= 1;
        if (isInside) mark(Math.floor((x + dx) / CELL), Math.floor((y + dy) / CELL), blocked);
      }
    }
  }
  if (!isSafe) blockMargins(blocked, columns, rows);
  const closed = narrow(widen(blocked, columns, rows, SMOOTH), columns, rows, SMOOTH);
  for (let i = 0; i < closed.length; i++) closed[i] |= blocked[i]!;
  blockUnreachable(plan, closed, columns);

  const behind = new Uint8Array(closed.length);
  const bodies = new Map([...pictures].map(([thing, picture]) => [thing, bodyOf(thing, picture)]));
  for (const { thing, x, y } of placed) {
    if (!thing.base || thing.flat) continue;
    const { body, across } = bodies.get(thing)!;
    const [left, top] = [(x - thing.foot[0]) / CELL, (y - thing.foot[1]) / CELL];
    body.forEach((covers, i) => {
      if (covers) mark(Math.round(left + (i % across)), Math.round(top + Math.floor(i / across)), behind);
    });
  }
  const free = isSafe ? Cell.SAFE : Cell.FREE;
  const cells = Int8Array.from(closed, (isBlocked, i) => {
    if (isBlocked) return Cell.BLOCKED;
    return behind[i] && hidesFigure(behind, i, columns) ? Cell.BEHIND : free;
  });
  return { columns, rows, cells };
}

/** 1 where the picture shows anything but ground. */
function wallsOf({ width, seen }: Terrain, columns: number, rows: number): Uint8Array {
  const walls = new Uint8Array(columns * rows);
  for (let row = 0, i = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++, i++) {
      const corner = (row * CELL + 1) * width + column * CELL + 1;
      const isGround = [0, 5, 5 * width, 5 * width + 5].every((at) => seen[corner + at]! % Seen.PAVED === Seen.FLOOR);
      walls[i] = Number(!isGround);
    }
  }
  return walls;
}

function blockMargins(blocked: Uint8Array, columns: number, rows: number): void {
  const side = Math.ceil(MARGIN.side / CELL);
  const [top, low] = [Math.ceil(MARGIN.top / CELL), rows - Math.ceil(MARGIN.bottom / CELL)];
  for (let row = 0, i = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++, i++) {
      if (row < top || row >= low || column < side || column >= columns - side) blocked[i] = 1;
    }
  }
}

/** 1 for every cell within that distance of one that is marked; the corners are round. */
function widen(cells: Uint8Array, columns: number, rows: number, reach: number, value = 1): Uint8Array {
  const result = Uint8Array.from(cells);
  const around: (readonly [number, number])[] = [];
  for (let dy = -reach; dy <= reach; dy++) {
    for (let dx = -reach; dx <= reach; dx++) if (Math.abs(dx) + Math.abs(dy) <= reach * 1.5) around.push([dx, dy]);
  }
  for (let y = 0, i = 0; y < rows; y++) {
    for (let x = 0; x < columns; x++, i++) {
      if (cells[i] !== value) continue;
      // What lies inside of a marked area has nothing to mark.
      const isInside = cells[i - 1] === value && cells[i + 1] === value;
      if (isInside && cells[i - columns] === value && cells[i + columns] === value) continue;
      for (const [dx, dy] of around) {
        if (x + dx >= 0 && x + dx < columns && y + dy >= 0 && y + dy < rows) result[i + dy * columns + dx] = value;
      }
    }
  }
  return result;
}

const narrow = (cells: Uint8Array, columns: number, rows: number, reach: number) =>
  widen(cells, columns, rows, reach, 0);

/** The cells that a thing's picture covers above its foot. */
function bodyOf(thing: Thing, picture: Canvas): { body: Uint8Array; across: number } {
  const [w, h] = [Math.ceil(picture.width / CELL), Math.ceil(thing.foot[1] / CELL)];
  const context = createCanvas(w, h).getContext('2d');
  context.drawImage(picture, 0, 0, picture.width / CELL, picture.height / CELL);
  const { data } = context.getImageData(0, 0, w, h);
  return { body: Uint8Array.from({ length: w * h }, (_, i) => Number(data[i * 4 + 3]! > 200)), across: w };
}

/** Whether at least half of a figure on that cell is covered: a post, or what only reaches to its knees, hides nobody. */
function hidesFigure(behind: Uint8Array, at: number, columns: number): boolean {
  let balance = 0;
  for (let row = 0; row < FIGURE.height; row++) {
    for (let side = -FIGURE.side; side <= FIGURE.side; side++) balance += behind[at - row * columns + side] ? 1 : -1;
  }
  return balance >= 0;
}

/** Fails when the road doesn't lead to its end, or a large part of the map can't be reached. */
function blockUnreachable({ road }: Plan, blocked: Uint8Array, columns: number): void {
  const cellAt = ([x, y]: Plan['road'][number]) => Math.floor(y / CELL) * columns + Math.floor(x / CELL);
  const [first, last] = [cellAt(road[0]!), cellAt(road.at(-1)!)];
  const reached = new Uint8Array(blocked.length);
  const queue = blocked[first] ? [] : [first];
  reached[first] = 1;
  for (const i of queue) {
    // The outermost cells are blocked, or lead nowhere.
    for (const next of [i - 1, i + 1, i - columns, i + columns]) {
      if (next < 0 || next >= blocked.length || reached[next] || blocked[next]) continue;
      reached[next] = 1;
      queue.push(next);
    }
  }
  const free = blocked.reduce((sum, value) => sum + 1 - value, 0);
  if (queue.length < free * 0.96 || !reached[last]) {
    throw new Error(`One reaches ${queue.length} of ${free} free cells, ${reached[last] ? '' : 'not '}the end`);
  }
  for (let i = 0; i < blocked.length; i++) blocked[i] = Number(!reached[i]);
}
