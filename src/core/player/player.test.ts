/*
 * Runs the player and guild services against a manual clock, a socket whose sending is only
 * recorded, and small doubles for the bag, scene and configuration. Messages go in through
 * `receive`; the tests then look at the stored fields, the events in `raised`, the requests in
 * `sent` and the calls of the mocks. All tests but those that build their own `S_MyDetail` share
 * one player, and `beforeEach` clears only the recordings. Values such as gold and level therefore
 * carry over, and the order of the tests matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ByteArray } from '@/engine/ByteArray';
import { ManualClock, setClock } from '@/engine/clock';
import { DefConst } from '../const/DefConst';
import { GConst } from '../const/GConst';
import { GEvent } from '../events/GEvent';
import { CSSocket } from '../net/CSSocket';
import { provide, type Registry } from '../registry';
import { GameService } from '../services/GameService';
import '..';
import { S_MyDetail } from './S_MyDetail';

/**
 * Time moves only when a test calls `advance` or `tick`, so delays can be checked to the
 * millisecond.
 */
const clock = setClock(new ManualClock());
const socket = CSSocket.getInstance();
/**
 * The first `cmd` is the event's name; what follows becomes the arguments of `parseData`, which
 * skips the second of them.
 */
const receive = (cmd: number, data: unknown) => socket.notifyEvent(cmd, cmd, 1, data, 0);

/** Stands for everything that lies above the core. */
const bag = { held: {} as Record<number, number>, isPetLevelUp: vi.fn(), isStrength: vi.fn() };
const toast = vi.fn();
/**
 * Tests change `sceneid` inside this object and never replace it, because the scene service holds
 * the same reference.
 */
const scene = { mySceneInfo: { sceneid: 1 } };
provide({
  _BagService: class {
    isPetLevelUp = bag.isPetLevelUp;
    isStrength = bag.isStrength;
    /**
     * Looks up `bag.held` at each call, so a test can swap the whole object.
     */
    getItemcountByBaseid = (id: number) => bag.held[id] ?? 0;
  },
  _SceneService: class {
    mySceneInfo = scene.mySceneInfo;
  },
  _TreasureSerivce: class {},
  SystemAlert2: { showTip: toast },
  LocalConfig: {
    // Map 1 has type 8 and map 2 has type 6; the gold tests use map 2 as the city.
    getMapData: (id: number) => ({ type: { 1: 8, 2: 6 }[id] }),
    mRelife: { getLevelInfo: (level: number) => ({ 10: { energy: '80' }, 11: {} })[level] },
    mStove: {
      // Only level 4 has a row. With `ng_level` 3 the next level costs 10 pills; with 4 the lookup
      // of level 5 gives undefined, and the red point stays off.
      getNeigongByLevel: (level: number) => (level === 4 ? { need_gold: 10 } : undefined),
      // Raising a pillar from 0 costs 10 stones, from 50 already 510.
      getShenzhuInfo: (_slot: number, level: number) => ({ num: level * 10 }),
    },
    mPay: {
      // One row opens by level and the other by `zslevel`. A need of 0 does not count as reached,
      // so each row has just one way to open.
      getVipRewardByType: () => [
        { need_level: 10, need_zhuanlevel: 0 },
        { need_level: 0, need_zhuanlevel: 3 },
      ],
    },
  },
} as unknown as Partial<Registry>);

const service = GameService.myDetail;
const player = service.myDetail;
const { redP } = service;
let raised: unknown[][];
const sent: [number, unknown][] = [];
// Installed once for all tests: `clearAllMocks` forgets calls but keeps implementations.
vi.spyOn(socket, 'sendData').mockImplementation((cmd, _type, data) => void sent.push([cmd, data]));
/**
 * Must be taken before `notifyEvent` is spied on; otherwise the mock below would call itself
 * without end.
 */
const raise = GEvent.event.notifyEvent.bind(GEvent.event) as (...args: unknown[]) => void;

