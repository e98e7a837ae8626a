/*
 * Plays the pass window against a running test server: the tests tap through the client, then
 * compare the server's pass records, the shop and the texts on screen. One game and one player
 * serve the whole suite, so claims, purchases, experience and the moved clock carry over, and the
 * order of the tests matters. After each test the spies are restored and the windows closed, but
 * progress stays. Where the server would not send a certain state, `receive` puts it into the
 * client's socket directly.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { announce } from '#server/deeds';
import { mailbox } from '#server/features/mail/mail';
import { passes, seasonSecondsLeft } from '#server/features/pass/passes';
import type { Player } from '#server/Player';
import { isOnSale } from '#server/shop/products';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { reconnect } from '#test/kit/reconnect';
import { given, loader } from '#test/kit/scenes';
import { forward, passMidnight } from '#test/kit/time';
import { toTime } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIButton, UIList } from '@/engine/ui';
import { ZhanlingRoleShow } from './season/ZhanlingRoleShow';
import { ZHANLING } from './ZHANLING';

const [SEASON, ROTATING, TASKS] = [0, 1, 2];
const DAY = 86_400_000;
const TASK_LIST = '1_zhalingrenwu/tasks';
let game: TestGame;
let player: Player;

beforeAll(async () => {
  game = await startGame({ content: true });
  player = game.player;
});
afterEach(async () => {
  // The spies go first, so that closing the windows and the 300 ms after it run on the real
  // methods again.
  vi.restoreAllMocks();
  loader().closeAllWindow();
  await game.advance(300);
});
afterAll(() => game.stop());

async function tap(path: string): Promise<void> {
  await game.tap(path);
  // Half a second for the window to settle, plus one trip to the server and one back at the
  // current latency.
  await game.advance(500 + 2 * latency.ms);
}

async function openTab(index: number): Promise<void> {
  await game.open('zhanling');
  await tap(`ZhanlingWindow/tabs/#${index}`);
}

/** The red point on "claim all". */
const hasDot = () => !!game.find('btn_all/red_p')?.visible;
/**
 * Reads the client's own red point table, not the server's record; undefined means that the table
 * or the key is not there yet.
 */
const redPoint = (key: number) => GameService.myDetail.redP.redp_dic?.[key];
const receive = (cmd: number, data: unknown) => CSSocket.getInstance().notifyEvent(String(cmd), cmd, 1, data, 0);

test('a line that comes late is not spoken once its speaker is gone', async () => {
  await openTab(SEASON);
  const sounds = use('GameSoundManager');
  const speech = vi.spyOn(sounds.I, 'playSND');
  // With a second of latency the window is closed while the answer to the touch is still under
  // way.
  latency.ms = 1000;
  await game.tap('ZhanlingWindow/touch');
  loader().closeAllWindow();
  await game.advance(2 * latency.ms);
  // The latency is shared by the tests that follow; left at 1000 it would make each `tap` wait
  // 2500 ms.
  latency.ms = 0;
  // It is asked for again when it has come.
  expect(speech.mock.calls.filter(([, kind]) => kind === sounds.SOUND_TYPE_RENWU)).toHaveLength(1);
});

test('a claim whose answer went with the connection is not offered again', async () => {
  await openTab(SEASON);
  const claims = vi.spyOn(GameService.myDetail, 'reqShenceReward');
  // The server still carries out the claim, but nothing it sends reaches the client. That is the
  // state after a connection breaks between deed and answer.
  const push = vi.spyOn(player.session!, 'push').mockReturnValue();
  // Rows count from 0 and levels from 1, so row 11 holds the reward of level 12.
  const gift = 'ZhanlingWindow/levels/#11/track0/#0';
  await tap(gift);
  // The server has booked the reward and tried to answer, so only the client is left behind.
  expect([passes(player).season.flag(12, 0), push.mock.calls.length > 0]).toEqual([1, true]);
  await reconnect(game);
  await game.advance(latency.ms);
  loader().hideGetItemPanel();
  await tap(gift);
  // The second tap sends no claim, because the reconnected client has learned that the reward is
  // taken.
  expect(claims).toHaveBeenCalledOnce();
  loader().hideItemTips();
});

