import type { PointData } from 'pixi.js';

/** Cells between two members on the way. */
export const GAP = 6;
/** Cells between two places at rest, about as many as a figure is wide. */
export const PLACE = 8;
/** Cells that a member may lag behind its place. */
const SLACK = 2;
const MAX_CATCH_UP = 4;
/** Two figures hide each other when they are closer than this both sideways and in depth, in cells. */
const WIDTH = 7;
const HEIGHT = 16;
/** How far a member looks for a place, in cells. */
const SEARCH = 24;
/** The cells around one, the nearest first. */
const AROUND: readonly PointData[] = Array.from({ length: (2 * SEARCH + 1) ** 2 }, (_, i) => ({
  x: (i % (2 * SEARCH + 1)) - SEARCH,
  y: Math.floor(i / (2 * SEARCH + 1)) - SEARCH,
})).sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));

export const Side = { left: 1, right: 2, down: 3, up: 4 } as const;
export type Side = (typeof Side)[keyof typeof Side];

const STEPS: Readonly<Record<Side, PointData>> = {
  [Side.left]: { x: -1, y: 0 },
  [Side.right]: { x: 1, y: 0 },
  [Side.down]: { x: 0, y: 1 },
  [Side.up]: { x: 0, y: -1 },
};

/** The cell that lies so many places to that side. */
export function beside(cell: PointData, side: Side, places: number): PointData {
  return { x: cell.x + STEPS[side].x * places * PLACE, y: cell.y + STEPS[side].y * places * PLACE };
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
export function catchUp(behind: number, place: number, standing: boolean, gap = GAP): number {
  const threshold = (place + (standing ? 2 : 1)) * gap + SLACK;
  if (behind < threshold) return 0;
  return Math.min(MAX_CATCH_UP, (behind - place * gap) / (threshold - place * gap));
}

export const hides = (a: PointData, b: PointData, width = WIDTH): boolean =>
  Math.abs(a.x - b.x) < width && Math.abs(a.y - b.y) < HEIGHT;

/** The nearest cell with room beside all others. */
export function placeNear(
  from: PointData,
  others: readonly PointData[],
  isFree: (cell: PointData) => boolean,
): PointData | undefined {
  for (const { x, y } of AROUND) {
    const cell = { x: from.x + x, y: from.y + y };
    if (!others.some((other) => hides(cell, other, PLACE)) && isFree(cell)) return cell;
  }
  return undefined;
}
