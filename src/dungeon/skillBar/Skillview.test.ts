/*
 * Plays the skill bar in a complete test game, with touches on the stage, a server in the same
 * process and a clock that the tests move themselves. A test enters a floor, puts the server into
 * a state with `state`, acts, and then compares the screen, the requests in `sent` and the toasts
 * in `told`. All tests share one game and one player, so they run in order and `afterEach` leaves
 * the dungeon between them. Waits for the server add `latency.ms`, which keeps the tests
 * independent of the set delay.
 */
import { afterAll, afterEach, beforeAll, describe, expect, type MockInstance, test, vi } from 'vitest';
import type { Player } from '#server/Player';
import { applyHit } from '#server/world/fight/damage';
import { takeCarried } from '#server/world/loot/adventureBag';
import { runOf } from '#server/world/runs';
import { Buff } from '#server/world/units/buffs';
import { startGame, type TestGame } from '#test/kit';
import { enterDirectly } from '#test/kit/direct';
import { leaveDungeon } from '#test/kit/dungeon';
import { enterWithHud, hudShows } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { given } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { enterWardedFloor } from '#test/kit/treasure';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { CSSocket } from '@/core/net/CSSocket';
import type { Command } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { projUtils } from '@/core/util/projUtils';
import { stage } from '@/engine/stage';
import { type UIComponent, type UIList, type UIObject, type UIProgress, UIRoot } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { DragonMonster } from '@/scene/objects/DragonMonster';
import { BuffTip } from '@/ui/dialogs/BuffTip';
import { AutoTest } from '@/ui/widgets';
import { Calculatedamage } from '../boss/Calculatedamage';
import { isTimeStopped } from '../hud/BattlePause';
import type { BarView } from './barView';
import { BALL_ID, FACE_SIGN } from './capture/captureRules';
import { Skillview } from './Skillview';

const BAR = 'BattleMainUI/com_skill';
const THUMB = 7;
const HEAL = 2;

let game: TestGame;
let player: Player;
let requests: MockInstance;
let toasts: MockInstance;

const bar = () => game.find<BarView>(BAR)!;
const run = () => runOf(player)!;
/**
 * The spy sees the whole call; the command number is its first argument and the data its third.
 */
const sent = (cmd: number) => requests.mock.calls.filter(([id]) => Number(id) === cmd).map(([, , data]) => data);
const told = () => toasts.mock.calls.map(([text]) => text);
const state = (name: string, ...args: unknown[]) => game.play(() => given(name, ...args));
/**
 * Reads the buffs in the order in which the list shows them.
 */
const buffIds = (list: UIList) => Array.from({ length: list.numItems }, (_, i) => list.itemView<UIObject>(i)!.data);

/**
 * Taps and then waits long enough for an answer. Tests that have to look at the time in between
 * use `game.tap` or raw touches.
 */
async function press(path: string): Promise<void> {
  await game.tap(path);
  await game.advance(300 + latency.ms);
}

/**
 * Sends the client a message directly, without changing what the server itself knows.
 */
async function push(cmd: number, data: object): Promise<void> {
  player.push(cmd as Command, data);
  await game.advance(66 + latency.ms);
}

async function enter(floor = 0): Promise<void> {
  await game.play(() => enterWithHud(floor));
  await state('dungeon.toughen', 200);
  await state('dungeon.fillEnergy');
  // The spies are cleared last, so requests and toasts from entering do not count in the test.
  requests.mockClear();
  toasts.mockClear();
}

async function fight(rank = 'small'): Promise<void> {
  await state('dungeon.fight', rank);
  // The wait lets the first blow fall, which chooses the monster that a capture needs. The test
  // about the time before that blow sets the state without this helper.
  await game.advance(1500 + latency.ms);
}

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.server.accounts.get('test')!.roles[0]!;
  // Both spies let the calls through: requests reach the server and tips still appear.
  requests = vi.spyOn(CSSocket.getInstance(), 'sendData');
  toasts = vi.spyOn(projUtils, 'showTip');
});

