/** A place on a map, in cells of 8 pixels. */
export interface Cell {
  readonly x: number;
  readonly y: number;
}

export const distance = (a: Cell, b: Cell): number => Math.hypot(a.x - b.x, a.y - b.y);

/** One of the eight facings, clockwise from 0 for up. */
export const facing = (from: Cell, to: Cell): number =>
  (Math.round(Math.atan2(to.x - from.x, from.y - to.y) / (Math.PI / 4)) + 8) % 8;

/** The cell at an angle, in turns, on a ring that is flattened as the ground is in the picture. */
export function around(centre: Cell, radius: number, turns: number): Cell {
  const angle = 2 * Math.PI * turns;
  return {
    x: Math.round(centre.x + radius * Math.cos(angle)),
    y: Math.round(centre.y + 0.7 * radius * Math.sin(angle)),
  };
}
