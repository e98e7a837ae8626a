/*
 * Checks when a pass counts as open and what text it gives for the time left, by freezing the
 * server's clock at chosen moments and reading `isOpen` and `leaveTime` at each. One case takes
 * its dates from a table row, another from the state that a reply would bring, and the last has no
 * row at all. The moments sit on the borders and one millisecond beside them, so a changed
 * comparison shows up.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { GameService } from '@/core/services/GameService';
import { DatedPassData } from './data/DatedPassData';
import { type PassRow, PassTables } from './data/PassTables';
import { withPassState } from './data/withPassState';

const DAY = 86_400_000;
/**
 * Local midnight, not UTC: the opening case expects the row's '2026-01-10' to begin at exactly
 * this moment.
 */
const START = new Date(2026, 0, 10).getTime();

class StagePass extends withPassState(PassTables) {
  set(start: number, days: number): void {
    // The state carries its start in seconds while the clock runs in milliseconds, hence the
    // division.
    const state = { mwzl_level: 1, mwhd_zljy: 0, mwzl_active: 0, need_exp: 1, mwzl_start_time: start / 1000, list: [] };
    this.keepPass(state, days);
  }
}

/**
 * May be called again within a test; the later value then replaces the earlier one.
 */
const at = (time: number) => vi.spyOn(GameService, 'getServerTime').mockReturnValue(time);
afterEach(() => void vi.restoreAllMocks());

test('a pass with dates can be opened until its close, and is over at its end', () => {
  const pass = new DatedPassData();
  at(START);
  // Before a row is read the pass is closed and already tells that it is over.
  expect([pass.isOpen(), pass.leaveTime()]).toEqual([false, '已结束']);
  pass.parse_hd_zhanling({ 1: { time1: '2026-01-10', time2: '2026/1/20', time3: '2026-01-22' } as PassRow });
  // From the 20th, day 10, the text says it is over, yet the pass can be opened up to and
  // including day 12; one millisecond later it can't.
  const states = [START - 1, START, START + 10 * DAY, START + 12 * DAY, START + 12 * DAY + 1].map((time) => {
    at(time);
    return [pass.isOpen(), pass.leaveTime()];
  });
  expect(states).toEqual([
    [false, ''],
    [true, '剩余10天'],
    [true, '已结束'],
    [true, '已结束'],
    [false, '已结束'],
  ]);
});

test('a pass that starts with its state tells the time left in its last three days', () => {
  const pass = new StagePass();
  at(START);
  expect(pass.isOpen()).toBe(false);
  pass.set(START, 10);
  // Day 7 of 10 leaves exactly three days, the first moment with a text; one millisecond earlier
  // it is still empty.
  const states = [START, START + 7 * DAY - 1, START + 7 * DAY, START + 10 * DAY, START + 10 * DAY + 1].map((time) => {
    at(time);
    return [pass.isOpen(), pass.leaveTime()];
  });
  expect(states).toEqual([
    [true, ''],
    [true, ''],
    [true, '剩余3天'],
    [true, '已结束'],
    [false, '已结束'],
  ]);
});

test('without a row there is no level, no price and no reward', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const pass = new PassTables();
  expect([pass.GetMaxLevel(), pass.GetPurchaseExp()]).toEqual([0, '']);
  // Each of the two calls above warns once. This is compared before the getters below run, so
  // their warnings would not count here.
  expect(warn.mock.calls).toEqual([['hd_zhanling表中没有对应数据!'], ['hd_zhanling表中没有对应数据!']]);
  expect([pass.get_award_buy_data(), pass.get_award_all_data(), pass.get_tequan_des_txt()]).toEqual([[], [], []]);
});
