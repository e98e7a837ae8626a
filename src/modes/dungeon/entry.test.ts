/*
 * Tests the way into a dungeon: first the pure rules with tables of numbers, then the dungeon
 * window, then the loading screen that hands over to the HUD. One game is started for all of them,
 * so progress, stamina and the multiplier carry over from test to test, and a test that changes
 * them for its own needs sets them back at its end. Time moves through game.advance and
 * game.until, and spies take the place of what a test must not really open or restart.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { enterPortal, leaveSettlement } from '#test/journeys/moves';
import { startGame, type TestGame } from '#test/kit';
import { enterDungeon } from '#test/kit/dungeon';
import { goHome, hud } from '#test/kit/dungeonHud';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given } from '#test/kit/scenes';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { highestOpenStage, isCleared, multiplierRefusal, progressOf } from './entry/dungeonRules';
import type { DxcLoading } from './loading/DxcLoading';
import { pickTip, walkerPlace } from './loading/loadingRules';

let game: TestGame;
const put = (state: string, ...args: unknown[]) => game.play(() => given(state, ...args));
/**
 * Paths are relative to the dungeon window. The 300 ms give it time to respond, and the latency
 * test counts on them.
 */
async function press(path: string): Promise<void> {
  await game.tap(`DungeonsWindow/${path}`);
  await game.advance(300);
}
/**
 * The number of the first stage whose chosen mark is visible, or undefined if none is.
 */
const chosenStage = () => [1, 2, 3, 4, 5].find((no) => game.find(`panel/btn_gq${no}/chosen`)?.visible);