test.each([SEASON, TASKS])('page %i goes on counting the hours that the season lasts', async (page) => {
  await openTab(page);
  const shown = () => game.find('ZhanlingWindow/top/time')!.text;
  const before = shown();
  await game.play(() => forward(2 * 3_600_000));
  // A little over one second, so that a countdown that ticks each second has redrawn its text
  // after the two-hour jump.
  await game.advance(1100);
  expect([before !== '', shown() !== before]).toEqual([true, true]);
});

test('season rewards are claimed one by one and all at once; golden ones only after the purchase', async () => {
  const reveal = vi.spyOn(ZhanlingRoleShow.prototype, 'reveal');
  const { season } = passes(player);
  await openTab(SEASON);
  const tickets = player.count(180000);
  expect(hasDot()).toBe(true);
  await tap('levels/#9/track0/#0');
  // Only level 10 is taken by the single claim; level 11 is reached too but stays open until
  // "claim all".
  expect([player.count(180000), season.flag(10, 0), season.flag(11, 0)]).toEqual([tickets + 1, 1, 0]);
  await tap('btn_all');
  // Golden rewards stay at 0 before the purchase, and the button is gone once nothing is left to
  // claim.
  expect([season.flag(12, 0), season.flag(1, 1), game.find('btn_all')?.visible ?? false]).toEqual([1, 0, false]);

  await tap('ZhanlingWindow/book');
  expect(game.sees('68元购买')).toBe(true);
  expect(isOnSale(player, ZHANLING.zl_HuangjinPayId)).toBe(true);
  // The experience comes before the payment, so the golden rewards of levels already reached fall
  // due together.
  season.gain(800);
  await game.play(() => given('pass.paid', ZHANLING.zl_HuangjinPayId));
  expect(game.find<UIButton>('btn_buy')).toMatchObject({ title: '已购买', enabled: false });
  expect(isOnSale(player, ZHANLING.zl_HuangjinPayId)).toBe(false);
  await tap('HuangjinJiangliTip/btn_close');
  await tap('btn_all');
  // Level 20 is claimed and level 23 is not: buying the track opens reached levels only.
  expect([season.flag(20, 1), season.flag(23, 1)]).toEqual([1, 0]);
  // Exactly one character is presented, although the press claims many golden rewards at once.
  expect(reveal.mock.calls).toEqual([[expect.objectContaining({ id: 9, role_id: 110009 })]]);
  await game.advance(3000);
  await tap('ZhanlingRoleShow');
  expect([game.find('ZhanlingRoleShow'), game.errors]).toEqual([null, []]);
});

test('the preview follows the scrolling, and the claims of its level', async () => {
  await openTab(SEASON);
  const levels = game.find<UIList>('ZhanlingWindow/levels')!;
  // Row 0 previews level 10. Row 8 is level 9, yet it already previews level 20, so the preview
  // goes by more than the first row in view.
  const previewAt = (index: number) => {
    levels.scrollToView(index, false, true);
    return game.find('ZhanlingWindow/preview/level')!.text;
  };
  expect([previewAt(0), previewAt(8), previewAt(24)]).toEqual(['10级可领', '20级可领', '30级可领']);
  passes(player).season.gain(3000);
  // The client asks for its record again, so that level 30 shows as reached before the preview is
  // tapped.
  GameService.myDetail.reqShenceInfo();
  await game.advance(200 + 2 * latency.ms);
  await tap('ZhanlingWindow/preview/track0/#0');
  expect(passes(player).season.flag(30, 0)).toBe(1);
  expect(game.find('ZhanlingWindow/preview/track0/#0/mark')!.icon).toContain('new1');
});

test("the featured character's window leads back to the pass, and a task leads to its place", async () => {
  await openTab(SEASON);
  await tap('ZhanlingWindow/btn_role');
  await game.until(() => loader().getIsCurrWin('juese'), 'the character shows');
  await game.advance(500);
  await game.tap('JueseWindow/btn_back');
  await game.until(() => game.find('ZhanlingWindow/levels'), 'the pass is back');
  await game.advance(500);
  await tap(`ZhanlingWindow/tabs/#${TASKS}`);
  await tap('ZhanlingWindow/btn_go');
  await game.until(() => loader().getIsCurrWin('dungeons'), 'the dungeon shows');
});