afterEach(async () => {
  // Set back here and not in the capture test, so a failure there does not change the tests after
  // it.
  GConst.IS_HIDEN_SKILL = false;
  await game.play(leaveDungeon);
  // The stamina of one run.
  player.set({ dxc_tili: 100 });
  // Checked after leaving, so errors from closing the dungeon make the test fail too.
  expect(game.errors).toEqual([]);
});

afterAll(() => game.stop());

describe('on a dungeon floor', () => {
  test('one thumb walks and dashes while the other casts', async () => {
    await enter();
    // A fight would take the stick away.
    for (const monster of run().floor.monsters) run().defeat(monster, false);
    const commands: number[][] = [];
    const note = (...command: number[]) => void commands.push(command);
    GEvent.event.regist(GEvent.YAOKONG_RUN, note, null);
    // A copy, because walking could change the point in place and the comparison below would then
    // mean nothing.
    const start = { ...GameSceneManager.getPlayerLogicPoint() };
    const { x, y } = tapPoint('BattleMainUI/test_joy');
    stage.touch('begin', THUMB, x, y);
    // The second move falls behind the gate, and no third one follows.
    stage.touch('move', THUMB, x + 5, y);
    stage.touch('move', THUMB, x + 150, y);
    // Nothing goes out at once. The held move is delivered while the clock runs on, and with the
    // last position.
    expect(commands).toEqual([]);
    await game.advance(200);
    expect(commands).toEqual([[2, 2, 0]]);
    // The finger is 150 from the middle, but the knob stops at 100, the edge of its range.
    expect(game.find('BattleMainUI/test_joy/#0/joystick')!.toGlobal({ x: 50, y: 50 }).x).toBeCloseTo(x + 100);

    // Positions count from 0 and slots from 1: a heal at position 1 sits on `skill1_2`.
    const slot = Object.values(GameService.battle.battleConfig!['1_skill']).indexOf(HEAL) + 1;
    await game.tap(`${BAR}/skill1_${slot}`);
    await game.advance(300);
    expect(sent(1632)).toEqual([{ skillid: HEAL, type: 1 }]);
    // Two distances are compared, one from before the cast to after it and one from then on, to
    // show that the cast did not end the walk.
    const afterCast = GameSceneManager.getPlayerLogicPoint().x;
    await game.advance(300);
    expect(afterCast).toBeGreaterThan(start.x);
    expect(GameSceneManager.getPlayerLogicPoint().x).toBeGreaterThan(afterCast);

    await game.advance(GConst.CHARGE_TIME);
    // Holding the stick for the charge time turns the walk into a dash without another touch. The
    // first command was checked above and is skipped.
    expect(commands.slice(1)).toEqual([[2, 4, 0]]);
    stage.touch('end', THUMB, x + 150, y);
    // Letting go has to stop the walk and clear both flags, or the player would run on without a
    // finger.
    expect([commands.at(-1), GConst.isCharge, GConst.JOY_STRICK_MOVEING]).toEqual([[2, 0, 0], false, false]);
    GEvent.event.remove(GEvent.YAOKONG_RUN, note, null);
  });

  test('an automatic test gets into a fight and casts by its own places', async () => {
    const platform = PlatFromConst as { AUTO_TEST: boolean };
    platform.AUTO_TEST = true;
    const places = new AutoTest();
    const tapPlace = async (name: string) => {
      const { x, y } = places.getChildByLabel(name)!;
      // The places are tapped 10 inside their corner, where a test tool would find them by label.
      for (const phase of ['begin', 'end'] as const) stage.touch(phase, 1, x + 10, y + 10);
      await game.advance(1500);
    };
    await game.open('dungeons');
    await tapPlace('startMainEvent');
    await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
    await game.advance(1000);
    await tapPlace('startMainEvent');
    await game.play(hudShows);
    await state('dungeonEvents.none');
    await state('dungeon.toughen', 200);
    // This test does not come in through `enter`, so it has to clear the requests itself.
    requests.mockClear();
    await fight();
    await tapPlace('skill1');
    expect(sent(1632)).toHaveLength(1);
    places.destroy({ children: true });
    platform.AUTO_TEST = false;
  });

  test('a cooldown refuses taps, stands still in a time stop, and follows the server', async () => {
    await enter();
    // Before the fight the leader's skill is refused. Its toast is the first one, which the later
    // check skips.
    await press(`${BAR}/skill2_1`);
    expect(told()).toEqual(['只能在战斗中使用...']);
    await fight();
    const { m_skill1_1: first, m_skill2_1: ultimate } = bar();
    const { id: skillid } = first.data as { id: number };
    // Three taps give one request and one toast about the cooldown, so the refused ones are not
    // sent to the server.
    await press(`${BAR}/skill1_1`);
    await press(`${BAR}/skill1_1`);
    await press(`${BAR}/skill1_1`);
    expect([sent(1632).length, first.grayed, told().slice(1)]).toEqual([1, true, ['技能冷却中']]);

    // The first cast has used energy, and the leader's skill needs enough of it to be cast.
    await state('dungeon.fillEnergy');
    // A bare tap, because the time stop has to be caught when it begins and `press` would wait
    // past it.
    await game.tap(`${BAR}/skill2_1`);
    await game.until(isTimeStopped, 'the time stops');
    const frozen = [first.value, ultimate.value];
    // The clock goes on by 900 ms, yet neither cooldown may move.
    await game.advance(900);
    expect([first.value, ultimate.value]).toEqual(frozen);
    await game.until(() => first.value < frozen[0]!, 'the cooldown goes on');
    expect(ultimate.grayed).toBe(true);

    await push(1634, { skillid, type: 1, time: 99 });
    // Adding 99 s fills the cooldown to its maximum and not beyond; the comparison allows half a
    // second.
    expect(first.value).toBeCloseTo(first.max, 0);
    // Taking 99 s off goes far below zero and has to free the button at once, figure included.
    await push(1633, { skillid, type: 1, time: 99 });
    expect([first.grayed, first.m_title.visible]).toEqual([false, false]);
  });

  test('a lone second support takes the place of the first', async () => {
    await enter();
    // The line-up is copied without the first support and its skill, which leaves a gap in the
    // second slot.
    const { js, '3_skill': _, ...lineUp } = GameService.battle.battleConfig!;
    await push(1940, { ...lineUp, js: { 1: js[1], 3: js[3] } });
    await game.advance(200);
    // Kind 32 is the second support, whose cooldown has to appear on the first support's button.
    await push(1632, { skillid: lineUp['4_skill']!.id, type: 32, time: 5 });
    const { m_skill3_1: shown, m_skill32_1: other, m_n54: secondPanel } = bar();
    expect(shown.data).toMatchObject({ type: 32, id: lineUp['4_skill']!.id });
    expect([shown.grayed, other.m_jineng.visible, secondPanel.visible]).toEqual([true, false, false]);
    // Asks the server for its line-up again, so the altered one does not outlast the test.
    await game.ask(1940, { playing: 0 });
  });

  test('a long press explains a skill and does not cast it', async () => {
    await enter();
    await fight();
    const { x, y } = tapPoint(`${BAR}/skill1_1`);
    stage.touch('begin', THUMB, x, y);
    // The frames run while the finger is down, so the long press is noticed before the release.
    // The release then must not cast.
    await game.advance(900);
    stage.touch('end', THUMB, x, y);
    expect([game.find('SkillExplain_Tip/txt_cd')?.text, sent(1632)]).toEqual(['6秒', []]);
    await game.tap('SkillExplain_Tip/txt_name');
    // Closing the tip sends no 1423 either, the message by which the capture tests follow the
    // pause.
    expect([game.find('SkillExplain_Tip'), sent(1423)]).toEqual([null, []]);
  });

  test('a tap that a slow device hears late is no long press', async () => {
    await enter();
    await fight();
    const { x, y } = tapPoint(`${BAR}/skill1_1`);
    stage.touch('begin', THUMB, x, y);
    // The clock jumps by 900 ms in one step, as if the device had hung. The touch lasts as long as
    // in the test above, but here it has to count as a tap and cast.
    game.clock.tick(game.clock.now + 900);
    stage.touch('end', THUMB, x, y);
    expect([game.find('SkillExplain_Tip'), sent(1632).length]).toEqual([null, 1]);
  });

  test('a potion heals, and its button turns grey with the last one', async () => {
    await enter();
    await state('skillBar.heat');
    const { m_dj_1: potion, m_pro_hp: life } = bar();
    const [count, wounded] = [Number(potion.m_n2.text), life.value];
    // Life and shield together make up 0.8 of the maximum in this state, and the overlay shows
    // their sum.
    expect(life.m_hdbar.scale.x).toBeCloseTo(0.8);
    await press(`${BAR}/dj_1`);
    expect(sent(12319)).toEqual([{ entry: 200002, replace: 0 }]);
    expect([Number(potion.m_n2.text), life.value > wounded, potion.m_n4.value > 0]).toEqual([count - 1, true, true]);
    // The loop has no body: it takes potions from the bag until the call reports that there are
    // none left.
    while (takeCarried(player, 200002));
    await game.advance(200 + latency.ms);
    await press(`${BAR}/dj_1`);
    // The number of requests stays at 1, so the empty potion was refused by the client.
    expect([potion.grayed, told(), sent(12319).length]).toEqual([true, ['回血药不足'], 1]);
  });

  test('a name that is given while the bar is there shows at once', async () => {
    await enter();
    const { name } = player.detail;
    // The second round gives the player the old name back, for the tests that follow.
    for (const one of ['莉娜', name]) {
      player.set({ name: one });
      await game.advance(66 + latency.ms);
      expect(bar().m_name.text).toBe(String(one));
    }
  });

  test('buffs are ordered, and keep their countdowns when the order changes', async () => {
    await enter();
    // The server's time goes on in whole seconds.
    const before = GameService.getServerTime();
    await game.until(() => GameService.getServerTime() > before, 'a second begins');
    const now = GameService.getServerTime();
    const timed = { num: 1, time: now + 10_500 };
    // Three kinds of time: one without an end, one that ended 5 s ago and one that still runs for
    // about 10 s.
    const list = { 1: { num: 4, time: Skillview.TIME_1641_FOREVER }, 8: { num: 2, time: now - 5000 }, 9: timed };
    await push(1641, { id: GConst.myId, type: 0, list });
    await game.advance(3000);
    // The new buff belongs at the front and pushes the other three down, each into another place
    // in the list.
    await push(1641, { id: GConst.myId, type: 0, list: { ...list, 12: { num: 3, time: -1 } } });
    expect(buffIds(bar().m_bufflist)).toEqual([12, 9, 8, 1]);
    const timeBars = [0, 1, 2, 3].map((i) => game.find<UIProgress>(`${BAR}/bufflist/#${i}/n3`)!);
    // The running bar shows 3 of 10 after three seconds. A bar that restarted with the new order
    // would read 0 of 10.
    expect(timeBars.map(({ value, max }) => `${Math.round(value)}/${max}`)).toEqual(['0/1', '3/10', '0/1', '0/1']);
    await game.tap(`${BAR}/bufflist/#0`);
    expect(game.sees('诅咒')).toBe(true);
    const tip = UIRoot.inst.windows.find((one) => one instanceof BuffTip)!;
    stage.scaleMode = 'fixedNarrow';
    stage.resize(1680, 720);
    // The middle is noted while the stage is wide, since the tip moves again when it shrinks: half
    // of 1680 is 840, and half of 1280 is 640.
    const middle = tip.x + tip.width / 2;
    stage.scaleMode = 'showAll';
    stage.resize(1280, 720);
    expect([middle, tip.x + tip.width / 2]).toEqual([840, 640]);
  });

  // The columns after the title say whether the monster is caught, whether cinematics are off, and
  // which window shows the result. An escape without cinematics opens none.
  test.each([
    ['is caught', true, false, 'BuhuoSuccess'],
    ['escapes', false, false, 'BuhuoFail'],
    ['is caught without cinematics', true, true, 'BuhuoResult_Tip'],
    ['escapes without cinematics', false, true, null],
  ])('a monster %s, and the battle goes on', async (_, catches, isPlain, window) => {
    await enter();
    GConst.IS_HIDEN_SKILL = isPlain;
    await state('skillBar.balls', 7, catches);
    await fight();
    // Taken from the server now, because a caught monster ends the fight and could not be found
    // there later.
    const monster = run().fight!.target;
    await press(`${BAR}/dj_3`);
    await press('NewBuhuoqiuTip/n25');
    // The flag is false while the battle is paused. The tap before has raised the throw to two
    // balls.
    expect([GConst.CC_1423_FLAG, game.sees('×2')]).toEqual([false, true]);
    await press('NewBuhuoqiuTip/n8');
    // Two of the seven balls are thrown at once, which leaves 5.
    expect(bar().m_dj_3.m_n2.text).toBe('5');
    if (window) await game.until(() => game.find(window), 'the result shows');
    if (window === 'BuhuoSuccess') await press(`${window}/mask`);
    if (catches) {
      await game.advance(3500);
      expect(game.sees(monster.row.name)).toBe(true);
      await press(`${window}/banner`);
    }
    await game.until(() => GConst.CC_1423_FLAG, 'the pause is over');
    await game.advance(500);
    expect(sent(12321).filter(({ type }) => type === 2).length).toBe(window === 'BuhuoResult_Tip' ? 0 : 1);
    // Each sequence starts with 2 and has to end with 0. Without cinematics there are steps of 1
    // in between, two for a catch and one for an escape.
    const pauses = isPlain ? (catches ? [2, 1, 1, 0] : [2, 1, 0]) : [2, 0];
    expect(sent(1423).map(({ type }) => type)).toEqual(pauses);
    expect([monster.isAlive, window && game.find(window)]).toEqual([!catches, null]);
  });

  test('what a capture shows in the middle stays there when the screen changes its size', async () => {
    // Gives the distance of the monster's figure from the middle of the stage, rounded to whole
    // pixels; 0 means that it is centred.
    const offMiddle = (layer: string) => {
      const figure = game.find<UIComponent>(layer)!.children.find((one) => one instanceof DragonMonster)!;
      return Math.round(figure.getGlobalPosition().x - stage.stageWidth / 2);
    };
    const places: number[] = [];
    // Measures at a wide and at a narrow stage. Two windows at two widths make the four zeros
    // expected below.
    const unfold = async (layer: string) => {
      for (const width of [1680, 1280]) {
        stage.resize(width, 720);
        await game.advance(100);
        places.push(offMiddle(layer));
      }
    };
    await enter();
    await state('skillBar.balls', 3, true);
    await fight();
    stage.scaleMode = 'fixedNarrow';
    await press(`${BAR}/dj_3`);
    await unfold('NewBuhuoqiuTip/n36');
    await press('NewBuhuoqiuTip/n8');
    await game.until(() => game.find('BuhuoSuccess'), 'the result shows');
    await unfold('BuhuoSuccess/n31');
    stage.scaleMode = 'showAll';
    stage.resize(1280, 720);
    expect(places).toEqual([0, 0, 0, 0]);
  });

  test('a result that was missed during a lost connection still ends the capture', async () => {
    await enter();
    await state('skillBar.balls', 3, false);
    await fight();
    await press(`${BAR}/dj_3`);
    await press('NewBuhuoqiuTip/n8');
    // The connection breaks right after the throw, so the result is decided while nobody can
    // receive it.
    player.session!.close();
    await game.advance(4000);
    // The test client has no login screen, which would reconnect by itself.
    await game.settle(enterDirectly('test', 0), 'the player is back');
    await game.ask(1400);
    await game.ask(1602);
    // The limit is generous because the result comes by a detour after the return.
    await game.until(() => game.find('BuhuoFail'), 'the result shows', 20_000);
    await game.until(() => !game.find('BuhuoFail') && GConst.CC_1423_FLAG, 'the battle goes on');
    // One of three balls is gone, though the client never heard the first answer.
    expect([bar().m_dj_3.m_n2.text, game.find('BattleMainUI/n92')!.visible]).toEqual(['2', false]);
  });

  test('balls that a story gives before the bar shows can be thrown', async () => {
    await state('skillBar.balls', 0, false);
    await enter();
    // With the bar closed, nothing hears the message about the new balls. The bar has to read the
    // count by itself when it opens.
    moduleLoader().hideBattleView();
    player.gain([[BALL_ID, 2]]);
    await game.advance(500);
    openModule('dungeonsMain');
    await game.play(hudShows);
    expect([bar().m_dj_3.m_n2.text, bar().m_dj_3.grayed]).toEqual(['2', false]);
  });

  test('a capture is refused out of combat, right after a cancel, and without balls', async () => {
    await enter();
    await state('skillBar.balls', 3, true);
    // The three refusals come in the order of the toasts below: here without a fight, then
    // straight after the cancel, and at last with an empty bag.
    await press(`${BAR}/dj_3`);
    await fight();
    await press(`${BAR}/dj_3`);
    await press('NewBuhuoqiuTip/n10');
    // A cancel closes the window and also lets the battle go on.
    expect([GConst.CC_1423_FLAG, game.find('NewBuhuoqiuTip')]).toEqual([true, null]);
    await press(`${BAR}/dj_3`);
    await state('skillBar.balls', 0, true);
    await game.advance(200);
    await press(`${BAR}/dj_3`);
    expect(told()).toEqual(['处于非战斗状态', '捕抓按钮点击太频繁', '捕获球数量不足']);
  });

  test('a capture is refused before the first blow has chosen the monster', async () => {
    // Late answers would come after the first blow.
    const usual = latency.ms;
    latency.ms = 0;
    await enter();
    await state('skillBar.balls', 3, true);
    await state('dungeon.fight', 'small');
    // Makes sure that the test really looks at the time before the first blow; otherwise its toast
    // would prove nothing.
    expect(run().fight!.lastStruck).toBeNull();
    await press(`${BAR}/dj_3`);
    expect(told()).toEqual(['怪物不存在']);
    // The delay is shared by all tests and has to be put back.
    latency.ms = usual;
  });

  test('a capture comes too late for a monster that still falls, and the battle goes on', async () => {
    await enter();
    await state('skillBar.balls', 3, true);
    await fight();
    const { fight: battle, party } = run();
    // The blow takes exactly the life that is left. The server has its dead monster, while the
    // client still shows it falling a moment later.
    applyHit(run(), party.leader, battle!.target, { value: battle!.target.hp, flag: 0 });
    await game.advance(66 + latency.ms);
    await press(`${BAR}/dj_3`);
    expect(told()).toEqual([`前端判断等待抓捕的怪物已经嘎了 ${FACE_SIGN}`]);
    // The refusal must not pause the battle, and the server still has the same fight.
    expect([run().fight, GConst.CC_1423_FLAG]).toEqual([battle, true]);
  });
});

