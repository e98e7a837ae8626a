/*
 * Plays the guides in one running game and judges them by what the screen shows and which requests
 * go out. `beforeAll` starts the game and wraps the socket, so that `sent` records each message
 * while it still travels on. Tests act through `press`, `tapBlank` and `raise`, let time pass with
 * `wait`, and read the record with `requests`. The game is shared, so what a test changes in the
 * account stays for the next one, while `afterEach` closes the windows, empties the record and
 * fails on any collected error.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { given, pass, tap, touch } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import type { UIWindow } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { sideLineStage } from './handbook/handbookRules';
import { FingerTips } from './hints/FingerTips';
import { NewGuildComManager } from './page/NewGuildComManager';
import { NGManager } from './page/NGManager';
import { L_Newer } from './step/L_Newer';
import { L_NewStep } from './step/L_NewStep';

let game: TestGame;
let sent: [cmd: number, data: unknown][] = [];
/**
 * The payload is wrapped in an array because `flatMap` removes one level: a payload that is null
 * or itself an array stays one entry.
 */
const requests = (id: number) => sent.flatMap(([cmd, data]) => (cmd === id ? [data] : []));
const wait = (ms: number) => game.play(() => pass(ms));
const press = (path: string) => game.play(() => tap(path));
const tapBlank = () => game.play(() => touch({ x: 640, y: 700 }));
const raise = (event: string, ...args: unknown[]) => GEvent.event.notifyEvent(event, ...args);

beforeAll(async () => {
  game = await startGame({ content: true });
  const socket = CSSocket.getInstance();
  // The original method is bound before it is replaced; otherwise the wrapper would call itself.
  const sendData = socket.sendData.bind(socket);
  socket.sendData = (...message) => {
    sent.push([message[0], message[2]]);
    return sendData(...message);
  };
}, 120_000);
afterEach(async () => {
  // The mocks go first, so that closing the windows runs the real loader. The record is emptied
  // only after the wait, which keeps late requests of this test out of the next one.
  vi.restoreAllMocks();
  moduleLoader().closeAllWindow();
  await wait(4000);
  sent = [];
  expect(game.errors.splice(0)).toEqual([]);
});
afterAll(() => game.stop());

describe('the page guide', { timeout: 60_000 }, () => {
  const guide = NGManager.I;
  // Highlights the handbook's close button with a copy of row 103, changed by `more`. Because the
  // target is the close button, a disposed window proves that the tap reached it.
  async function highlight(more: object): Promise<UIWindow> {
    await game.open('maoxianshouce');
    const window = moduleLoader().getCurrWin() as unknown as UIWindow;
    const row = { ...LocalConfig.gaoliang[103]!, ...more };
    const button = guide.searchWin(row, 'btn_close', window, false)!;
    guide.showComRegion1(window, button, row, button);
    return window;
  }

  test.each([
    [19, 1, 20],
    [7, 2, 10],
    [5, 3, 8],
    [7, 1, 7],
  ])('step %i of line %i is reported as %i', (id, type, wire) => {
    GameService.guild.req1001(id, type);
    expect(requests(1001)).toEqual([{ id: wire, type }]);
  });

  test('a forced step takes only its own tap, but leaves an alert usable', async () => {
    const window = await highlight({});
    await press('maoxianshouce_Win/btn_left_arrow');
    moduleLoader().showAlert(0, '?');
    await wait(500);
    await press('"确定"');
    // The alert has closed on its own button, while the tap on the arrow has neither asked for
    // another chapter nor reported the step.
    expect([game.sees('确定'), requests(12367), requests(1001)]).toEqual([false, [{ zjid: 0 }], []]);
    await press('maoxianshouce_Win/btn_close');
    expect([window.disposed, requests(1001).length]).toEqual([true, 1]);
  });

  test.each([
    ['soft', 1],
    ['automatic', 2],
  ])('a %s step taps its target for the player', async (_, gaoliang) => {
    const window = await highlight({ gaoliang });
    // With `gaoliang` 1 a tap on an empty spot is enough; with 2 nobody taps and the step has 1600
    // ms to act.
    await (gaoliang === 1 ? tapBlank() : wait(1600));
    expect([window.disposed, requests(1001).length]).toEqual([true, 1]);
  });

  test('touch comes back when an automatic step is replaced; a missing child is not found', async () => {
    const window = await highlight({ gaoliang: 2 });
    const row = LocalConfig.gaoliang[103]!;
    expect([window.touchable, guide.searchWin(row, 'list|gone|deeper', window, true)]).toEqual([false, null]);
    // The automatic step is still pending here and holds the window untouchable. The step that
    // replaces it must give touch back, or the window would stay dead.
    guide.showComRegion1(window, window, row, null);
    expect(window.touchable).toBe(true);
  });

  test('a window that never opens is given up after four deliveries', async () => {
    // A result of -1 without any loading stands for a window that never appears. The four expected
    // calls include the first delivery.
    const load = vi.spyOn(moduleLoader(), 'loadModuleRes').mockReturnValue(-1);
    GameService.guild.repair1001(4, 1);
    await wait(3000);
    expect(load).toHaveBeenCalledTimes(4);
  });

  test('a dialogue names the player, colours each portrait by itself, and ends on one tap', async () => {
    // The bars separate the values of the two speakers, so each portrait has its own picture,
    // place and state.
    const row = { ...LocalConfig.duihuatxt[1]!, picture: 'lh_3|lh_12', coordinate: '0,0|600,0', state: '-1|5' };
    NewGuildComManager.getInstance().showGuildTalk({ ...row, text: '100|X x' });
    await wait(1000);
    // Element 4 of a colour matrix is the offset added to red, as a fraction of 1. Times 255,
    // state -1 gives 10 and state 5 gives -50, which shows that the portraits don't share one
    // filter.
    const offsets = ['z1', 'z2'].map(
      (name) => Reflect.get(game.find(`NewGuildTalk/${name}`)!.filters[0]!, 'matrix')[4],
    );
    expect(offsets.map((offset) => Math.round(offset * 255))).toEqual([10, -50]);
    // The capital X gives way to the player's name and the small x stays.
    expect(game.sees(`${GameService.myDetail.myDetail.name} x`)).toBe(true);
    await tapBlank();
    expect([game.find('NewGuildTalk'), requests(1001).length]).toEqual([null, 1]);
  });
});