test('the task to buy something leads to a store that has goods', async () => {
  await openTab(TASKS);
  // The position of the shop task is not fixed, so it is looked up by its text among the first
  // four rows.
  const row = [0, 1, 2, 3].find((i) => game.find(`${TASK_LIST}/#${i}/text`)?.text.includes('商店'));
  await tap(`${TASK_LIST}/#${row}/btn_go`);
  await game.until(() => loader().getIsCurrWin('shop'), 'the stores open');
  await game.advance(500);
  expect(game.find<UIList>('Shop_MWin/view_layer/#0/list')!.numItems).toBeGreaterThan(0);
});

test('deeds finish tasks once, which pay, raise the pass and fill the boxes; the next day starts over', async () => {
  await openTab(TASKS);
  const { rotating } = passes(player);
  const before = rotating.exp;
  expect(game.sees('已完成(12/20)')).toBe(true);
  await tap('boxes/#1');
  // Row 1 is box 2 in the record: 2 marks it as claimed, while box 3 is still 0.
  expect(GameService.myDetail.zhanling_hy_info).toMatchObject({ 2: 2, 3: 0 });
  // Thirty kills are announced, but a finished task pays once, so the pass gains just 20.
  for (let i = 0; i < 30; i++) announce(player, 'kill', { monster: 1, isBoss: false });
  await game.advance(500 + 2 * latency.ms);
  expect([rotating.exp - before, game.sees('60/100'), redPoint(DefConst.RP_SC)]).toEqual([20, true, 1]);

  // Only the wall clock moves a day ahead; choosing the tab again is what makes the client take up
  // the new day.
  game.clock.wallStart += DAY;
  await tap(`ZhanlingWindow/tabs/#${TASKS}`);
  expect([game.sees('0/100'), game.sees('已完成(0/20)')]).toEqual([true, true]);
  await tap('tab1');
  // The list behind the other tab keeps its progress over the change of day.
  expect(game.sees('已完成(3/10)')).toBe(true);
});

test('each press of claim all takes one track of the rotating pass', async () => {
  const { rotating } = passes(player);
  // Product 972 opens track 2 alone, so 971 stays on sale and track 1 remains unclaimed to the
  // end.
  await game.play(() => given('pass.paid', 972));
  expect([isOnSale(player, 971), isOnSale(player, 972)]).toEqual([true, false]);
  await openTab(ROTATING);
  const flags = () => [0, 1, 2].map((track) => rotating.flag(8, track));
  expect(hasDot()).toBe(true);
  await tap('btn_all');
  // The first press takes track 2 and leaves the free one for the second press.
  expect(flags()).toEqual([0, 0, 1]);
  await tap('btn_all');
  expect([flags(), redPoint(DefConst.RP_ZHANLING_CICLE_JL), hasDot()]).toEqual([[1, 0, 1], 0, false]);
  await tap('btn_all');
  expect(game.sees('当前没有奖励可领取！')).toBe(true);
});

test('experience is bought as far as the currency reaches', async () => {
  const { rotating } = passes(player);
  const before = rotating.exp;
  // A point costs 2, so 101 buys 50 points for 100 and leaves 1. The plus button cannot go beyond
  // that.
  player.set({ ingot: 101 });
  await openTab(ROTATING);
  await tap('btn_exp');
  await tap('btn_plus');
  expect(game.sees('x100')).toBe(true);
  await tap('btn_ok');
  expect([rotating.exp - before, player.detail.ingot, redPoint(DefConst.RP_ZHANLING_CICLE_JL)]).toEqual([50, 1, 1]);
  await tap('btn_exp');
  expect(game.find<UIButton>('btn_ok')).toMatchObject({ title: '货币不足', enabled: false });
  // With 1 left not even one point can be paid; the dialog then shows the price of a single point.
  expect(game.sees('x2')).toBe(true);
});

test('the red point goes with the last claim, also when the window closes before the answer', async () => {
  await openTab(ROTATING);
  await tap('btn_all');
  // One track is claimed and another is still due, so the point must stay for now.
  expect(redPoint(DefConst.RP_ZHANLING_CICLE_JL)).toBe(1);
  const usual = latency.ms;
  latency.ms = 300;
  await game.tap('btn_all');
  // The answer needs 600 ms, so the page is gone before it comes. The red point can only go out if
  // the state is still asked for.
  loader().closeAllWindow();
  await game.advance(1500);
  latency.ms = usual;
  expect(redPoint(DefConst.RP_ZHANLING_CICLE_JL)).toBe(0);
});

