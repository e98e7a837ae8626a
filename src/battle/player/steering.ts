import { Point, type PointData } from 'pixi.js';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { VtyAstar } from '@/scene/map/VtyAstar';

const DIRECTIONS = 8;
const SECTOR = 360 / DIRECTIONS;
/** The end of a wall is looked for within this many cells. */
const FOLLOWED = 64;
/** A way round a wall may lead this many cells back. */
const LOST = 8;
/** A wall has ended once the way has led this many cells ahead. */
const GAINED = 12;
/** The first step along a wall turns away by at most this many of the eight directions. */
const BACK = 4;
/** Degrees from a direction's middle at which the stick leans to a side. */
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

/** Finds the steps of somebody who follows a stick, and remembers on which side a wall is being passed. */
export class Steering {
  /** 1 with the wall on the left, -1 with it on the right; 0 when the way is free. */
  private side = 0;
  /** Cells walked in the stick's direction since the last wall. */
  private freed = 0;
  private angle = 0;

  /** Leaves the last free cell of the next step in `outLast`; false when every way is blocked. */
  findStep(from: PointData, dir: number, cells: number, angle: number, outLast: Point): boolean {
    const goes = (way: number) => VtyAstar.isWay(from, way, cells, outLast) > 0;
    if (goes(dir)) {
      this.freed += cells;
      return true;
    }
    const beside = BESIDE[dir] ?? [];
    // A stick that points straight at a wall asks for no way round it.
    if (Math.abs(leanOf(dir, angle)) < LEAN && beside.every(goes)) return beside.some(goes);
    return this.wayChangeTB(from, dir, cells, angle, outLast) || beside.some(goes);
  }

  /** Goes along a wall ahead to its nearer end, and never turns back; false when it goes on for long to both sides. */
  private wayChangeTB(from: PointData, dir: number, cells: number, angle: number, outLast: Point): boolean {
    const lean = leanOf(dir, angle);
    const pointed = (dir - AvatarCons.DIR_R) * SECTOR + lean;
    const turnedBy = Math.abs(((pointed - this.angle + 540) % 360) - 180);
    const kept = this.freed < GAINED && turnedBy < SECTOR ? this.side : 0;
    const radians = (pointed * Math.PI) / 180;
    const ahead = { x: Math.cos(radians), y: Math.sin(radians) };
    let best = Number.POSITIVE_INFINITY;
    for (const side of kept ? [kept] : [1, -1]) {
      const path = alongWall(from, dir, side, ahead);
      // Prefer the side to which the stick leans, unless that way is much longer.
      const cost = path.length * (lean * side < -LEAN ? 1.4 : 1);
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

/**
 * The directions in which one walks with the wall at that side until it is left behind; empty when that is far, or leads
 * back.
 */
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
    // A step back that frees the way leads nowhere: the next step would undo it.
    if (path.length === 1 && isBack(way, dir) && VtyAstar.isWay(at, dir, 1)) break;
    const gained = (at.x - from.x) * ahead.x + (at.y - from.y) * ahead.y;
    if (gained < -LOST) break;
    if (gained >= GAINED || (gained >= 1 && VtyAstar.isWay(at, dir, GAINED) === GAINED)) return path;
  }
  return [];
}

const isBack = (way: number, dir: number) => Math.abs(((way - dir + 12) % DIRECTIONS) - 4) > 2;
const turned = (dir: number, by: number) => (dir + by + 2 * DIRECTIONS) % DIRECTIONS;

/** The animation of a step by the joystick's speed code, which is also its length in cells. */
export function actionOfSpeed(code: number): string {
  if (code <= 1) return AvatarCons.ACTION_WALK;
  return code <= 3 ? AvatarCons.ACTION_RUN : AvatarCons.ACTION_WALK2;
}
