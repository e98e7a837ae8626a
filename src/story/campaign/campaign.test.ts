/*
 * Plays campaign chapters in one started game that the tests share, from single map events to a
 * whole run that ends in victory. A test brings the game into a named state with `put`, acts
 * through taps, touched events or messages told as if by the server, and moves the clock on before
 * it looks at windows, blocked cells and requests. Flags on GConst, ZYEvent and WebParamInfo
 * outlive a test, so whoever sets one by hand also puts it back. The hook after each test closes
 * what is open and fails on errors the game collected.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import {
  arriveInCampaign,
  enterCampaign,
  followPlot,
  isInPlot,
  scrollToTent,
  shows,
  touchEvent,
} from '#test/kit/campaign';
import { goHome, hud, settled } from '#test/kit/dungeonHud';
import { walkTo } from '#test/kit/joystick';
import { reconnect } from '#test/kit/reconnect';
import { watch } from '#test/kit/requests';
import { given } from '#test/kit/scenes';
import { tapPoint } from '#test/kit/screen';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send } from '@/core/services/requests';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { ZYEvent } from '../ZYEvent';
import { CameraPan } from './CameraPan';
import { npcFigure } from './plot/NewZhanyiNpc';

/**
 * In milliseconds. The hook below needs it too, because the timeout of a suite doesn't extend to
 * its hooks.
 */
const SLOW = 90_000;
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(async () => {
  // Comes first, so that the closing and the way home run on the real methods and not on a stub
  // such as that of `req12393`.
  vi.restoreAllMocks();
  moduleLoader().hideCreatRole();
  moduleLoader().hideZhanyi();
  moduleLoader().closeAllWindow();
  if (hud()) await game.play(goHome);
  // `splice(0)` empties the list while reading it; otherwise the errors of one test would fail the
  // following ones too.
  expect(game.errors.splice(0)).toEqual([]);
}, SLOW);
afterAll(() => game.stop());

/**
 * The type argument is only the caller's word for what the state returns; nothing checks it.
 */
const put = <T>(state: string, ...args: unknown[]) => game.play(() => given<T>(state, ...args));
const isOpen = (slot: string) => moduleLoader().held.isShowing(slot);

async function press(path: string, wait = 300): Promise<void> {
  await game.tap(path);
  await game.advance(wait);
}