test('a state without a period is asked for again once, and so is the next one after an answer', async () => {
  await openTab(ROTATING);
  const state = GameService.activity.get_12860();
  // No request gets an answer here, so nothing but the state pushed by hand can allow a second
  // one.
  const ask = vi.spyOn(GameService.activity, 'req_12860').mockReturnValue();
  for (let i = 0; i < 3; i++) receive(12862, {});
  expect(ask).toHaveBeenCalledTimes(1);
  receive(12860, state);
  receive(12862, {});
  expect(ask).toHaveBeenCalledTimes(2);
});

test('an early period has two tracks, says when it is full and presents a claimed character', async () => {
  // The presentation is only recorded, not shown, so it cannot cover the buttons.
  const reveal = vi.spyOn(ZhanlingRoleShow.prototype, 'reveal').mockReturnValue();
  await game.play(() => given('pass.period', 6, 3000));
  await game.play(() => given('pass.paid', 971));
  await openTab(ROTATING);
  await tap('btn_exp');
  expect([game.sees('max/max'), game.sees('当前特典等级已满！'), game.sees('豪华')]).toEqual([true, true, false]);
  await tap('btn_all');
  // Two presses, because each takes one of the two tracks.
  await tap('btn_all');
  expect(reveal.mock.calls).toEqual([[expect.objectContaining({ id: 35 })]]);
});

test('the tabs wait for a season record that comes late, and a new season opens once', async () => {
  await game.play(() => given('pass.newSeason'));
  // The client forgets its record and the mocked request keeps it from coming back, so the window
  // opens with nothing to build the tabs from.
  GameService.myDetail.zhanLingInfo = null;
  const ask = vi.spyOn(GameService.myDetail, 'reqShenceInfo').mockReturnValue();
  await game.open('zhanling');
  expect(game.sees('任务')).toBe(false);
  ask.mockRestore();
  GameService.myDetail.reqShenceInfo();
  await game.advance(700);
  await tap('"新赛季开启"');
  expect([game.sees('新赛季开启'), game.sees('任务'), passes(player).opened]).toEqual([false, true, true]);
});

test('an open window goes over to the season that begins at midnight, and a letter brings what the last one owed', async () => {
  await openTab(SEASON);
  const known = mailbox(player).length;
  const { season } = passes(player);
  season.gain(100);
  // A level above 0 is needed for the later check: only then does the reset to 0 show that the
  // client went over to the new season.
  expect(season.level).toBeGreaterThan(0);
  // Stops an hour before the season ends, with the window open and time left to bring up the
  // purchase dialog.
  await game.play(() => forward((seasonSecondsLeft() - 3600) * 1000));
  await tap('ZhanlingWindow/book');
  await game.play(passMidnight);
  // The server replaces the season object instead of clearing it, so the old reference still holds
  // the last season.
  expect(passes(player).season).not.toBe(season);
  expect(game.find('HuangjinJiangliTip')).toBeNull();
  expect(GameService.myDetail.zhanLingInfo).toMatchObject({ level: 0, curExp: 0 });
  expect(game.find('ZhanlingWindow/top/time')!.text).toContain('27');
  // New letters stand in front, so dropping the last `known` ones leaves them. At least one letter
  // must have been there before, since slice(0, -0) is empty.
  const letters = mailbox(player).slice(0, -known);
  expect(letters.map(({ title }) => title)).toContain('战令');
});

test.each([
  [7, 'golden', 'HuangjinJiangliTip_Circle'],
  [8, 'btn_exp', 'PurchaseExpTip'],
])('an open window goes over to the period after %i, and %s sells nothing of that', async (period, offer, dialog) => {
  // Marks the season as opened, so that the notice of a new one does not stand before the tabs.
  passes(player).opened = true;
  await game.play(() => given('pass.period', period));
  await openTab(ROTATING);
  const { time2 } = LocalConfig.mZhanling.get_rc_zhanling_Byid(period)!;
  // Stops two seconds before the period ends; the 3000 ms played below then cross the border while
  // the dialog is open.
  await game.play(() => forward(toTime(time2) - clock.wall() - 2000));
  await tap(`ZhanlingWindow/${offer}`);
  expect(game.find(dialog)).not.toBeNull();
  await game.advance(3000 + 3 * latency.ms);
  const next = period + 1;
  expect([passes(player).rotating.number, GameService.activity.get_12860()!.qishu]).toEqual([next, next]);
  expect([game.find('ZhanlingWindow/top/level')!.text, hasDot(), game.find(dialog)]).toEqual(['0级', false, null]);
});
