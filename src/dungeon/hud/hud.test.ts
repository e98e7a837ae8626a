/*
 * Plays whole dungeon runs against a test server and checks what the HUD shows and which flags it
 * leaves behind. One game is started for the file, so the tests share its player, and the hook
 * after each test brings the party home and demands an empty error list. Helpers put the game into
 * a named state, deliver server messages or tap by path, while time moves through the game's own
 * clock. Many tests therefore assert the global pause and joystick flags as well as the visible
 * texts.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { runOf } from '#server/world/runs';
import { takeShape } from '#test/audit/shapes';
import { isAtHub } from '#test/journeys/moves';
import { startGame, type TestGame } from '#test/kit';
import { arriveHome, enterMap, enterWithHud, goHome, hud, settled } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { type UIList, UIRoot } from '@/engine/ui';
import { PauseType } from '@/modes/pauses';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { PortalState } from './controls/PortalButton';

const PORTAL = 'BattleMainUI/n82';
const RETREAT = 'BattleMainUI/btn_cetui';
const TOWN = 'BattleMainUI/btn_huicheng';
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
  // Enough stamina for all runs below.
  game.player.set({ dxc_tili: 1000 });
});
// The order matters: delay and mocks go first, so that the way home runs under normal conditions.
// splice(0) reads the errors and empties the list, which keeps one test's errors out of the next.
afterEach(async () => {
  latency.ms = 0;
  vi.restoreAllMocks();
  await game.play(goHome);
  expect(GConst.BIG_CITY).toBe(0);
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
/**
 * Delivers a server message with chosen data, so a test needn't play up to the moment that would
 * cause it.
 */
const tell = (cmd: number, data: object) => put('dungeonHud.tell', cmd, data);
const enter = (floor = 0) => game.play(() => enterWithHud(floor));
const map = () => Number(GameService.scene.mySceneInfo?.sceneid);
const shows = (text: string) => game.texts().some((one) => one.includes(text));
/**
 * Assumes that the HUD exists; call it only inside a run.
 */
const portalState = () => hud()!.portal.state;

/**
 * The 300 ms after the tap let windows open and delayed handlers run. Timings below have to count
 * them in.
 */
async function press(path: string): Promise<void> {
  await game.tap(path);
  await game.advance(300);
}

/**
 * Sparring is set before the fight starts, so that it lasts long enough for a countdown of three
 * seconds.
 */
async function longFight(): Promise<void> {
  await put('fight.spar');
  await put('dungeon.fight');
  await game.advance(300);
}

test('a thumb that stays on the stick through a fight moves nobody after it until it touches again', async () => {
  await enter();
  await put('dungeonEvents.none');
  const { x, y } = tapPoint('BattleMainUI/test_joy');
  // Touch 5 is one finger throughout the test: it goes down on the stick and pulls 60 to the left.
  const pull = () => {
    stage.touch('begin', 5, x, y);
    stage.touch('move', 5, x - 60, y);
  };
  // Measures the distance covered in half a second, whichever the direction.
  const walked = async () => {
    const from = GameSceneManager.getPlayer()!.x;
    await game.advance(500);
    return Math.abs(GameSceneManager.getPlayer()!.x - from);
  };
  pull();
  expect(await walked()).toBeGreaterThan(50);
  await put('dungeon.fight');
  await game.advance(300);
  expect(GConst.isAutoFight).toBe(true);
  // One win may not end the fighting, so it is repeated until the flag drops.
  while (GConst.isAutoFight) await put('dungeon.win');
  // The finger is still down from before the fight, and moving it further must not count as a new
  // pull.
  stage.touch('move', 5, x - 70, y);
  expect(await walked()).toBe(0);
  stage.touch('end', 5, x - 70, y);
  // After lifting, the same gesture works again, which shows that the stick was not left disabled.
  pull();
  expect(await walked()).toBeGreaterThan(50);
  stage.touch('end', 5, x, y);
});

