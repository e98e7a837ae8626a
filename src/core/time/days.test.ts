/*
 * Checks day arithmetic across both clock changes of 2026, in a fixed time zone that is restored
 * after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { addDays, daysBetween } from './days';

const HOUR = 3_600_000;
const at = (month: number, day: number, hour = 0) => new Date(2026, month - 1, day, hour).getTime();

const zone = process.env.TZ;
beforeEach(() => {
  process.env.TZ = 'America/New_York';
});
afterEach(() => {
  // Assigning undefined would store the text "undefined" instead of unsetting the variable.
  if (zone === undefined) delete process.env.TZ;
  else process.env.TZ = zone;
});

test('days are those of the calendar, also when the clocks are changed', () => {
  // Such a day has 23 hours in March, and 25 in November.
  expect([at(3, 9) - at(3, 8), at(11, 2) - at(11, 1)]).toEqual([23 * HOUR, 25 * HOUR]);
  expect([addDays(at(3, 7), 3), addDays(at(10, 31, 12), 2)]).toEqual([at(3, 10), at(11, 2, 12)]);
  // At 23:00 on March 8, 46 hours have passed. That rounds to 2 days, but March 9 is still ahead,
  // so 1 is right.
  const ages = [at(3, 8, 23), at(3, 9), at(3, 9, 23), at(3, 10)].map((now) => daysBetween(at(3, 7), now));
  expect(ages).toEqual([1, 2, 2, 3]);
  expect([at(11, 1, 23), at(11, 2)].map((now) => daysBetween(at(10, 31), now))).toEqual([1, 2]);
});
