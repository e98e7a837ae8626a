import { random } from '@/engine/random';
import { around, type Cell, distance } from './cells';

const HEADER = 8;
const BLOCKED = 1;
/** Behind something tall. */
const HIDDEN = 2;
const UNREACHED = -1;
/** Open cells that a group or an event wants on every side. */
const ROOM = 9;
/** Cells that monsters and drops keep from walls and from what would hide them. */
const MARGIN = 5;
/** Cells around a place in which one in full view is looked for. */
const SEARCHED = 40;
/** How many steps longer than the shortest one a way may be and still count as the main way. */
const DETOUR = 12;
/** How many steps a place may lie before or after the wanted one to have more room. */
const LEEWAY = 4;
// biome-ignore format: one row
const NEIGHBOURS = [[1, 0], [-1, 0], [0, 1], [0, -1], [1, 1], [1, -1], [-1, 1], [-1, -1]] as const;

const grids = new Map<number, WalkGrid>();

/** Where one can walk in a scene, read from the file that the client loads. */
export class WalkGrid {
  static of(scene: number): WalkGrid {
    let grid = grids.get(scene);
    if (!grid) {
      const file = contentFiles.readNow(`resource/mapdata/${String(scene).padStart(5, '0')}_mapMgr.ini`);
      if (!file) throw new Error(`Scene ${scene} has no walk grid`);
      const header = new DataView(file.buffer, file.byteOffset, HEADER);
      grids.set(scene, (grid = new WalkGrid(header.getUint32(0, true), file.subarray(HEADER))));
    }
    return grid;
  }

  /** Steps from each cell to the nearest one that is blocked or hidden. */
  private readonly room: Int16Array;
  private readonly stepsByOrigin = new Map<number, Int16Array>();

  constructor(
    private readonly columns: number,
    private readonly cells: Uint8Array,
  ) {
    this.room = this.flood([...cells.keys()].filter((index) => cells[index] === BLOCKED || cells[index] === HIDDEN));
  }

  isFree({ x, y }: Cell): boolean {
    if (!Number.isInteger(x) || !Number.isInteger(y) || x < 0 || x >= this.columns) return false;
    return (this.cells[y * this.columns + x] ?? BLOCKED) !== BLOCKED;
  }

  /** The nearest cell that is in full view, on this side of the walls if there is one. */
  openNear(cell: Cell): Cell {
    return this.findOpen(cell, (place) => this.isStraight(cell, place)) ?? this.findOpen(cell, () => true) ?? cell;
  }

  isOpen(cell: Cell): boolean {
    return this.isFree(cell) && this.roomAt(cell) >= MARGIN;
  }

  /** As far along the straight line from `from` to `to` as one gets without closing in on a wall. */
  reach(from: Cell, to: Cell): Cell {
    const steps = Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
    let last = from;
    for (let step = 1; step <= steps; step++) {
      const share = step / steps;
      const next = { x: Math.round(from.x + (to.x - from.x) * share), y: Math.round(from.y + (to.y - from.y) * share) };
      if (!this.isFree(next) || this.roomAt(next) < Math.min(MARGIN, this.roomAt(last))) break;
      last = next;
    }
    return { x: last.x, y: last.y };
  }

  /** The free neighbour nearest to the goal; `from` itself when none is nearer than that. */
  stepToward(from: Cell, goal: Cell): Cell {
    let best = from;
    for (const [dx, dy] of NEIGHBOURS) {
      const next = { x: from.x + dx, y: from.y + dy };
      if (this.isFree(next) && distance(next, goal) < distance(best, goal)) best = next;
    }
    return best;
  }

  /** The cell that many steps on along a shortest way to the goal. */
  ahead(from: Cell, goal: Cell, steps: number): Cell {
    const left = this.stepsFrom(goal);
    let index = this.indexOf(from);
    for (let step = 0; step < steps && left[index]! > 0; step++) {
      const wanted = left[index]! - 1;
      index = NEIGHBOURS.map(([dx, dy]) => index + dy * this.columns + dx).find((next) => left[next] === wanted)!;
    }
    return this.cellAt(index);
  }