test('the plate behind level and stamina reaches from the edge of the screen to their end, also beside a notch', async () => {
  await enter();
  const { m_plate: plate, m_pro_tili: bar } = hud()!.view;
  // Two conditions: the plate begins at or beyond the screen's left edge, and it ends no earlier
  // than the stamina bar.
  const reach = () => [plate.x <= 0, plate.x + plate.width >= bar.x + bar.width];
  expect(reach()).toEqual([true, true]);
  const before = bar.x;
  // Pretends that the device has a notch. The bar must then move to the right, and the plate has
  // to stretch along with it.
  vi.spyOn(GConst, 'iconOffset').mockReturnValue(true);
  stage.scaleMode = 'fixedNarrow';
  stage.resize(1600, 720);
  expect(bar.x).toBeGreaterThan(before);
  expect(reach()).toEqual([true, true]);
  // The stage is shared, so its scale and size are put back for the tests that follow.
  stage.scaleMode = 'showAll';
  stage.resize(1280, 720);
});

test('the portal skill channels for 4.4 s, can be broken, and leads to the next floor', async () => {
  await enter();
  await put('dungeon.clear');
  // A cleared floor alone doesn't show the button; the portal has to be opened first.
  expect(hud()!.view.m_n82.visible).toBe(false);
  await put('dungeonHud.openPortal');
  await press(PORTAL);
  // Breaks the channel 300 ms in. The skill then waits in the cancelling state until the server
  // has answered.
  hud()!.breakPortalSkill();
  expect(portalState()).toBe(PortalState.cancelling);
  await game.advance(5000);
  // Five seconds are more than a whole channel, so the unchanged map proves that the broken one
  // led nowhere.
  expect([portalState(), map()]).toEqual([PortalState.idle, 1007]);

  await press(PORTAL);
  // With the 300 ms of the press this makes 4.2 seconds, just short of the 4.4 of the channel. The
  // next 400 ms pass it.
  await game.advance(3900);
  expect(portalState()).toBe(PortalState.channelling);
  await game.advance(400);
  expect([portalState(), hud()!.visible]).toEqual([PortalState.teleporting, false]);
  // Map, visible HUD and running flag are awaited together, since the scene can change before the
  // arrival is complete.
  await game.until(() => map() === 1107 && hud()!.visible && GConst.CC_1423_FLAG, 'the party has arrived', 30_000);
  expect([portalState(), hud()!.view.m_n82.visible]).toEqual([PortalState.idle, false]);
});

test('an open prophecy is listed and asks before the portal; either answer lets the map run', async () => {
  await enter();
  await put('dungeon.clear');
  // State 0 and the door of the current floor make this prophecy an open one, which is what
  // triggers the question.
  await tell(12315, { list: [{ id: 4, door: 0, state: 0 }] });
  expect(shows('击败第一层的全部怪物')).toBe(true);
  await press('BattleMainUI/n91');
  expect(shows('神力预言')).toBe(false);
  await put('dungeonHud.openPortal');
  for (const [answer, state] of [
    ['取消', PortalState.idle],
    ['确定', PortalState.channelling],
  ] as const) {
    await press(PORTAL);
    // The question holds the map paused, and both answers have to release it.
    expect(GConst.CC_1423_FLAG).toBe(false);
    await press(`PortalTip/"${answer}"`);
    expect([portalState(), GConst.CC_1423_FLAG]).toEqual([state, true]);
  }
});

test('the question before the portal ends with the connection, and the next tap counts', async () => {
  await enter();
  await put('dungeon.clear');
  await put('dungeonHud.openPortal');
  await tell(12315, { list: [{ id: 4, door: 0, state: 0 }] });
  await press(PORTAL);
  expect(game.find('PortalTip')).not.toBeNull();
  await reconnect(game);
  await game.advance(1000);
  // The new scene message resets the button: the tip closes, the pause ends and the state returns
  // to idle, which lets the next tap start a channel.
  expect([game.find('PortalTip'), GConst.CC_1423_FLAG]).toEqual([null, true]);
  await press(PORTAL);
  expect(portalState()).toBe(PortalState.channelling);
});