describe('the picture guide', { timeout: 60_000 }, () => {
  test('turns its pages, pauses the battle, and calls back once', async () => {
    const done = vi.fn();
    moduleLoader().setGuide(101, done);
    await wait(1100);
    await tapBlank();
    // The first tap only turns the page: the pause flag is still set and the callback has not run.
    expect([game.sees('队伍倒下后'), GConst.IS_YINDAO, done.mock.calls.length]).toEqual([true, true, 0]);
    await tapBlank();
    expect([game.find('GuideWin'), GConst.IS_YINDAO, done.mock.calls.length]).toEqual([null, false, 1]);
    expect([requests(1000), requests(1423).length]).toEqual([[{ id: 101 }], 2]);
  });

  test('a callback may open the next guide; one without pages closes on a tap', async () => {
    // The second guide opens from inside the callback of the first. Closing the first must not
    // clear the state that the second has just set.
    moduleLoader().setGuide(102, () => moduleLoader().setGuide(9999));
    await wait(1100);
    await tapBlank();
    expect(moduleLoader().isGuideing()).toBe(true);
    await wait(1100);
    await tapBlank();
    expect([moduleLoader().isGuideing(), GConst.IS_YINDAO]).toEqual([false, false]);
  });

  test('a second finger hint gets its full time', async () => {
    const hub = MainLayer.getInstance().getMainUI()!.view;
    const before = hub.children.length;
    const hint = new FingerTips();
    // The second hint starts 1500 ms after the first and must still be there 1500 ms later. A
    // timer left over from the first would remove it too early; 600 ms more and it is gone.
    for (let i = 0; i < 2; i++) {
      hint.initData(hub, hub.m_btn_mail, hub.m_btn_set);
      await wait(1500);
    }
    expect(hub.children.length).toBe(before + 1);
    await wait(600);
    expect(hub.children.length).toBe(before);
  });
});