  /** The roomiest place on the main way between two cells, after about that share of it. */
  alongWay(start: Cell, end: Cell, share: number): Cell {
    const [there, back] = [this.stepsFrom(start), this.stepsFrom(end)];
    const length = there[this.indexOf(end)]!;
    const wanted = Math.round(length * share);
    let best = -1;
    for (let index = 0; index < there.length; index++) {
      if (Math.abs(there[index]! - wanted) > LEEWAY || there[index]! + back[index]! > length + DETOUR) continue;
      if (best < 0 || this.room[index]! > this.room[best]!) best = index;
    }
    return this.openNear(best < 0 ? end : this.cellAt(best));
  }

  /** A random roomy place at least `gap` cells from all of `taken`; null when the map has none. */
  openPlace(taken: readonly Cell[], gap: number): Cell | null {
    const places: number[] = [];
    for (let index = 0; index < this.room.length; index++) {
      if (this.room[index]! < ROOM) continue;
      const cell = this.cellAt(index);
      if (taken.every((other) => distance(cell, other) >= gap)) places.push(index);
    }
    return places.length ? this.cellAt(places[Math.floor(random() * places.length)]!) : null;
  }

  /** The cells that can be reached from `origin` and have at least that much room on every side. */
  roomyCells(origin: Cell, room: number): Cell[] {
    const steps = this.stepsFrom(origin);
    const cells: Cell[] = [];
    for (let index = 0; index < steps.length; index++) {
      if (steps[index] !== UNREACHED && this.room[index]! >= room) cells.push(this.cellAt(index));
    }
    return cells;
  }

  private findOpen(cell: Cell, isWanted: (place: Cell) => boolean): Cell | null {
    for (let radius = 0; radius < SEARCHED; radius += 2) {
      for (let turn = 0; turn < 16; turn++) {
        const { x, y } = radius ? around(cell, radius, turn / 16) : cell;
        if (this.isOpen({ x, y }) && isWanted({ x, y })) return { x, y };
      }
    }
    return null;
  }

  private isStraight(from: Cell, to: Cell): boolean {
    const steps = Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
    const on = (a: number, b: number, step: number) => Math.round(a + ((b - a) * step) / steps);
    for (let step = 1; step <= steps; step++) {
      if (!this.isFree({ x: on(from.x, to.x, step), y: on(from.y, to.y, step) })) return false;
    }
    return true;
  }

  private stepsFrom(origin: Cell): Int16Array {
    const index = this.indexOf(origin);
    let steps = this.stepsByOrigin.get(index);
    if (!steps) this.stepsByOrigin.set(index, (steps = this.flood([index])));
    return steps;
  }

  /** Steps over free cells from the nearest origin to every cell. */
  private flood(origins: readonly number[]): Int16Array {
    const steps = new Int16Array(this.cells.length).fill(UNREACHED);
    const queue = new Int32Array(this.cells.length);
    queue.set(origins);
    for (const index of origins) steps[index] = 0;
    for (let at = 0, end = origins.length; at < end; at++) {
      const index = queue[at]!;
      const column = index % this.columns;
      for (const [dx, dy] of NEIGHBOURS) {
        const next = index + dy * this.columns + dx;
        if (column + dx < 0 || column + dx >= this.columns) continue;
        if (steps[next] !== UNREACHED || this.cells[next] === BLOCKED) continue;
        steps[next] = steps[index]! + 1;
        queue[end++] = next;
      }
    }
    return steps;
  }

  private roomAt(cell: Cell): number {
    return this.room[this.indexOf(cell)]!;
  }

  private indexOf({ x, y }: Cell): number {
    return y * this.columns + x;
  }

  private cellAt(index: number): Cell {
    return { x: index % this.columns, y: Math.floor(index / this.columns) };
  }
}
