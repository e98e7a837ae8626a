/*
 * Plays the trial tower through the real client against the sample server, with a few direct
 * checks of its rules and its service. One game and one player serve the whole file, so progress
 * carries over and a test first puts the tower into the state it needs. `put` sets that state,
 * `tap` walks through the windows, and the expectations compare toasts, sent requests and the
 * server's progress. After each test the mocks are restored, the player goes home, the windows
 * close and any collected error fails the test.
 */
import type { Bounds, Container } from 'pixi.js';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { mailbox } from '#server/features/mail/mail';
import type { Player } from '#server/Player';
import { ownedRoles } from '#server/roles/roles';
import { roomAt, towerProgress } from '#server/world/modes/tower';
import { runOf } from '#server/world/runs';
import { startGame, type TestGame } from '#test/kit';
import { arriveHome, goHome, hud, settled } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { catchToasts, watch } from '#test/kit/requests';
import { given } from '#test/kit/scenes';
import { passMidnight } from '#test/kit/time';
import { arriveOn, enterTowerFloor, meetDoor, openTower } from '#test/kit/tower';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { UIRoot } from '@/engine/ui';
import { _TrialTowerService } from './_TrialTowerService';
import { TrialTowerTest } from './TrialTowerTest';
import { TOWER_KEY } from './towerMessages';
import { meetsCondition } from './towerRules';

let game: TestGame;
let player: Player;
let toasts: string[];
let requests: ReturnType<typeof watch>;

const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
const isOpen = (name: string) => UIRoot.inst.windows.some((window) => window.constructor.name === name);
/**
 * Replaces the server's handler for one command. An `undefined` answer plays a server that stays
 * silent; `afterEach` restores the handler if the test hasn't done so.
 */
const answerWith = (cmd: number, answer: unknown) =>
  vi.spyOn(gameHandlers as Record<string, () => unknown>, String(cmd)).mockReturnValue(answer);
const DREAM_BADGE = 210013;
const YES = 'ModeQuestion/n1';
/**
 * Taps the paths in order. After each tap it waits for a window that may be loading and then lets
 * 900 ms pass, so that the next path can be found in what the tap opened.
 */
