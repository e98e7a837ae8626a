/*
 * Draws small grids as strings and checks the walk grid, the path search and the routes between
 * scenes on them. `load` replaces the static grid of `VtyAstar`, which outlives a test, so tests
 * that need a grid load their own and the order of the first check matters. `text` writes cells as
 * `1,0 2,0`, without the start, to compare paths at a glance. The random searches are judged by a
 * plain flood fill, `reachable`.
 */
import { Point, type PointData } from 'pixi.js';
import { describe, expect, test, vi } from 'vitest';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { _PathUtil } from './_PathUtil';
import { VtyAstar } from './VtyAstar';

vi.spyOn(console, 'log').mockImplementation(() => {});

/** "#" is blocked, a digit that value, "." free. */
function load(...rows: string[]): void {
  // `Number('.')` is NaN, so `|| 0` makes a dot a free cell.
  VtyAstar.InitMapData(
    rows.map((row) => [...row].map((sign) => (sign === '#' ? 1 : Number(sign) || 0))),
    1,
  );
}
const open = (size: number) => load(...Array<string>(size).fill('.'.repeat(size)));
const at = (x: number, y: number) => new Point(x, y);
const text = (cells: readonly PointData[] = []) => cells.map(({ x, y }) => `${x},${y}`).join(' ');

describe('the walk grid', () => {
  test('blocks nothing before the first map, and everything outside a map', () => {
    // Has to come before the first `load`: nothing sets the static grid back to null.
    expect(VtyAstar.isBlock_xy(-1, 0)).toBe(false);
    // 3 holds the block bit besides 2, and 6 is 2 with 4. `isAlpha` compares the whole value, so
    // of these only the plain 2 at (0, 0) counts.
    load('236', '...');
    // An empty list returns early. Had it replaced the grid, (2, 1) would lie outside and be
    // blocked.
    VtyAstar.InitMapData([], 2);
    expect([at(-1, 0), at(0, -1), at(3, 0), at(0, 2), at(1, 0), at(2, 1)].map(VtyAstar.isBlock)).toEqual([
      true,
      true,
      true,
      true,
      true,
      false,
    ]);
    expect([at(0, 0), at(1, 0), at(2, 0), at(3, 0)].map(VtyAstar.isAlpha)).toEqual([true, false, false, false]);
  });

  test('a zone stops actors but not the search, and shared cells go with either zone', () => {
    open(9);
    const blocked = () =>
      Array.from({ length: 81 }, (_, i) => VtyAstar.isBlock_xy(i % 9, Math.floor(i / 9))).filter(Boolean);
    // Radius 2 covers 13 cells: the centre, its eight neighbours and the four tips two cells away.
    // Clearing the 3 by 3 square afterwards leaves just the tips.
    VtyAstar.setDynamicByCircleCenter(4, 4, 2, true);
    expect(blocked()).toHaveLength(13);
    expect(text(VtyAstar.getPath(at(2, 4), at(5, 4)))).toBe('3,4 4,4 5,4');
    VtyAstar.setDynamicByRectCenter(4, 4, 1, false);
    expect(blocked()).toHaveLength(4);
  });

  test('a dynamic block stops the search, and clearing one frees a wall too', () => {
    load('.#.');
    // Clearing removes the block bit whoever set it, so the wall drawn in the grid goes as well.
    VtyAstar.setDynamicBlock(1, 0, false);
    expect(VtyAstar.getPath(at(0, 0), at(2, 0))).toHaveLength(2);
    VtyAstar.setDynamicBlock(1, 0, true);
    expect(VtyAstar.getPath(at(0, 0), at(2, 0))).toEqual([]);
  });

  test('finds free cells nearby and ahead', () => {
    load('#..#..', '##.#..', '...#..');
    const out = at(9, 9);
    // (1, 1) is a wall. The rays try (0, 0) and (0, 1), both blocked, and then (0, 2), which gives
    // the offset (-1, 1).
    VtyAstar.nearSpace_xy(1, 1, out);
    expect(text([out])).toBe('-1,1');
    VtyAstar.nearSpace_xy(2, 2, out);
    expect(text([out])).toBe('0,0');
    expect([VtyAstar.isWay(at(0, 2), 2, 5, out), text([out])]).toEqual([2, '2,2']);
    expect([VtyAstar.isWay(at(0, 2), 2, 0, out), text([out])]).toEqual([0, '0,2']);
    // Cells off the map count as blocked, so five of them and three walls close in (0, 0), while
    // (1, 1) touches the free (0, 0).
    load('.#', '##');
    expect([VtyAstar.isBlock_Roundxy(0, 0), VtyAstar.isBlock_Roundxy(1, 1)]).toEqual([true, false]);
  });
});

