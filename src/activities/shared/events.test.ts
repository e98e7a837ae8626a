/*
 * Feeds server replies and event dates into a running game, and checks which doors open and which
 * red points light up. `receive` brings in a reply at the socket, `has` and `progress` write the
 * player's state directly, and `point` reads a red point back. One game serves all tests: spies
 * are restored after each, but records, replies and event states stay, so a test has to set what
 * it relies on.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { dateText, runEvent } from '#test/kit/events';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { CSSocket } from '@/core/net/CSSocket';
import { GameService } from '@/core/services/GameService';
import { keepReplies } from '@/core/services/shared';
import { BgActivityData } from './BgActivityData';
import { conditionsHold } from './GiftPacks';
import { huodongRule } from './huodongRule';

const { XINGHONG_ID, HUANGHUN_ID, MIWU_ID, LINGJIAN_ID, SANDS_ID, RDOMAIN_ID, no_huodong } = huodongRule;
const DAY = 86_400_000;
let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(() => vi.restoreAllMocks());
afterAll(() => game.stop());

const rules = () => huodongRule.I;
/**
 * Enters at the socket, so that a reply passes through the services before a test looks at the
 * result.
 */
const receive = (cmd: number, data: unknown) => CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, data, 0);
const point = (key: number) => GameService.myDetail.redP.redp_dic?.[key];
const has = (record: object) => Object.assign(GameService.myDetail.myDetail, record);

/** Cycle, chapter and stage of the dungeon. */
type Stage = [number, number, number];

/**
 * Needs `dungeonsInfo` to be there already, and leaves its other fields alone.
 */
function progress(...[dxc_highest_zhoumu, dxc_highest_zhangjie, dxc_highest_guanqia]: Stage): void {
  Object.assign(GameService.copy.dungeonsInfo!, { dxc_highest_zhoumu, dxc_highest_zhangjie, dxc_highest_guanqia });
}

function run(states: Record<number, number>): void {
  // Lists all eight events each time, with type 0 for those not named. `run({})` thus switches off
  // whatever an earlier test left on.
  const all = [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({ id, type: states[id] ?? 0 }));
  receive(12000, { list: all });
}

// The number before the bar picks what is compared: 1 the level, 2 chapter and stage, 3
// `shenyuan_highest`. For "2|3;4", stage 5 of chapter 3 is enough and stage 3 is not, while a
// second cycle passes even at its first stage. Kind 4 and an empty condition keep the door locked.
test.each<[string, object, Stage, boolean]>([
  ['1|20', { level: 20 }, [1, 1, 1], true],
  ['1|20', { level: 19 }, [1, 1, 1], false],
  ['2|3;4', {}, [1, 3, 5], true],
  ['2|3;4', {}, [1, 3, 3], false],
  ['2|3;4', {}, [2, 1, 1], true],
  ['3|30', { shenyuan_highest: 30 }, [1, 1, 1], true],
  ['3|30', { shenyuan_highest: 29 }, [1, 1, 1], false],
  ['4|1', {}, [1, 1, 1], false],
  ['', {}, [1, 1, 1], false],
])('an event that opens at "%s" is there for %j and dungeon stage %j: %s', (open, record, stage, isOpen) => {
  has(record);
  progress(...stage);
  runEvent(XINGHONG_ID, { open });
  expect(rules().getHdUnlock(XINGHONG_ID)).toBe(isOpen);
  expect(rules().getState_door(XINGHONG_ID)).toBe(isOpen ? huodongRule.STATE_HD_OPEN : huodongRule.STATE_HD_LOCK);
  expect(rules().getHdUnlock(99)).toBe(false);
});

// Where several events have type 1, one takes precedence: XINGHONG over MIWU, LINGJIAN over
// RDOMAIN. Type 2 doesn't win the door from type 1, and Sands is reported under the id of
// HUANGHUN.
test.each([
  [{}, no_huodong],
  [{ [MIWU_ID]: 1, [XINGHONG_ID]: 1 }, XINGHONG_ID],
  [{ [MIWU_ID]: 2, [HUANGHUN_ID]: 2, [LINGJIAN_ID]: 1, [RDOMAIN_ID]: 1 }, LINGJIAN_ID],
  [{ [SANDS_ID]: 1, [MIWU_ID]: 1 }, HUANGHUN_ID],
])('of the events %j the door belongs to %i', (states, id) => {
  run(states);
  expect(rules().getCurrentId()).toBe(id);
});

