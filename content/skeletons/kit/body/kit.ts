/*
 * Shared ground for the figure painters: the look they receive, the callback they hand their named
 * pieces to, and two drawing helpers. `band` returns markup as a string, so callers can join it
 * into the `inside` of a shape, while `fist` paints straight onto the ink it is given.
 */
import type { Look } from '../human';
import { type Ink, outline, type Point, type Points, type Tone } from '../ink';
import type { Weapon } from '../weapons';

/** A character's large picture, drawn from head to foot. */
export interface Portrait extends Look {
  name: string;
  weapon: Weapon;
}

/** Draws one piece under its name. */
export type Draw = (name: string, paint: (ink: Ink) => void) => void;

/**
 * The round caps reach half the width past both end points, so a band of width 8 sticks out by 4.
 */
export const band = (points: Points, color: string, width: number): string =>
  `<path d="${outline(points, false)}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

/** A closed hand, turned by degrees. */
export function fist(ink: Ink, x: number, y: number, turn: number, glove: Tone): void {
  // Turns an offset about the fist's centre, clockwise on screen because y grows downward: with
  // `turn` 90, the offset (10, 0) lands at (x, y + 10).
  const at = (dx: number, dy: number): Point => {
    const [c, s] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
    return [x + dx * c - dy * s, y + dx * s + dy * c];
  };
  ink.shape(outline([at(-24, -26), at(18, -28), at(30, -8), at(27, 20), at(6, 30), at(-20, 24), at(-30, 0)]), glove, {
    shade: 3,
  });
  for (const dy of [-10, 3, 15]) ink.stroke([at(6, dy), at(27, dy + 1)], glove.line, 1.1);
  ink.shape(outline([at(-20, -22), at(2, -26), at(12, -14), at(2, -6), at(-18, -8)]), glove, {
    shade: 1.6,
    width: 1.1,
  });
}