beforeEach(() => {
  raised = [];
  sent.length = 0;
  vi.clearAllMocks();
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  // Records the event and still passes it on, so real listeners keep working.
  vi.spyOn(GEvent.event, 'notifyEvent').mockImplementation((...args) => {
    raised.push(args);
    raise(...args);
  });
});
const names = () => raised.map(([name]) => name);

test('fields take over data by their lower-case names, and nothing else', () => {
  // `JSON.parse` makes `__proto__` an ordinary own key, as in a received message; in an object
  // literal it would set the prototype instead.
  receive(
    1401,
    JSON.parse('{" Level ":"10","minNohurt":"4","name":"123","fightup":1,"constructor":2,"__proto__":{"evil":1}}'),
  );
  // The key ' Level ' is trimmed and lower-cased. The level becomes a number and brings the 80 of
  // its configuration row, while a name made of digits stays text.
  expect([player.level, player.max_dxc_tili, player.name]).toEqual([10, 80, '123']);
  // The lower-cased key lands on a separate `minnohurt`, so the mixed-case field keeps its 0.
  expect([player.minNohurt, (player as never as { minnohurt: number }).minnohurt]).toEqual([0, 4]);
  expect(typeof player.fightup).toBe('function');
  expect(player.constructor.name).toBe('S_MyDetail');
  expect('evil' in player).toBe(false);
  // The row of level 11 has no `energy`, which leads to the default of 60.
  receive(1401, { level: 11 });
  expect(player.max_dxc_tili).toBe(60);
});

// The rows build on each other: gold goes 100, 150, 200, 120, 120, and each is compared with the
// one before.
test.each([
  ['the first value', 100, 1, 0, false],
  ['a rise outside of the city', 150, 1, 1, true],
  ['a rise in the city', 200, 2, 0, true],
  ['a fall', 120, 1, 0, true],
  ['no change', 120, 1, 0, false],
])('%s of gold', (_, gold, map, toasts, checks) => {
  scene.mySceneInfo.sceneid = map;
  receive(1401, { gold: String(gold) });
  expect(toast).toHaveBeenCalledTimes(toasts);
  expect(bag.isPetLevelUp).toHaveBeenCalledTimes(checks ? 1 : 0);
  // The event is told even when the amount is the same.
  expect(names().filter((name) => name === GEvent.UPDATE_GOLD_CHANGE)).toHaveLength(1);
});

test('the scene entry is quiet and tells each event once, in order', () => {
  // Gold rises from 120 to 999 here, which would show a tip if it came with 1401.
  receive(1400, { gold: 999, exp: 5, needexp: 9, level: 10, addexp: 3, ingot: 1 });
  expect(toast).not.toHaveBeenCalled();
  expect(names().slice(-3)).toEqual([GEvent.UPDATE_EXP, GEvent.UPDATE_CHANGE_LEVEL, GEvent.UPDATE_GOLD_CHANGE]);
});

test('the first coins after the last one was spent count like all others', () => {
  scene.mySceneInfo.sceneid = 1;
  // Zero is a known amount, unlike the state before the first message, so the rise to 50 is
  // announced.
  receive(1401, { gold: 0 });
  vi.clearAllMocks();
  receive(1401, { gold: 50 });
  expect([toast.mock.calls.length, vi.mocked(bag.isPetLevelUp).mock.calls.length]).toEqual([1, 1]);
});

test('a burst of rises in combat power is told once, half a second after the last', () => {
  receive(1401, { fight: 100 });
  expect(names()).toContain(GEvent.UPDATE_LEVEL);
  raised = [];
  // Each rise restarts the wait: the loop takes 900 ms, but never more than 300 ms pass after a
  // rise.
  for (const fight of [110, 120, 130]) {
    receive(1401, { fight });
    clock.advance(300);
  }
  expect(names()).not.toContain(GEvent.UPDATE_LEVEL);
  clock.advance(300);
  expect(names().filter((name) => name === GEvent.UPDATE_LEVEL)).toHaveLength(1);
  expect(player.old_fight).toBe(130);
  receive(1401, { fight: 200 });
  // The fall to 90 comes while the rise to 200 is still waiting, and 200 must not be written over
  // it afterwards.
  receive(1401, { fight: 90 });
  clock.advance(600);
  expect(player.old_fight).toBe(90);
});

