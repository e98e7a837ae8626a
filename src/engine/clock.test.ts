/*
 * Tests the order of timers, clearing, errors in callbacks and quick frames. The first three tests
 * step a `ManualClock`, so that their times are exact; the last one runs a `Clock` in real time on
 * a stubbed `requestAnimationFrame`.
 */
import { expect, test, vi } from 'vitest';
import { Clock, ManualClock } from './clock';

test('timers fall due in order of their deadlines, before the frame that reaches them', () => {
  const clock = new ManualClock();
  const seen: string[] = [];
  clock.onFrame((dt, now) => seen.push(`frame ${dt} ${now}`));
  clock.once(20, () => seen.push('b'));
  clock.once(10, () => {
    seen.push('a');
    clock.once(0, () => seen.push('later'));
  });
  const id = clock.every(30, () => seen.push('every'));
  clock.advance(40);
  // The 40 ms make two frames, at 33 and 40. The timer added at 10 with no delay is due at once,
  // but waits for the second frame because it was added while timers ran.
  expect(seen).toEqual(['a', 'b', 'every', 'frame 33 33', 'later', 'frame 7 40']);
  clock.clear(id);
  clock.advance(100);
  expect(seen.filter((one) => one === 'every')).toHaveLength(1);
});

test('timers of any number and order, cleared at any moment, run exactly when due', () => {
  const clock = new ManualClock();
  const seen: number[] = [];
  const ids = Array.from({ length: 500 }, (_, i) => {
    // 7919 shares no factor with 1000, so the 500 delays all differ and come in mixed order.
    const ms = (i * 7919) % 1000;
    return clock.once(ms, () => seen.push(ms));
  });
  ids.forEach((id, i) => {
    if (i % 3 === 0) clock.clear(id);
  });
  // Clears one that is due in the same frame, and one that was only just added.
  const victim = clock.once(501, () => seen.push(-1));
  clock.once(500, () => {
    // The victim still waits in the heap and is taken out of it; the one added here isn't in the
    // heap yet and is dropped after the due timers have run.
    clock.clear(victim);
    clock.clear(clock.once(0, () => seen.push(-2)));
  });
  clock.advance(1000);
  expect(seen).toEqual(seen.slice().sort((a, b) => a - b));
  expect(seen[0]).toBeGreaterThanOrEqual(0);
  // Of 500 timers, every third from 0 to 498 was cleared: 167, which leaves 333.
  expect(seen).toHaveLength(333);
  expect(clock.pending.timers).toBe(0);
});

test('an error in one callback stops no other and comes out at the end of the frame', () => {
  const clock = new ManualClock();
  const seen: string[] = [];
  const fail = () => {
    throw new Error('broken');
  };
  clock.once(1, fail);
  clock.once(2, () => seen.push('timer'));
  clock.onFrame(fail);
  clock.onFrame(() => seen.push('frame'));
  expect(() => clock.advance(33)).toThrow(AggregateError);
  expect(seen).toEqual(['timer', 'frame']);
  // The one-shot is spent, so only the frame callback fails now, and its error comes out by
  // itself.
  expect(() => clock.advance(33)).toThrow('broken');
});

test('quick frames wait for no screen, which draws all the same, and end when they are taken off', async () => {
  let screens = 0;
  vi.stubGlobal('requestAnimationFrame', (step: (stamp: number) => void) =>
    setTimeout(() => step(performance.now()), 16),
  );
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const clock = new Clock();
  clock.start();
  clock.onFrame(() => screens++);
  const work = { left: 200 };
  await new Promise<void>((done) => {
    const step = () => {
      // Keeps the thread busy for about 1 ms, so that 200 steps outlast several screen frames.
      for (const end = performance.now() + 1; performance.now() < end; );
      if (--work.left === 100) throw new Error('broken');
      if (work.left) return;
      clock.offFrame(step, work);
      done();
    };
    clock.onQuickFrame(step, work);
  });
  const during = screens;
  // Gives a callback that was not taken off the time to run again, which would push `work.left`
  // below 0.
  await new Promise((done) => setTimeout(done, 50));
  clock.stop();
  vi.unstubAllGlobals();
  expect(work.left).toBe(0);
  expect(during).toBeGreaterThan(2);
  expect(during).toBeLessThan(100);
  expect(console.error).toHaveBeenCalledOnce();
});
