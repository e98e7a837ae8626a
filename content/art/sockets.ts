/*
 * Draws the whole grid of empty cells as one picture, filled row by row.
 */
import { INK } from './palette';
import { type Art, draw, path, rect } from './svg';

const CELL = 110;

/** The empty places of a list of item cells, which lie `stepX` and `stepY` apart. */
export const sockets = (columns: number, rows: number, stepX: number, stepY: number): Art =>
  draw(columns * stepX, rows * stepY, (d) => {
    const face = { fill: d.linear(`0 ${INK.night}, 1 ${INK.raised}`), stroke: INK.light, 'stroke-width': 2 };
    for (let i = 0; i < columns * rows; i++) {
      const [x, y] = [(i % columns) * stepX, Math.floor(i / columns) * stepY];
      // Four curves of 20 across and 20 down or up lead from 35 to 75 and back, which centres the
      // star on 55, half of `CELL`.
      const star = `M${x + CELL / 2} ${y + 35}q3 17 20 20q-17 3 -20 20q-3 -17 -20 -20q17 -3 20 -20z`;
      d.add(
        rect(x + 5, y + 5, CELL - 10, CELL - 10, 12, { ...face, opacity: 0.8 }),
        path(star, { fill: INK.light, opacity: 0.45 }),
      );
    }
  });