test('the portal skill tells of fragments that would buy a prophecy, also on later floors', async () => {
  await enter(1);
  await put('dungeon.clear');
  await put('dungeonHud.carry', 200004, 5);
  await put('dungeonHud.openPortal');
  await press(PORTAL);
  // The tip about fragments is no refusal, so the channel has begun all the same.
  expect([shows('未消耗的预言碎片'), portalState()]).toEqual([true, PortalState.channelling]);
});

test('a retreat ends the fight after its countdown, unless it is broken', async () => {
  await enter();
  await longFight();
  await press(TOWN);
  expect(shows('战斗中无法使用该功能')).toBe(true);
  // Two ways to break the countdown: a second touch on the button, and the event that a cast
  // raises.
  for (const breakIt of [() => press(RETREAT), () => GEvent.event.notifyEvent(GEvent.BREAK_CHETUI)]) {
    await press(RETREAT);
    await breakIt();
    // Longer than the press delay and countdown together, so an unbroken retreat would have ended
    // the fight by now.
    await game.advance(3500);
    expect(GConst.isAutoFight).toBe(true);
  }
  await press(RETREAT);
  // Another pack may be near.
  const isOver = () => !GConst.isAutoFight && !hud()!.view.m_btn_cetui.visible;
  await game.until(isOver, 'the party has left the fight', 3500 + latency.ms);

  // With this value in the player record the retreat skips its countdown, hence the limit of 500
  // ms below.
  await put('dungeonHud.set', { chetui: 1 });
  await longFight();
  await game.tap(RETREAT);
  await game.until(isOver, 'the party has left at once', 500 + latency.ms);
  await put('dungeonHud.set', { chetui: 0 });
});

test('a dead leader whose offer was lost is asked again', async () => {
  await enter();
  await put('dungeon.die');
  await game.until(() => moduleLoader().isFuhuoTipAct(), 'the revive is offered');
  // Hides the offer without answering it, as if it had been lost.
  moduleLoader().hideFuhuo();
  // The watch looks every 5 seconds and offers again at the second look in a row that finds the
  // leader alone. That takes up to 10 seconds, and 12 leave some room.
  await game.until(() => moduleLoader().isFuhuoTipAct(), 'the revive is offered again', 12_000);
  await press('FuhuoTip/btn_fh');
  await game.until(() => !GameSceneManager.getPlayer()!.isDead, 'the leader stands');
});

test('the dead revive by a tap or by waiting, and give up when no revive is left', async () => {
  await enter();
  const die = async (button: string) => {
    await put('dungeon.die');
    await game.until(() => moduleLoader().isFuhuoTipAct(), 'the revive is offered');
    await game.advance(300);
    expect(shows(button)).toBe(true);
  };
  // The button's text tells what is left: two revives, then one, then giving up the adventure.
  await die('剩余2次复活次数');
  await press('FuhuoTip/btn_fh');
  await game.until(() => !GameSceneManager.getPlayer()!.isDead, 'the leader stands');
  await game.advance(1500);
  await die('剩余1次复活次数');
  // Nothing is tapped this time, so the revival has to come from the countdown of the offer.
  await game.until(() => !GameService.battle.isDead, 'the countdown has revived the leader', 31_000);
  await game.advance(1500);
  await die('放弃本次冒险');
  await press('FuhuoTip/btn_fh');
  await game.play(settled);
  expect(shows('丢失的战利品')).toBe(true);
});