test('the server clock runs on from the last time told, and hands out copies', () => {
  const start = Date.UTC(2026, 0, 10);
  receive(1401, { open_time: start - 6.5 * 86_400_000, time: start });
  expect(names()).toContain(GEvent.OPEN_SERVER);
  // Changes only the returned copy; the next reading must not show 1999.
  player.getServerTime().setFullYear(1999);
  clock.advance(3000);
  expect([player.getServerTime().getTime(), GameService.getServerTime()]).toEqual([start + 3000, start + 3000]);
  // A single long frame, as after the page was hidden.
  clock.tick(clock.now + 600_000);
  clock.advance(1000);
  // 3,000 + 600,000 + 1,000 ms since `start`.
  expect(GameService.getServerTime()).toBe(start + 604_000);
  // While a phone sleeps, the engine's clock stands still.
  clock.wallStart += 3_600_000;
  clock.advance(1000);
  // The hour of sleep and one more second are added to the 604,000 ms.
  expect(GameService.getServerTime()).toBe(start + 4_205_000);
  raised = [];
  // A new time without `open_time` does not tell the opening again, even a day later.
  receive(1401, { time: start + 86_400_000 });
  expect(names()).not.toContain(GEvent.OPEN_SERVER);
});

test('a heartbeat a minute, and a stamina check every three while stamina is missing', () => {
  // Level 11 allows 60 stamina, so it is full and the first minute sends only the heartbeat.
  receive(1401, { level: 11, dxc_tili: 60, time: 1 });
  clock.advance(60_000);
  expect(sent.map(([cmd]) => cmd)).toEqual([1408]);
  receive(1401, { dxc_tili: 59 });
  sent.length = 0;
  // Six minutes hold two checks of three minutes; heartbeats run in between, hence the filter.
  clock.advance(360_000);
  expect(sent.filter(([cmd]) => cmd === 12371)).toEqual([
    [12371, { type: 0 }],
    [12371, { type: 0 }],
  ]);
});

test('stamina that has come back since the last visit is asked for at once', () => {
  const record = new S_MyDetail();
  record.setServerime(1);
  clock.advance(5000);
  Object.assign(record, { max_dxc_tili: 60, dxc_tili: 5 });
  clock.advance(1000);
  // Without this the record's timer would go on with the shared clock and send into later tests.
  record.stopCountDown();
  expect(sent).toContainEqual([12371, { type: 0 }]);
});

test('red points tell changes only, achievements every write', () => {
  const changes = () => raised.filter(([name]) => name === GEvent.RED_POINT_CHANGE).map(([, ...rest]) => rest);
  receive(1441, { 30: 1, 29: 0 });
  receive(1441, { 30: 1, 169: 1 });
  receive(1441, { 169: '1' });
  // Integer keys are walked in rising order, so 29 comes before 30. The repeated 30 is silent,
  // while 169 is told twice, the text '1' as a number.
  expect(changes()).toEqual([
    [29, 0],
    [30, 1],
    [169, 1],
    [169, 1],
  ]);
  raised = [];
  receive(1401, { yb: 30, yb_hasget: 30 });
  expect(redP.redp_dic![DefConst.RP_FREE_YB]).toBe(0);
  // Names only `yb`; `yb_hasget` remains 30 from the message before, and 31 exceeds it.
  receive(1401, { yb: 31 });
  expect(redP.redp_dic![DefConst.RP_FREE_YB]).toBe(1);
});

/**
 * Pillars not named get level 50, whose next step costs far more than the 10 stones held.
 */
