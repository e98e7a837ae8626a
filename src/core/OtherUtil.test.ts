/*
 * Checks the helpers gathered in OtherUtil: feature locks and guides, date texts and countdowns,
 * daily rewards, login activities and combat power. What they look up comes from objects
 * registered once at load, and the tests steer them by changing player, copy, modules and rows
 * between calls. Only part of that state is renewed before each test; the player's times are not,
 * so a test that depends on the server time sets it first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ManualClock, setClock } from '@/engine/clock';
import { UIRoot, UIWindow } from '@/engine/ui';
import { type GuideRow, OtherUtil } from './OtherUtil';
import { provide, type Registry } from './registry';
import { ActivityTimes } from './time/ActivityTimes';

const clock = setClock(new ManualClock());
const DAY = 86_400_000;
const player = { level: 10, open_time: 0, server_time: 0, maxhp_base: 1000, maxdc_base: 100 };
const copy = {
  dungeonsInfo: { dxc_highest_zhoumu: '1', dxc_highest_zhangjie: '3', dxc_highest_guanqia: 2 } as object | null,
  initGuide: { list: {} as Record<number, number> } as { list: Record<number, number> } | null,
  req1000: vi.fn(),
};
const modules = {
  window: null as object | null,
  loading: '',
  curLoading: () => modules.loading,
  getCurrWin: () => modules.window,
  setUnlockWin: vi.fn(),
  setGuide: vi.fn(),
};
/**
 * A constructor that returns an object makes "new" yield that object, so every instance is the one
 * the tests change.
 */
const as = <T extends object>(service: T) =>
  class {
    constructor() {
      // biome-ignore lint/correctness/noConstructorReturn: one shared stand-in
      return service as never;
    }
  };
let rows: GuideRow[];
provide({
  _MyDetailService: as({ myDetail: player }),
  _CopyService: as(copy),
  _SceneService: as({ mySceneInfo: { sceneid: 2 } }),
  _BagService: as({ getContainer: () => ({ 10001001: { entry: 320001 } }) }),
  _TreasureSerivce: as({}),
  _NeweActive: as({ get12533: { ld14days_02_type: 2 } }),
  LoadModuleManager: { getInstance: () => modules },
  LocalConfig: {
    mInitGuide: {
      // A getter, because rows is still unset when the registry is filled and each test assigns a
      // new array.
      get _guideSuoDic() {
        return rows.filter(({ type }) => type === 0);
      },
      getGuideById: (id: number) => rows.find((row) => row.id === id),
      getGuideByTypeValue: (kind: number, value: string) => rows.find((row) => row.activation === `${kind}|${value}`),
    },
    mNewerGuild: { getIsNewer: () => false },
    mTemporaryActivity: {
      // The first activity ends at the very moment the second begins, which lets a test probe both
      // sides of the border.
      getLd02Data: () => ({
        1: { id: 1, kqdate: '2026-1-1', jsdate: '2026-1-10 12:00' },
        2: { id: 2, kqdate: '2026-1-10 12:00', jsdate: '2026-2-1' },
      }),
    },
  },
} as unknown as Partial<Registry>);

const row = (id: number, fields: Partial<GuideRow>): GuideRow => ({
  id,
  type: 0,
  zhihui: 0,
  activation: `module${id}`,
  open: 1,
  openeffect: '1',
  openlevel: 1,
  zhihuitxt: '',
  explainicon: '',
  opentxt: '',
  shield: 0,
  ...fields,
});

