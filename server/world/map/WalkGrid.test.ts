import { expect, test } from 'vitest';
import { WalkGrid } from './WalkGrid';

const [COLUMNS, ROWS] = [60, 50];

/** A hall on the right, and a corridor beside it that leads down into a room. */
const isWall = (x: number, y: number) =>
  x === 0 || y === 0 || x === COLUMNS - 1 || y === ROWS - 1 || x === 30 || (y < 30 && x < 22);

test('what drops in a narrow place lies on the same side of the wall', () => {
  const cells = Uint8Array.from({ length: COLUMNS * ROWS }, (_, i) =>
    Number(isWall(i % COLUMNS, Math.floor(i / COLUMNS))),
  );
  const { x, y } = new WalkGrid(COLUMNS, cells).openNear({ x: 25, y: 18 });
  expect(x).toBeLessThan(30);
  expect(y).toBeGreaterThan(30);
});