const pillars = (levels: Record<number, number>) =>
  Object.fromEntries(Array.from({ length: 9 }, (_, i) => [`shenzhu${i + 1}_level`, levels[i + 1] ?? 50]));

// The plan rows rely on level 11 from an earlier test: it reaches the first row, while the second
// needs a `zslevel` of 3.
test.each<[string, () => void, number, number]>([
  ['pills cover the next level', () => receive(1458, { ng_level: 3 }), DefConst.RP_NG_GOLD, 1],
  ['there is no next level', () => receive(1458, { ng_level: 4 }), DefConst.RP_NG_GOLD, 0],
  ['two pillars each want all the stones', () => receive(1459, pillars({ 1: 0, 2: 0 })), DefConst.RP_SHENZHU, 1],
  ['a pillar is at its top', () => receive(1459, pillars({ 1: 100 })), DefConst.RP_SHENZHU, 0],
  [
    'a plan row is reached and not taken',
    () => receive(2013, { is_jiangli_8: 1, jihua_gaoji_1: 0 }),
    DefConst.RP_ZHUAN,
    1,
  ],
  [
    'all reached rows are taken',
    () => receive(2013, { is_jiangli_8: 1, jihua_gaoji_1: 1, jihua_gaoji_2: 0 }),
    DefConst.RP_ZHUAN,
    0,
  ],
])('red point: %s', (_, act, key, expected) => {
  // Exactly the amount needed, so the comparison has to accept equality.
  bag.held = { [GConst.NEIGONG_PILL]: 10, [GConst.SHENZHU_STONE]: 10 };
  act();
  expect(redP.redp_dic![key]).toBe(expected);
});

test('cumulative charge: a day or the bonus waits', () => {
  const taken = Object.fromEntries([1, 2, 3, 4, 5].map((day) => [`hflclq1_${day}`, 1]));
  // Five days are reached and taken, so only the bonus decides. Tracks 2 and 3 have no day, which
  // compares as NaN and never waits.
  receive(2490, { hflcday_1: 5, ...taken, hfdblq1: 1 });
  expect([GConst.HEFU_LIANCHONG_FALG1, redP.redp_dic![DefConst.RP_HEFU_LIANCHONG]]).toEqual([false, 0]);
  receive(2490, { hflcday_1: 5, ...taken, hfdblq1: 0 });
  expect([GConst.HEFU_LIANCHONG_FALG1, redP.redp_dic![DefConst.RP_HEFU_LIANCHONG]]).toEqual([true, 1]);
});

test('a question that was silenced in an earlier run is asked again', () => {
  receive(1418, { 19: 1, 20: 1 });
  expect(DefConst.ALERT_LIST).not.toContain(true);
});

test('a saved setting takes effect here at once', () => {
  service.reqSet(11, 1);
  service.reqSet(7, 0.57);
  // Key 0 changes nothing locally and only asks for the settings.
  service.reqSet();
  expect([GConst.SKIP_CARD_VIDEO, GConst.SET_VOLUME]).toEqual([true, 0.57]);
  expect(sent).toEqual([
    [1418, { type: 11, value: 1 }],
    [1418, { type: 7, value: 0.57 }],
    [1418, { type: 0, value: 0 }],
  ]);
  // Received values replace the saved ones. Setting 22 works the other way round: 1 turns
  // `ROCKER_FOLLOW` off.
  receive(1418, { 11: 0, 22: 1 });
  expect([GConst.SKIP_CARD_VIDEO, GConst.ROCKER_FOLLOW]).toEqual([false, false]);
});