test('the mist is explained once, as it first catches up with the party', async () => {
  const record = GameService.copy.initGuide!;
  const { list } = record;
  // Resets the record to a single unseen guide, so that its first showing can be watched. The old
  // list is put back at the end.
  record.list = { 40: 0 };
  await enter();
  const { mist } = runOf(game.server.accounts.get('test')!.roles[0]!)!.floor;
  // A negative lift moves the mist forward by its full time, so it catches up now instead of after
  // a long wait.
  mist.lift(-mist.record.max_time);
  await game.until(() => shows('黑雾追上来了'), 'the guide shows', 3000);
  await game.advance(1100);
  await game.play(() => touch({ x: 640, y: 690 }));
  // Closing the guide must also end the pause that came with it.
  expect([moduleLoader().isGuideing(), GConst.CC_1423_FLAG]).toEqual([false, true]);
  record.list = list;
});

test('the bar of the mist keeps pace with it', async () => {
  await enter();
  await game.advance(60_000);
  const { time, max_time } = runOf(game.server.accounts.get('test')!.roles[0]!)!.floor.mist.record;
  const { value, max } = hud()!.view.m_map.m_n69;
  // The bar holds what is left, so the elapsed time is the complement: at 80 of 100 a fifth of
  // max_time has passed.
  const shown = max_time * (1 - value / max);
  expect(Math.abs(shown - time)).toBeLessThan(1500);
});

test('the time in which the mist stands still is none on its bar', async () => {
  await enter();
  const run = runOf(game.server.accounts.get('test')!.roles[0]!)!;
  const { m_n69: bar } = hud()!.view.m_map;
  // The server tells only what has changed.
  const tell = async (time_state: number) => {
    run.send(Cmd[12309], { time_state } as never);
    await game.advance(500 + latency.ms);
  };
  // Pauses the server's run directly and then tells the client, so both sides stop at nearly the
  // same moment.
  run.pause(PauseType.pause);
  await tell(0);
  const before = bar.value;
  await game.advance(30_000);
  run.pause(PauseType.resume);
  await tell(1);
  // Half a minute went by during the pause, yet the bar may lose less than a fiftieth of its
  // length.
  expect(before - bar.value).toBeLessThan(bar.max / 50);
});

test('the leave prompt pauses the map and its mist; a holy stone saves the loot', async () => {
  await enter();
  const mist = hud()!.view.m_map.m_n69;
  await press(TOWN);
  const left = mist.value;
  await game.advance(3000);
  // The value is compared exactly: three seconds behind the prompt must not move the mist at all.
  expect([shows('当前未拥有'), GConst.CC_1423_FLAG, mist.value]).toEqual([true, false, left]);
  // It stays in the middle when the phone is unfolded.
  takeShape('on a long screen');
  const leave = game.find('GoBackPanel/n5')!;
  expect(leave.localToRoot(leave.width / 2, 0).x).toBeCloseTo(UIRoot.inst.width / 2);
  takeShape(null);
  await press('GoBackPanel/hint');
  await game.advance(3000);
  // After the prompt closes, the map runs and the mist goes on from where it stood.
  expect([GConst.IS_OPEN_BACKCITY, GConst.CC_1423_FLAG, mist.value < left]).toEqual([false, true, true]);

  await put('dungeonHud.carry', GConst.STONE_SHENGJIE);
  await press(TOWN);
  await press('GoBackPanel/n5');
  await game.play(settled);
  // The stone changes the result of the same exit: the loot is listed as protected and the title
  // of a failed run is absent.
  expect(['战利品 (圣洁石庇护生效)', '冒险失败'].map(shows)).toEqual([true, false]);
});