describe('the search', () => {
  // Each row holds name, grid, start, end, range and expected path. Diagonal steps may pass
  // between two walls, a start already in range still takes one step, and a target off the map
  // yields nothing even where the range would reach a free cell.
  test.each([
    ['a straight row', ['......'], at(0, 0), at(5, 0), 0, '1,0 2,0 3,0 4,0 5,0'],
    ['between two corners', ['.#', '#.'], at(0, 0), at(1, 1), 0, '1,1'],
    ['round a wall', ['.#.', '.#.', '...'], at(0, 0), at(2, 0), 0, '0,1 1,2 2,1 2,0'],
    ['to the own cell', ['..'], at(0, 0), at(0, 0), 0, ''],
    ['from a wall', ['#.'], at(0, 0), at(1, 0), 0, ''],
    ['to a wall', ['..#'], at(0, 0), at(2, 0), 0, ''],
    ['up to a wall', ['...#'], at(0, 0), at(3, 0), 1, '1,0 2,0'],
    ['already in range', ['...'], at(0, 0), at(2, 0), 5, '1,0'],
    ['off the map', ['...'], at(0, 0), at(3, 0), 2, ''],
  ])('%s', (_, rows, from, to, range, path) => {
    load(...rows);
    expect(text(VtyAstar.getPath(from, to, range))).toBe(path);
  });

  test('leaves no trace: among many searches, each finds a walkable path exactly when one exists', () => {
    let seed = 7;
    // A fixed seed gives the same grid and the same pairs in every run. The product stays below 2
    // ** 53, so the remainder is exact.
    const next = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
    load(...Array.from({ length: 24 }, () => Array.from({ length: 24 }, () => (next(100) < 50 ? '#' : '.')).join('')));
    const free = () => {
      for (;;) {
        const cell = at(next(24), next(24));
        if (!VtyAstar.isBlock(cell)) return cell;
      }
    };
    for (let round = 0; round < 100; round++) {
      const [from, to] = [free(), free()];
      const path = VtyAstar.getPath(from, to);
      // A search to the own cell returns an empty path, although the flood fill counts the start
      // as reached.
      expect(path.length > 0).toBe(!from.equals(to) && reachable(from).has(text([to])));
      path.forEach((cell, i) => {
        const before = path[i - 1] ?? from;
        // A largest offset of exactly 1 means one step to a neighbour, diagonal or straight, and
        // rules out a repeated cell.
        expect([VtyAstar.isBlock(cell), Math.max(Math.abs(cell.x - before.x), Math.abs(cell.y - before.y))]).toEqual([
          false,
          1,
        ]);
      });
      // The same search again at once: anything the first run left behind in the shared search
      // could show up as another path.
      expect(VtyAstar.getPath(from, to)).toEqual(path);
    }
  });

  test('an extra test holds for one search', () => {
    load('...');
    expect(VtyAstar.getPath(at(0, 0), at(2, 0), 0, (x) => x === 1)).toEqual([]);
    expect(VtyAstar.getPath(at(0, 0), at(2, 0))).toHaveLength(2);
  });
});

function reachable(from: Point): Set<string> {
  const found = new Map([[text([from]), from]]);
  // A Map's iterator also visits entries added during the loop, so `found` is both the queue and
  // the record of visited cells. The blocked cells outside the grid bring it to an end.
  for (const { x, y } of found.values()) {
    for (let i = 0; i < 9; i++) {
      const cell = at(x - 1 + (i % 3), y - 1 + Math.floor(i / 3));
      if (!VtyAstar.isBlock(cell) && !found.has(text([cell]))) found.set(text([cell]), cell);
    }
  }
  return new Set(found.keys());
}

describe('routes', () => {
  const routes = new _PathUtil();

  test('running joins two steps along a line', () => {
    // In mode 2 the first three cells lie in line and become one step of 2 to (2, 0); the turn to
    // (3, 1) remains a step of 1.
    const cells = [at(0, 0), at(1, 0), at(2, 0), at(3, 1)];
    const { paths, types } = routes.convertPath(cells, 2);
    expect([text(paths), types]).toEqual(['2,0 3,1', [2, 1]]);
    expect(routes.convertPath(cells, 1).types).toEqual([1, 1, 1]);
  });

  test('a path short of a target turns clockwise round a blocked end', () => {
    open(9);
    expect(text(routes.autoFindPath(at(0, 4), at(6, 4), 2, 1)?.paths.slice(-1))).toBe('4,4');
    // The end two cells to the left of the target is now blocked, so the next direction is tried,
    // up and left, at the same distance: (6 - 2, 4 - 2).
    VtyAstar.setDynamicBlock(4, 4, true);
    expect(text(routes.autoFindPath(at(0, 4), at(6, 4), 2, 1)?.paths.slice(-1))).toBe('4,2');
    expect(routes.autoFindPath(at(1, 1), at(1, 1), 2, 1)).toBeNull();
  });

  test('the first port of the shortest route, also where scenes lead in circles', () => {
    // From 1 to 4 the way over 3 takes two ports and the one over 2, 5 and 6 four, so port 13 must
    // win. No port leads to 7, and 99 has no entry.
    const ways = { 1: [2, 3], 2: [1, 5], 3: [1, 4], 4: [3], 5: [2, 6], 6: [5, 4], 7: [] };
    const transits = Object.fromEntries(
      Object.entries(ways).map(([from, targets]) => [
        from,
        { ports: targets.map((to) => ({ id: Number(`${from}${to}`), x: to, y: 0, toSceneid: to })) },
      ]),
    );
    // `getTransitPoint` reads nothing but `transits` from the scene service, so an empty class
    // with that field added is enough.
    provide({ _SceneService: class {} });
    Object.assign(GameService.scene, { transits });
    expect(routes.getTransitPoint(1, 4)).toEqual({ id: 13, x: 3, y: 0 });
    expect([routes.getTransitPoint(1, 5)?.id, routes.getTransitPoint(1, 7), routes.getTransitPoint(1, 99)]).toEqual([
      12,
      null,
      null,
    ]);
  });
});
