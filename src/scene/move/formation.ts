import type { PointData } from 'pixi.js';

/** Cells between two places of the party. */
export const GAP = 6;
/** Cells that a member may lag behind its place. */
const SLACK = 2;
const MAX_CATCH_UP = 4;

export const Side = { left: 1, right: 2, down: 3, up: 4 } as const;
export type Side = (typeof Side)[keyof typeof Side];

const STEPS: Readonly<Record<Side, PointData>> = {
  [Side.left]: { x: -1, y: 0 },
  [Side.right]: { x: 1, y: 0 },
  [Side.down]: { x: 0, y: 1 },
  [Side.up]: { x: 0, y: -1 },
};

/** The cell that lies so many gaps to that side. */
export function beside(cell: PointData, side: Side, gaps: number): PointData {
  return { x: cell.x + STEPS[side].x * gaps * GAP, y: cell.y + STEPS[side].y * gaps * GAP };
}

/** The side on which a line from `from` through `to` goes on. */
export function onward(from: PointData, to: PointData): Side {
  if (to.x === from.x) return to.y < from.y ? Side.up : Side.down;
  return to.x < from.x ? Side.left : Side.right;
}

/**
 * How many times faster than usual the member of that place walks when it is so many cells behind the leader; 0 when it
 * stays. One that stands lets the leader get a gap further away before it starts.
 */
export function catchUp(behind: number, place: number, standing: boolean): number {
  const threshold = (place + (standing ? 2 : 1)) * GAP + SLACK;
  if (behind < threshold) return 0;
  return Math.min(MAX_CATCH_UP, (behind - place * GAP) / (threshold - place * GAP));
}
