/*
 * Plays dungeon events through a running test game, from treasures and rooms to altars and
 * prophecies. One game is started for all tests; each floor test enters the dungeon first and goes
 * home afterwards. A test sets up a state, taps or walks as a player would, lets game time pass,
 * and then compares the windows on screen with the collected facts. The option parser at the top
 * is the exception, as it is called directly.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { isEquipment } from '#server/bag/goods';
import { BAR, isReady, nearestDrop } from '#test/journeys/moves';
import { startGame, type TestGame } from '#test/kit';
import { meetEvent } from '#test/kit/dungeonEvents';
import { enterWithHud, goHome } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { watch } from '#test/kit/requests';
import { given, touch } from '#test/kit/scenes';
import { placeTreasure, pursue } from '#test/kit/treasure';
import type * as States from '#test/states/dungeonEvents';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { UIProgress } from '@/engine/ui';
import { DragonRES } from '@/res/loaders/DragonRES';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { EventKind } from '@/scene/world/dungeonEvents';
import { choiceOptions } from './rooms/choiceOptions';

let game: TestGame;
/**
 * Runs a named state inside `game.play`; the type argument is the caller's word for what that
 * state returns.
 */
const put = <T>(state: string, ...args: unknown[]) => game.play(() => given<T>(state, ...args));
const facts = () => put<ReturnType<typeof States.facts>>('dungeonEvents.facts');
const meet = (...args: Parameters<typeof meetEvent>) => game.play(() => meetEvent(...args));
/**
 * Turns null into undefined, so a figure that is gone can be compared with undefined.
 */
const figure = (id: number) => GameSceneManager.getMonster(id) ?? undefined;
/**
 * The figure must still be there; wait on `figure` instead where it may vanish.
 */
const playing = (id: number) => DragonRES.curPlaying(figure(id)!._player);
const isOpen = (window: string) => moduleLoader().held.isShowing(window);
/**
 * A point the tests use as lying outside the event windows.
 */
const tapBackground = () => game.play(() => touch({ x: 60, y: 300 }));
/**
 * Taps, then lets game time run so that the answer and the window's reaction can arrive before the
 * next check.
 */
async function press(path: string, ms = 500): Promise<void> {
  await game.tap(path);
  await game.advance(ms);
}
/**
 * Takes two taps, one on the card and one on its pick button, with a longer wait after the second.
 */
async function pickCard(index: number): Promise<void> {
  await press(`DungeonsJitanTip/list/#${index}`);
  await press(`DungeonsJitanTip/list/#${index}/btn_pick`, 1200);
}

vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

// Option 1 was drawn as 1, which selects the second outcome, "lost". Option 3 was drawn as 4,
// which it doesn't have, so its outcome is empty. The absent `choose2` is skipped, and `0;0_0`
// reads as no cost.
test('options are read in key order, with their cost and the drawn outcome', () => {
  const row = { choose1: '1;pay;7;30_0;won|0;lost', choose3: '3;go;0;0_0;gone' };
  expect(choiceOptions(row, { 3: 4, 1: 1 })).toEqual([
    { option: 1, label: 'pay', cost: [7, 30], outcome: 'lost' },
    { option: 3, label: 'go', cost: null, outcome: '' },
  ]);
});