test('an update notes how a door stands, and tells a change from a repeat', () => {
  has({ level: 1 });
  // The city looks at this event's door and leaves the others alone.
  run({ [XINGHONG_ID]: 1 });
  // Each call moves the current state to the last one, so a second look without a change finds
  // both equal.
  const look = () => {
    rules().updateState_MiWu();
    return [rules().getMiWuLastState(), rules().getMiWuState(), rules().isMiWuChange()];
  };
  runEvent(MIWU_ID, {}, 0);
  // Pushes out the state that earlier tests left, so that the next look compares 0 with 0.
  look();
  expect(look()).toEqual([0, 0, false]);
  runEvent(MIWU_ID, { open: '1|20' });
  expect([look(), look()]).toEqual([
    [0, 1, true],
    [1, 1, false],
  ]);
  has({ level: 20 });
  // Level 20 now meets "1|20", which takes the door from locked (1) to open (2).
  expect(look()).toEqual([1, 2, true]);
  runEvent(MIWU_ID, {}, 0);
  expect(look()).toEqual([2, 0, true]);
});

test('Sands takes the place of the dice board, with its own dates; its lasting form stays open without the event', () => {
  has({ level: 60 });
  // The two ends lie three days and one day ahead, so the date that `end` returns tells whose
  // dates are in use.
  const [sands, dice] = [3, 1].map((days) => dateText(GameService.getServerTime() + days * DAY));
  runEvent(HUANGHUN_ID, { open: '1|1', time2: dice! }, 0);
  runEvent(SANDS_ID, { open: '1|1', time2: sands! });
  const end = () => dateText(rules().timeStamp_end(HUANGHUN_ID));
  expect([rules().boardInPlay(), rules().isOpen_FuWeng(), end()]).toEqual([SANDS_ID, true, sands]);
  // This also sets Sands to 0. With type 2 the dice board still counts as open, although its state
  // is 0.
  run({ [HUANGHUN_ID]: 2 });
  expect([rules().boardInPlay(), rules().isOpen_FuWeng(), rules().getFuWengState()]).toEqual([HUANGHUN_ID, true, 0]);
  expect(end()).toBe(dice);
  run({});
  expect([rules().isOpen_FuWeng(), rules().tips_FuWeng()]).toEqual([false, '活动暂未开启']);
  // A text that is no date gives 0 as the end and an empty remaining time.
  runEvent(HUANGHUN_ID, { time2: 'soon' });
  expect([rules().timeStamp_FuWeng_end(), rules().leaveTime_FwMain()]).toEqual([0, '']);
});

/**
 * Rows 1 and 2 are of the first kind, row 3 of the second. The tests judge rows 1 and 3 by the
 * `num` that is left, row 2 by its `status`.
 */
const charges = { 1: { id: 1, type: 1, price: 0 }, 2: { id: 2, type: 1, price: 60 }, 3: { id: 3, type: 2, number: 0 } };
/**
 * Small tables in place of the configured ones, so that the replies below can be worked out by
 * hand.
 */
const tables = {
  ht_ld14days: { 1: { id: 1, day: 1 }, 2: { id: 2, day: 2 } },
  ht_mrth_02: { 1: { id: 1, jltype: 101 }, 2: { id: 2, jltype: 102 } },
  ht_mrlc20_02: { 1: { id: 1, days: 0 }, 2: { id: 2, days: 3 } },
  ht_ydhd_libao: { 1: { id: 1, price: '' }, 2: { id: 2, price: 0 } },
  ht_ydhd_chongzhi: charges,
  ht_ydhd_choujiang2: { 1: { id: 1, leichou: 10 } },
  hd_ht_choujiang03: { 1: { id: 1, number: 5 }, 2: { id: 2, number: 10 } },
  ht_return_single: { 7: { id: 7 }, 8: { id: 8 } },
};