test('answers are kept before the windows hear of them; chat lines come with their channel', () => {
  const told: unknown[][] = [];
  for (const cmd of [1321, 1902, 2409] as const)
    service.registCommand(cmd, (...args) => told.push([service.renameInfo, ...args]), null);
  receive(1321, { success: 1 });
  receive(2409, { id: 3170, data: { a: 1 } });
  const line = { channel: 3, name: 'A', vip: 0, msg: 'hi' };
  receive(1902, line);
  expect(told).toEqual([
    [{ success: 1 }, { success: 1 }],
    [{ success: 1 }, 3170, { a: 1 }],
    [{ success: 1 }, 3, line],
  ]);
  // A line of channel 3 is also kept in channel 1, which collects all, but not in 2.
  expect([1, 2, 3].map((channel) => service.chatListDic[channel]?.length ?? 0)).toEqual([1, 0, 1]);
});

test('the record in bytes', () => {
  const bytes = new ByteArray();
  bytes.writeUnsignedInt(2);
  for (const value of [20, 21, 80002, 0, 0, 0, 5]) bytes.writeShort(value);
  bytes.writeUTF('米拉');
  bytes.writeUTF('晨星');
  for (const value of [1]) bytes.writeUnsignedInt(value);
  bytes.writeByte(-1);
  bytes.writeUnsignedInt(3);
  bytes.writeByte(4);
  bytes.writeUnsignedInt(5);
  for (const value of [6, 1]) bytes.writeByte(value);
  bytes.writeShort(68);
  // `exp` and `needexp` are two 32-bit halves each, the low one first: 7 and 1 give 7 + 2^32.
  for (const value of [7, 1, 8, 0, 9]) bytes.writeUnsignedInt(value);
  // Rewinds, since reading starts at the position where writing stopped.
  bytes.position = 0;
  const record = new S_MyDetail();
  record.setDetail(bytes);
  expect(record).toMatchObject({ sceneid: 2, y: 21, headid: 5, name: '米拉', faction: '晨星', totem: -1, title: 5 });
  expect(record).toMatchObject({ sex: 1, level: 68, exp: 7 + 2 ** 32, needexp: 8, server: 9 });
});

test('guild: records, what windows are told, and the level equipment', () => {
  const { gonghui } = GameService;
  const told: unknown[][] = [];
  for (const cmd of [2806, 2817, 2880] as const) gonghui.registCommand(cmd, (...args) => told.push(args), null);
  receive(2817, { skill_id: 3, skill_level: 4 });
  // One skill's new level does not create the list of levels when none has been received.
  expect(gonghui.skillLevelInfo).toBe(null);
  receive(2806, {});
  receive(2880, { list: [1], fumoOld: 2, index: 3, issave: 4 });
  // The empty 2806 tells the windows nothing, and 2880 arrives as four separate arguments.
  expect(told).toEqual([[{ skill_id: 3, skill_level: 4 }], [[1], 2, 3, 4]]);

  const suit = () => redP.redp_dic![DefConst.RP_DJEQUIP];
  player.open_time = 1;
  receive(2830, { current: 648, duihuan: 7 });
  expect(suit()).toBe(1);
  receive(2830, { duihuan: 8 });
  expect(suit()).toBe(0);
  // Registration is set relative to the server clock, so the result does not depend on the real
  // date.
  Object.assign(player, { open_time: 1610726400000, time_reg: player.server_time - 5 * 86_400_000 });
  receive(2830, { duihuan: 7 });
  expect(suit()).toBe(0);

  sent.length = 0;
  player.gonghui_pos = 1;
  gonghui.reqTanhe(9);
  player.gonghui_pos = 2;
  gonghui.reqTanhe(9);
  // Two calls but one request: the position in the guild decides whether it is sent.
  expect(sent).toEqual([[2818, { role_id: 9 }]]);
});

test("the city's guild and the campaign skills come with the record, and stay until a message names them", () => {
  receive(1401, { luoyangwin: '12', zzjnIdArr: [0, '3', 5], isZZJNSuiji: 1 });
  // The array is replaced as a whole, not merged by slot; the two fields not named here keep their
  // values.
  receive(1401, { zzjnIdArr: [0, 4, 0] });
  expect(service).toMatchObject({ luoyangwin: 12, zzjnIdArr: [0, 4, 0], isZZJNSuiji: true });
});
