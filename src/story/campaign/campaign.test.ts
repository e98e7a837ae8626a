import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { arriveInCampaign, enterCampaign, plotWindow, scrollToTent, touchEvent } from '#test/kit/campaign';
import { enterWithHud, goHome, hud, settled } from '#test/kit/dungeonHud';
import { walkTo } from '#test/kit/joystick';
import { reconnect } from '#test/kit/reconnect';
import { given, touch } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PlotLineRow } from '@/config/tables/copyRows';
import type { CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { ZYEvent } from '../ZYEvent';
import { CameraPan } from './CameraPan';
import { npcFigure } from './plot/NewZhanyiNpc';

const SLOW = 90_000;
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
}, 60_000);
afterEach(async () => {
  vi.restoreAllMocks();
  moduleLoader().hideCreatRole();
  moduleLoader().hideZhanyi();
  moduleLoader().closeAllWindow();
  if (hud()) await game.play(goHome);
  expect(game.errors.splice(0)).toEqual([]);
}, SLOW);
afterAll(() => game.stop());

const put = <T>(state: string, ...args: unknown[]) => game.play(() => given<T>(state, ...args));
const shows = (text: string) => game.texts().some((one) => one.includes(text));
const isOpen = (slot: string) => moduleLoader().held.isShowing(slot);
const isPlaying = () => moduleLoader().isZhanyiing();

async function press(path: string, wait = 300): Promise<void> {
  await game.tap(path);
  await game.advance(wait);
}

/** What the client sends under that id from now on. */
function watch(): (cmd: number) => unknown[] {
  const spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  return (cmd) => spy.mock.calls.filter(([id]) => id === cmd).map(([, , data]) => data);
}

/** Taps through a campaign plot as an impatient player does, taking the first answers. */
async function tapThrough(isOver = () => !isPlaying()): Promise<void> {
  await game.until(isPlaying, 'the plot begins');
  for (let taps = 0; !isOver(); taps++) {
    if (taps > 150) throw new Error(`The plot is stuck at ${game.texts().slice(0, 4)}`);
    if (isOpen('GetItemList')) moduleLoader().held.get('GetItemList')!.hideTip();
    else if (game.find('ZhanYiTalk')) await game.tap('ZhanYiTalk/list/#0');
    else if (plotWindow()!.visible) {
      await game.tap(game.find('ZhanYiPlot/btn_next')?.visible ? 'ZhanYiPlot/btn_next' : 'ZhanYiPlot/btn_click');
    }
    await game.advance(250);
  }
}

/** Plays rows of the test's own, from id 9001 on. */
async function playRows(...rows: Partial<CampaignPlotRow>[]): Promise<void> {
  const table = rows.map((row, i) => [9001 + i, { id: 9001 + i, next: i + 1 < rows.length ? 9002 + i : -1, ...row }]);
  vi.spyOn(LocalConfig.mZhanYi, 'getZhanYiJuBen2').mockReturnValue(Object.fromEntries(table));
  openModule('juqing_zhanyi', 9001);
  await game.until(() => !moduleLoader().curLoading(), 'the plot is loaded');
  await game.advance(100);
}