// Each case gives a reply that leaves the point dark and one that lights it. For 13020 the stage
// stands at 10 wishes, so 9 is dark and 10 is lit. For 12567 row 2 needs 3 days. For 12550 an
// unclaimed row counts once its day has come, and `click` 0 is enough by itself. For 12710 row 9
// isn't in the table, so its status 1 doesn't count, whereas the text '1' does for row 8.
test.each<[keyof typeof DefConst, number, dark: unknown, lit: unknown]>([
  ['RP_BGACTIVITY_2', 12550, { click: 1, day: 1, list: { 1: 1, 2: 0 } }, { click: 1, day: 2, list: { 1: 1, 2: 0 } }],
  ['RP_BGACTIVITY_2', 12550, { click: 1, day: 2, list: { 1: 1, 2: 1 } }, { click: 0, day: 2, list: { 1: 1, 2: 1 } }],
  ['RP_BGACTIVITY_12', 12565, { list: { 1: { count: 0 }, 2: { count: 3 } } }, { list: { 1: { count: 1 } } }],
  ['RP_BGACTIVITY_13', 12567, { day: 2, list: { 1: 1, 2: 0 } }, { day: 3, list: { 1: 1, 2: 0 } }],
  ['RP_BGACTIVITY_BOX_3', 13036, { list: { 1: { num: 1 }, 2: { num: 0 } } }, { list: { 2: { num: 1 } } }],
  ['RP_BGACTIVITY_BOX_1_1', 13020, { count: 9, reward: { 1: 0 } }, { count: 10, reward: { 1: 0 } }],
  ['RP_REFLOW', 12710, { list: { 7: { status: 2 }, 9: { status: 1 } } }, { list: { 8: { status: '1' } } }],
  [
    'RP_ANNIVERSARY',
    13221,
    { count: 9, count_list: [{ status: 1 }, {}] },
    { count: 10, count_list: [{ status: 1 }, {}] },
  ],
])('%s follows message %i', (key, cmd, dark, lit) => {
  Object.assign(BgActivityData.I, tables);
  // The bag reports 0 of everything, so its contents can't sway the points.
  vi.spyOn(GameService.bag, 'getItemcountByBaseid').mockReturnValue(0);
  // The dark reply comes twice, to show that the point also goes out again.
  const points = [dark, lit, dark].map((reply) => {
    receive(cmd, reply);
    return point(DefConst[key] as number);
  });
  expect(points).toEqual([0, 1, 0]);
});

test('each kind of recharge has a badge of its own', () => {
  Object.assign(BgActivityData.I, tables);
  const badges = () => [point(DefConst.RP_BGACTIVITY_BOX_4), point(DefConst.RP_BGACTIVITY_BOX_5)];
  receive(13034, { type: 1, list: { 1: { num: 0 }, 2: { status: 1 } } });
  receive(13034, { type: 2, list: { 3: { num: 1 } } });
  expect(badges()).toEqual([1, 1]);
  // A reply for type 1 must not touch the other badge, which stays lit from the reply before.
  receive(13034, { type: 1, list: { 1: { num: 0 }, 2: { status: 2 } } });
  expect(badges()).toEqual([0, 1]);
  // Without a `type` the reply covers both kinds, and both badges are judged anew, each by its own
  // rows.
  receive(13034, { list: { 1: { num: 1 }, 2: { status: 2 }, 3: { num: 0 } } });
  expect(badges()).toEqual([1, 0]);
});

test('bounties: those of all players wait for one of the own', () => {
  const { mTemporaryActivity } = LocalConfig;
  // Row 2 names row 1 in `open`: the goal of all players counts only after the player's own. With
  // 4 of 5 beaten, even 1000 of 100 gives nothing.
  const rows = [
    { id: 1, type: 1, open: 0, need: 5 },
    { id: 2, type: 2, open: 1, need: 100 },
  ];
  vi.spyOn(mTemporaryActivity, 'getRenwuData').mockReturnValue({ 1: rows[0], 2: rows[1] } as never);
  vi.spyOn(mTemporaryActivity, 'getGiftArrayByType').mockImplementation(
    (type) => rows.filter((row) => row.type === type) as never,
  );
  const verdict = (single_num: number, muti_num: number, list = {}) => {
    receive(12530, { single_num, muti_num, list });
    const { person, team, redPoint } = BgActivityData.I.judgeRedPoint_BGACTIVITY_KRMD();
    return [person, team, redPoint, point(DefConst.RP_BGACTIVITY_14)];
  };
  receive(12532, { open: 1 });
  expect(verdict(4, 1000)).toEqual([-1, -1, -1, 0]);
  expect(verdict(5, 99)).toEqual([1, -1, 1, 1]);
  expect(verdict(5, 100, { 1: 1 })).toEqual([-1, 1, 1, 1]);
  // A page not yet opened lights the point even when there is nothing to claim.
  receive(12532, { open: 0 });
  expect(verdict(0, 0)).toEqual([-1, -1, 1, 1]);
});