test.each([
  ['n35', 'chouka', 'Choukachi_MWin/n1'],
  ['n47', 'jueseentry', 'JueseEntryWindow/btn_close'],
  ['n34', 'chongwuxt2', 'btn_back'],
  ['n36', 'new_role', 'btn_back'],
  ['n37', 'bdjn_re', 'btn_back'],
  ['"技能"', 'bdjn_re', 'btn_back'],
])(
  'after a defeat the shortcut %s leads to %s, which opens in the city, however late the server answers',
  async (shortcut, key, closer) => {
    await enter();
    await press(TOWN);
    await press('GoBackPanel/n5');
    await game.play(settled);
    // Watches the request for the city without replacing it; the shortcut and the way home
    // together may send it once.
    const back = vi.spyOn(GameService.copy, 'reqBackCity');
    latency.ms = 300;
    await press(`SettlementWindow/n0/${shortcut}`);
    await game.play(arriveHome);
    await game.until(() => moduleLoader().getIsCurrWin(key), 'the window opens');
    // Gives late answers time to arrive, as one of them could close the window or open another
    // over it.
    await game.advance(2000);
    expect([back.mock.calls.length, moduleLoader().getIsCurrWin(key)]).toEqual([1, true]);
    await press(closer);
    await game.until(isAtHub, 'the hub is behind it');
  },
  60_000,
);

test.each([
  ['in the abyss', 3001, 'wuguangshenyuan'],
  ['on an island', 7003, 'miwuqundao'],
])(
  'after a defeat %s a shortcut leads to its window, and the one of the mode stays closed',
  async (_, map, own) => {
    await game.play(() => enterMap(map));
    await tell(12317, {});
    await game.play(settled);
    // Records the modules opened from here on. The mode's own window must not be among them, even
    // if it were closed again by the end.
    const opened = vi.spyOn(moduleLoader(), 'loadModuleRes');
    await press('SettlementWindow/n0/n36');
    await game.play(arriveHome);
    await game.until(() => moduleLoader().getIsCurrWin('new_role'), 'the window opens');
    expect(opened.mock.calls.map(([key]) => key)).not.toContain(own);
  },
  60_000,
);

test('a shortcut to a feature that is still locked leads to the city, which says so', async () => {
  await enter();
  await press(TOWN);
  await press('GoBackPanel/n5');
  await game.play(settled);
  const info = LocalConfig.mInitGuide._guideSuoDic.find(({ activation }) => activation === 'chouka')!;
  // Reports the feature as locked but passes its real row, so the city's message can be compared
  // with the configured text.
  vi.spyOn(OtherUtil, 'calcSuoOne').mockReturnValue({ flag: false, info });
  await press('SettlementWindow/n0/n35');
  expect(game.find('SettlementWindow')).toBeNull();
  await game.until(() => isAtHub() && shows(info.zhihuitxt), 'the city says what is missing');
});

test('a skill is explained beside its icon, also when the phone is unfolded', async () => {
  await enter();
  await game.open('tmbag', 1);
  await press('NumenBagWindow/list_skills/#0');
  const [icon, card] = [game.find('NumenBagWindow/list_skills/#0')!, game.find('RoleSkill_Tip/txt_name')!];
  // Measured in root coordinates, since icon and card have different parents.
  const distance = () => card.localToRoot(0, 0).x - icon.localToRoot(0, 0).x;
  const before = distance();
  takeShape('on a long screen');
  expect(distance()).toBe(before);
  takeShape(null);
  await press('RoleSkill_Tip');
  await press('NumenBagWindow/btn_close');
});

test('a run that has brought little is left by a tap where more loot would be, too', async () => {
  // Runs once with no loot and once with a single item, because the empty text and the item list
  // fill the same area.
  for (const loot of [0, 1]) {
    await enter();
    if (loot) await put('dungeonHud.carry', GConst.STRENGTH_STONE);
    await press(TOWN);
    await press('GoBackPanel/n5');
    await game.play(settled);
    expect(shows('没有战利品')).toBe(loot === 0);
    // A fixed point inside the loot area, where a fuller list would have items; the tap there
    // still has to lead home.
    await game.play(() => touch({ x: 892, y: 520 }));
    await game.play(arriveHome);
  }
});