beforeAll(async () => {
  game = await startGame({ content: true });
});
// Spies sit on objects of the shared game, so they are undone after each test. splice(0) reads the
// errors and empties the list at once, so that one test's error does not fail the next.
afterEach(() => {
  vi.restoreAllMocks();
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

describe('rules', () => {
  // A text in the last column means that the multiplier at that place is refused; only whether it
  // is empty is compared, not its wording. In the second row two stages of chapter 4 are done, so
  // it is open up to stage 3. In the last row the second cycle opens chapter 10 fully, though the
  // highest chapter is 1.
  test.each([
    [1, 3, 0, 3, 1, false, ['', '', 'x3', 'x5']],
    [1, 4, 2, 4, 3, true, ['', '', '', 'x5']],
    [1, 7, 0, 6, 5, true, ['', '', '', '']],
    [2, 1, 0, 10, 5, true, ['', '', '', '']],
  ])(
    'cycle %i, chapter %i, stage %i: chapter %i is open up to %i',
    (cycle, zhangjie, guanqia, shown, open, first, gates) => {
      const progress = progressOf({
        dxc_highest_zhoumu: cycle,
        dxc_highest_zhangjie: zhangjie,
        dxc_highest_guanqia: guanqia,
      });
      expect([highestOpenStage(progress, shown), isCleared(progress, shown, 1)]).toEqual([open, first]);
      expect([1, 2, 3, 4].map((at) => !!multiplierRefusal(at, progress, false))).toEqual(gates.map(Boolean));
      // With the last argument true, even the highest multiplier is allowed in every row.
      expect(multiplierRefusal(4, progress, true)).toBe('');
    },
  );

  // The weights 0, 10 and 30 add up to 40. Chance 0.25 gives 10, which still belongs to the second
  // tip, while 0.26 gives 10.4 and reaches the third. Chance 0 skips the tip without weight. If
  // all weights are 0 the first tip is taken, and an empty list gives none.
  test.each([
    [[0, 10, 30], true, 0.9, 1],
    [[0, 10, 30], false, 0, 2],
    [[0, 10, 30], false, 0.25, 2],
    [[0, 10, 30], false, 0.26, 3],
    [[0, 0], false, 0.7, 1],
    [[], false, 0.7, undefined],
  ])('of tips that weigh %j (first ever: %s), chance %d picks %s', (weights, isFirst, chance, id) => {
    const tips = weights.map((probability, i) => ({ id: i + 1, probability }));
    expect(pickTip(tips, isFirst, chance)?.id).toBe(id);
  });

  test('up to six walkers are placed', () => {
    // A lone walker stands in the middle of the width, at 230 of 460. Seven are too many and get
    // no place.
    expect([walkerPlace(0, 1, 460), walkerPlace(4, 5, 460), walkerPlace(0, 7, 460)]).toEqual([
      [230, 15],
      [60, 60],
      null,
    ]);
  });
});

describe('the dungeon window', () => {
  // Some tests close the window themselves, so it is looked for first.
  afterEach(async () => {
    if (game.find('DungeonsWindow')) await press('panel/btn_close');
  });

  test('never leaves a locked chapter or stage chosen', async () => {
    await game.open('dungeons');
    await press('map/btn9');
    expect([game.sees('当前章节未解锁'), game.sees('07'), chosenStage()]).toEqual([true, true, 2]);
    await press('panel/btn_gq4');
    expect(chosenStage()).toBe(2);
    // Chapter 2 lets stage 5 be chosen, but chapter 7 is open only up to stage 3, so on the way
    // back the choice has to drop from 5 to 3.
    await press('map/btn2');
    await press('panel/btn_gq5');
    await press('map/btn7');
    expect(chosenStage()).toBe(3);
    // Stage 3 is open but not cleared, so a higher multiplier is refused with a toast.
    await press('panel/btn_plus_off');
    await game.until(() => game.sees('通关当前关卡后开启！'), 'the refusal shows');
  });

  test('a refused multiplier blocks the start until an uncleared stage sets it back', async () => {
    // Eleven cleared stages are two chapters of five and the first stage of chapter 3. Stage 1 can
    // therefore be multiplied, while stage 2 is still uncleared.
    await put('dungeonEntry.cleared', 11);
    await game.open('dungeons');
    await press('panel/btn_gq1');
    await press('panel/btn_plus');
    await press('panel/btn_plus');
    expect([GameService.copy.dungeonsInfo?.beishu, game.sees('-15')]).toEqual([3, true]);
    // The stub records what the start button would open and keeps the line-up from loading.
    const opened = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(0);
    await press('panel/btn_start');
    expect([game.find('panel/btn_start')?.grayed, opened.mock.calls]).toEqual([true, []]);
    await press('panel/btn_gq2');
    await press('panel/btn_start');
    // The choice of stage 2 took the multiplier from 3 back to 1, which is what tiao carries here.
    expect(opened.mock.calls).toEqual([['kzzb', { copYtype: 1, canshu: { id: 3, index: 2, tiao: 1 } }]]);
    await put('dungeonEntry.cleared', 32);
  });

  test('the multiplier that was chosen last stands, though earlier ones are answered or lost meanwhile', async () => {
    await game.open('dungeons');
    await press('map/btn1');
    for (let taps = 0; taps < 3; taps++) await press('panel/btn_plus');
    // The taps are 300 ms apart. At the first check 1500 ms have passed since the first minus but
    // only 900 since the last, so an early answer can arrive while the last is still due. It must
    // not bring back an older multiplier.
    latency.ms = 1200;
    for (let taps = 0; taps < 3; taps++) await press('panel/btn_minus');
    await game.advance(600);
    expect(game.sees('-5')).toBe(true);
    latency.ms = 0;
    await game.advance(1500);
    expect([game.sees('-5'), GameService.copy.dungeonsInfo?.beishu]).toEqual([true, 1]);
    const store = gameHandlers[12311]!;
    // The session closes without an answer, so the choice is lost on its way. The real handler
    // returns before the reconnect, so that the choice can be stored after it.
    gameHandlers[12311] = ({ player }) => player.session?.close();
    await press('panel/btn_plus');
    gameHandlers[12311] = store;
    await reconnect(game);
    await game.advance(1500);
    expect([game.sees('-10'), GameService.copy.dungeonsInfo?.beishu]).toEqual([true, 2]);
    await press('panel/btn_minus');
  });

  test('the last stage begins the second cycle, in which every stage is cleared and every multiplier open', async () => {
    // With 49 stages cleared only the fifth of chapter 10 is left. It is played to its end,
    // through portal and settlement, so that the second cycle comes about in the regular way.
    await put('dungeonEntry.cleared', 49);
    await game.play(() => enterDungeon({ chapter: 10, stage: 5, floor: 2 }));
    await put('dungeon.clear');
    await game.play(async () => {
      await enterPortal();
      await leaveSettlement();
    });
    expect(GameService.copy.dungeonsInfo).toMatchObject({ dxc_highest_zhoumu: 2, dxc_highest_zhangjie: 10 });
    await game.open('dungeons');
    expect([game.sees('10'), chosenStage(), game.find('panel/btn_gq5/done')?.visible]).toEqual([true, 5, true]);
    for (let taps = 0; taps < 3; taps++) await press('panel/btn_plus');
    expect([game.sees('-25'), game.find('panel/btn_start')?.grayed]).toEqual([true, false]);
    await put('dungeonEntry.cleared', 32);
  });

  test('the choice is restored after the line-up, and forgotten on closing', async () => {
    // The multiplier is a place in a row, not a factor: place 3 costs 15, but place 4 costs 25.
    Object.assign(GConst.dxcTempData, { zhangjie: 4, guanqia: 5, beishu: 4 });
    await game.open('dungeons');
    expect([game.sees('04'), chosenStage(), game.sees('-25')]).toEqual([true, 5, true]);
    await press('panel/btn_close');
    expect(GConst.dxcTempData).toEqual({ zhangjie: -1, guanqia: -1, beishu: -1 });
  });

  test('too little stamina leads to the stamina panel', async () => {
    await game.open('dungeons');
    // Two stamina are less than the 5 that the lowest multiplier costs.
    await put('player.has', { dxc_tili: 2 });
    const panel = vi.spyOn(moduleLoader(), 'openTiliPanel').mockReturnValue();
    await press('panel/btn_start');
    expect([panel.mock.calls.length, game.sees('07')]).toEqual([1, false]);
    use('tipBase_blurMsg').I.viewMain();
    await put('player.has', { dxc_tili: 90 });
  });
});

describe('the loading screen', () => {
  const isShown = () => !!game.find('DxcLoading');

  test('follows the line-up, holds the run while it shows, then hands over to the HUD', async () => {
    await game.tap('NewMainCity/bglist/com_function/btn_dxc');
    await game.until(() => game.sees('07'), 'the dungeon window is filled');
    await game.advance(700);
    await press('map/btn4');
    await press('panel/btn_start');
    await game.until(() => game.find('PrepareForBattleWindow'), 'the line-up opens');
    await game.advance(1500);
    await game.tap('PrepareForBattleWindow/n0/n3');
    await game.until(isShown, 'the loading screen shows');
    await game.advance(1500);
    // While the screen shows, the loading flag is up, the map flag is down and there is no HUD.
    // The next check expects all of this reversed.
    expect([isShown(), GConst.IS_LOADING, GConst.CC_1423_FLAG, hud()]).toEqual([true, true, false, null]);
    await game.until(() => hud()?.isShowing && GConst.CC_1423_FLAG, 'the HUD shows over a running map');
    expect([isShown(), GConst.IS_LOADING, game.sees('沉睡湖底一层')]).toEqual([false, false, true]);
    await game.play(goHome);
  });

  test('waits for a novice map with toasts, and its poll and callback end with it', async () => {
    const story = use('MapStoryManager');
    const handOver = vi.spyOn(use('DxcLoading'), 'checkXinshou').mockReturnValue();
    const toast = vi.spyOn(SystemAlert, 'showTip');
    const waits = () => toast.mock.calls.filter(([text]) => text === '等待地图信息中').length;
    vi.spyOn(WebParamInfo, 'VERTYPE_XINSHOU', 'get').mockReturnValue(1);
    const isKnown = vi.spyOn(story, 'mapInfoInit', 'get').mockReturnValue(false);
    vi.spyOn(story, 'isAct_live').mockReturnValue(true);
    const save = vi.spyOn(story.I, 'updateSet').mockReturnValue(true);
    const preUI = vi.spyOn(story, 'preUI');
    await game.open('dxcLoading');
    const counts: number[] = [];
    // The checks fall at 5.8, 7, 11.8 and 13.2 seconds. The counts 0, 1, 1, 2 thus pin the toasts
    // to a gap of about six seconds.
    for (const ms of [5800, 1200, 4800, 1400]) {
      await game.advance(ms);
      counts.push(waits());
    }
    expect(counts).toEqual([0, 1, 1, 2]);

    isKnown.mockReturnValue(true);
    await game.advance(3000);
    game.find<DxcLoading>('DxcLoading')!.closeWindow();
    // The stub kept the callback, which is now run by hand after the window has closed, like a
    // late answer. It must not start preUI any more, and the single save shows that polling
    // stopped.
    const [callback, owner] = save.mock.calls[0]!;
    callback!.call(owner);
    expect([save.mock.calls.length, preUI.mock.calls.length, handOver.mock.calls.length]).toEqual([1, 0, 1]);
  });

  test('in the tutorial campaign it stays until an opening plot arrives', async () => {
    vi.spyOn(use('DxcLoading'), 'checkXinshou').mockReturnValue();
    vi.spyOn(use('ZYEvent'), 'IS_XINSHOU', 'get').mockReturnValue(true);
    vi.spyOn(GameService.myDetail.myDetail, 'zhanyi_juben2_id', 'get').mockReturnValue(1000);
    await game.open('dxcLoading');
    // The value is the same in both messages and only the type differs: type 1 leaves the screen
    // up even after six seconds, type 0 closes it at once.
    await put('dungeonHud.tell', 12392, { type: 1, value: 1001 });
    await game.advance(6000);
    expect(isShown()).toBe(true);
    await put('dungeonHud.tell', 12392, { type: 0, value: 1001 });
    expect(isShown()).toBe(false);
  });

  test('a lost plot restarts the client, once', async () => {
    vi.spyOn(use('ZYEvent'), 'IS_XINSHOU', 'get').mockReturnValue(true);
    vi.spyOn(GameService.myDetail.myDetail, 'zhanyi_juben2_id', 'get').mockReturnValue(1000);
    vi.spyOn(use('DxcLoading'), 'checkXinshou').mockReturnValue();
    const restart = vi.spyOn(OtherUtil, 'restartMiniProgram').mockReturnValue();
    const restarts: number[] = [];
    for (let start = 0; start < 2; start++) {
      // The version type reads 0 while the screen opens and 1 when the empty plot message arrives.
      const version = vi.spyOn(WebParamInfo, 'VERTYPE_XINSHOU', 'get').mockReturnValue(0);
      GameService.zhanyi.parseData(12392, 1, null as never);
      await game.open('dxcLoading');
      version.mockReturnValue(1);
      GameService.zhanyi.parseData(12392, 1, null as never);
      await game.advance(2100);
      // The spy's calls add up over both rounds, so 1 and 1 mean that the second start caused no
      // further restart.
      restarts.push(restart.mock.calls.length);
      game.find<DxcLoading>('DxcLoading')!.closeWindow();
    }
    expect(restarts).toEqual([1, 1]);
  });

  test.each([
    [2000, 6000],
    [1000, 16_000],
  ])(
    'at plot %i it closes within %i ms though the progress of the campaign never comes',
    async (plot, ms) => {
      vi.spyOn(use('DxcLoading'), 'checkXinshou').mockReturnValue();
      vi.spyOn(GameService.myDetail.myDetail, 'zhanyi_juben2_id', 'get').mockReturnValue(plot);
      // Progress stays null throughout, so the screen can only close by giving up the wait, within
      // the time of each row.
      vi.spyOn(GameService.zhanyi, 'getProgress').mockReturnValue(null);
      await game.open('dxcLoading');
      await game.until(() => !isShown(), 'it closes', ms);
    },
    60_000,
  );
});