describe('on the boss floor', () => {
  test('the panels follow the boss and close with its death', async () => {
    await enter(2);
    await state('dungeon.onlyBosses');
    await state('skillBar.balls', 3, true);
    await fight('boss');
    const boss = run().fight!.target;
    await press(`${BAR}/dj_3`);
    expect(told()).toEqual(['无法捕捉该怪物!']);
    // A new player's screen has one more button up there.
    moduleLoader().showSkipNoviceButton();
    const edges = (path: string) => game.find(path)!.getBounds();
    // The button has to fit between the right end of the boss's panel and the left edge of the
    // map, without touching either.
    const hasRoom = () => {
      const { left, right } = edges('SkipTheNoviceButton/btn_skip');
      return (
        left >= edges('BossHpPanel/n8').right && right <= game.find('BattleMainUI/map')!.toGlobal({ x: 0, y: 0 }).x
      );
    };
    expect(hasRoom()).toBe(true);
    // Simulates a screen with a notch, where things move inwards and the room gets tighter. The
    // stage is widened for the same check.
    const notch = vi.spyOn(GConst, 'iconOffset').mockReturnValue(true);
    stage.scaleMode = 'fixedNarrow';
    stage.resize(1600, 720);
    expect(hasRoom()).toBe(true);
    notch.mockRestore();
    stage.scaleMode = 'showAll';
    stage.resize(1280, 720);
    moduleLoader().hideSkipNoviceButton();
    await press('BossHpPanel/n8');
    await game.until(() => game.find('BossSkillPanel'), 'the boss casts');
    await game.advance(1000);
    // One second after the panel opened, about one second has to be left, give or take half. The
    // limit of 1300 ms below then checks that the cast really ends on time.
    expect(Number.parseFloat(game.find('BossSkillPanel/n3/title')!.text)).toBeCloseTo(1, 0);
    await game.until(() => !game.find('BossSkillPanel'), 'the cast is over', 1300);

    const rows = Calculatedamage.arrHurt!;
    const life = game.find<UIProgress>('BossHpPanel/boss_hpprogress')!;
    expect(rows.length).toBe(run().party.members.length);
    expect(rows[0]!.hurt).toBeGreaterThan(0);
    expect(life.value).toBeLessThan(life.max);
    expect(game.find('StatisticsHurtPanel/n4/#0/n3/n3')!.text).toMatch(/^[1-9]\d* \(.*%\)$/);

    boss.addBuff(Buff.shield, 10_000);
    // A shield as large as the whole life has to fill the overlay, while life itself may take no
    // more than about half of the bar, as 100 of 200 would.
    boss.shield = boss.maxhp;
    boss.sendBars();
    await game.advance(400);
    expect(game.find('BossHpPanel/boss_hpprogress/hdbar')!.scale.x).toBeGreaterThan(0.9);
    expect(life.value / life.max).toBeLessThan(0.51);

    const monster = GameSceneManager.getMonster(boss.id)!;
    // Buff 15 belongs to the monster itself and comes with no message. The list is sent twice, so
    // a mix-up of the two sources would show as a doubled entry or as a 15 in the stored buffs.
    monster.getInfo()!.dxc_buff = [15];
    for (const num of [1, 2]) await push(1641, { id: boss.id, type: 0, list: { 9: { num, time: -1 } } });
    expect(buffIds(game.find<UIList>('BossHpPanel/buff_list')!)).toEqual([15, 9]);
    expect(monster.oldAllBuff).not.toHaveProperty('15');

    await state('dungeon.win');
    await game.advance(1000);
    // The damage rows are set back as well, so the next boss starts from 0.
    expect([game.find('BossHpPanel'), game.find('StatisticsHurtPanel'), rows[0]!.hurt]).toEqual([null, null, 0]);
  });

  test('the list counts down to a return, leads to a boss, folds, and goes with the map', async () => {
    const clock = () => game.find('BossListPanel/list/n3/#0/n2')!;
    await game.play(enterWardedFloor);
    expect(clock().visible).toBe(false);
    await state('dungeon.onlyBosses');
    await state('dungeon.fight', 'boss');
    await state('dungeon.win');
    // The server's clock for the return has started; the exact text also proves the format.
    await game.until(() => game.sees('00:00:58'), 'the list counts down');
    // A warden is not the floor's boss.
    expect(GameService.copy.dungeonsEventInfo!.boss).toBe(0);
    await press('BossListPanel/list/n3/#0/n3');
    expect(game.sees('首领尚未出现')).toBe(true);

    await press('BattleMainUI/btn_huicheng');
    // Reads the last two digits, so `00:00:58` gives 58.
    const seconds = () => Number(clock().text.slice(-2));
    const paused = seconds();
    await game.advance(5000);
    await press('GoBackPanel/hint');
    // Five seconds pass while the return home is under way, but the list may lose less than three,
    // since the countdown stands still meanwhile.
    expect(paused - seconds()).toBeLessThan(3);

    const before = GameSceneManager.getPlayerLogicPoint().x;
    // Tapping the second entry sets the player in motion, so a changed position is enough as
    // proof.
    await press('BossListPanel/list/n3/#1/n3');
    expect(GameSceneManager.getPlayerLogicPoint().x).not.toBe(before);
    await press('BossListPanel/n0');
    expect(game.find('BossListPanel/list')!.visible).toBe(false);
    await state('dungeon.floor', 2);
    // A new floor has to take the list away even while it is folded.
    await game.until(() => !game.find('BossListPanel'), 'the list is gone');
  });
});
