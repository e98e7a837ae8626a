/*
 * Checks a countdown of 300 ms on a manual clock, with one time stop during it and one after it.
 */
import { expect, it, vi } from 'vitest';
import { GEvent } from '@/core/events/GEvent';
import { ManualClock, setClock } from '@/engine/clock';
import { SpaceTimerManager } from './SpaceTimerManager';

it('fires once, a tick after its time, and does not count time stops', () => {
  const clock = setClock(new ManualClock());
  const fired = vi.fn();
  const countdown = new SpaceTimerManager();
  const stopTime = () => {
    GEvent.event.notifyEvent(GEvent.SPACE_STOP, true);
    clock.advance(1000);
    GEvent.event.notifyEvent(GEvent.SPACE_STOP, false);
  };
  countdown.setTimerData(fired, null, 300, 'arg');
  countdown.initEvent();
  countdown.onStart();
  // Two ticks leave 100. After the stop, one tick within 150 ms leaves 0, and the next, within the
  // further 60, fires.
  clock.advance(200);
  stopTime();
  clock.advance(150);
  expect(fired).not.toHaveBeenCalled();
  clock.advance(60);
  stopTime();
  clock.advance(1000);
  expect(fired.mock.calls).toEqual([['arg']]);
  countdown.destroy();
});
