/*
 * Checks the search for a free square and the marking of overlaps on bare spans and building
 * objects, without a street.
 */
import { expect, test } from 'vitest';
import { HouseBagData } from './HouseBagData';
import { freeSquare, markOverlaps, type Span } from './placement';

const EDGE = 108;

// Spans are sorted and exclude their end. In the last case 12 to 20 covers square 15, and its gaps
// of 1 and 2 are too narrow for 3, so the gap from 30 to 34 gives 30.
test.each<[what: string, spans: Span[], width: number, square: number, found: number]>([
  ['an empty street', [], 3, 12, 12],
  [
    'the right gap is too narrow',
    [
      [10, 14],
      [15, 20],
    ],
    3,
    12,
    7,
  ],
  ['a neighbour begins right there', [[12, 14]], 3, 12, 14],
  ['a neighbour would be reached into', [[14, 16]], 3, 12, 16],
  ['a neighbour would only be touched', [[14, 16]], 2, 12, 12],
  ['the last gap ends at the edge of the street', [[0, 105]], 3, 50, 105],
  ['no gap at all', [[0, 106]], 3, 50, 50],
  [
    'gaps further out, right before left',
    [
      [0, 10],
      [12, 20],
      [21, 30],
      [34, 108],
    ],
    3,
    15,
    30,
  ],
])('a free square: %s', (_, spans, width, square, found) => {
  expect(freeSquare(spans, width, square, EDGE)).toBe(found);
});

const building = (id: number, squX: number, end: number, layer = 101) =>
  Object.assign(new HouseBagData(), { id, squX, jzfg_row: end - squX, jzsx_x2_layer: layer });

test('buildings that overlap on one layer are marked in pairs', () => {
  // Building 3 overlaps 1 and 2, but these already form a pair; 4 begins where 2 ends, and 5 lies
  // on another layer.
  const street = [building(1, 0, 4), building(2, 2, 6), building(3, 3, 5), building(4, 6, 8), building(5, 0, 9, 102)];
  markOverlaps(street);
  expect(street.map(({ collideing }) => collideing)).toEqual([true, true, false, false, false]);
});
