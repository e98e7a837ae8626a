/*
 * Drives a TimeStep by hand: each test registers callbacks, moves a manual clock to absolute times
 * in milliseconds and compares what was recorded in the shared list of calls. Clock, group and
 * list are made anew before each test, so names and deadlines start from nothing.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { TimeStep } from './TimeStep';

let clock: ManualClock;
let group: TimeStep;
let calls: unknown[];
const note = (name: string) => (value: number) => void calls.push([name, value]);

beforeEach(() => {
  // The clock has to be in place before anything is registered, because a group attaches to the
  // current clock at its first registration.
  clock = setClock(new ManualClock());
  group = new TimeStep('test');
  calls = [];
  for (const kind of ['warn', 'error', 'log'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

test('tasks run before delays, in the order of their names, and get gap, lateness or time', () => {
  group.delay(50, note('delay'), null, 'd');
  group.pushUpdate(note('each'), null, 'a');
  group.pushUpdate(note('step'), null, 'b', '', 60);
  clock.tick(40);
  expect(calls).toEqual([['each', 40]]);
  calls.length = 0;
  clock.tick(100);
  expect(calls).toEqual([
    ['each', 60],
    ['step', 40],
    ['delay', 100],
  ]);
  calls.length = 0;
  // The step ran at 100, so its next deadline is 160 and 159 is one short.
  clock.tick(159);
  expect(calls).toEqual([['each', 59]]);
});

test('a gap of 800 ms is a tick like any other; a longer one moves every deadline', () => {
  group.pushUpdate(note('step'), null, 'a', '', 700);
  group.delay(1500, note('delay'), null, 'd');
  clock.tick(800);
  expect(calls).toEqual([['step', 100]]);
  calls.length = 0;
  // The step ran at 800 and is due at 1500, like the delay. The gap of 801 moves both to 2301, so
  // 2300 is still too early.
  clock.tick(1601);
  clock.tick(2300);
  expect(calls).toEqual([]);
  clock.tick(2301);
  expect(calls).toEqual([
    ['step', 0],
    ['delay', 2301],
  ]);
});

test('after a gap beyond all measure everything overdue runs once, at the next tick', () => {
  group.pushUpdate(note('step'), null, 'a', '', 1000);
  clock.tick(10_000_001);
  expect(calls).toEqual([]);
  // The deadline stayed at 1000, hence a lateness of 9,999,034. The next one is 10,001,034, which
  // the last tick does not reach.
  clock.tick(10_000_034);
  clock.tick(10_000_067);
  expect(calls).toEqual([['step', 9_999_034]]);
});

test('a missed period is dropped', () => {
  group.pushUpdate(note('step'), null, 'a', '', 100);
  clock.tick(350);
  // Due at 100 but run at 350, the task counts on from 350: it is due at 450, not at 400.
  clock.tick(449);
  clock.tick(450);
  expect(calls).toEqual([
    ['step', 250],
    ['step', 0],
  ]);
});

test('a task removed by an earlier one is not called; registered again it stays', () => {
  group.pushUpdate(() => group.removeUpdate('b'), null, 'a');
  group.pushUpdate(note('b'), null, 'b');
  clock.tick(33);
  expect(calls).toEqual([]);
  expect(group.haveLogic('b')).toBe(false);
  group.removeUpdate('a');
  // The removal of b is still queued here. Registering the name again revives the task, so the
  // next tick leaves it in the table.
  group.markUpdate(note('again'), null, 'b');
  clock.tick(66);
  expect(calls).toEqual([['again', 33]]);
  expect(group.debug_now().logicUpdate).toEqual(['b']);
});

test('a delay can register itself again, and replaces the one of its name', () => {
  let left = 2;
  const again = (now: number) => {
    calls.push(now);
    // A delay of 0 is due at once but was registered during the tick, so it waits for the next
    // one, at 66.
    if (--left) group.delay(0, again, null, 'd');
  };
  group.delay(10, note('old'), null, 'd');
  group.delay(20, again, null, 'd');
  clock.tick(33);
  expect(calls).toEqual([33]);
  clock.tick(66);
  expect(calls).toEqual([33, 66]);
});

test('a clean during a tick takes effect at its end', () => {
  group.pushUpdate(() => group.clean(), null, 'a');
  group.pushUpdate(note('b'), null, 'b');
  clock.tick(33);
  expect(calls).toEqual([['b', 33]]);
  expect([group.atTick, group.numLogic]).toEqual([false, 0]);
  expect(console.error).toHaveBeenCalledWith('= > [timeStep] can not clean at ticking');
});

test('an empty group leaves the clock and comes back with a fresh time base', () => {
  group.pushUpdate(note('a'), null, 'a');
  group.removeUpdate('a');
  clock.tick(33);
  expect([group.atTick, clock.pending.frames]).toEqual([false, 0]);
  // Had the old time base of 33 been kept, the tick at 5033 would see a gap of 5000 and run
  // nothing.
  clock.tick(5000);
  group.pushUpdate(note('a'), null, 'a');
  clock.tick(5033);
  expect(calls).toEqual([['a', 33]]);
});

test('a failing task takes nothing with it', () => {
  group.pushUpdate(
    () => {
      throw new Error('broken');
    },
    null,
    'a',
  );
  group.pushUpdate(note('b'), null, 'b');
  clock.tick(33);
  // This clean works at once only if the failed task did not leave the group marked as ticking.
  group.clean();
  expect(calls).toEqual([['b', 33]]);
  expect(group.numLogic).toBe(0);
});
