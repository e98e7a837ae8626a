/*
 * Checks the level arithmetic at its exact thresholds, and the summing of reward entries.
 */
import { expect, test } from 'vitest';
import { expToTop, levelWith, sumRewards } from './passRewards';

const COSTS: Record<number, number> = { 4: 100, 5: 200, 6: 50 };
const progress = { level: 3, exp: 40, topLevel: 6, expOf: (level: number) => COSTS[level] };

// Level 4 needs 100 and 40 are gathered, so 59 falls one short. Level 5 takes 200 more, hence 260;
// past level 6 the table ends.
test.each([
  [59, 3],
  [60, 4],
  [259, 4],
  [260, 5],
  [9000, 6],
])('%i more experience reaches level %i', (more, level) => {
  expect(levelWith(progress, more)).toBe(level);
});

test('the way to the top leaves out what is gathered, and levels that the table lacks', () => {
  expect(expToTop(progress)).toBe(310);
  expect(expToTop({ ...progress, topLevel: 9 })).toBe(310);
  expect(expToTop({ ...progress, level: 6 })).toBe(0);
});

test('equal items are summed, in the order of their ids', () => {
  expect(sumRewards(['20;1', '3;2', '20;5'])).toEqual(['3;2', '20;6']);
});
