/*
 * Checks which goods a shop lists, in what order, and which unmet condition is reported. Small
 * builders make the rows and the stock and pass both through `goodsOf` at a fixed clock, so that a
 * test names only the cells it is about. The two rule sets differ in whether goods are taken down
 * and in how many conditions it takes before the client judges them.
 */
import { expect, test } from 'vitest';
import { goodsOf, type Stock, unmetCondition } from './goods';
import type { ShopRow } from './withShopTables';

const BOARD = { judgesFrom: 1, takesDown: true } as const;
const BOSS = { judgesFrom: 2, takesDown: false } as const;
/**
 * Months count from 0, so this is 15 January at noon; the dates in the rows are set around it.
 */
const NOW = new Date(2026, 0, 15, 12).getTime();

const good = (id: number, more: Partial<ShopRow> = {}) => ({ id, open: '', display: 0, time: 0, ...more }) as ShopRow;
const stock = (...entries: readonly [id: number, num: number, open?: number][]): Stock[] =>
  entries.map(([id, num, open = 1]) => ({ id, num, open }));
const ids = (
  rows: readonly ShopRow[],
  entries: readonly Stock[],
  points = 0,
  rules: typeof BOARD | typeof BOSS = BOARD,
) => goodsOf(rows, entries, rules, { now: NOW, points }).map(({ row }) => row.id);

test('what is sold out comes last; goods without a row or without stock are not listed', () => {
  const rows = [1, 2, 3, 4, 9].map((id) => good(id));
  // Good 8 has no row and 9 no stock; -1 is without limit, so 3 is not sold out.
  expect(ids(rows, stock([4, 2], [1, 0], [3, -1], [2, 0], [8, 1]))).toEqual([3, 4, 1, 2]);
});

test('a good leaves the shelf at its time, where goods have one', () => {
  // Good 1 has exactly 0 ms left, which already takes it down; good 2 has 60000.
  const rows = [good(1, { time: '2026/01/15 12:00' }), good(2, { time: '2026/01/15 12:01' }), good(3)];
  const all = stock([1, 1], [2, 1], [3, 1]);
  expect([ids(rows, all), ids(rows, all, 0, BOSS)]).toEqual([
    [2, 3],
    [1, 2, 3],
  ]);
});

test.each([
  ['1;0;500', 0, 600, []],
  ['1;0;500', 1, 0, [1]],
  ['', 0, 0, []],
  ['1;0;500|2;2026-01-15 11:00;0', 0, 499, []],
  ['1;0;500|2;2026-01-15 11:00;0', 0, 500, [1]],
  ['1;0;500|2;2026-01-16 00:00;0', 1, 500, []],
])('hidden goods %#: "%s" with the word %i of the server and %i points', (open, word, points, seen) => {
  // A lone condition is left to the server's word; with two, points and date decide and the word
  // is ignored.
  expect(ids([good(1, { open, display: 1 })], stock([1, 1, word]), points)).toEqual(seen);
});

test('the first unmet condition is told; a single one only where the client judges it', () => {
  const around = { now: NOW, points: 600 };
  const two = good(1, { open: '1;0;500|2;2026-01-16 00:00;0' });
  const one = good(1, { open: '1;0;700' });
  // 600 points meet the first condition of `two`, so its date at index 1 is told; `one` has fewer
  // conditions than the 2 of `judgesFrom`.
  expect([unmetCondition(two, BOSS, around), unmetCondition(one, BOSS, around)]).toEqual([1, -1]);
  expect(unmetCondition(one, BOARD, around)).toBe(0);
});