async function tap(...paths: string[]): Promise<void> {
  for (const path of paths) {
    await game.tap(path);
    await game.until(() => moduleLoader().curLoading() === '', 'the window is loaded');
    await game.advance(900);
  }
}
async function showTower(level: number, more = {}): Promise<void> {
  // The state has to be in place before the window opens, since opening it is what asks for the
  // state.
  await put('tower.at', level, more);
  await game.play(openTower);
}

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
});
beforeEach(() => {
  toasts = catchToasts();
  requests = watch();
});
afterEach(async () => {
  // Mocks go first, so that the way home runs against the real handlers.
  vi.restoreAllMocks();
  if (runOf(player)) await game.play(goHome);
  moduleLoader().closeAllWindow();
  await game.advance(500);
  // `splice(0)` empties the list while checking it, so one test's errors can't fail the next.
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

test('the hero on the first rock stands clear of the buttons beside it', async () => {
  await showTower(0);
  await game.advance(2000);
  const [hero, shop] = ['DragonPlayer', 'btn_shop/title'].map((path) =>
    game.find<Container>(`TrialTowerWin/${path}`)!.getBounds(),
  ) as [Bounds, Bounds];
  expect(hero.height).toBeGreaterThan(50);
  // The y axis points down: the hero's top edge must lie more than 20 below the top of the shop
  // button's title.
  expect(hero.minY).toBeGreaterThan(shop.minY + 20);
});

// The progress below is chapter 5, stage 3, compared as 10 * 5 + 3 = 53. So 5_3 holds and 5_4,
// which needs 54, doesn't, while cycle 2 passes even 9_5. Kind 1 compares the abyss floor, here
// 20, with the last number. The last three rows have a wrong prefix, an unknown kind and a missing
// part, and none of them holds.
test.each([
  ['0', 1, true],
  ['1|0_5_3', 1, true],
  ['1|0_5_4', 1, false],
  ['1|0_9_5', 2, true],
  ['1|1_9_20', 1, true],
  ['1|1_0_21', 1, false],
  ['2|1_0_1', 1, false],
  ['1|2_0_0', 1, false],
  ['1|1_1', 1, false],
])('the condition %s in cycle %i holds: %s', (condition, cycle, holds) => {
  const dungeon = { dxc_highest_zhoumu: cycle, dxc_highest_zhangjie: 5, dxc_highest_guanqia: 3 };
  expect(meetsCondition(condition, dungeon, 20)).toBe(holds);
});

test('no heroes count as all fallen, and carried items that are left out keep their counts', () => {
  const service = new _TrialTowerService();
  service.parseData(12430, 1, { id: -2, js: { 1: { hp: 5, mp: 0 } }, carry: { 3: 30, 1: 10, 2: 20 } });
  expect(service.getAllDead()).toBe(false);
  // The second reply names no characters and just item 1. Its count becomes 9, while items 2 and 3
  // keep 20 and 30 from the first reply.
  service.parseData(12430, 1, { id: -2, js: {}, carry: { 1: 9 } });
  expect([service.getAllDead(), service.getCarryArray().map(({ itemNum }) => itemNum)]).toEqual([true, [9, 20, 30]]);
});

test('the debug functions need the debug switch', () => {
  GConst.DEBUG = false;
  TrialTowerTest.savePoint(0);
  expect(requests(12438)).toEqual([]);
});

describe('the window', () => {
  test('the hero walks up to the progress before floors answer; then rewards are claimed', async () => {
    await showTower(5, { savedFloor: 2 });
    await tap('btn_c6');
    await game.until(() => game.find('btn_c6/chosen')?.visible, 'the next floor is selected');
    // The hero starts at the saved floor 2 and saves each floor on the way to 5, the last one
    // cleared. The tap made during the walk gets a toast asking to wait.
    expect([toasts, requests(12438)]).toEqual([['请稍后'], [{ id: 3 }, { id: 4 }, { id: 5 }]]);

    await tap('btn_c8', 'btn_sure', 'TrialTowerDetailTc/btn_close');
    // With five floors cleared floor 6 is next, so floor 8 is refused with a hint to clear floor 6
    // first.
    expect(toasts.at(-1)).toBe('请通关第6层月神梦境后解锁!');
    const shards = player.count(210013);
    await tap('btn_c2', 'TrialTowerDetailTc/n6/#0');
    // The gift is measured as a difference, because the bag keeps what earlier tests brought.
    // Claim 1 means that floor 2's gift has been taken.
    expect([player.count(210013) - shards, towerProgress(player).claims[2]]).toEqual([20, 1]);
  });

  test('a reset by key replays the opening from the start', async () => {
    player.gain([[TOWER_KEY, 1]]);
    // Counted after the gain, so that the reset must take exactly one key.
    const keys = player.count(TOWER_KEY);
    await showTower(4, { claims: {} });
    await tap('TrialTowerWin/n59', 'btn_key', YES);
    await game.advance(4000);
    expect([player.count(TOWER_KEY), towerProgress(player).level]).toEqual([keys - 1, 0]);
    // After the reset the client saves floor 0 and then asks for the saved floor with -1.
    expect(requests(12438)).toEqual([{ id: 0 }, { id: -1 }]);
    expect(game.find('btn_c1/chosen')?.visible).toBe(true);
  });

  test('the month card resets once a day', async () => {
    await put('tower.dawnBlessing', 1);
    // The blessing was changed on the server, so the client has to ask for the month card again to
    // learn of it.
    GameService.myDetail.reqYueka(0);
    await showTower(2, { claims: {} });
    await tap('TrialTowerWin/n59', 'btn_privilege', YES);
    await game.advance(4000);
    await tap('TrialTowerWin/n59', 'btn_privilege');
    // Takes the blessing away again, so that later tests start without it.
    await put('tower.dawnBlessing', 0);
    GameService.myDetail.reqYueka(0);
    expect([towerProgress(player).level, toasts]).toEqual([0, ['曙光祝福特权已使用!']]);
  });

  test.each([
    ['btn_shop', 'shop'],
    ['n78', 'giftbaglaunch'],
    ['n82', 'yueka'],
    ['n71', 'mijing'],
  ])('%s leads to %s', async (button, key) => {
    await showTower(1);
    await tap(`TrialTowerWin/${button}`);
    expect([moduleLoader().getIsCurrWin(key), isOpen('TrialTowerWin')]).toEqual([true, false]);
  });

  test('whoever leaves it hears the music of the town, not that of another window', async () => {
    const { I: sounds, EQUIPMENT_BGM, SOUND_TYPE_BG } = use('GameSoundManager');
    // Another window's track plays before the town's, so going back to the wrong one would show up
    // as a different id.
    sounds.playSND(EQUIPMENT_BGM, SOUND_TYPE_BG);
    sounds.playMainBGM();
    const music = sounds.curBgID;
    await showTower(1);
    await tap('TrialTowerWin/btn_close');
    expect(sounds.curBgID).toBe(music);
  });

  test('a saved floor is corrected only once', async () => {
    // Asking with -1 keeps returning floor 9, above the two that are cleared, and saving gets no
    // answer. A client that corrected the floor at each such answer would go on sending; two
    // requests are expected in all.
    vi.spyOn(
      gameHandlers as Record<string, (session: unknown, data: { id: number }) => unknown>,
      '12438',
    ).mockImplementation((_, { id }) => (id === -1 ? { ret: 9 } : undefined));
    await showTower(2, { savedFloor: 9 });
    await game.advance(2000);
    expect([requests(12438).length, game.find('btn_c3/chosen')?.visible]).toEqual([2, true]);
  });

  test('the picker offers the unlocked difficulties', async () => {
    const hard = LocalConfig.mSLD.getNanduById(2)!;
    const { tiaojian } = hard;
    // Demands abyss floor 999 and so locks row 2. The picker then lists rows 1 and 3, which makes
    // card #1 row 3, stored as `nandu` 2.
    hard.tiaojian = '1|1_0_999';
    await showTower(0, { nandu: -1, savedFloor: -1 });
    await game.advance(1500);
    // What the tower asks again closes only a picker whose choice has been made.
    await reconnect(game);
    await tap('TrialTowerHard/list/#1/picture', 'TrialTowerHard/list/#1/btn_sure', 'ModeQuestion/n14', YES);
    // The row belongs to the shared config. It is put back before the expectation, so that a
    // failing one can't leave it locked for later tests.
    hard.tiaojian = tiaojian;
    expect([towerProgress(player), isOpen('TrialTowerHard')]).toMatchObject([{ nandu: 2, no_tips: 1 }, false]);
  });

  test('when all have fallen, a potion is bought and used on the way to the line-up', async () => {
    // Gives each owned character 0 health, so that nobody is left to enter the floor.
    const bars = Object.fromEntries(ownedRoles(player).map(({ js_id }) => [js_id, { hp: 0, mp: 0 }]));
    await showTower(1, { bars, revivePotions: 0 });
    await tap('btn_c2', 'btn_sure', YES);
    // Type 1 buys the potion and type 2 uses it; afterwards the server keeps no bars, so nobody
    // counts as fallen.
    expect([requests(12436).map(({ type }) => type), towerProgress(player).bars]).toEqual([[1, 2], {}]);
    expect(moduleLoader().getIsCurrWin('kzzb')).toBe(true);
  });

  test('without the opening bundle it asks four times; the season’s end closes it', async () => {
    const silence = answerWith(12430, undefined);
    await game.open('trialtower');
    await game.advance(9000);
    // While the server is silent the client asks four times in total, then tells the player once
    // to reopen the window.
    expect([requests(12430).length, toasts]).toEqual([4, ['请退出界面重进']]);
    silence.mockRestore();
    GameService.trialTower.req12430(-7);
    await game.advance(300);
    // Id -3 is the topic for the end of the season, pushed here without a request.
    player.push(12430, { id: -3 });
    await game.advance(300);
    expect([toasts.at(-1), isOpen('TrialTowerWin')]).toEqual(['本赛季已结束！', false]);
  });
});

describe('a floor', () => {
  test('from the lobby through blessings and a door into the next floor, and back by the line-up', async () => {
    await put('tower.at', 0);
    await game.open('mijing', 0);
    await tap('MijingWin/"月神梦境"');
    await game.advance(2500);
    await tap('btn_c1', 'btn_sure', 'PrepareForBattleWindow/n0/n3');
    await game.play(() => arriveOn(4001));
    // The pause before each pick lets the next offer appear. After the third pick the run must no
    // longer be paused.
    for (let pick = 0; pick < 3; pick++) {
      await game.advance(1500);
      await tap('DungeonsJitanTip/list/#0', 'DungeonsJitanTip/list/#0/btn_pick');
    }
    await game.advance(1500);
    expect([towerProgress(player).blessings.length, runOf(player)?.isPaused]).toEqual([3, false]);

    await put('dungeon.clear');
    await put('tower.points', 0);
    await game.play(meetDoor);
    await tap('TrialTowerDoor/n5');
    // Too few points are noticed by the client itself: the toast comes without any 12433 being
    // sent.
    expect([toasts.at(-1), requests(12433)]).toEqual(['梦境点数量不足', []]);
    await put('tower.points', 30);
    await tap('TrialTowerDoor/n5');
    // Without an answer the window can still be closed.
    const silence = answerWith(12433, undefined);
    await tap('TrialTowerDoor/n5', YES, 'TrialTowerDoor/n8');
    expect(isOpen('TrialTowerDoor')).toBe(false);
    silence.mockRestore();
    await game.advance(2000);
    await game.play(meetDoor);
    // `success` 0 is an answer that refuses, and the window must stay open after it for another
    // try.
    const refusal = answerWith(12433, { type: 2, sjid: 0, success: 0 });
    await tap('TrialTowerDoor/n5', YES);
    expect(isOpen('TrialTowerDoor')).toBe(true);
    refusal.mockRestore();
    // Read before going through the door, because the run moves on afterwards. The type of the
    // next room, floor 2, must match this row.
    const room = runOf(player)!.floor.events[0]!.arg_1;
    await tap('TrialTowerDoor/n5', YES);
    await game.play(settled);
    expect(towerProgress(player)).toMatchObject({ level: 1, claims: { 1: 0 }, rooms: { 2: { type: room } } });

    await game.advance(2500);
    await tap('"返回备战"');
    await game.play(arriveHome);
    await game.until(() => moduleLoader().getIsCurrWin('kzzb'), 'the line-up is back');
    await game.advance(1000);
    await tap('PrepareForBattleWindow/btn_close');
    await game.until(() => game.find('btn_c2/chosen')?.visible, 'the hero has arrived');
    // Floor 1 is cleared but its claim is still 0, so its chest and the claim button show; the tap
    // turns the claim into 1.
    expect([game.find('bx_1')?.visible, game.find('btn_get')?.visible]).toEqual([true, true]);
    await tap('btn_get');
    expect(towerProgress(player).claims).toEqual({ 1: 1 });
  });

  test('a blessing is taken from an offer that the player has seen, however late it comes', async () => {
    await put('tower.at', 0);
    GameService.trialTower.req12432();
    await game.play(() => arriveOn(4001));
    await game.until(() => isOpen('DungeonsJitanTip'), 'blessings are offered');
    await game.advance(1500);
    // With answers this late, the taps on the next cards come before the first pick is settled.
    // They must not send another pick, least of all for an offer not yet shown.
    latency.ms = 4000;
    for (const card of [0, 0, 1]) {
      await tap(`DungeonsJitanTip/list/#${card}`, `DungeonsJitanTip/list/#${card}/btn_pick`);
    }
    // Requests with id 0 just ask for the offer, so the filter leaves the picks.
    const picks = requests(12434).filter(({ id }) => id);
    await game.advance(4000);
    latency.ms = 0;
    expect([picks.length, towerProgress(player).blessings.length]).toEqual([1, 1]);
  });

  test('whoever closes the picker sees the blessings of the floors before', async () => {
    await put('tower.at', 1, { blessedFloor: 1, blessings: [1, 4, 7, 2] });
    GameService.trialTower.req12432();
    await game.play(() => arriveOn(4001));
    await game.until(() => isOpen('DungeonsJitanTip'), 'blessings are offered');
    await game.advance(1500);
    await tap('DungeonsJitanTip/btn_close', 'BattleMainUI/n76');
    // Four blessings were given, so the last one is in row #3.
    expect(game.find('TrialTowerBuffTc/n0/n7/#3')).toBeTruthy();
  });

  test('has monsters of the element that its room tells', async () => {
    await game.play(() => enterTowerFloor(5));
    const elements = runOf(player)!.floor.monsters.map(({ strength }) => strength.element);
    // Comparing sets demands that the floor has monsters and that they all share the room's
    // element.
    expect(new Set(elements)).toEqual(new Set([roomAt(player, 5).shuxing]));
  });

  test('a fallen leader stays fallen, and the floor is not cleared', async () => {
    await game.play(() => enterTowerFloor(5));
    // Read while the run exists; after going home there is no party to ask.
    const { js_id } = runOf(player)!.party.leader;
    await put('dungeon.die');
    GameService.copy.req12317();
    await game.play(settled);
    await game.play(goHome);
    GameService.trialTower.req12432();
    await game.advance(500);
    // Floor 5 was lost, so the level stays 4. The new request to enter gives no run while the
    // leader's health is 0.
    expect([towerProgress(player), runOf(player)]).toMatchObject([{ level: 4, bars: { [js_id]: { hp: 0 } } }, null]);
  });

  test('the teleport skill rests after a broken channel, and leads on to the next floor', async () => {
    await game.play(() => enterTowerFloor(2));
    await put('dungeon.clear');
    await tap('BattleMainUI/n82', 'TrialTowerSkill/list/#1/btn', 'TrialTowerSkill/list/#1/btn', YES);
    // Breaks off the first cast, which must still start the cooldown: the next try brings the
    // toast.
    hud()!.breakPortalSkill();
    await tap('BattleMainUI/n82', 'TrialTowerSkill/list/#1/btn');
    expect(toasts).toEqual(['当前技能冷却中']);
    await game.advance(GConst.TRIAL_CD);
    await tap('TrialTowerSkill/list/#1/btn', YES);
    await game.until(() => runOf(player)?.settlement, 'the floor is won', 20_000);
    await game.play(settled);
    await game.advance(15_000);
    // The list still holds the one toast, so the cast after `TRIAL_CD` was accepted, and winning
    // floor 2 has raised the level to 2.
    expect([towerProgress(player).level, toasts]).toEqual([2, ['当前技能冷却中']]);

    await tap('"继续挑战"');
    await game.until(() => GameService.copy.trialTowerIndex === 3, 'the next floor is entered', 30_000);
    await game.until(() => isOpen('DungeonsJitanTip'), 'blessings are offered', 30_000);
    expect(hud()!.windows.get('TrialTowerSkill')).toBeNull();
  });
});

test('when the season ends, what was due comes by mail and the window closes', async () => {
  // Hour 24 rolls over to the coming midnight, and `setHours` returns it as a timestamp in
  // milliseconds.
  const tomorrow = new Date(clock.wall()).setHours(24, 0, 0, 0);
  // Floor 1 is already claimed and floor 2 still waits, so there is a reward left to be mailed.
  await showTower(2, { claims: { 1: 1, 2: 0 }, seasonEnd: tomorrow });
  await game.until(() => game.find('btn_get')?.visible, 'a reward waits');
  await game.play(passMidnight);
  expect([toasts, isOpen('TrialTowerWin')]).toEqual([['本赛季已结束！'], false]);
  expect(mailbox(player)[0]).toMatchObject({ title: '月神梦境', reward: expect.stringContaining(`${DREAM_BADGE};`) });
  // The new season starts from nothing, and its end lies after the one that has just passed.
  expect(towerProgress(player)).toMatchObject({
    level: 0,
    claims: {},
    seasonEnd: expect.toSatisfy((end) => end > tomorrow),
  });
});
