/*
 * Drives the campaign plot player and the dungeon plot window through one game that is started
 * once and shared by all tests. Most tests feed rows of their own through a spied table, tap
 * controls by their path, move the game's time on, and then compare what is seen, which requests
 * went out and which global flags are left. The hook after each test restores the spies, closes
 * the windows, goes home from a map and demands that no error was logged, so a test that provokes
 * errors has to empty the list itself.
 */
import { Color } from 'pixi.js';
import { afterAll, afterEach, beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { gameHandlers } from '#server/api';
import { dungeonPlots } from '#server/handlers/story/campaign';
import { startGame, type TestGame } from '#test/kit';
import { enterCampaign, followPlot, isInPlot, plotWindow, shows } from '#test/kit/campaign';
import { enterDungeon } from '#test/kit/dungeon';
import { enterWithHud, goHome, hud } from '#test/kit/dungeonHud';
import { pushStick, releaseStick } from '#test/kit/joystick';
import { reconnect } from '#test/kit/reconnect';
import { watch } from '#test/kit/requests';
import { given, touch } from '#test/kit/scenes';
import { reachable } from '#test/kit/screen';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PlotLineRow } from '@/config/tables/copyRows';
import type { CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { GConst } from '@/core/const/GConst';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { GEvent } from '@/core/events/GEvent';
import { MapUtil } from '@/core/geometry/MapUtil';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import type { UILoader } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { cover, isCovered } from '@/ui/windows/cover';
import { CameraPan } from '../campaign/CameraPan';
import { npcFigure } from '../campaign/plot/NewZhanyiNpc';
import { ZYEvent } from '../ZYEvent';
import type { StageView } from './views';

/**
 * Milliseconds allowed for a test of either group and for the cleanup, which may have to travel
 * home first.
 */
const SLOW = 90_000;
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(async () => {
  vi.restoreAllMocks();
  // The tests by sex write to the shared player, and restoring the spies doesn't undo that.
  player().sex = 1;
  moduleLoader().hideCreatRole();
  moduleLoader().hideZhanyi();
  moduleLoader().closeAllWindow();
  if (hud()) await game.play(goHome);
  // `splice(0)` empties the list as it is compared, so the errors of one test can't fail the next
  // one too. Errors from closing the windows and going home count as well.
  expect(game.errors.splice(0)).toEqual([]);
}, SLOW);
afterAll(() => game.stop());

const put = <T>(state: string, ...args: unknown[]) => game.play(() => given<T>(state, ...args));
const isOpen = (slot: string) => moduleLoader().held.isShowing(slot);

const player = () => GameService.myDetail.myDetail;
const part = <K extends keyof StageView & `m_${string}`>(window: string, name: K) =>
  game.find(`${window}/${name}`) as StageView[K];

/** The pictures in the five portrait slots; a mirrored one has a minus, a dimmed one brackets. */
const portraits = (window: string): string[] =>
  (['m_a1', 'm_a2', 'm_a3', 'm_a4', 'm_a5'] as const).map((name) => {
    const slot = part(window, name);
    // Takes the bare file name out of the address. A visible slot with `lh_3.png`, scale -1 and a
    // tint other than white reads `(-lh_3)`; a hidden slot reads as an empty text whatever it
    // holds.
    const picture = `${slot.scale.x < 0 ? '-' : ''}${/(\w+)\.png/.exec(slot.m_n0.url ?? '')?.[1]}`;
    if (!slot.visible) return '';
    return new Color(slot.m_n0.color).toHex() === '#ffffff' ? picture : `(${picture})`;
  });

/** One row in both variants of the sexes; the second slot is mirrored and dimmed. */
const STAGED = {
  name: 'X',
  text: '1|his',
  text01: '1|hers',
  picture: 'lh_1|lh_3',
  picture01: 'lh_2|lh_3',
  coordinate: 'a1;z1|a4;z4',
  state: '1|dim',
  turn: '0|1',
  computerGraphics: 'cg_city;0',
  computerGraphics01: 'cg_fall;200',
};
/**
 * The alpha is what is left after the fade: `cg_city;0` has no fade and stays at 1, `cg_fall;200`
 * has gone down to 0 once 200 ms are over. A check must therefore wait longer than that.
 */
type Variant = [sex: number, words: string, hero: string, cg: string, alpha: number];
const BY_SEX: Variant[] = [
  [1, 'his', 'lh_1', 'cg_city.jpg', 1],
  [0, 'hers', 'lh_2', 'cg_fall.jpg', 0],
];

function expectStaged(window: string, [, words, hero, cg, alpha]: Variant): void {
  expect([game.sees(words), part(window, 'm_txt_name').text]).toEqual([true, player().name]);
  // State `1` of slot a1 is a number and only lights the slot, while `dim` of a4 is played as a
  // transition of that slot. Turn `1` mirrors a4 by a scale of -1.
  expect(portraits(window)).toEqual([hero, '', '', '(-lh_3)', '']);
  expect([part(window, 'm_cg').url, part(window, 'm_cg').alpha]).toEqual([expect.stringContaining(cg), alpha]);
}

/**
 * The default wait is longer than the 200 ms within which a second tap is refused, so presses in a
 * row all count as separate taps.
 */
async function press(path: string, wait = 300): Promise<void> {
  await game.tap(path);
  await game.advance(wait);
}

/** Plays rows of the test's own, from id 9001 on. */
async function playRows(...rows: Partial<CampaignPlotRow>[]): Promise<void> {
  // Chains the rows: two of them become 9001 with next 9002, and 9002 with next -1, which ends the
  // plot. The row is spread last, so a test can override `next` or `id`.
  const table = rows.map((row, i) => [9001 + i, { id: 9001 + i, next: i + 1 < rows.length ? 9002 + i : -1, ...row }]);
  vi.spyOn(LocalConfig.mZhanYi, 'getZhanYiJuBen2').mockReturnValue(Object.fromEntries(table));
  openModule('juqing_zhanyi', 9001);
  // Taps would find no window while the module still loads, so the wait for the loader comes
  // before the short advance.
  await game.until(() => !moduleLoader().curLoading(), 'the plot is loaded');
  await game.advance(100);
}

describe('the campaign plot player', { timeout: SLOW }, () => {
  test('the opening plot leads to the naming, also when its files fail at first, and row 1020 closes it', async () => {
    // `res.fetch` is swapped by hand and not by a spy, so the cleanup doesn't bring it back; the
    // test has to do that before it asks for the retry.
    const { fetch } = res;
    res.fetch = (address, ...rest) =>
      address.includes('ui/chuangjiao') ? Promise.reject(new Error('status 404')) : fetch(address, ...rest);
    ZYEvent.IS_XINSHOU = true;
    await game.open('juqing_zhanyi', 1001);
    await game.play(() => followPlot(() => game.find('AlertTip/"重试"')));
    ZYEvent.IS_XINSHOU = false;
    res.fetch = fetch;
    // The refused files have been logged as errors. They are expected here and would otherwise
    // fail the check after the test.
    game.errors.length = 0;
    await press('AlertTip/"重试"');
    await game.until(() => isOpen('NewCreatRoleWin'), 'the naming opens');
    expect(isInPlot()).toBe(true);
    const sent = watch();
    // Row 1020 is triggered while the naming is open. It must be reported and end the plot, with
    // both global flags lowered.
    GEvent.event.notifyEvent(ZYEvent.TRIGGER_PLOT, 1020);
    expect([isInPlot(), GConst.IS_JUQING, GConst.ZHANYI_FLAG]).toEqual([false, false, false]);
    expect(sent(12396)).toEqual([{ id: 1020, type: 0 }]);
  });

  test('the first tap completes a line, a hasty second one is ignored, and the next goes on', async () => {
    await playRows({ text: '5000|first line' }, { text: '100|second' });
    // The time of 5000 keeps the first line typing while both taps come. The second follows
    // without an advance and falls into the 200 ms gap; after 300 ms the third one counts.
    await game.tap('ZhanYiPlot/btn_click');
    await game.tap('ZhanYiPlot/btn_click');
    await game.advance(300);
    expect(game.sees('first line')).toBe(true);
    await press('ZhanYiPlot/btn_click');
    expect(game.sees('second')).toBe(true);
  });

  test('choices follow each other, and one that is left alone takes its first answer', async () => {
    await playRows({ talk: 'a;9003|b;9002' }, { talk: 'c;9003|d;-1' }, { text: '1|third' });
    // The second answer leads from 9001 to 9002, whose own choice then counts down. After 29 s the
    // notice shows one second left, so the whole wait is 30 s.
    await press('ZhanYiTalk/list/#1', 29_000);
    expect(shows('（1秒后')).toBe(true);
    // The countdown runs out and takes `c`, which leads to 9003. Had it taken `d`, the -1 would
    // have closed the plot without the third line.
    await game.advance(1500);
    expect([game.sees('third'), game.find('ZhanYiTalk')]).toEqual([true, null]);
  });

  test('a question can be answered while it is typed, and is reported first', async () => {
    const sent = watch();
    const talk = 'a;9003|b;9003';
    // Both answers of 9001 lead to 9003, so the empty row 9002 is passed over and must not appear
    // among the reports.
    await playRows({ text: '2000|first question', talk }, {}, { text: '1|second question', talk });
    await press('ZhanYiTalk/list/#1');
    // 9001 is reported as soon as it is answered, before 9003 has been. The second question joins
    // the list only after its own answer.
    expect(sent(12396)).toMatchObject([{ id: 9001 }]);
    await game.advance(500);
    expect([game.sees('second question'), !!game.find('ZhanYiTalk/"a"')]).toEqual([true, true]);
    await press('ZhanYiTalk/list/#0');
    expect(sent(12396)).toMatchObject([{ id: 9001 }, { id: 9003 }]);
  });

  test('the hand asks to be taken, and takes the plot on after 5 s; another button waits', async () => {
    await playRows({ openui: 'btn_next', text: '1|hand' }, { openui: 'other' }, { text: '1|after' });
    // A tap beside the hand doesn't move the plot on, it only brings up the request to take it.
    await game.play(() => touch({ x: 60, y: 60 }));
    expect(shows('握住亚里亚的手')).toBe(true);
    // 12 s are more than twice the 5 s of the hand. The first row has gone by then, but the row
    // with `other` still stands, which shows that it has no such time limit.
    await game.advance(12_000);
    expect([game.sees('hand'), game.sees('after')]).toEqual([false, false]);
    await press('ZhanYiPlot/btn_next');
    expect(game.sees('after')).toBe(true);
  });

  test('rows that are done at once are reported once each, and a plot of such rows closes', async () => {
    const sent = watch();
    // Nothing in these rows needs time: the people are taken away or shown at once, and `none` is
    // not a transition of the window. The plot must run through both without a tap.
    await playRows({ npc_shanchu: 'a|b', npc_xianshi: 'c' }, { npc_xianshi: 'd', show: 'none' });
    // Each name between the bars is sent as a request of its own, in the order of the cell and of
    // the rows.
    expect([sent(12395), sent(12397)]).toEqual([
      [{ bl: 'a' }, { bl: 'b' }],
      [{ bl: 'c' }, { bl: 'd' }],
    ]);
    expect(sent(12396)).toMatchObject([{ id: 9001 }, { id: 9002 }]);
    expect([isInPlot(), GConst.IS_JUQING, plotWindow()!.isShowing]).toEqual([false, false, false]);
  });

  test('neither a repeated portrait, empty words nor a lost answer holds the plot up', async () => {
    const longgu = '80099;0;click_1;1';
    // The request to move is swallowed, so no answer ever comes for `nobody`. The plot has to go
    // on by itself within the 9.5 s allowed below.
    vi.spyOn(GameService.zhanyi, 'req12394').mockImplementation(() => {});
    await playRows({ longgu }, { longgu }, { npc_move: 'nobody;1;1' }, { text: '500|' }, { text: 'no bar' });
    // The bar without words makes an empty line, which is complete at once and shows the continue
    // mark. The typewriter would never report its end.
    await game.until(() => game.find('ZhanYiPlot/n6')!.visible, 'the empty line is complete', 9500);
    await press('ZhanYiPlot/btn_click', 1500);
    // Row 9005 has no bar, so `timedWords` gives null and the toast names the row.
    expect(shows('检查文本格式====>9005')).toBe(true);
  });

  test('a reward in the first row shows above the plot, and a guide that was seen skips its row', async () => {
    // A 1 marks guide 7 as seen, so row 9002 is passed over together with its text, and closing
    // the reward leads straight to the last row.
    GameService.copy.initGuide = { list: { 7: 1 } };
    await playRows({ reward: '210001;5' }, { yindao: 7, text: '1|skipped' }, { text: '1|last' });
    // The plot window is hidden, not closed, while the reward is up; it has to come back when the
    // list is hidden.
    expect([isOpen('GetItemList'), plotWindow()!.visible]).toEqual([true, false]);
    moduleLoader().held.get('GetItemList')!.hideTip();
    await game.advance(300);
    expect(game.sees('last')).toBe(true);
  });

  test.each(BY_SEX)('a row is staged for sex %i, and the next row keeps only what it repeats', async (...variant) => {
    // Assigns the first element of the variant, the sex, to the player through destructuring.
    [player().sex] = variant;
    await playRows(STAGED, {
      name: '0',
      text: '1|on',
      text01: '1|on',
      picture: 'lh_3',
      picture01: 'lh_3',
      coordinate: 'a4;z4',
    });
    // Outlasts the 200 ms fade of the second variant's picture, so that its alpha has reached 0.
    await game.advance(400);
    expectStaged('ZhanYiPlot', variant);
    await press('ZhanYiPlot/btn_click');
    // `lh_3` stays in a4, so the slot isn't lit anew and keeps its dimming, as the row gives no
    // state. The missing turn sets the scale back to 1, and a1 is emptied because the row doesn't
    // name it.
    expect(portraits('ZhanYiPlot')).toEqual(['', '', '', '(lh_3)', '']);
    // The row has no full-screen picture, and the speaker `0` counts as none, so the line under
    // the name is hidden too.
    expect([part('ZhanYiPlot', 'm_cg').visible, part('ZhanYiPlot', 'm_n34').visible]).toEqual([false, false]);
  });

  test('taps wait for a transition', async () => {
    await playRows({ show: 't0', text: '1|first' }, { text: '1|second' });
    // This tap comes while `t0` runs and must be lost, not kept for later: after 800 ms the first
    // line still stands, and only a fresh tap moves on.
    await press('ZhanYiPlot/btn_click', 800);
    expect(game.sees('first')).toBe(true);
    await press('ZhanYiPlot/btn_click');
    expect(game.sees('second')).toBe(true);
  });

  test.each<[string, Partial<CampaignPlotRow>[], string[]]>([
    ['a row', [{ yindao: 107, text: '1|never' }], ['GuideWin']],
    ['a row that lets the player walk', [{ yindao: 107, allowgo: 1 }], ['GuideWin']],
    ['a reward', [{ reward: '190002;1' }], ['GetItemList', 'GuideWin']],
  ])('the due guide of %s takes the plot on by exactly one row', async (_name, rows, covers) => {
    // Guides with a 0 have not been seen yet and are due, unlike the 1 in the test above.
    GameService.copy.initGuide = { list: { 105: 0, 107: 0 } };
    await playRows(...rows, { text: '1|after' }, { text: '1|too far' });
    // `cover` is here the slot name of a window and hides the imported function of that name
    // inside the loop. A reward brings two windows, one after the other, and each has to hide the
    // plot while it is open.
    for (const cover of covers) {
      await game.advance(2500);
      expect([isOpen(cover), plotWindow()!.visible]).toEqual([true, false]);
      await game.play(() => touch({ x: 60, y: 360 }));
    }
    await game.advance(600);
    // Closing the guide must not advance the plot twice, for instance once for the guide and once
    // for the row; `too far` would then be on the screen instead of `after`.
    expect([game.sees('after'), isOpen('GuideWin')]).toEqual([true, false]);
  });

  test('a plot without a row says so and closes', async () => {
    // No row has the id 0, so the player must close itself and lower the flag that it had raised.
    openModule('juqing_zhanyi', 0);
    await game.until(() => shows('传入非法剧情'), 'the toast shows');
    expect([isInPlot(), GConst.IS_JUQING]).toEqual([false, false]);
  });

  test('on the map, rows move the camera and the people, and let the player walk', async () => {
    await game.play(() => enterCampaign());
    const sent = watch();
    // Turns the camera's point into map coordinates, in which the expected places are given.
    const camera = () => MapUtil.toLogic(CameraPan.I.point);
    await playRows(
      { npc_bangding: 'daixi', text: '1|stays' },
      { npc_bangding: 'yuwen', npc_time: 1 },
      { npc_move: 'nobody;1;1|bulunuo;110;140', allowgo: 1, text: '1|unseen' },
      { text: '1|arrived' },
    );
    await game.advance(3500);
    expect([camera(), part('ZhanYiPlot', 'm_zhezhao1').alpha]).toMatchObject([{ x: 190, y: 54 }, 0]);
    await game.tap('ZhanYiPlot/btn_click');
    await game.until(() => camera().x === 396, 'the camera is at the place of the absent lord');
    await game.until(() => !plotWindow()!.visible, 'the player may walk');
    // Once the player may walk, the camera pan is back at 0 and the HUD is visible. `nobody` has
    // no figure that could walk and is reported at once, while `bulunuo` is still on the way.
    expect([CameraPan.I.point.x, hud()!.visible, sent(12394)]).toEqual([0, true, [{ bl: 'nobody', x: 1, y: 1 }]]);
    const { x } = GameSceneManager.getPlayer()!;
    // The player must really be able to move while the row waits, so the stick is pushed before
    // the arrival is awaited.
    pushStick(2);
    await game.advance(300);
    releaseStick();
    expect(GameSceneManager.getPlayer()!.x).toBeGreaterThan(x);
    await game.until(() => game.sees('arrived'), 'both have arrived');
    // The second report is the arrival of `bulunuo`. The HUD is hidden again because the next row
    // speaks.
    expect([sent(12394).length, hud()!.visible]).toEqual([2, false]);
    expect(npcFigure('bulunuo')!.logicPoint).toMatchObject({ x: 110, y: 140 });
  });

  test.each(['btn_next', 'other'])(
    'a row that lets the player walk goes on without a tap on its "%s"',
    async (openui) => {
      await playRows({ allowgo: 1, openui }, { text: '1|after' });
      // Neither kind of button is tapped. With the 100 ms of `playRows` the row still stands after
      // 4.1 s and has gone on by 5.6 s.
      await game.advance(4000);
      expect(game.sees('after')).toBe(false);
      await game.advance(1500);
      expect(game.sees('after')).toBe(true);
    },
  );

  test('a reward that is taken while the connection is down is paid once', async () => {
    await game.play(() => enterCampaign([]));
    await game.play(() => followPlot(() => isOpen('GetItemList')));
    // Read before the reward is taken, so that the difference at the end holds every payment. The
    // same reward paid twice would give 4000.
    const gold = Number(player().gold);
    await reconnect(game, 'test', () => game.play(() => followPlot(() => shows('我去把人带回来'))));
    await reconnect(game);
    await game.play(() => followPlot());
    expect(Number(player().gold) - gold).toBe(2000);
  });
});

describe('the dungeon plot window', { timeout: SLOW }, () => {
  const isShown = () => !!game.find('JuqingWindow');

  /** Plays lines of the test's own as the first plot. */
  async function playLines(...lines: Partial<PlotLineRow>[]): Promise<void> {
    // The chain works as in `playRows`, but from 101 on, where plot 1 begins. Without lines the
    // table is empty.
    const table = lines.map((line, i) => [
      101 + i,
      { id: 101 + i, next: i + 1 < lines.length ? 102 + i : -1, ...line },
    ]);
    // `plotData2` is a getter, so the spy needs `get` to replace what it returns.
    vi.spyOn(LocalConfig.mCopy, 'plotData2', 'get').mockReturnValue(Object.fromEntries(table));
    openModule('juqing', 1);
    await game.until(() => !moduleLoader().curLoading(), 'the plot is loaded');
    await game.advance(500);
  }

  /** The sounds asked for, and a way to let the latest one of a name end. */
  function listen() {
    // The stub plays nothing, so no clip ends until a test says so. Sounds that don't start with
    // `test` belong to the game itself and are left out.
    const play = vi.spyOn(use('GameSoundManager').I, 'playSND').mockReturnValue();
    const calls = () => play.mock.calls.filter(([id]) => id.startsWith('test'));
    return {
      heard: () => calls().map(([id]) => id),
      // The fifth argument of `playSND` is the callback that `LineVoice` passes to start its next
      // clip. Calling it stands for the end of the sound.
      end: (clip: string) => calls().findLast(([id]) => id === clip)![4]!(),
    };
  }

  test.each(BY_SEX)('a line is staged for sex %i', async (...variant) => {
    [player().sex] = variant;
    await playLines(STAGED);
    expectStaged('JuqingWindow', variant);
  });

  test('auto-play waits for the last clip of a voice, and not for a line of pictures', async () => {
    const { heard, end } = listen();
    await playLines(
      { text: '1|spoken', sound: 'test1|test2', bgm: 'testMusic' },
      { computerGraphics: 'cg_city;0' },
      {},
    );
    await press('JuqingWindow/btn_play', 1500);
    // The end of the first clip only starts the second, so another 1.5 s of auto-play must not
    // leave the line. `test2` comes after the music in the list because it is asked for last.
    end('test1');
    await game.advance(1500);
    expect([heard(), game.sees('spoken')]).toEqual([['test1', 'testMusic', 'test2'], true]);
    end('test2');
    await game.advance(4000);
    expect([game.sees('spoken'), part('JuqingWindow', 'm_cg').visible]).toEqual([false, true]);
  });

  test('a tap silences the voice and ends auto-play, and the late end of its clip moves nothing', async () => {
    const { heard, end } = listen();
    await playLines({ text: '1|first', sound: 'test1|test2' }, { text: '1|second', sound: 'test3|test4' }, {});
    await press('JuqingWindow/btn_play');
    await press('JuqingWindow/btn_click');
    // The callback belongs to the line that the tap has left. `LineVoice` has another array of
    // clips by now and ignores it, so `test2` is never asked for.
    end('test1');
    expect([heard(), game.sees('second')]).toEqual([['test1', 'test3'], true]);
    expect(part('JuqingWindow', 'm_btn_play').selected).toBe(false);
  });

  test('the notice of a lost connection lies over the story, whole though no file can be had any more', async () => {
    await playLines({ text: '1|first' }, {});
    const restart = vi.spyOn(UrlManager, 'refreshGame').mockReturnValue();
    // From here on every file fails to load. What the notice shows must therefore be in the cache
    // already, which the checks with `getRes` prove.
    vi.spyOn(res, 'fetch').mockRejectedValue(new Error('offline'));
    // The next screen was on its way.
    cover(() => false);
    GameEventDispatcher.notify(GameEvent.SOCKET_CLOSE, GameEvent.TYPE_2_SERVER_CLOSE);
    await game.advance(500);
    // A cover left from a screen change would lie over the notice, so the closed socket has to
    // remove it.
    expect(isCovered()).toBe(false);
    expect(res.getRes((game.find('ReconnectTip/n19') as UILoader).url)).not.toBeNull();
    // Without its ground the connecting notice mingles with the toasts that it lies on.
    expect(res.getRes(UrlManager.getMView_Skin('common', 'mwrq_xx_2.png'))).not.toBeNull();
    await game.tap('ReconnectTip/btn_close');
    expect(restart).toHaveBeenCalledOnce();
    // The cleanup after the tests doesn't hide this notice, so it is done here.
    moduleLoader().hideConnetTip();
  });

  test('a missing slot is reported, and the buttons give way to a notch, as far from the edge of a longer screen', async () => {
    vi.spyOn(GConst, 'iconOffset').mockReturnValue(true);
    const showOn = (mode: string, width: number) => {
      Object.assign(stage, { mode });
      stage.resize(width, 720);
    };
    // Registered before the stage is changed, so the size and mode return even when a check below
    // fails.
    onTestFinished(() => showOn('showAll', 1280));
    showOn('fixedNarrow', 1600);
    await playLines({ picture: 'lh_1|lh_3', coordinate: 'a9;z1|a2;z2' });
    // a9 is no slot and is reported by name. The second picture still goes to a2, because pictures
    // and places are matched by their position in the cells.
    expect([shows('丢失剧情- 0 -  m_a9'), portraits('JuqingWindow')[1]]).toEqual([true, 'lh_3']);
    expect([part('JuqingWindow', 'm_btn_play').x, part('JuqingWindow', 'm_btn_skip').x]).toEqual([1245, 1345]);
  });

  test('a transition that the window lacks has ended at once', async () => {
    // `SceneLine.play` returns false for an unknown name and never calls `onEnd`, so a window that
    // waited for it would hang. The first line has to pass without a tap.
    await playLines({ show: 'none' }, { show: 'none', text: '1|words' }, {});
    expect(game.sees('words')).toBe(true);
  });

  test("on the tutorial's map a reward is reported as a campaign row", async () => {
    const sent = watch();
    await playLines({ reward: '210001;5' }, { text: '1|after' });
    // Only the next read of the map type gives 12; later reads get the real one again.
    vi.spyOn(GameService.scene, 'mapType', 'get').mockReturnValueOnce(12);
    await press('JuqingRewardTip/list/#0');
    await press('ItemTip/btn_close');
    await press('JuqingRewardTip/btn_close');
    // The reward goes out as 12396, the report of a campaign row, and not as the dungeon's 12322.
    expect([sent(12396), sent(12322), game.sees('after')]).toEqual([[{ id: 101, type: 0 }], [], true]);
  });

  test('a plot without lines closes at once, and an unknown one can be skipped; neither is reported', async () => {
    const sent = watch();
    vi.spyOn(LocalConfig.mCopy, 'plotData', 'get').mockReturnValue({ 1: { whole: 0 } } as never);
    await playLines();
    // The pause is the request 1423 with type 1. A plot that closes at once must not send it, or
    // the map would stand still without a plot over it.
    expect([isShown(), sent(1423)]).toEqual([
      false,
      expect.not.arrayContaining([expect.objectContaining({ type: 1 })]),
    ]);
    await game.open('juqing', 99);
    await press('JuqingWindow/btn_click');
    expect(shows('丢失剧情 - 1')).toBe(true);
    await press('JuqingWindow/btn_skip');
    await press('JuqingAbstractTip/btn_qd');
    expect([isShown(), sent(12322)]).toEqual([false, []]);
  });

  test("the loading screen's last picture is gone when a chapter's plot begins to speak", async () => {
    await put('campaign.forgetPlots');
    GameService.copy.req12310(1, 1, 1);
    // `part` only casts what `find` returns, which is null until the window is there, hence the
    // fallback to an empty text.
    const words = () => part('JuqingWindow', 'm_txt_sec')?.text ?? '';
    await game.until(() => words().length > 3, 'the plot speaks');
    expect(isCovered()).toBe(false);
  });

  test("a chapter's plot stops its auto-play at a choice and at a reward, which is paid when claimed", async () => {
    await put('campaign.forgetPlots');
    await game.play(() => enterDungeon({ chapter: 1, stage: 1 }));
    await game.until(() => reachable('JuqingWindow/btn_play'), 'the plot begins');
    const sent = watch();
    // Copies the amount, so that the later reads of `player().gold` can be compared with it.
    const { gold } = player();
    await game.advance(500);
    await press('JuqingWindow/btn_play', 12_000);
    await press('JuqingDuihuaTip/list/#1', 5000);
    // The answer has led to the reward, but showing it pays nothing; the 1000 come with the claim.
    expect(player().gold).toBe(gold);
    await game.tap('JuqingRewardTip/btn_qd');
    await game.advance(100);
    expect([sent(12322), player().gold]).toEqual([[{ id: 105 }], gold + 1000]);
    await game.until(() => !isShown(), 'the plot ends');
    expect([sent(12322), player().gold]).toEqual([[{ id: 105 }, { id: 106, end: 1 }], gold + 1000]);
    await game.advance(500);
    expect([GConst.IS_JUQING, GConst.CC_1423_FLAG, hud()!.visible]).toEqual([false, true, true]);
  });

  test('a question can be answered while it is typed, and no tap passes it over', async () => {
    // Both answers and `next` are -1, so anything that moves the plot on closes the window. That
    // it is still shown after the touch proves that the tap was refused.
    await playLines({ text: '2000|question', talk: 'a;-1|b;-1', next: -1 });
    await game.play(() => touch({ x: 60, y: 60 }));
    await game.advance(600);
    expect(isShown()).toBe(true);
    await press('JuqingDuihuaTip/list/#1', 600);
    expect(isShown()).toBe(false);
  });

  test('a choice can be answered after a lost connection, and the map resumes at the end', async () => {
    await game.play(() => enterWithHud());
    await game.open('juqing', 1);
    await game.advance(500);
    await press('JuqingWindow/btn_play', 12_000);
    await reconnect(game);
    await game.advance(5000);
    // Asks for the state of the map after the reconnect: it must still be paused while the choice
    // is open.
    expect(await put('campaign.isPaused')).toBe(true);
    await press('JuqingDuihuaTip/list/#1', 5000);
    await game.tap('JuqingRewardTip/btn_qd');
    await game.until(() => !isShown(), 'the plot ends');
    await game.advance(500);
    expect([GConst.IS_JUQING, GConst.CC_1423_FLAG, hud()!.visible]).toEqual([false, true, true]);
  });

  test("a chapter's plot outlasts a lost connection; an end that is lost is reported again, and plays nowhere else", async () => {
    await put('campaign.forgetPlots');
    await game.play(() => enterDungeon({ chapter: 2, stage: 1 }));
    await game.until(() => reachable('JuqingWindow/btn_skip'), 'the plot begins');
    await reconnect(game);
    await game.advance(1000);
    await press('JuqingWindow/btn_skip');
    // The skip is confirmed inside the callback of `reconnect`, so its report is lost with the
    // connection and must go out once more for plot 2 to be among the seen ones.
    await reconnect(game, 'test', () => press('JuqingAbstractTip/btn_qd'));
    await game.advance(1000);
    expect([isShown(), [...dungeonPlots(game.player).seen]]).toEqual([false, [2]]);
    await game.play(goHome);
    // An id that was kept would let the plot start again on another map.
    expect(GameService.copy.juqingId).toBe(0);
  });

  test('auto-play and skip show only once the opening transition lets taps through', async () => {
    openModule('juqing', 2);
    await game.until(() => game.find('JuqingWindow'), 'the window opens');
    const alphas = () => [part('JuqingWindow', 'm_btn_play').alpha, part('JuqingWindow', 'm_btn_skip').alpha];
    // The buttons exist from the start but are transparent, and the window takes no touches, so
    // nobody sees a control that can't be used yet.
    expect([game.find('JuqingWindow')!.touchable, alphas()]).toEqual([false, [0, 0]]);
    await game.until(() => game.find('JuqingWindow')!.touchable, 'the transition has ended');
    expect(alphas()).toEqual([1, 1]);
  });

  test('declining the skip plays the line again; skipping reports it', async () => {
    await game.open('juqing', 2);
    const sent = watch();
    await game.advance(500);
    await press('JuqingWindow/btn_skip');
    // Leaves 2 s for the line to be typed from its beginning again before its words are looked
    // for.
    await press('JuqingAbstractTip/btn_close', 2000);
    expect(shows('它们还在挖。')).toBe(true);
    await press('JuqingWindow/btn_skip');
    await press('JuqingAbstractTip/btn_qd');
    // The declined skip must leave no report, so there is one entry. Its `end` is 0, while the
    // chapter's plot that was played to its last line reports 1.
    expect([isShown(), sent(12322)]).toEqual([false, [{ id: 201, end: 0 }]]);
  });

  test('a line that is only a transition goes on, and a missing line closes the window', async () => {
    const sent = watch();
    await playLines({ next: 999, show: 't1' });
    await game.advance(1500);
    expect([isShown(), GConst.IS_JUQING, sent(12322)]).toEqual([false, false, []]);
  });

  test('the dialogue after the first death has two lines and asks for one revival', async () => {
    await game.open('juqing', -1);
    const sent = watch();
    expect(game.find('JuqingWindow/btn_skip')!.visible).toBe(false);
    await press('JuqingWindow/btn_click', 1200);
    expect(shows('这次算我们的')).toBe(true);
    // The next tap follows after 130 ms, inside the 200 ms gap. Together the two must ask for one
    // revival, not two.
    await press('JuqingWindow/btn_click', 130);
    await press('JuqingWindow/btn_click', 600);
    expect([isShown(), sent(12318).length]).toEqual([false, 1]);
  });

  test('the first revival is still free when the line breaks as it is asked for', async () => {
    await game.play(enterWithHud);
    await put('player.has', { first_die: 0, dxc_relife: 0 });
    await put('dungeon.die');
    await game.until(isShown, 'the dialogue opens');
    await game.advance(1500);
    const revive = gameHandlers[12318]!;
    // The server drops the connection instead of answering, so the request arrives but the revival
    // isn't granted. The handler is swapped by hand and has to be put back before the reconnect.
    gameHandlers[12318] = ({ player }) => player.session?.close();
    // Taps until the dialogue has closed, at most four times, so that a window that hangs can't
    // loop forever.
    for (let tap = 0; tap < 4 && isShown(); tap++) await press('JuqingWindow/btn_click', 1200);
    gameHandlers[12318] = revive;
    await reconnect(game);
    await game.until(isShown, 'the dialogue opens again');
    // The dialogue must come back in place of the ordinary revival window, as the first revival
    // hasn't been used up yet.
    expect(isOpen('FuhuoTip')).toBe(false);
    for (let tap = 0; tap < 4 && isShown(); tap++) await press('JuqingWindow/btn_click', 1200);
    await game.until(() => !GameSceneManager.getPlayer()!.isDead, 'the leader stands');
    await game.until(() => Number(player().first_die) === 1, 'it is used up');
  });
});