beforeEach(() => {
  vi.clearAllMocks();
  // 0 marks a guide or feature as pending and 1 as done; 6 has no entry at all. Made anew each
  // time because a test sets an entry to 1.
  copy.initGuide = { list: { 1: 0, 2: 0, 3: 0, 4: 0, 5: 1 } };
  modules.window = null;
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

// A bare number and kind 1 ask for a level, and the player has 10. Kind 2 asks for chapter and
// stage: with 3;2 reached, 3;3 is locked, but 2;5 is open because its chapter is behind. Kind 3
// looks for an item in the bag, and an unknown kind leaves the flag undefined.
test.each<[string | number, boolean | undefined]>([
  [10, true],
  [11, false],
  ['1|10', true],
  ['1|11', false],
  ['2|3;2', true],
  ['2|3;3', false],
  ['2|2;5', true],
  ['3|320001', true],
  ['3|320002', false],
  ['9|1', undefined],
])('a lock with the condition %s opens: %s', (open, flag) => {
  rows = [row(1, { open })];
  expect(OtherUtil.calcSuoOne('module1')?.flag).toBe(flag);
  // Without a record of the campaign nothing is locked.
  const { dungeonsInfo } = copy;
  copy.dungeonsInfo = null;
  expect(OtherUtil.calcSuoOne('module1')).toBe(null);
  copy.dungeonsInfo = dungeonsInfo;
});

test('a feature that opens without presentation is told to the server, one that is done has no lock', () => {
  rows = [row(1, { openeffect: 0 }), row(5, {}), row(6, {})];
  expect(OtherUtil.calcSuoOne('module1')?.info).toBe(rows[0]);
  expect(copy.req1000.mock.calls).toEqual([[1]]);
  expect([OtherUtil.calcSuoOne('module5'), OtherUtil.calcSuoOne('module6')]).toEqual([null, null]);
});

test('the first of the newly open features is presented, unless a module window is in front or on its way', () => {
  // Row 4 has the lowest openlevel but needs level 99. Rows 3 and 2 tie at 2, one of them as text,
  // and row 2 is presented although it stands later; row 1 with 5 has to wait.
  rows = [
    row(1, { openlevel: 5 }),
    row(3, { openlevel: '2' as never }),
    row(2, { openlevel: 2 }),
    row(4, { openlevel: 1, open: 99 }),
  ];
  OtherUtil.calcSuo();
  expect(modules.setUnlockWin.mock.calls).toEqual([[2]]);
  modules.window = {};
  OtherUtil.calcSuo();
  expect(modules.setUnlockWin).toHaveBeenCalledTimes(1);
  class NewMainCity extends UIWindow {}
  provide({ NewMainCity });
  UIRoot.inst.showWindow(new NewMainCity());
  modules.loading = 'residentActive';
  OtherUtil.calcSuo();
  expect(modules.setUnlockWin).toHaveBeenCalledTimes(1);
  // modules.window is still set, yet with the main city on screen it no longer blocks. The loading
  // module alone held the previous call back.
  modules.loading = '';
  OtherUtil.calcSuo();
  expect(modules.setUnlockWin).toHaveBeenCalledTimes(2);
});

test('a pending guide plays; otherwise the callback comes at once', () => {
  rows = [row(1, { type: 1, activation: '2|7001' }), row(2, { type: 1, activation: '1|bag', shield: 1 })];
  const done = vi.fn();
  // One of five calls starts a guide. The others call back at once: 'bag' is shielded, 'none' and
  // 7002 have no row, and guide 1 is done by the last call. The optional last argument becomes
  // "this" of the callback, null without it.
  OtherUtil.calcInitGuide(7001, done, rows);
  expect(modules.setGuide.mock.calls).toEqual([[1, done, rows]]);
  OtherUtil.setGuide(1, 'bag', done);
  OtherUtil.setGuide(1, 'none', done);
  OtherUtil.calcInitGuide(7002, done);
  copy.initGuide!.list[1] = 1;
  OtherUtil.setGuide(2, '7001', done, rows);
  expect(done.mock.contexts).toEqual([null, null, null, rows]);
  expect(modules.setGuide).toHaveBeenCalledTimes(1);
});

// Days are whole days elapsed: one minute short of two days still counts as 1.
test.each([
  [0, 0],
  [2 * DAY - 60_000, 1],
  [7 * DAY, 7],
])('%i ms after the opening the server is %i days old', (age, days) => {
  player.server_time = player.open_time + age;
  expect(OtherUtil.calcOpenserverTime()).toBe(days);
});

test('dates and times left as texts', () => {
  // Month, day and time all have one digit, which shows that style 4 alone pads with zeros.
  const date = new Date(2024, 2, 5, 8, 7, 9).getTime();
  expect([1, 2, 3, 4, 5].map((style) => OtherUtil.getTimeName(date, style))).toEqual([
    '2024年3月5日',
    '3.5',
    '3月5日',
    '2024-03-05 08:07',
    '2024-3-5 8:7:9',
  ]);
  expect([0, 1, 2, 9].map((style) => OtherUtil.turnStampToTime(date, style))).toEqual([
    '2024/3/5 8:7:9',
    '3.5',
    '3月5日',
    undefined,
  ]);
  // An end at midnight belongs to the day before, so 9 March 0:00 reads as 3.8; an end at noon
  // keeps the 9th.
  expect(ActivityTimes.daysOf(date, new Date(2024, 2, 9).getTime())).toEqual(['3.5', '3.8']);
  expect(ActivityTimes.daysOf(date, new Date(2024, 2, 9, 12).getTime(), 3)).toEqual(['3月5日', '3月9日']);
  player.server_time = date;
  // Passed as a bare function, so it has to work without its receiver. 1999 ms round down to 1
  // second, and a time that is past gives 0, not a negative number.
  expect([date + 1999, date, date - 5000].map(OtherUtil.timeLeaveSecond)).toEqual([1, 0, 0]);
  expect([OtherUtil.timeLeaveStr2(date), OtherUtil.timeLeaveStrShort(date + 60_000)]).toEqual(['', '01分']);
});

test('a reward of 30 days can be claimed once a day', () => {
  const claim = (day: number, last: string) => {
    player.server_time = new Date(2024, 2, day, 15).getTime();
    return OtherUtil.isCanget(1, '2024-3-1', last);
  };
  // A last claim of '0' means none yet. Day 32 of March is 1 April, 31 days after the start and so
  // outside the 30 days.
  expect([claim(5, '0'), claim(5, '2024-3-4'), claim(5, '2024-3-5'), claim(32, '0')]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('of the login activities the running one counts, if the server says the same', () => {
  player.server_time = new Date(2026, 0, 10, 12).getTime();
  // At the border the second activity already counts, and the server's type is 2 as well. One
  // millisecond earlier the first one runs, which disagrees with the server and gives -1; at the
  // end of the second none runs.
  expect(OtherUtil.CheckActivityValidity_DLHD()).toBe(2);
  player.server_time -= 1;
  expect(OtherUtil.CheckActivityValidity_DLHD()).toBe(-1);
  player.server_time = new Date(2026, 1, 1).getTime();
  expect(OtherUtil.CheckActivityValidity_DLHD()).toBe(-1);
});

test('days to an end are days of the calendar, whatever the clock of the device says', () => {
  clock.wallStart = new Date(2025, 5, 3).getTime();
  player.server_time = new Date(2026, 0, 15, 23, 50).getTime();
  const days = [new Date(2026, 0, 15, 1), new Date(2026, 0, 16, 0, 5), new Date(2026, 0, 14)];
  // From 23:50, the next day at 0:05 is 1 day away although just 15 minutes pass, and an earlier
  // hour of the same day is 0.
  expect(days.map((day) => OtherUtil.GetDIFDay(day.getTime()))).toEqual([0, 1, -1]);
});

test('power of attributes', () => {
  // The parts add up to 437.5, so the result is 437. The '200' given as text has to count as a
  // number.
  expect(OtherUtil.allZhanli(10, 10, 105, 1, 0, 0, '200', 1, 0, 100, 100, 100)).toBe(
    Math.floor(50 + 50 + 10.5 + 2 + 40 + 250 + 20 + 5 + 10),
  );
});