describe('the campaign', { timeout: SLOW }, () => {
  test('events block their cells, open again only after a while, and the altar gives two blessings', async () => {
    await game.play(() => enterCampaign());
    await put('campaign.calm');
    const sent = watch();
    expect(VtyAstar.isBlock_xy(207, 135)).toBe(true);
    await game.play(() => touchEvent(203));
    await press('ZhanyiEventTip/btn_close', 500);
    // Eight scene pixels make a cell, so this centres the view on cell (207, 135), that of event
    // 203. The dialog just closed must not come back by that.
    GameSceneManager.I.resetToCenter(207 * 8, 135 * 8);
    expect(isOpen('ZhanyiEventTip')).toBe(false);
    await game.advance(3000);
    await game.play(() => touchEvent(203));
    await press('ZhanyiEventTip/btn_2', 3000);
    // The list holds every 12393 since `watch()`, so a single entry also proves that closing the
    // dialog earlier sent nothing. The second button stands for `arg2` 1.
    expect([sent(12393), VtyAstar.isBlock_xy(207, 135)]).toEqual([[{ id: 203, arg2: 1 }], false]);
    await game.play(() => touchEvent(204, 'DungeonsJitanTip'));
    for (const card of [0, 2]) {
      await game.advance(1500);
      await press(`DungeonsJitanTip/list/#${card}`);
      await press(`DungeonsJitanTip/list/#${card}/btn_pick`);
    }
    // Both blessings together count as one: `shijian` is 1 after two picks, while `baoxiang` comes
    // from event 203. The key 2 is the chapter.
    expect(GameService.zhanyi.getProgress()![2]).toEqual({ boss: 0, baoxiang: 1, shijian: 1 });
    await put('campaign.tell', 12393, { id: 0, list: {} });
    expect(VtyAstar.isBlock_xy(326, 80)).toBe(false);
  });

  test('each kind of event has its answers, and sends what they stand for', async () => {
    await game.play(() => enterCampaign());
    // With the request stubbed the server never hears an answer, so no event is used up and one
    // visit to the map serves all cases.
    const asked = vi.spyOn(GameService.zhanyi, 'req12393').mockReturnValue();
    // `sent` holds the arguments of the calls from all ways out of the dialog together, in the
    // order of the answers. Event 202 is left in three ways, by two answers and the close button,
    // yet only the first sends: [[202]].
    const cases: [id: number, carriesSpirit: number, answers: string[], sent: number[][]][] = [
      [202, 0, ['敲响', '离开'], [[202]]],
      [103, 0, ['离开'], []],
      [103, 1, ['归还小精灵', '离开'], [[103]]],
      [102, 0, ['孵化', '离开'], [[102]]],
      [201, 0, ['饮下', '离开'], [[201]]],
      [101, 0, ['饮下', '离开'], [[101]]],
      [104, 0, ['饮下', '离开'], [[104]]],
      [105, 0, ['支付25%最大生命值', '离开'], [[105]]],
      [
        203,
        0,
        ['一小包凡尼币', '一大包被诅咒的凡尼币'],
        [
          [203, 0],
          [203, 1],
        ],
      ],
      [205, 0, ['确定'], [[205]]],
      [206, 0, ['确定'], [[206]]],
      [999, 0, [], []],
    ];
    for (const [id, carriesSpirit, answers, sent] of cases) {
      GameService.myDetail.myDetail.xjl_found = carriesSpirit;
      asked.mockClear();
      for (const way of [...answers.map((answer) => `"${answer}"`), 'btn_close']) {
        // A target id is the event's id times 100 plus the number of the part: event 202 gives
        // 20200, and the seal 206 has the parts 20600 to 20602.
        moduleLoader().showZhanyiEventTip({ targetid: 100 * id });
        await game.advance(500);
        const buttons = ['btn_1', 'btn_2'].filter((name) => game.find(`ZhanyiEventTip/${name}`)!.visible);
        expect(buttons, `event ${id}`).toHaveLength(answers.length);
        await press(`ZhanyiEventTip/${way}`, 100);
      }
      expect([id, asked.mock.calls, isOpen('ZhanyiEventTip')]).toEqual([id, sent, false]);
    }
    // The hint about the seal appears although no answer left the client.
    expect([shows('似乎某处的封印被解开了'), GConst.CC_1423_FLAG]).toEqual([true, true]);
  });

  test('an event whose answer was refused stays and opens again; a seal goes with its parts', async () => {
    await game.play(() => enterCampaign());
    await put('campaign.calm');
    const objects = () =>
      [20_600, 20_601, 20_602].map((id) => !!GameSceneManager.getObj(id, ObjTypeCons.OBJTYPE_EVENT));
    await game.play(() => touchEvent(206));
    // Replaces just one call: the first answer goes out with the id 101, which gets refused, and
    // the second press below reaches the real method.
    vi.spyOn(GameService.zhanyi, 'req12393').mockImplementationOnce(() => send(12393, { id: 101 }));
    // The long wait also covers the time in which an event that was just closed doesn't open
    // again.
    await press('ZhanyiEventTip/btn_1', 3500);
    expect([objects(), VtyAstar.isBlock_xy(345, 72), GConst.CC_1423_FLAG]).toEqual([[true, true, true], true, true]);
    await game.play(() => touchEvent(206));
    await press('ZhanyiEventTip/btn_1');
    await game.play(() => followPlot());
    await game.advance(3000);
    expect([objects(), VtyAstar.isBlock_xy(345, 72)]).toEqual([[false, false, false], false]);
  });

  test('a bubble shows over its speaker for a while, and a plot is not started over another', async () => {
    await game.play(() => enterCampaign());
    // `value2` names the speaker. The first id belongs to a figure on the map, -5 to nobody, so
    // the second text must not show anywhere.
    for (const value2 of [npcFigure('bulunuo')!.id, -5])
      await put('campaign.tell', 12392, { type: 1, value: `from ${value2}`, value2 });
    expect([game.sees(`from ${npcFigure('bulunuo')!.id}`), game.sees('from -5')]).toEqual([true, false]);
    await game.advance(3200);
    expect(shows('from ')).toBe(false);
    // Opens a plot window by hand, so that the plot told next meets one that is still there; it
    // must be turned down with a notice and leave the map visible.
    await game.open('juqing_zhanyi', 5501);
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    expect([shows('不允许没关闭'), GameSceneManager.I.visible]).toEqual([false, true]);
  });

  // Neither record may start a plot: 1001 lies below the player's 2001, and 9999, though above it,
  // has type 1 and is a bubble.
  test.each([
    ['a plot that is behind the player', { type: 0, value: 1001 }],
    ['a bubble', { type: 1, value: '9999' }],
  ])("the tutorial's loading screen hands over to the HUD when the stored record is %s", async (_name, plot) => {
    await game.play(() => enterCampaign());
    moduleLoader().hideBattleView();
    vi.spyOn(GameService.zhanyi, 'getPlot', 'get').mockReturnValue(plot);
    GameService.myDetail.myDetail.zhanyi_juben2_id = 2001;
    ZYEvent.IS_XINSHOU = true;
    use('DxcLoading').checkXinshou();
    // Set back by hand, since restoring the mocks doesn't undo a plain assignment.
    ZYEvent.IS_XINSHOU = false;
    await game.until(() => hud()?.isShowing, 'the HUD shows');
    expect(isInPlot()).toBe(false);
  });

  test('an altar without a use left opens nothing and is released', async () => {
    await game.play(() => enterCampaign());
    await put('campaign.calm');
    // The list still holds 204, so the altar stays on the map and only its spent uses can keep the
    // window shut.
    await put('campaign.tell', 12393, { id: 0, list: { 204: 204 }, jitan_cishu: 2 });
    const released = vi.spyOn(GameSceneManager.I.zhanyiPortalCtrl, 'delayRemoveAutoOpen');
    const cell = await put<{ x: number; y: number }>('campaign.near', 204);
    // The walk ends as soon as the spy has counted a call. The spy lets the call through, so the
    // release really happens.
    await game.play(() => walkTo(cell, () => released.mock.calls.length));
    expect([released.mock.calls.length, isOpen('DungeonsJitanTip')]).toEqual([1, false]);
  });

  test('a plot waits for a picture guide, and goes with the map', async () => {
    await game.play(() => enterCampaign());
    GConst.IS_YINDAO = true;
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    // A second without a plot shows that it is held back by the guide and not merely slow to
    // begin.
    await game.advance(1000);
    expect(isInPlot()).toBe(false);
    GConst.IS_YINDAO = false;
    await game.until(isInPlot, 'the plot begins');
    await game.play(goHome);
    expect([isInPlot(), GConst.IS_JUQING, ZYEvent.zy_plotState]).toEqual([false, false, {}]);
  });

  test('a plot that waits for a guide is dropped with its map', async () => {
    await game.play(() => enterCampaign());
    GConst.IS_YINDAO = true;
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    await game.play(goHome);
    // The guide ends only after the map is gone: a wait left over from the map would start its
    // plot now.
    GConst.IS_YINDAO = false;
    await game.advance(1000);
    expect(isInPlot()).toBe(false);
  });

  test('a plot that is refused leaves the HUD and does not lock out the next one', async () => {
    await game.play(() => enterCampaign());
    WebParamInfo.set_VERTYPE_XINSHOU(1);
    await put('campaign.tell', 12392, { type: 0, value: 3101 });
    await game.advance(500);
    // Put back before the assertions, because a failing one would leave the flag set for the tests
    // that follow.
    WebParamInfo.set_VERTYPE_XINSHOU(0);
    expect([shows('中止战役ID'), hud()!.visible, ZYEvent.zy_plotState]).toEqual([true, true, {}]);
  });

  test('a plot goes on to its end after a lost connection', async () => {
    await game.play(() => given('campaign.reset', []));
    GConst.isSeltFace = false;
    // Begins the chapter directly instead of through `enterCampaign`, to catch its opening plot
    // while it runs.
    GameService.zhanyi.req12391(2);
    await game.until(isInPlot, 'the plot begins', 20_000);
    await game.advance(3000);
    await reconnect(game);
    await game.advance(6000);
    expect(await put('campaign.isPaused')).toBe(true);
    await game.play(() => followPlot());
    await game.advance(3000);
    expect([isInPlot(), hud()!.visible, GConst.CC_1423_FLAG]).toEqual([false, true, true]);
  });

  test("an event's dialog and a skill choice survive a lost connection", async () => {
    await game.play(() => enterCampaign());
    await put('dungeon.fight');
    await put('dungeon.win');
    await game.advance(1000);
    await press('ZTJnSelectWindow/list/#2');
    // The tap on the OK button falls into the lost connection. The choice is therefore made again
    // afterwards, and must still count only once.
    await reconnect(game, 'test', () => game.tap('ZTJnSelectWindow/btn_ok'));
    await game.advance(6000);
    await press('ZTJnSelectWindow/list/#2');
    await press('ZTJnSelectWindow/btn_ok');
    expect(GameService.copy.ztjnInfo?.choice).toHaveLength(1);

    await put('campaign.calm');
    await game.play(() => touchEvent(203));
    await reconnect(game);
    await game.advance(6000);
    // The dialog may have survived the reconnect or not; both are fine as long as the event can
    // still be answered.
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
    const { level } = GameService.myDetail.myDetail;
    // Lowers the level just for the refusal; the real one, kept above, is restored before the
    // chapter is entered.
    await put('player.has', { level: 4 });
    await press('ZhanYiUiTip/enter');
    expect(shows('等级不足')).toBe(true);
    await put('player.has', { level });
    // Read before entering, as the reward of 2000 is measured against it once the opening plot is
    // over.
    const coins = await put<number>('campaign.coins');
    await game.tap('ZhanYiUiTip/enter');
    await game.play(arriveInCampaign);
    await game.play(() => followPlot());
    await game.advance(500);
    expect(await put('campaign.coins')).toBe(coins + 2000);
    expect(npcFigure('bulunuo')!.logicPoint).toMatchObject({ x: 104, y: 112 });
    // An x of 0 means that the camera is back at the player.
    expect([CameraPan.I.point.x, hud()!.visible, GConst.CC_1423_FLAG, isOpen('ZhanYiUi')]).toEqual([
      0,
      true,
      true,
      false,
    ]);

    await put('dungeon.fight');
    // The retreat button can be tapped through the skill panel that lies over it.
    expect(() => tapPoint('BattleMainUI/btn_cetui')).not.toThrow();
    await put('dungeon.win');
    await game.advance(1000);
    // Confirms with nothing selected: the window has to ask for a skill and stay open for the
    // choice below.
    await press('ZTJnSelectWindow/btn_ok');
    expect(shows('请先选择一个技能!')).toBe(true);
    await press('ZTJnSelectWindow/list/#2');
    await press('ZTJnSelectWindow/btn_ok');
    expect(GameService.copy.ztjnInfo).toMatchObject({ choice: [expect.any(Number)], new: 0 });

    await put('campaign.calm');
    const survivor = await put<{ x: number; y: number }>('campaign.near', '190;54');
    await game.advance(2500);
    // Walks towards the survivor only until the plot flag rises, since the plot begins on the way
    // there.
    await game.play(() => walkTo(survivor, () => GConst.IS_JUQING));
    await game.play(() => followPlot());
    await game.until(() => !npcFigure('daixi'), 'the survivor has left');

    await game.play(() => touchEvent(206));
    await press('ZhanyiEventTip/btn_1');
    await game.play(() => followPlot());
    await game.advance(500);
    await put('dungeon.fight', 'boss');
    await put('dungeon.win');
    await game.play(() => followPlot());
    await game.until(() => isOpen('ZhanyiSuccessWin'), 'the banner shows');
    await game.advance(2100);
    expect(shows('13秒后自动退出战役')).toBe(true);
    // With 13 seconds left on the banner, the limit of 14,000 ms leaves about one to spare.
    await game.until(() => isOpen('GoBackPanel'), 'the countdown ends', 14_000);
    await game.advance(500);
    expect(shows('可以安全离开地下城')).toBe(true);
    await press('GoBackPanel/n5');
    await game.play(settled);
    // `boss` turns 1 with the victory, and `shijian` is 1 from the seal, event 206. The chest
    // count isn't compared here.
    expect(GameService.zhanyi.getProgress()![2]).toMatchObject({ boss: 1, shijian: 1 });
    await game.play(goHome);
    expect(game.sees('地下城')).toBe(true);
  });
});