describe('on a dungeon floor', () => {
  beforeEach(() => game.play(() => enterWithHud()));
  afterEach(async () => {
    // Mocks go first, so that the way home runs on the real services.
    vi.restoreAllMocks();
    await game.play(goHome);
    // `splice` empties the list while reading it, so one test's errors don't fail the next one
    // too.
    expect(game.errors.splice(0)).toEqual([]);
  });

  test('the events lie off the way, and are refused from afar', async () => {
    await put('dungeon.floor', 1);
    // The door number shows that the new floor's data is in; the loading screen may still be up
    // then, hence the second wait.
    await game.until(() => GameService.copy.dungeonsEventInfo?.door === 1, 'the next floor is entered');
    await game.advance(1000);
    await game.until(() => !GConst.IS_LOADING, 'the loading screen is gone');
    const { kinds, offTheWay } = await facts();
    expect(kinds).toEqual([0, 4, 6, 9, 6]);
    expect(offTheWay).toBeGreaterThan(14);
    // Sent straight to the service, because no tap could ask for an event this far away.
    GameService.copy.req12320(1, 4);
    await game.until(() => game.sees('请求无效'), 'the refusal shows');
  });

  test('a chest opens at a touch and leaves a piece of equipment', async () => {
    const id = await game.play(() => placeTreasure('chest'));
    expect(playing(id)).toBe('idle01');
    await game.play(() => pursue(id));
    expect(playing(id)).toBe('open01');
    await game.advance(3000);
    // One comparison covers the end state: automatic fighting is off, the chest is gone, and
    // equipment is among what lies on the floor.
    expect([GConst.isAutoFight, figure(id), (await facts()).lying.some(isEquipment)]).toEqual([false, undefined, true]);
  });

  test('a mimic looks like a chest until it is touched, and fights', async () => {
    const id = await game.play(() => placeTreasure('mimic'));
    await put('dungeon.toughen', 100);
    // The same animation as the untouched chest in the test above; only the touch tells them
    // apart, with `open02` in place of `open01`.
    expect(playing(id)).toBe('idle01');
    await game.play(() => pursue(id));
    expect(playing(id)).toBe('open02');
    await game.until(() => playing(id) === 'attack', 'it bites');
    await game.tap('BattleMainUI/btn_cetui');
    await game.until(() => !GConst.isAutoFight, 'the party has fled');
    // Either animation will do, as the moment of the check isn't fixed; what matters is that
    // `idle01` doesn't return.
    await game.until(() => ['idle02', 'attack_idle'].includes(playing(id)), 'it stays unmasked');
  });

  test("a mimic's fright lengthens a cooldown, and the fountain of energy ends it", async () => {
    const skill = `${BAR}/skill1_2`;
    // Reads the button's progress bar anew on each call, so it can be compared before and after
    // the fright.
    const left = () => game.find<UIProgress>(skill)!.value;
    await put('dungeon.fight');
    await put('dungeon.fillEnergy');
    await press(skill);
    await put('dungeon.win');
    const id = await game.play(() => placeTreasure('mimic'));
    // Taken after the skill was used and the mimic placed, but before it is touched, so only the
    // encounter lies between the two readings.
    const before = left();
    await game.play(() => pursue(id));
    await put('dungeon.win');
    expect(left()).toBeGreaterThan(before);
    await meet('room', 6, 2);
    // Shows that the skill is still cooling down, so its being ready afterwards is owed to the
    // drink.
    expect(isReady(skill)).toBe(false);
    await press('"饮下"');
    expect(isReady(skill)).toBe(true);
  });

  test('a thief that is woken gets away, and what it has lost does not lie for long', async () => {
    const id = await game.play(() => placeTreasure('thief'));
    expect(playing(id)).toBe('idle_special');
    // The condition ends the pursuit as soon as the thief wakes, which leaves it free to escape.
    await game.play(() => pursue(id, () => playing(id) === 'birth'));
    await game.until(() => !figure(id), 'the thief is gone', 30_000);
    expect((await facts()).lying).not.toEqual([]);
    // The loot was there a moment ago; after 8 seconds both the facts and the search for the
    // nearest drop must come up empty.
    await game.advance(8000);
    expect([(await facts()).lying, nearestDrop()]).toEqual([[], undefined]);
  });

  test('a thief can be caught, and its map shows what the fog hides', async () => {
    const id = await game.play(() => placeTreasure('thief'));
    // Without a condition the pursuit goes on, unlike in the test before, and the thief is beaten.
    await game.play(() => pursue(id));
    await game.until(() => !figure(id), 'the thief is beaten', 60_000);
    expect(GameService.myDetail.myDetail.re_bx_show).toBe(1);
  });

  test("a tap on a room's words is none beside them", async () => {
    await meet('room', 5);
    // A point just inside the text, converted to screen coordinates. The same window then closes
    // on a background tap, which proves that the first tap was told apart by its place.
    await game.play(() => touch(game.find('DungeonsRoutineTip/question')!.localToRoot(20, 20)));
    expect(isOpen('DungeonsRoutineTip')).toBe(true);
    await tapBackground();
    expect(isOpen('DungeonsRoutineTip')).toBe(false);
  });

  test('a room that was left opens again; the cursed bag is taken with the second button', async () => {
    await meet('room', 4);
    expect(game.find('DungeonsRoutineTip/btn_1')?.visible).toBe(false);
    await press('DungeonsRoutineTip/btn_2');
    // The room left behind is still listed as 6 next to the 0, while the run has resumed. After
    // the second room, only the 0 remains.
    expect(await facts()).toMatchObject({ isPaused: false, kinds: [0, 6] });
    await game.advance(3200);
    await meet('room', 8);
    await press('DungeonsRoutineTip/btn_2');
    expect(await facts()).toMatchObject({ isPaused: false, kinds: [0], defence: -0.2 });
    // Looks for the bag's mark on the HUD's map by the start of its label, since the rest of the
    // label isn't fixed here.
    expect(game.find('BattleMainUI/map/n18/paper/icon')?.children.some(({ label }) => label.startsWith('8_'))).toBe(
      true,
    );
  });

  test('a refused option leaves the choice open; a granted one tells its outcome', async () => {
    await put('player.has', { gold: 50 });
    await meet('choice', 5);
    // With 50 gold the first option is greyed out, and pressing it anyway must neither close the
    // window nor pay.
    expect(game.find('DungeonsEventSelectWin/list/#0')?.grayed).toBe(true);
    await press('DungeonsEventSelectWin/list/#0');
    expect(isOpen('DungeonsEventSelectWin')).toBe(true);
    await put('player.has', { gold: 150 });
    // On a slow server, what is tapped meanwhile doesn't count.
    latency.ms = 300;
    // The second tap falls within the 300 ms before the answer. Gold going from 150 to 50 shows
    // that a single option was paid for.
    for (const row of [0, 1]) await game.tap(`DungeonsEventSelectWin/list/#${row}`);
    await game.advance(1000);
    latency.ms = 0;
    expect([game.sees('井底的声音说：如你所愿。'), GameService.myDetail.myDetail.gold]).toEqual([true, 50]);
    // The run stays paused while the outcome is shown and goes on only after the button.
    expect(await facts()).toMatchObject({ isPaused: true, luck: 0.1 });
    await press('DungeonsEventEndWin/btn_ok');
    expect([isOpen('DungeonsEventEndWin'), (await facts()).isPaused]).toEqual([false, false]);
  });

  test('an altar offers again while picks are left', async () => {
    // The last argument grants two picks. After the first, the window stays open with one left and
    // the run is still paused.
    await meet('altar', { 7: 0, 8: 0 }, 2);
    await pickCard(0);
    expect([game.sees('还剩1次选择机会'), await facts()]).toMatchObject([true, { isPaused: true, attack: 0.2 }]);
    await pickCard(0);
    // The first card of the new offer may have been a hidden one.
    if (isOpen('DungeonsJitanTip')) await press('DungeonsJitanTip/list/#0/btn_pick');
    expect([isOpen('DungeonsJitanTip'), await facts()]).toMatchObject([false, { isPaused: false, kinds: [0] }]);
  });

  test('however late an altar or a stone answers, a second tap asks for nothing more', async () => {
    const sent = watch();
    const pressTwice = async (button: string) => {
      // Two presses take 1000 ms, so with a delay of 1500 the second comes before the first is
      // answered. The 2000 ms that follow let the answer in before the delay is lifted.
      latency.ms = 1500;
      for (let taps = 0; taps < 2; taps++) await press(button);
      await game.advance(2000);
      latency.ms = 0;
    };
    await meet('altar', { 7: 0, 8: 0 });
    await press('DungeonsJitanTip/list/#0');
    await pressTwice('DungeonsJitanTip/list/#0/btn_pick');
    // The altar uses the same request for other steps, so only the picking step is counted.
    expect(sent(12314).filter(({ step }) => step === 2)).toHaveLength(1);
    await meet('stone', 30);
    await pressTwice('DungeonsYuyanTip/btn_buy');
    expect(sent(12315)).toHaveLength(1);
    await tapBackground();
    if (isOpen('DungeonsYuyanTip')) await tapBackground();
  });

  test('a revealed card binds the player, also after walking away, and has its price', async () => {
    await meet('altar', { 1: 0, 12: 1 });
    // The second card is offered face down: question marks show in place of its name.
    expect([game.sees('? ? ? ?'), game.sees('魔王契约')]).toEqual([true, false]);
    // This first pick only turns the card over; the altar still waits for the choice when it is
    // closed.
    await pickCard(1);
    await press('DungeonsJitanTip/btn_close');
    expect((await facts()).isPaused).toBe(false);
    const slots = GameService.copy.dungeonsEventInfo!.sjInfo;
    // The slot number isn't known beforehand, so the altar is found by its kind.
    const altar = Object.entries(slots).find(([, { sj_type }]) => Number(sj_type) === EventKind.blessing)!;
    GameService.copy.req12314(0, Number(altar[0]), 0);
    await game.advance(1500);
    // The card stays face up after coming back, and the other one is greyed out, so only the
    // revealed card can be taken.
    expect([game.sees('魔王契约'), game.find('DungeonsJitanTip/list/#0')?.grayed]).toEqual([true, true]);
    await pickCard(1);
    expect(await facts()).toMatchObject({ isPaused: false, attack: 0.5, life: -0.1 });
  });

  test('in the tower a hidden card goes through its own request, and closing resumes the run', async () => {
    // Makes the running floor pass for the trial tower; the two spies beside it keep its requests
    // from being sent.
    vi.spyOn(GameService.scene, 'mapType', 'get').mockReturnValue(DungeonsRule.TYPE_MAP_TrialTower);
    const pick = vi.spyOn(GameService.trialTower, 'req12434').mockReturnValue();
    const lists = vi.spyOn(GameService.trialTower, 'req12430').mockReturnValue();
    // Feeds the offer in as if the server had answered, with card 12 hidden.
    GameService.trialTower.parseData(12434, 1, { ret: { 12: 1 } });
    await game.advance(1500);
    await pickCard(0);
    expect([pick.mock.calls, (await facts()).isPaused]).toEqual([[[12]], true]);
    // Asking for the list this early would be wrong while the window is open; the call is expected
    // only after closing.
    expect(lists).not.toHaveBeenCalled();
    await press('DungeonsJitanTip/btn_close');
    // The HUD lists the blessings also for who leaves without a choice.
    expect(lists.mock.calls).toEqual([[-1]]);
    expect((await facts()).isPaused).toBe(false);
  });

  test('prophecies are bought while fragments last, and fulfilled on the next floor', async () => {
    await meet('stone', 30);
    // Each purchase costs 5 of the 30 fragments, so six rounds leave 25, 20, 15, 10, 5 and 0. The
    // hint changes in the last round, and the tap after it closes the window instead of showing a
    // new amount.
    for (let left = 25; left >= 0; left -= 5) {
      await press('DungeonsYuyanTip/btn_buy');
      expect(game.sees('你触发了一个')).toBe(true);
      expect(game.find('DungeonsYuyanTip/hint')!.text).toBe(left > 0 ? '点击任意处继续' : '点击空白处关闭');
      await tapBackground();
      expect(game.sees(`[color=#00FF00]${left}[/color]`)).toBe(left > 0);
    }
    expect([isOpen('DungeonsYuyanTip'), (await facts()).isPaused]).toEqual([false, false]);
    await put('dungeon.floor', 1);
    await game.until(() => GameService.copy.dungeonsEventInfo?.door === 1, 'the next floor is entered');
    await put('dungeon.clear');
    // Prophecies with a state set count as fulfilled; they are compared by sorted id, so their
    // order in the list doesn't matter.
    const done = Object.values(GameService.copy.dungeonsYuyan!.list).filter(({ state }) => state);
    expect(done.map(({ id }) => id).sort()).toEqual([1, 2, 4]);
  });
});
