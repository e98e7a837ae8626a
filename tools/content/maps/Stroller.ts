import { Point, type PointData } from 'pixi.js';
import type { Plan } from '#content/maps/kit/plan';
import { nearest, type Shape } from '#content/maps/kit/shapes';
import type { MapSource } from '#content/maps/kit/source';
import { Steering } from '@/battle/player/steering';
import { MapUtil } from '@/core/geometry/MapUtil';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { CELL, type Ways } from './ways';

/** Cells of a step, and steps that take a second. */
const RUN = 2;
const SECOND = 13;
/** Who gets no further than so many cells in a second runs on the spot. */
const SPOT = 3;
/** Degrees by which one leans the stick where it leads nowhere. */
const LEANT = 12;
/** Cells within which the end is reached. */
const REACHED = 5;
/** Cells between the pieces of road that are looked at, and pixels from them to the road's edge. */
const APART = 3;
const INSIDE = 16;
/** Cells at the edges of the screen in which nobody sees a road. */
const RIM = 2;
const SCREEN_HEIGHT = 720;
const BLOCKED = 1;
// biome-ignore format: one row
const NEIGHBOURS = [[1, 0], [-1, 0], [0, 1], [0, -1], [1, 1], [1, -1], [-1, 1], [-1, -1]] as const;

interface Piece extends PointData {
  /** Cells from there to the end. */
  left: number;
}

/**
 * Somebody who doesn't know a map, and always pushes the stick towards the farthest piece of road on the screen; straight at
 * a wall, a little to the right.
 */
export class Stroller {
  private readonly left: Float32Array;
  private readonly road: Piece[] = [];
  private readonly end: PointData;

  constructor(
    private readonly ways: Ways,
    { paved }: MapSource,
    private readonly plan: Plan,
  ) {
    const { columns, rows, cells } = ways;
    const lines = Array.from({ length: rows }, (_, y) => [...cells.subarray(y * columns, (y + 1) * columns)]);
    VtyAstar.InitMapData(
      lines.map((line) => line.map((cell) => Number(cell === BLOCKED))),
      1,
    );
    this.end = this.cellOf(plan.road.at(-1)!);
    this.left = this.measureWays();
    const shapes = (paved ?? []).flat() as Shape[];
    for (let y = 0; y < rows; y += APART) {
      for (let x = 0; x < columns; x += APART) {
        const left = this.left[y * columns + x]!;
        const isRoad = left < Number.POSITIVE_INFINITY && nearest(shapes, x * CELL, y * CELL, INSIDE) < -INSIDE;
        if (isRoad) this.road.push({ x, y, left });
      }
    }
  }

  /** Where one may arrive, and places along the way, to which one is brought back after a defeat. */
  places(gap: number): PointData[] {
    const places: PointData[] = [];
    let at = this.cellOf(this.plan.road[0]!);
    for (let steps = 0; this.leftFrom(at) > gap; steps++) {
      if (steps % gap === 0) places.push(at);
      const around = NEIGHBOURS.map(([dx, dy]) => ({ x: at.x + dx, y: at.y + dy }));
      at = around.reduce((best, next) => (this.leftFrom(next) < this.leftFrom(best) ? next : best));
    }
    return places;
  }

  /** Walks with a stick that points that many degrees off; answers what goes wrong on the way to the end. */
  walk(from: PointData, off: number, screenWidth: number): string {
    const at = new Point(from.x, from.y);
    const next = new Point();
    const steering = new Steering();
    const trail: PointData[] = [];
    const limit = 2 * this.leftFrom(from);
    for (let walked = 0; Math.hypot(at.x - this.end.x, at.y - this.end.y) > REACHED; ) {
      const goal = this.farthestRoad(at, screenWidth);
      const straight = (Math.atan2(goal.y - at.y, goal.x - at.x) * 180) / Math.PI + off;
      const push = (angle: number) => steering.findStep(at, MapUtil.angleToArpgDir(angle), RUN, angle, next);
      if (push(straight) || push(straight + LEANT)) {
        walked += Math.hypot(next.x - at.x, next.y - at.y);
        at.copyFrom(next);
      }
      trail.push({ x: at.x, y: at.y });
      const before = trail.at(-SECOND);
      if (before && Math.hypot(at.x - before.x, at.y - before.y) < SPOT) return `runs on the spot at ${at.x}, ${at.y}`;
      if (walked > limit) return `has walked twice the way at ${at.x}, ${at.y}`;
    }
    return '';
  }

  private farthestRoad({ x, y }: PointData, screenWidth: number): PointData {
    const corner = (at: number, screen: number, map: number) =>
      Math.min(Math.max(0, at * CELL - screen / 2), map - screen) / CELL + RIM;
    const [left, top] = [corner(x, screenWidth, this.plan.width), corner(y, SCREEN_HEIGHT, this.plan.height)];
    const [right, low] = [left + screenWidth / CELL - 2 * RIM, top + SCREEN_HEIGHT / CELL - 2 * RIM];
    let best: Piece | null = null;
    for (const piece of this.road) {
      if (best && piece.left >= best.left) continue;
      if (piece.x > left && piece.x < right && piece.y > top && piece.y < low) best = piece;
    }
    return best ?? this.end;
  }

  /** Cells from every place to the end. */
  private measureWays(): Float32Array {
    const { columns, cells } = this.ways;
    const left = new Float32Array(cells.length).fill(Number.POSITIVE_INFINITY);
    const queue = [this.end.y * columns + this.end.x];
    left[queue[0]!] = 0;
    for (const i of queue) {
      for (const [dx, dy] of NEIGHBOURS) {
        const next = i + dx + dy * columns;
        const far = left[i]! + Math.hypot(dx, dy);
        if (cells[next] === BLOCKED || far >= left[next]! - 0.01) continue;
        left[next] = far;
        queue.push(next);
      }
    }
    return left;
  }

  private leftFrom({ x, y }: PointData): number {
    return this.left[y * this.ways.columns + x]!;
  }

  private cellOf([x, y]: Plan['road'][number]): PointData {
    return { x: Math.floor(x / CELL), y: Math.floor(y / CELL) };
  }
}
