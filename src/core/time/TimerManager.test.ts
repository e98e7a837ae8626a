/*
 * Drives a new timer table with a clock moved by hand and checks which callbacks ran, and in what
 * order. The clock must be set before the table is built, since the table attaches to the current
 * clock in its constructor. Most callbacks report to one shared recorder.
 */
import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { TimerManager } from './TimerManager';

let clock: ManualClock;
let timer: TimerManager;
let calls: unknown[];
const note = (...args: unknown[]) => void calls.push(args);

beforeEach(() => {
  clock = setClock(new ManualClock());
  timer = new TimerManager();
  calls = [];
});

test('ids start at 0; a loop catches up every missed period and keeps its grid', () => {
  clock.tick(4000);
  expect(timer.doLoop(1000, note, null, ['loop'])).toBe(0);
  // The loop began at 4000, so 5000, 6000, 7000 and 8000 are due by now and 9000 isn't.
  clock.tick(8500);
  expect(calls).toHaveLength(4);
  clock.tick(8999);
  expect(calls).toHaveLength(4);
  clock.tick(9000);
  expect(calls).toHaveLength(5);
});

test('a loop that clears itself ends at once, also when its record serves another timer by then', () => {
  const id = timer.doLoop(10, () => {
    calls.push('loop');
    timer.clearTimer(id);
    // Reuses the record just cleared. It is due at frame 2, so the pass still running at frame 1
    // skips it.
    timer.doFrameLoop(1, note, null, ['other']);
  });
  clock.tick(500);
  expect(calls).toEqual(['loop']);
  clock.tick(501);
  expect(calls).toEqual(['loop', ['other']]);
});

test.each([0, 0.5, -3])('a delay of %d runs at once, once, and answers -1', (delay) => {
  expect(timer.doLoop(delay, note, null, ['now'])).toBe(-1);
  expect(calls).toEqual([['now']]);
  expect(timer.count).toBe(0);
  // The immediate call used up id 0.
  expect(timer.doOnce(10, note)).toBe(1);
});

test('a one-shot empties its arguments; timers run in the order of their ids', () => {
  const args = [1, 2];
  timer.doOnce(20, note, null, args);
  timer.doOnce(10, note, null, ['later id']);
  timer.doFrameOnce(2, note, null, ['frame']);
  clock.tick(30);
  expect(calls).toEqual([[1, 2], ['later id']]);
  expect(args).toEqual([]);
  clock.tick(31);
  expect(calls.at(-1)).toEqual(['frame']);
  expect(timer.count).toBe(0);
});
