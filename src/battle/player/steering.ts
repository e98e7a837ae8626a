import { Point, type PointData } from 'pixi.js';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { VtyAstar } from '@/scene/map/VtyAstar';

const DIRECTIONS = 8;
const SECTOR = 360 / DIRECTIONS;
/** Nobody is led further than this off the way that the stick points. */
const WIDEST = 88;

/** Cells along a wall within which its end is looked for. */
const FOLLOWED = 64;
/** Cells by which one must get ahead for a wall to have ended. */
const GAINED = 12;
/** By how many directions one turns at most to follow a wall. */
const BACK = 4;
/** Degrees beside a direction from which the stick leans to a side. */
const LEAN = 6;

/** Degrees from the direction's middle to where the stick points; 0 when that is another direction. */
function leanOf(dir: number, angle: number): number {
  const lean = ((((angle - (dir - AvatarCons.DIR_R) * SECTOR) % 360) + 540) % 360) - 180;
  return Math.abs(lean) <= SECTOR / 2 ? lean : 0;
}

/** The straight directions beside each diagonal, in the order in which they are tried. */
const BESIDE: Readonly<Record<number, readonly number[]>> = {
  [AvatarCons.DIR_TR]: [AvatarCons.DIR_T, AvatarCons.DIR_R],
  [AvatarCons.DIR_RB]: [AvatarCons.DIR_R, AvatarCons.DIR_B],
  [AvatarCons.DIR_BL]: [AvatarCons.DIR_B, AvatarCons.DIR_L],
  [AvatarCons.DIR_LT]: [AvatarCons.DIR_L, AvatarCons.DIR_T],
};

/**
 * The direction nearest to where the stick points that leads past what blocks the way, or -1. The angle is in degrees:
 * 0 right, 90 down; one that doesn't belong to the direction counts as its middle.
 */
export function wayChangeTB(dir: number, angle: number, isFree: (dir: number) => boolean): number {
  const pointed = leanOf(dir, angle);
  const off = (turn: number) => Math.abs(turn * SECTOR - pointed);
  const turn = [-1, 1, -2, 2]
    .filter((turn) => off(turn) <= WIDEST)
    .sort((a, b) => off(a) - off(b))
    .find((turn) => isFree((dir + turn + DIRECTIONS) % DIRECTIONS));
  return turn === undefined ? AvatarCons.DIR_ERR : (dir + turn + DIRECTIONS) % DIRECTIONS;
}

/** Finds the steps of somebody who follows a stick, and remembers on which side a wall is being passed. */
export class Steering {
  /** 1 with the wall on the left, -1 with it on the right; 0 when the way is free. */
  private side = 0;
  /** Cells that were walked as the stick points since the wall. */
  private freed = 0;
  private angle = 0;

  /** Leaves the last free cell of the next step in `outLast`; false when every way is blocked. */
  findStep(from: PointData, dir: number, cells: number, angle: number, outLast: Point): boolean {
    const goes = (way: number) => VtyAstar.isWay(from, way, cells, outLast) > 0;
    if (goes(dir)) {
      this.freed += cells;
      return true;
    }
    return (
      this.passWall(from, dir, cells, angle, outLast) ||
      wayChangeTB(dir, angle, goes) >= 0 ||
      (BESIDE[dir] ?? []).some(goes)
    );
  }

  /** Goes along a wall ahead to its nearer end; false when it goes on for long to both sides. */
  private passWall(from: PointData, dir: number, cells: number, angle: number, outLast: Point): boolean {
    const lean = leanOf(dir, angle);
    const pointed = (dir - AvatarCons.DIR_R) * SECTOR + lean;
    const turned = Math.abs(((pointed - this.angle + 540) % 360) - 180);
    const kept = this.freed < GAINED && turned < SECTOR ? this.side : 0;
    const radians = (pointed * Math.PI) / 180;
    const ahead = { x: Math.cos(radians), y: Math.sin(radians) };
    let best = Number.POSITIVE_INFINITY;
    for (const side of [1, -1]) {
      const path = alongWall(from, dir, side, ahead);
      // Whoever passes a wall on one side doesn't turn back, and where the stick leans, the way may be longer.
      const cost = path.length * (side === -kept ? 4 : lean * side < -LEAN ? 1.4 : 1);
      if (!path.length || cost >= best) continue;
      const bend = path.findIndex((way) => way !== path[0]);
      VtyAstar.isWay(from, path[0]!, Math.min(cells, bend < 0 ? cells : bend), outLast);
      best = cost;
      this.side = side;
    }
    if (!kept) this.angle = pointed;
    this.freed = 0;
    return best < Number.POSITIVE_INFINITY;
  }
}

/** The directions in which one walks with the wall at that side until it is left behind; empty when that is far. */
function alongWall(from: PointData, dir: number, side: number, ahead: PointData): number[] {
  const at = new Point(from.x, from.y);
  const path: number[] = [];
  for (let way = dir; path.length < FOLLOWED; ) {
    let turn = path.length ? -2 : 1;
    while (turn < DIRECTIONS - 2 && !VtyAstar.isWay(at, turned(way, turn * side), 1)) turn++;
    if (!path.length && turn > BACK) break;
    way = turned(way, turn * side);
    path.push(way);
    MapUtil.getPos(at, way, 1, at);
    const gained = (at.x - from.x) * ahead.x + (at.y - from.y) * ahead.y;
    if (gained >= GAINED || (gained >= 1 && VtyAstar.isWay(at, dir, GAINED) === GAINED)) return path;
  }
  return [];
}

const turned = (dir: number, by: number) => (dir + by + 2 * DIRECTIONS) % DIRECTIONS;

/** The animation of a step by the joystick's speed code, which is also its length in cells. */
export function actionOfSpeed(code: number): string {
  if (code <= 1) return AvatarCons.ACTION_WALK;
  return code <= 3 ? AvatarCons.ACTION_RUN : AvatarCons.ACTION_WALK2;
}
