/*
 * Checks the texts, the end and the task names of countdowns, and the arithmetic of days left.
 * Time moves only through the manual clock, which the provided timeLeaveSecond reads too, so the
 * seconds left follow each step. Every test starts with a new clock and a new tick group.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { provide, type Registry } from '../registry';
import { GameService } from '../services/GameService';
import { Dingshiqi } from './Dingshiqi';
import { LeaveTimeText } from './LeaveTimeText';
import { LeaveTimeTextNum } from './LeaveTimeTextNum';
import { TimeUI } from './TimeUI';
import { untilMidnight } from './untilMidnight';

let clock: ManualClock;
// In this test the client's clock is also the server's.
provide({
  OtherUtil: { timeLeaveSecond: (end: number) => Math.max(0, Math.floor((end - clock.now) / 1000)) },
} as unknown as Partial<Registry>);

beforeEach(() => {
  // Drops the shared group, so a task name used by the former test is free again.
  TimeUI.allClean();
  clock = setClock(new ManualClock());
});

test('once a minute while more than an hour is left, then once a second, then the stop text', () => {
  const writes: string[] = [];
  const field = {
    set text(value: string) {
      writes.push(value);
    },
  };
  const countdown = new LeaveTimeText(field, 'a', 3_600_000 + 100_000);
  countdown.set_font('剩余');
  countdown.set_stop('已结束');
  countdown.start();
  countdown.start();
  // 3,700 seconds are 1 hour, 1 minute and 40 seconds, and the seconds aren't drawn. The second
  // start adds no write.
  expect(writes).toEqual(['剩余01小时01分']);
  clock.advance(59_900);
  expect(writes).toHaveLength(1);
  clock.advance(60_200);
  // 120.1 seconds have passed, which makes two more writes, one a minute. Now 3,579.9 seconds are
  // left, less than an hour, so the pace changes to seconds.
  expect(writes.length).toBe(3);
  clock.advance(10_000);
  expect(writes.length).toBeGreaterThan(11);
  for (let i = 0; i < 3600; i++) clock.advance(1000);
  expect(writes.at(-1)).toBe('已结束');
  expect(TimeUI.I().haveLogic('a')).toBe(false);
});

test('a countdown that is over draws the stop text and starts nothing; one task name serves one countdown', () => {
  const [over, first, second] = [{ text: 'x' }, { text: '' }, { text: '' }];
  new LeaveTimeText(over, 'a', 0).start();
  expect([over.text, TimeUI.I().haveLogic('a')]).toEqual(['', false]);
  new LeaveTimeTextNum(first, 'b', 3_725_000).start();
  new LeaveTimeTextNum(second, 'b', 5000).start();
  // 3,725 seconds are 1 hour, 2 minutes and 5 seconds. The name is taken by the first countdown,
  // so the second never draws.
  expect([first.text, second.text]).toEqual(['01:02:05', '']);
});

test('a count of seconds hides its text at the end and calls back, also after a stall', () => {
  const text = { text: '', visible: true };
  const done = vi.fn();
  const count = new Dingshiqi(text, done, text);
  count.setData(3);
  clock.tick(2100);
  expect([text.text, text.visible]).toEqual(['00:00:01', true]);
  clock.tick(9000);
  // The text keeps what was drawn last, as the jump passes the end without drawing zero. The third
  // constructor argument becomes the callback's receiver.
  expect([text.text, text.visible, done.mock.contexts]).toEqual(['00:00:01', false, [text]]);
  count.setData(1);
  count.cleanTime();
  clock.tick(12_000);
  expect(done).toHaveBeenCalledTimes(1);
});

test.each([
  ['2026-01-15T00:20:00', [11, 0]],
  ['2026-01-15T01:00:00', [10, 23]],
  ['2026-01-15T23:59:00', [10, 1]],
])('at %s the end of the tenth day from now is %j days and hours away', (now, left) => {
  // With 10 days the sum starts at 24 * 11 = 264 hours. At 01:00 that leaves 263, or 10 days and
  // 23 hours; at 23:59 it leaves 241.
  vi.spyOn(GameService, 'getServerTime').mockReturnValue(new Date(now).getTime());
  expect(untilMidnight(10)).toEqual(left);
});
