import type { Point, PointData } from 'pixi.js';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { VtyAstar } from '@/scene/map/VtyAstar';

const DIRECTIONS = 8;
const SECTOR = 360 / DIRECTIONS;
/** Nobody is led further than this off the way that the stick points. */
const WIDEST = 88;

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
  const lean = ((((angle - (dir - AvatarCons.DIR_R) * SECTOR) % 360) + 540) % 360) - 180;
  const pointed = Math.abs(lean) <= SECTOR / 2 ? lean : 0;
  const off = (turn: number) => Math.abs(turn * SECTOR - pointed);
  const turn = [-1, 1, -2, 2]
    .filter((turn) => off(turn) <= WIDEST)
    .sort((a, b) => off(a) - off(b))
    .find((turn) => isFree((dir + turn + DIRECTIONS) % DIRECTIONS));
  return turn === undefined ? AvatarCons.DIR_ERR : (dir + turn + DIRECTIONS) % DIRECTIONS;
}

/** Leaves the last free cell of the next step in `outLast`; false when every way is blocked. */
export function findStep(from: PointData, dir: number, cells: number, angle: number, outLast: Point): boolean {
  const goes = (way: number) => VtyAstar.isWay(from, way, cells, outLast) > 0;
  return goes(dir) || wayChangeTB(dir, angle, goes) >= 0 || (BESIDE[dir] ?? []).some(goes);
}

/** The animation of a step by the joystick's speed code, which is also its length in cells. */
export function actionOfSpeed(code: number): string {
  if (code <= 1) return AvatarCons.ACTION_WALK;
  return code <= 3 ? AvatarCons.ACTION_RUN : AvatarCons.ACTION_WALK2;
}
