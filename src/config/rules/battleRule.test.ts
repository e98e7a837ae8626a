/*
 * Drives `battleRule` through fights, plots, the rescue of a lost character, slot locks and number
 * shortening. The registered services return fixed records, `near` decides what the player has
 * walked up to, and the manual clock steps through the waiting times. Requests end up in `fights`
 * and the mocks, messages in `tips`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { provide } from '@/core/registry';
import { ManualClock, setClock } from '@/engine/clock';
import { battleRule } from './battleRule';

const MONSTER = 77;
const req12399 = vi.fn();
const req1602 = vi.fn();
const DxcLoading = {
  VER_SKIP_NAME: false,
  finish_name: vi.fn(),
  checkXinshou: vi.fn(),
  checkSkipNoviceWin: () => true,
};
const ZYEvent = { IS_XINSHOU: false };
let near: number;

provide({
  _MyDetailService: class {
    myDetail = { mowang_equip_open: 1, mowang_equip_2_open: 1, ronglu_equip_open: 0, zhanyi_juben2_id: 0 };
  },
  _ZhanYiService: class {
    req12399 = req12399;
    getPlot = {};
  },
  _BattleService: class {
    req1602 = req1602;
  },
  _SceneService: class {
    mySceneInfo = { sceneid: 1 };
    mapType = 12;
  },
  monsterMove: { I: () => ({ nearAtk: () => near }) },
  GameSceneManager: {
    getMonster: (id: number) => (id === MONSTER ? { getInfo: () => ({ id, x: 1, y: 2 }), logicPoint: {} } : null),
  },
  ZYEvent,
  StoryEvent: { ID_END_ZHANYI: 1020, isXinShouMap: 12 },
  DxcLoading,
} as never);

const player = { x: 80, y: 160, logicPoint: { x: 10, y: 20 } };
let clock: ManualClock;
let rule: battleRule;
let tips: string[];
let fights: object[];

beforeEach(() => {
  clock = setClock(new ManualClock());
  // A new rule counts its peace and its last attack from 0, so the clock must be well past both.
  clock.advance(5000);
  rule = new battleRule();
  tips = [];
  fights = [];
  provide({ SystemAlert: { showTip: (text: string) => tips.push(text) } } as never);
  vi.spyOn(CSSocket, 'getInstance').mockReturnValue({
    // Copied because the rule refills one object for every request; otherwise all entries would
    // show the last one.
    sendData: (_cmd: number, _type: number, data: object) => fights.push({ ...data }),
  } as never);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  req12399.mockClear();
});
afterEach(() => {
  vi.restoreAllMocks();
});

// Peace ends at 1000 ms, and the gap must exceed 300, so requests leave at 1000, 1400 and 1800.
it('asks for a fight with the same monster again and again, but not in the peace of a new map', () => {
  near = MONSTER;
  rule.resetMapPeaceTime();
  for (let ms = 0; ms < 2000; ms += 100) {
    rule.checkToFight(player);
    clock.advance(100);
  }
  expect(fights.length).toBe(3);
  expect(fights[0]).toEqual({ x: 10, y: 20, tid: MONSTER });
});

// The time is noted before the unknown id 1 is rejected. The call at 200 ms fails on the gap
// without renewing it, so 400 ms is late enough.
it('a refused request to fight delays the next one too', () => {
  expect(rule.toFight(1, 0, 0)).toBe(false);
  clock.advance(200);
  expect(rule.toFight(MONSTER, 0, 0)).toBe(false);
  clock.advance(200);
  expect(rule.toFight(MONSTER, 0, 0)).toBe(true);
});

// A 0 does not clear the remembered plot, so the -5 after it stays silent; -6 replaces it.
it('tells of a plot once, until another one was near or the connection was lost', () => {
  for (near of [-5, -5, 0, -5, -6, -5]) rule.checkToFight(player);
  expect(req12399.mock.calls).toEqual([[5], [6], [5]]);
  rule.mark_reconnet(true);
  rule.checkToFight(player);
  expect(req12399).toHaveBeenCalledTimes(4);
});

it('a newcomer without a name chooses one first', () => {
  ZYEvent.IS_XINSHOU = true;
  near = -5;
  rule.checkToFight(player);
  expect([req12399.mock.calls.length, DxcLoading.checkXinshou.mock.calls.length]).toEqual([0, 1]);
  ZYEvent.IS_XINSHOU = false;
});

// The reset at 800 ms counts as an answer, so the next call asks afresh. That request runs out at
// 1900, the second one starts at 2000 and runs out at 3100, which restarts the client.
it('starts the client again only when the server left two calls for the lost character unanswered', () => {
  const restart = vi.spyOn(OtherUtil, 'restartMiniProgram').mockImplementation(() => {});
  const walk = (ms: number) => {
    for (let spent = 0; spent < ms; spent += 100) {
      rule.throw_toCity();
      clock.advance(100);
    }
  };
  walk(800);
  rule.reset_throw_toCity();
  walk(800);
  expect([restart.mock.calls.length, tips]).toEqual([0, ['即将进行紧急修正', '即将进行紧急修正']]);
  walk(1200);
  expect(tips.at(-1)).toBe('再次进行修正 , 可能需要重新登录');
  expect(restart).not.toHaveBeenCalled();
  walk(600);
  expect(restart).toHaveBeenCalledTimes(1);
});

it('names the slots that are closed', () => {
  expect([1001, 1011, 1013, 1014, 1017].map((slot) => rule.islock_openEquiePos(slot))).toEqual([
    false,
    false,
    false,
    true,
    true,
  ]);
  expect(tips).toEqual(['未开启魔王装备格子2', '未开启护石装备格子1']);
});

// Units count the full groups of eight after the first digit: 17 digits give 2, written as B. 57
// digits give 7, and 6 in base six is 10, hence BA.
it.each([
  ['12345678', '12345678', ''],
  ['987654321', '9P87', 'A'],
  [-987654321, '-9P87', 'A'],
  ['1'.repeat(17), '1P11', 'B'],
  ['1'.repeat(57), '1P11', 'BA'],
])('shortens %s to %s%s', (digits, head, unit) => {
  expect([rule.FlyTextSimplify(digits), rule.FlyTextSimplifyGetBit(digits)]).toEqual([head, unit]);
});