describe('the campaign plot player', { timeout: SLOW }, () => {
  test('the opening plot leads to the naming, and row 1020 closes it', async () => {
    await game.open('juqing_zhanyi', 1001);
    await tapThrough(() => isOpen('NewCreatRoleWin') || moduleLoader().curLoading() === 'newCreatRole');
    await game.until(() => isOpen('NewCreatRoleWin'), 'the naming opens');
    expect(isPlaying()).toBe(true);
    const sent = watch();
    GEvent.event.notifyEvent(ZYEvent.TRIGGER_PLOT, 1020);
    expect([isPlaying(), GConst.IS_JUQING, GConst.ZHANYI_FLAG]).toEqual([false, false, false]);
    expect(sent(12396)).toEqual([{ id: 1020, type: 0 }]);
  });

  test('the first tap completes a line, a hasty second one is ignored, and the next goes on', async () => {
    await playRows({ text: '5000|first line' }, { text: '100|second' });
    await game.tap('ZhanYiPlot/btn_click');
    await game.tap('ZhanYiPlot/btn_click');
    await game.advance(300);
    expect(game.sees('first line')).toBe(true);
    await press('ZhanYiPlot/btn_click');
    expect(game.sees('second')).toBe(true);
  });

  test('choices follow each other, and one that is left alone takes its first answer', async () => {
    await playRows({ talk: 'a;9003|b;9002' }, { talk: 'c;9003|d;-1' }, { text: '1|third' });
    await press('ZhanYiTalk/list/#1', 29_000);
    expect(shows('（1秒后')).toBe(true);
    await game.advance(1500);
    expect([game.sees('third'), game.find('ZhanYiTalk')]).toEqual([true, null]);
  });

  test('the hand asks to be taken, and takes the plot on after 5 s; another button waits', async () => {
    await playRows({ openui: 'btn_next', text: '1|hand' }, { openui: 'other' }, { text: '1|after' });
    await game.play(() => touch({ x: 60, y: 60 }));
    expect(shows('握住亚里亚的手')).toBe(true);
    await game.advance(12_000);
    expect([game.sees('hand'), game.sees('after')]).toEqual([false, false]);
    await press('ZhanYiPlot/btn_next');
    expect(game.sees('after')).toBe(true);
  });

  test('rows that are done at once are reported once each, and a plot of such rows closes', async () => {
    const sent = watch();
    await playRows({ npc_shanchu: 'a|b', npc_xianshi: 'c' }, { npc_xianshi: 'd', show: 'none' });
    expect([sent(12395), sent(12397)]).toEqual([
      [{ bl: 'a' }, { bl: 'b' }],
      [{ bl: 'c' }, { bl: 'd' }],
    ]);
    expect(sent(12396)).toMatchObject([{ id: 9001 }, { id: 9002 }]);
    expect([isPlaying(), GConst.IS_JUQING, plotWindow()!.isShowing]).toEqual([false, false, false]);
  });

  test('neither a repeated portrait, empty words nor a lost answer holds the plot up', async () => {
    const longgu = '80099;0;click_1;1';
    vi.spyOn(GameService.zhanyi, 'req12394').mockImplementation(() => {});
    await playRows({ longgu }, { longgu }, { npc_move: 'nobody;1;1' }, { text: '500|' }, { text: 'no bar' });
    await game.until(() => game.find('ZhanYiPlot/n6')!.visible, 'the empty line is complete', 9500);
    await press('ZhanYiPlot/btn_click', 1500);
    expect(shows('检查文本格式====>9005')).toBe(true);
  });

  test('a reward in the first row shows above the plot, and a guide that was seen skips its row', async () => {
    vi.spyOn(GameService.copy, 'initGuide', 'get').mockReturnValue({ list: { 7: 1 } });
    await playRows({ reward: '210001;5' }, { yindao: 7, text: '1|skipped' }, { text: '1|last' });
    expect([isOpen('GetItemList'), plotWindow()!.visible]).toEqual([true, false]);
    moduleLoader().held.get('GetItemList')!.hideTip();
    await game.advance(300);
    expect(game.sees('last')).toBe(true);
  });
});

describe('the dungeon plot window', { timeout: SLOW }, () => {
  const isShown = () => !!game.find('JuqingWindow');

  test('auto-play stops at a choice and at a reward, and the end is reported', async () => {
    await game.play(() => enterWithHud());
    await game.open('juqing', 1);
    const sent = watch();
    await game.advance(500);
    await press('JuqingWindow/btn_play', 12_000);
    await press('JuqingDuihuaTip/list/#1', 5000);
    await game.tap('JuqingRewardTip/btn_qd');
    await game.until(() => !isShown(), 'the plot ends');
    expect(sent(12322)).toMatchObject([{ id: 105 }, { id: 106, end: 1 }]);
    await game.advance(500);
    expect([GConst.IS_JUQING, GConst.CC_1423_FLAG, hud()!.visible]).toEqual([false, true, true]);
  });

  test('a choice can be answered after a lost connection, and the map resumes at the end', async () => {
    await game.play(() => enterWithHud());
    await game.open('juqing', 1);
    await game.advance(500);
    await press('JuqingWindow/btn_play', 12_000);
    await reconnect(game);
    await game.advance(5000);
    await press('JuqingDuihuaTip/list/#1', 5000);
    await game.tap('JuqingRewardTip/btn_qd');
    await game.until(() => !isShown(), 'the plot ends');
    await game.advance(500);
    expect([GConst.IS_JUQING, GConst.CC_1423_FLAG, hud()!.visible]).toEqual([false, true, true]);
  });

  test('declining the skip plays the line again; skipping reports it', async () => {
    await game.open('juqing', 2);
    const sent = watch();
    await game.advance(500);
    await press('JuqingWindow/btn_skip');
    await press('JuqingAbstractTip/btn_close', 2000);
    expect(shows('有人学我说话？')).toBe(true);
    await press('JuqingWindow/btn_skip');
    await press('JuqingAbstractTip/btn_qd');
    expect([isShown(), sent(12322)]).toEqual([false, [{ id: 201, end: 0 }]]);
  });

  test('a line that is only a transition goes on, and a missing line closes the window', async () => {
    const lines = { 101: { id: 101, next: 999, show: 't1' } as PlotLineRow };
    vi.spyOn(LocalConfig.mCopy, 'plotData2', 'get').mockReturnValue(lines);
    const sent = watch();
    openModule('juqing', 1);
    await game.until(isShown, 'the plot opens');
    await game.advance(1500);
    expect([isShown(), GConst.IS_JUQING, sent(12322)]).toEqual([false, false, []]);
  });

  test('the dialogue after the first death has two lines and asks for one revival', async () => {
    await game.open('juqing', -1);
    const sent = watch();
    expect(game.find('JuqingWindow/btn_skip')!.visible).toBe(false);
    await press('JuqingWindow/btn_click', 1200);
    expect(shows('换身装备再去')).toBe(true);
    await press('JuqingWindow/btn_click', 130);
    await press('JuqingWindow/btn_click', 600);
    expect([isShown(), sent(12318).length]).toEqual([false, 1]);
  });
});

