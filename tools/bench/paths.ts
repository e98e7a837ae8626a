/*
 * Compares the map's path search with the package `pathfinding` on the same random grid. The grid
 * is made and handed to both as the module loads. Each side then searches the same four ways, and
 * `found` checks every result.
 */
import PF from 'pathfinding';
import { VtyAstar } from '@/scene/map/VtyAstar';
import type { Bench } from '../bench';

const SIZE = 200;
const BLOCKED = 0.25;
const LAST = SIZE - 1;
/** Along both diagonals, across and down. */
const WAYS = [
  [0, 0, LAST, LAST],
  [LAST, 0, 0, LAST],
  [0, 100, LAST, 100],
  [100, 0, 100, LAST],
] as const;

/**
 * A fixed seed gives the same grid in each run. The products stay below 2 ** 53, so the remainder
 * is exact.
 */
let seed = 20_240_101;
const chance = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
const rows = Array.from({ length: SIZE }, () => Array.from({ length: SIZE }, () => Number(chance() < BLOCKED)));
// Frees both ends of each way, which chance may have blocked. Rows come first: `rows[y][x]`.
for (const [x, y, toX, toY] of WAYS) rows[y]![x] = rows[toY]![toX] = 0;

VtyAstar.InitMapData(rows, 1);
const grid = new PF.Grid(rows);
const finder = new PF.AStarFinder({ diagonalMovement: PF.DiagonalMovement.Always });

function found(path: readonly unknown[]): void {
  // Each way spans 199 cells along at least one axis, so even with diagonal steps a whole path has
  // no fewer than 199 entries.
  if (path.length < LAST) throw new Error('No path was found');
}

const list: Bench[] = [
  {
    title: '4 paths over 200 × 200 cells, beside the package "pathfinding"',
    ours() {
      for (const [x, y, toX, toY] of WAYS) found(VtyAstar.getPath({ x, y }, { x: toX, y: toY }));
    },
    bare() {
      // Clone the grid, which the search changes.
      for (const [x, y, toX, toY] of WAYS) found(finder.findPath(x, y, toX, toY, grid.clone()));
    },
    limit: 0.2,
  },
];
export default list;