describe('the step guide', { timeout: 60_000 }, () => {
  const runner = () => LocalConfig.mNewerGuild;
  // Makes row 12 the next one, whatever the tables hold, by mocking the lookup and setting the
  // last finished row to 11. `zhiyin` holds the steps, separated by bars, with semicolons between
  // the fields of a step.
  function play(zhiyin: string, type = 1, kind = 0): void {
    const cells = { parameter: 99, txt: '', type2: '', icon: '', name: '', zidong_go: 0, task: 0, bgm: '' };
    vi.spyOn(runner(), 'getNewer').mockReturnValue(new L_Newer({ ...cells, id: 12, type, zhiyin }));
    GameService.myDetail.guideInfo = { id: 11 };
    raise(GEvent.NEWER_CHECK1, kind);
  }

  test.each([
    [1, 5, false],
    [8, 5, true],
    [3, 0, false],
    [4, 0, false],
    [5, 5, false],
    [10, 0, true],
  ])('a row of type %i on trigger %i starts: %s', (type, kind, starts) => {
    play('1;0;a;0;0', type, kind);
    expect(runner().getIsNewer()).toBe(starts);
    raise(GEvent.NEWER_SKIP_GUILD);
    // Skipping reports the row with 1412 only if it was running, so the number of requests equals
    // `starts` as 0 or 1.
    expect([runner().getIsNewer(), requests(1412).length]).toEqual([false, Number(starts)]);
  });

  test('a picture step repeats no action, a step without one advances, and the row ends once', async () => {
    const clicked = vi.fn();
    GEvent.event.regist(GEvent.CLICK_YIHAO_BTN, clicked, null);
    // The first tap performs step 115, which raises the event with 15. The second falls on the
    // picture step 13 and must not raise it again.
    play('115;0;a;0;0|13;1;1;0;0|1;0;b;0;0');
    await tapBlank();
    await tapBlank();
    await wait(1500);
    // Another trigger must not start the row a second time. The long wait then lets the last step,
    // which has no action, pass without a tap.
    raise(GEvent.NEWER_CHECK1, 0);
    await wait(10_000);
    expect([clicked.mock.calls, requests(1412).length, runner().getIsNewer()]).toEqual([[[15]], 1, false]);
  });

  test('a shorter step keeps the hole of the one before', () => {
    const step = new L_NewStep();
    // Both texts are parsed into the same object. The second ends after its fifth field, so the
    // hole and the fly mode keep the values of the first.
    for (const text of ['1;1;a;2;3;10;20;80;40;2;1', '2;1;b;4;5']) step.parseCurrent(text);
    expect(step).toMatchObject({ type: 2, px: 4, holeX: 10, holeHeight: 40, flyMode: 1 });
  });

  test.each([
    [{}, 1],
    [{ 5: 2 }, 2],
    [{ 5: 1, 10: 2 }, 3],
  ])('states %o are stage %i', (states, stage) => {
    // Both 1 and 2 count as done: id 5 leads to stage 2, and id 10 after it to stage 3.
    expect(sideLineStage(states)).toBe(stage);
  });

  test('a lesson plays by itself, and its reward leads on to the next stage', async () => {
    await game.play(() => given('guides.lessons', { 2: 2, 4: 2 }));
    await game.open('maoxianshouce');
    await press('maoxianshouce_Win/btn_lessons');
    await wait(1000);
    await press('ZhixianGuildWindow/n2/n1/#2/btn');
    expect(game.sees('每一层都藏着宝箱')).toBe(true);
    // Nobody taps during this time, so the lesson has to reach its end by itself. The same button
    // is then pressed again to claim its reward.
    await wait(21_000);
    await game.open('xinshouzhiyin');
    await press('ZhixianGuildWindow/n2/n1/#2/btn');
    await press('ZhixianGuildWindow/n2/n3');
    await wait(1000);
    expect([GameService.myDetail.guideJieduan, game.sees('驯服宠物')]).toEqual([2, true]);
  });
});

test('the handbook pays tasks and chapters, and turns back but not ahead', { timeout: 60_000 }, async () => {
  const gold = () => Number(GameService.myDetail.myDetail.gold);
  const chapter = () => GameService.activity.maoxianshouceInfo?.zhangjieInfo;
  const before = gold();
  // Both claims come too early: the gold and the chapter's reward state below are unchanged.
  GameService.activity.req12366(35);
  GameService.activity.req12365(7);
  await game.open('maoxianshouce');
  await press('maoxianshouce_Win/btn_right_arrow');
  expect([gold(), chapter()?.zj_id, chapter()?.zj_lq_type]).toEqual([before, 7, 0]);
  await press('maoxianshouce_Win/btn_left_arrow');
  expect([game.sees('第6章'), game.sees('奖励已领取')]).toEqual([true, true]);
  await game.play(() => given('guides.busy'));
  await press('maoxianshouce_Win/btn_right_arrow');
  // The first row is pressed each time, yet the gain is four rewards of 7000, 28000 in all. Each
  // press therefore has to meet a task that is not yet paid.
  for (let i = 0; i < 4; i++) await press('maoxianshouce_Win/list/#0/lb_btn');
  await press('maoxianshouce_Win/btn_zj_jiangli');
  await wait(1500);
  expect([gold() - before, chapter()?.zj_lq_type]).toEqual([4 * 7000, 1]);
});