test('new players are called for gifts and trial tasks of their days', () => {
  const gift = (day_reg: number, list: object) => {
    has({ day_reg });
    receive(12401, list);
    return point(DefConst.NEW_ACTIVE_YWH);
  };
  // Gift 3 is unclaimed both times, but on day 2 it isn't due yet.
  expect([gift(2, { 1: 1, 3: 0 }), gift(3, { 1: 1, 3: 0 })]).toEqual([0, 1]);
  // After the first days the mark goes out with the last gift, and no gift lights it again.
  expect([gift(11, { 1: 0 }), gift(11, { 1: 1 }), gift(11, { 1: 0 })]).toEqual([1, 0, 0]);

  // Replies to 12413 are merged, so zeros have to be sent to keep these goals from lighting the
  // point.
  receive(12413, { list: {}, num: 0 });
  const task = LocalConfig.mXSHD.getxshd_2().find((row) => Number(row.type) === 2)!;
  // `need` is a text with parts split by semicolons; the second is the amount to reach.
  const jindu = Number(task.need.split(';')[1]);
  const trial = (day_reg: number, reply: object, cmd = 12402) => {
    has({ day_reg });
    receive(cmd, reply);
    return point(DefConst.NEW_ACTIVE_WUWEI);
  };
  const tasks = (progress: number) => ({ wlmf: 0, [task.id]: { state: 0, jindu: progress } });
  // The same progress is dark on day 1 and lit on day 2, and one short of the amount is dark
  // again.
  expect([trial(1, tasks(jindu)), trial(2, tasks(jindu)), trial(2, tasks(jindu - 1))]).toEqual([0, 1, 0]);
  // The tasks still say `wlmf` 1 when 12404 arrives, so its 2 takes precedence over them.
  expect([trial(2, { wlmf: 1 }), trial(2, { wlmf: 2 }, 12404)]).toEqual([1, 0]);
  const goods = LocalConfig.mXSHD.getxshd4ById(1)!;
  // The second reply has no `list`; it lights the point because the one before it is kept.
  expect([trial(2, { list: { 1: 0 }, num: 0 }, 12413), trial(2, { num: goods.number }, 12413)]).toEqual([0, 1]);
});

test('windows hear all about the goals of the trial, also when the server tells only what has changed', () => {
  const heard: object[] = [];
  GameService.xshd.registCommand(12413, (state) => heard.push({ ...state }), null);
  receive(12413, { list: { 1: 0 }, num: 3 });
  receive(12413, { num: 4 });
  // The list comes from the first reply, merged in before the listeners are called.
  expect(heard.at(-1)).toEqual({ list: { 1: 0 }, num: 4 });
});

// Within a cycle chapter 3, stage 2 is the threshold; a later chapter or cycle passes at any stage
// shown here.
test.each<[Stage, boolean]>([
  [[1, 3, 2], true],
  [[1, 4, 1], true],
  [[1, 3, 1], false],
  [[2, 1, 1], true],
])('a pack for stage 3-2 shows at %j: %s', (stage, isShown) => {
  progress(...stage);
  expect(conditionsHold('3;12')).toBe(isShown);
});

test('teams and passes are asked for as the server expects it, and stores know a reply before the windows', () => {
  // Replaced so that nothing is sent and the calls can be read afterwards.
  const send = vi.spyOn(CSSocket.getInstance(), 'sendData').mockImplementation(() => {});
  const { party } = GameService;
  // A tuple, since only a fixed number of values can be spread into these parameters.
  const parts = [2, 'A', { 1: 5 }, {}, {}, {}] as const;
  party.req13206(...parts);
  party.req13406(...parts, 3);
  party.req13206_up_down(true, 3);
  party.req_13320();
  party.req_13320(1);
  const team = { type: 1, id: 2, name: 'A', js: { 1: 5 }, pet: {}, skill: {}, equip: {} };
  // The second argument of `sendData` is skipped. Without its last argument, `req13206` sends 1 as
  // `jiayuan_jz_id`.
  expect(send.mock.calls.map(([cmd, , data]) => [cmd, data])).toEqual([
    [13206, { ...team, jiayuan_jz_id: 1 }],
    [13406, { ...team, jiayuan_jz_id: 3 }],
    [13206, { type: 2, id: 3 }],
    [13320, {}],
    [13320, { type: 1 }],
    // A heartbeat follows each claim.
    [1408, {}],
  ]);
  // Both listeners write to one list, so its order proves that the store comes first. The window
  // gets the type as a number, though the reply holds the text '1'.
  const heard: unknown[] = [];
  keepReplies({ 12905: ({ buff_list }) => heard.push(buff_list) });
  party.registCommand(12905, (type) => heard.push(type), null);
  receive(12905, { type: '1', buff_list: [] });
  expect(heard).toEqual([[], 1]);
  // The cast gets past the type check, to show that a message nobody declared here is also refused
  // at run time, with its number in the error.
  expect(() => party.registCommand(13201 as never, () => {}, null)).toThrow('13201');
});