test('a victory leads through the settlement to the city, and the next run starts afresh', async () => {
  await enter(2);
  await put('dungeon.clear');
  await press(PORTAL);
  // With the boss beaten the portal asks for the settlement instead of channelling, so the state
  // stays idle.
  expect(portalState()).toBe(PortalState.idle);
  await press('SettlementWindow/ground');
  expect(shows('正在结算...')).toBe(true);
  await game.play(settled);
  expect([shows('冒险胜利'), shows('没有战利品'), shows('提升途径')]).toEqual([true, false, false]);
  const loot = game.find<UIList>('SettlementWindow/n0/goodList')!;
  // Items 0 and 6 lie one row apart. With a row of 100 the list has to be higher than 324, so that
  // a cut-off fourth row hints at scrolling.
  const row = loot.itemView(6)!.y - loot.itemView(0)!.y;
  expect(loot.height - 3 * row, 'what shows of a fourth row').toBeGreaterThan(24);
  await press('SettlementWindow/n0/n26');
  await game.play(arriveHome);
  expect([moduleLoader().isSettlementAct(), hud()]).toEqual([false, null]);

  await enter();
  // A settlement can leave both flags changed, which would freeze the map or the stick of the new
  // run.
  expect([GConst.CC_1423_FLAG, GConst.DISABLE_JOYSTICK]).toEqual([true, false]);
});

test.each([
  ['a dungeon', 3001, ['凡尼币增加', '经验增加', '艾咪炼金工坊'], true],
  ['the fog island', 7003, ['经验增加', '挑战积分', '丢失的战利品'], false],
])(
  'a settlement without numbers, in %s, shows zeros',
  async (_, map, lines, hasTitle) => {
    await game.play(() => enterMap(map));
    // An empty settlement message: the missing numbers must be shown as zeros.
    await tell(12317, {});
    await game.play(settled);
    // Filtering for the missing lines makes a failure name them.
    expect(lines.filter((line) => !shows(line))).toEqual([]);
    expect(game.find('SettlementWindow/n27/txt_sec')!.visible).toBe(hasTitle);
    expect(game.texts().filter((text) => /NaN|undefined|null/.test(text))).toEqual([]);
  },
  60_000,
);

test('a settlement that comes when the party is home already leaves the stick to the next run', async () => {
  // The party is still at home here, so the settlement comes without a run.
  await tell(12317, {});
  await game.play(settled);
  moduleLoader().hideSettlement();
  await enter();
  expect(GConst.DISABLE_JOYSTICK).toBe(false);
});

test('a run that has expired ends through its notice, which the city never shows', async () => {
  // The same message is sent twice: at home it has to stay silent, and inside a run it opens the
  // notice.
  await tell(1426, {});
  await game.advance(300);
  expect(game.find('OfflineTip')).toBeNull();
  await enter();
  await tell(1426, {});
  await game.advance(300);
  await press('OfflineTip/"确定"');
  await game.play(settled);
  expect(game.find('OfflineTip')).toBeNull();
});

test("the mode's set-up waits for the own actor", async () => {
  await game.play(() => enterMap(3001));
  moduleLoader().hideBattleView();
  // Hides the own actor while the HUD is built anew. The bag request marks the mode's set-up and
  // has to wait.
  const own = vi.spyOn(GameSceneManager, 'getPlayer').mockReturnValue(null);
  const reqBag = vi.spyOn(GameService.bag, 'reqBag');
  moduleLoader().loadModuleRes('dungeonsMain');
  await game.until(hud, 'the HUD is made');
  expect(reqBag).not.toHaveBeenCalled();
  own.mockRestore();
  await game.advance(300);
  // Once the actor can be found again, the set-up follows within 300 ms and asks for bag 9.
  expect(reqBag).toHaveBeenCalledWith(9);
});