describe('the campaign', { timeout: SLOW }, () => {
  test('events block their cells, open again only after a while, and the altar gives two blessings', async () => {
    await game.play(() => enterCampaign());
    await put('campaign.calm');
    const sent = watch();
    expect(VtyAstar.isBlock_xy(207, 135)).toBe(true);
    await game.play(() => touchEvent(203));
    await press('ZhanyiEventTip/btn_close', 500);
    GameSceneManager.I.resetToCenter(207 * 8, 135 * 8);
    expect(isOpen('ZhanyiEventTip')).toBe(false);
    await game.advance(3000);
    await game.play(() => touchEvent(203));
    await press('ZhanyiEventTip/btn_2', 3000);
    expect([sent(12393), VtyAstar.isBlock_xy(207, 135)]).toEqual([[{ id: 203, arg2: 1 }], false]);
    await game.play(() => touchEvent(204, 'DungeonsJitanTip'));
    for (const card of [0, 2]) {
      await game.advance(1500);
      await press(`DungeonsJitanTip/list/#${card}`);
      await press(`DungeonsJitanTip/list/#${card}/btn_pick`);
    }
    expect(GameService.zhanyi.getProgress()![2]).toEqual({ boss: 0, baoxiang: 1, shijian: 1 });
    await put('campaign.tell', 12393, { id: 0, list: {} });
    expect(VtyAstar.isBlock_xy(326, 80)).toBe(false);
  });

  test('an altar without a use left opens nothing and is released', async () => {
    await game.play(() => enterCampaign());
    await put('campaign.calm');
    await put('campaign.tell', 12393, { id: 0, list: { 204: 204 }, jitan_cishu: 2 });
    const released = vi.spyOn(GameSceneManager.I.zhanyiPortalCtrl, 'delayRemoveAutoOpen');
    const cell = await put<{ x: number; y: number }>('campaign.near', 204);
    await game.play(() => walkTo(cell, () => released.mock.calls.length));
    expect([released.mock.calls.length, isOpen('DungeonsJitanTip')]).toEqual([1, false]);
  });

  test('a plot waits for a picture guide, and goes with the map', async () => {
    await game.play(() => enterCampaign());
    GConst.IS_YINDAO = true;
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    await game.advance(1000);
    expect(isPlaying()).toBe(false);
    GConst.IS_YINDAO = false;
    await game.until(isPlaying, 'the plot begins');
    await game.play(goHome);
    expect([isPlaying(), GConst.IS_JUQING, ZYEvent.zy_plotState]).toEqual([false, false, {}]);
  });

  test('a plot that waits for a guide is dropped with its map', async () => {
    await game.play(() => enterCampaign());
    GConst.IS_YINDAO = true;
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    await game.play(goHome);
    GConst.IS_YINDAO = false;
    await game.advance(1000);
    expect(isPlaying()).toBe(false);
  });

  test('a plot that is refused leaves the HUD and does not lock out the next one', async () => {
    await game.play(() => enterCampaign());
    WebParamInfo.set_VERTYPE_XINSHOU(1);
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    await game.advance(500);
    WebParamInfo.set_VERTYPE_XINSHOU(0);
    expect([shows('中止战役ID'), hud()!.visible, ZYEvent.zy_plotState]).toEqual([true, true, {}]);
  });

  test('a plot goes on to its end after a lost connection', async () => {
    await game.play(() => given('campaign.reset', []));
    GConst.isSeltFace = false;
    GameService.zhanyi.req12391(2);
    await game.until(isPlaying, 'the plot begins', 20_000);
    await game.advance(3000);
    await reconnect(game);
    await game.advance(6000);
    await tapThrough();
    await game.advance(3000);
    expect([isPlaying(), hud()!.visible, GConst.CC_1423_FLAG]).toEqual([false, true, true]);
  });

  test("an event's dialog and a skill choice survive a lost connection", async () => {
    await game.play(() => enterCampaign());
    await put('dungeon.fight');
    await put('dungeon.win');
    await game.advance(1000);
    await press('ZTJnSelectWindow/list/#2');
    await reconnect(game, 'test', () => game.tap('ZTJnSelectWindow/btn_ok'));
    await game.advance(6000);
    await press('ZTJnSelectWindow/list/#2');
    await press('ZTJnSelectWindow/btn_ok');
    expect(GameService.copy.ztjnInfo?.choice).toHaveLength(1);

    await put('campaign.calm');
    await game.play(() => touchEvent(203));
    await reconnect(game);
    await game.advance(6000);
    if (!isOpen('ZhanyiEventTip')) await game.play(() => touchEvent(203));
    await press('ZhanyiEventTip/btn_1', 2000);
    expect([GameService.zhanyi.getProgress()![2]!.baoxiang, GConst.CC_1423_FLAG]).toEqual([1, true]);
  });

  test('a chapter is played from the town to its victory', async () => {
    await put('campaign.reset');
    await game.play(scrollToTent);
    await game.tap('NewMainCity/bglist/com_function/btn_zhanyi');
    await game.until(() => isOpen('ZhanYiUi'), 'the campaign screen opens');
    await press('ZhanYiUi/n12');
    await press('ZhanYiUiTip/enter');
    expect(shows('当前战役已通关')).toBe(true);
    await press('ZhanYiUiTip/close');
    await press('ZhanYiUi/btn_back');
    await press('NewMainCity/bglist/com_function/btn_zhanyi', 700);
    await press('ZhanYiUi/n11');
    const coins = await put<number>('campaign.coins');
    await game.tap('ZhanYiUiTip/enter');
    await game.play(arriveInCampaign);
    await tapThrough();
    await game.advance(500);
    expect(await put('campaign.coins')).toBe(coins + 2000);
    expect(npcFigure('bulunuo')!.logicPoint).toMatchObject({ x: 88, y: 140 });
    expect([CameraPan.I.point.x, hud()!.visible, GConst.CC_1423_FLAG, isOpen('ZhanYiUi')]).toEqual([
      0,
      true,
      true,
      false,
    ]);

    await put('dungeon.fight');
    // The skill panel lies over the retreat button and lets touches through.
    expect(() => tapPoint('BattleMainUI/btn_cetui')).not.toThrow();
    await put('dungeon.win');
    await game.advance(1000);
    await press('ZTJnSelectWindow/btn_ok');
    expect(shows('请先选择一个技能!')).toBe(true);
    await press('ZTJnSelectWindow/list/#2');
    await press('ZTJnSelectWindow/btn_ok');
    expect(GameService.copy.ztjnInfo).toMatchObject({ choice: [expect.any(Number)], new: 0 });

    await put('campaign.calm');
    const survivor = await put<{ x: number; y: number }>('campaign.near', '190;54');
    await game.advance(2500);
    await game.play(() => walkTo(survivor, () => GConst.IS_JUQING));
    await tapThrough();
    await game.until(() => !npcFigure('daixi'), 'the survivor has left');

    await game.play(() => touchEvent(206));
    await press('ZhanyiEventTip/btn_1');
    await tapThrough();
    await game.advance(500);
    await put('dungeon.fight', 'boss');
    await put('dungeon.win');
    await tapThrough();
    await game.until(() => isOpen('ZhanyiSuccessWin'), 'the banner shows');
    await game.advance(2100);
    expect(shows('13秒后自动退出战役')).toBe(true);
    await game.until(() => isOpen('GoBackPanel'), 'the countdown ends', 14_000);
    await game.advance(500);
    await press('GoBackPanel/n5');
    await game.play(settled);
    expect(GameService.zhanyi.getProgress()![2]).toMatchObject({ boss: 1, shijian: 1 });
    await game.play(goHome);
    expect(game.sees('地下城')).toBe(true);
  });
});
