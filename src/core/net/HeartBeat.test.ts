/*
 * Drives the heartbeat checks with a hand-moved clock and stubbed services, then reads back the
 * beats, tips and reports they produced. The HeartBeat instance and its outage counters outlive a
 * test, so the order of the tests matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { GEvent } from '../events/GEvent';
import { provide, type Registry } from '../registry';
import { TimeBattle } from '../time/TimeBattle';
import { TimeUI } from '../time/TimeUI';
import { CSSocket } from './CSSocket';
import { HeartBeat } from './HeartBeat';

let clock: ManualClock;
let beats: number[];
let reports: string[][];
const tips: string[] = [];
const game = { CYCLE_PAUSE: false };
provide({
  _MyDetailService: class {
    req1408(): void {
      beats.push(clock.now);
      // Stands in for the stamp a real send leaves; without it `checkSent` would beat again right
      // after each miss.
      CSSocket.TIME_HEARTH_CS_LAST = clock.now;
    }
  },
  Main: game,
  SocketMark: { I: { send: (...parts: string[]) => reports.push(parts) } },
  SystemAlert: { showTip: (text: string) => tips.push(text), showTipByEmpty: (text: string) => tips.push(`?${text}`) },
} as unknown as Partial<Registry>);

beforeEach(() => {
  TimeBattle.toNoBattle();
  TimeUI.allClean();
  clock = setClock(new ManualClock());
  clock.advance(1000);
  beats = [];
  reports = [];
  tips.length = 0;
  game.CYCLE_PAUSE = false;
  // Must not be 0, at which both checks return early.
  CSSocket.TIME_HEARTH_SC_LAST = CSSocket.TIME_HEARTH_CS_LAST = clock.now;
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
/** Runs whole checks: the clock stands between two of them. */
const seconds = (count: number) => {
  for (let i = 0; i < 2 * count; i++) clock.tick(clock.now + 500);
};

test('in battle a silent server is asked, told of and reported; its return too', () => {
  HeartBeat.I.startBeatCheck();
  seconds(2);
  expect(beats).toEqual([]);
  seconds(5);
  expect(beats).toHaveLength(5);
  expect(tips).toEqual(['?没有网络数据 3', '?没有网络数据 4', '?没有网络数据 5']);
  tips.length = 0;
  seconds(16);
  expect(tips).toEqual(['没有网络数据 11', '没有网络数据 16', '没有网络数据 21']);
  // Miss 11 reports and lowers `lastSendLink` below `relinkTime`, so 16 stays quiet; 21 reports
  // regardless.
  expect(reports.map((parts) => parts[3])).toEqual(['1011', '1021']);
  seconds(5);
  CSSocket.TIME_HEARTH_SC_LAST = clock.now;
  seconds(1);
  // Last data at 1000, return noticed at 30000: 29 s.
  expect(reports.at(-1)).toEqual(['1', expect.any(String), '29.000', '1000']);
  HeartBeat.I.stopBeatCheck();
});

test('short outages and a paused app are no outage', () => {
  HeartBeat.I.startBeatCheck();
  seconds(5);
  CSSocket.TIME_HEARTH_SC_LAST = clock.now;
  seconds(1);
  // Three misses don't exceed `RELINK_MARK`; the 1 is left from the test before.
  expect([HeartBeat.relinkTime, reports]).toEqual([1, []]);
  game.CYCLE_PAUSE = true;
  tips.length = 0;
  seconds(10);
  expect(tips).toEqual([]);
  HeartBeat.I.stopBeatCheck();
});

test('outside of battle the client speaks after 5.5 s of silence, and not while a payment runs', () => {
  HeartBeat.I.startPinPong();
  seconds(4);
  expect(beats).toEqual([]);
  seconds(2);
  // Lazy checks come at 3000, 5000 and 7000; only the last finds at least 5500 ms since 1000.
  expect(beats).toEqual([7000]);
  clock.advance(40);
  GEvent.event.notifyEvent(GEvent.SET_PING_TIME);
  expect(HeartBeat.I.numPing).toBe(40);
  CSSocket.TIME_HEARTH_CS_LAST = clock.now + 60_000;
  // Ends at 66040, still short of the stamp at 67040.
  seconds(59);
  expect(beats).toHaveLength(1);
  HeartBeat.I.startBeatCheck();
  // Finds the battle check running and returns, so the lazy one stays off.
  HeartBeat.I.startPinPong();
  expect(TimeBattle.I.haveLogic(TimeBattle.HEARTBEAT)).toBe(true);
  expect(TimeUI.I().haveLogic(TimeBattle.HEARTBEAT_LAZY)).toBe(false);
});
