import { expect, it } from 'vitest';
import { isPositive, isSame, toInt, toNumber, toParts, toTime } from './cells';

it.each<[cell: string | number | undefined, number: number, int: number, positive: boolean]>([
  ['12', 12, 12, true],
  ['12级', Number.NaN, 12, false],
  ['1.5', 1.5, 1, true],
  ['', 0, Number.NaN, false],
  [undefined, Number.NaN, Number.NaN, false],
  [-3, -3, -3, false],
])('%j is read as a number, as leading digits, as above 0', (cell, number, int, positive) => {
  expect([toNumber(cell), toInt(cell), isPositive(cell)]).toEqual([number, int, positive]);
});

it('compares numbers with their texts', () => {
  expect([isSame(1, '1'), isSame('01', 1), isSame('a', 'a'), isSame('a', 1), isSame(0, '')]).toEqual([
    true,
    true,
    true,
    false,
    true,
  ]);
  expect([toParts('1;2'), toParts(7), toParts(''), toParts(undefined)]).toEqual([['1', '2'], ['7'], [], []]);
});

it.each<[text: string, time: number]>([
  ['2026-01-15', new Date(2026, 0, 15).getTime()],
  ['2026/1/5 6:07', new Date(2026, 0, 5, 6, 7).getTime()],
  [' 2026-12-31 23:59:59 ', new Date(2026, 11, 31, 23, 59, 59).getTime()],
  ['2026-02-30', Number.NaN],
  ['2026-13-01', Number.NaN],
  ['2026-01-01 25:00', Number.NaN],
  ['0', Number.NaN],
  ['', Number.NaN],
])('the local time of "%s"', (text, time) => {
  expect(toTime(text)).toBe(time);
});