test('the fog island announces each layer once, and its banner leads on once', async () => {
  const img_layer = vi.spyOn(use('FogIslandConst'), 'img_layer');
  vi.spyOn(GameService.party, 'req13209').mockReturnValue();
  const next = vi.spyOn(gameHandlers as Record<string, () => unknown>, '13208').mockReturnValue(undefined);
  await game.play(() => enterMap(7003));
  // The repeated type 0 must not announce the layer a second time; type 1 brings up the end
  // banner.
  for (const type of [0, 0, 1]) await tell(13209, { type, level: 1, nandu: 1 });
  await game.tap('MiWuEndUI/n6');
  // A tap on the banner right after it appears sends nothing. Further down, after 1.2 seconds, it
  // counts.
  expect([img_layer.mock.calls.length, next.mock.calls.length]).toEqual([1, 0]);
  await game.advance(1200);
  const usual = latency.ms;
  latency.ms = 2000;
  await press('MiWuEndUI/n6');
  await press(TOWN);
  latency.ms = usual;
  // A late answer about the first layer opens the banner once more.
  await tell(13209, { type: 1, level: 1, nandu: 1 });
  expect(game.find('MiWuEndUI')).not.toBeNull();
  await tell(13209, { type: 0, level: 2, nandu: 1 });
  // The second layer is announced and removes the reopened banner, while the request to go on was
  // still sent just once.
  expect([img_layer.mock.calls.length, next.mock.calls.length, game.find('MiWuEndUI')]).toEqual([2, 1, null]);
});

test('the dice board counts its challenge down, and a finished mission ends the fight', async () => {
  const fight = { taskid: 3, taskvalue: 3, type: 5, time: 1, status: 0 };
  // Silences the client's own request, so that no real answer overwrites the messages told here.
  vi.spyOn(GameService.party, 'req12912').mockReturnValue();
  await game.play(() => enterMap(7002));
  await tell(12912, fight);
  expect([shows('(3/10)'), shows('(02:59)')]).toEqual([true, true]);
  await press(TOWN);
  await game.advance(2000);
  // The task names what this fight asks for, and not just any monsters.
  expect([shows('任务目标：击败10只怪物'), shows('（3/10）'), shows('(02:59)')]).toEqual([true, true, true]);
  await press('GoBackFuWengPanel/n5');
  await game.advance(1000);
  expect(shows('(02:59)')).toBe(false);
  // The final state is sent as status 2 and then 1, and the success has to be shown after both.
  for (const status of [2, 1]) await tell(12912, { ...fight, taskvalue: 10, status });
  await game.advance(1200);
  expect([shows('(成功)'), shows('挑战完成')]).toEqual([true, true]);
});

test('a passed endless layer starts one countdown, at whose end the party leaves', async () => {
  const { endless } = GameService;
  // The requests are silenced so that real answers don't disturb the layer described by message
  // 12458.
  for (const request of ['reqCifuInfo', 'reqGoodsInfo'] as const) vi.spyOn(endless, request).mockReturnValue();
  const exit = vi.spyOn(endless, 'reqExit').mockReturnValue();
  await game.play(() => enterMap(5001));
  // In this mode the loading screen's pause ends with the answer that no blessing is on offer.
  GameService.copy.req1423(0, 'jitan0');
  await tell(12458, { id: 1001, door: 0, door_status: 0, boss: 0, sjInfo: {} });
  await put('dungeonHud.set', { wjsl_energy: 5000 });
  await game.advance(30_000);
  // A second change of the energy halfway must not start another countdown beside the first.
  await put('dungeonHud.set', { wjsl_energy: 5001 });
  expect([GConst.ENDLESS_CLEAR, exit.mock.calls.length]).toEqual([true, 0]);
  // 63 seconds after the layer was passed, a single request to leave has gone out.
  await game.advance(33_000);
  expect(exit).toHaveBeenCalledOnce();
  // The request may be lost with the line.
  await reconnect(game);
  await game.advance(3000);
  expect(exit).toHaveBeenCalledTimes(2);
});
