/*
 * Plays the windows of this folder by taps in one game that is started once, and checks what the
 * client shows against what the server side holds. The tests build on each other: they share the
 * player, the claims and the clock, and some go on with a window that an earlier one left open.
 * Time only moves forward, from the first days to the end of the first recharge, so the order of
 * the tests matters. After a tap the helpers advance the clock far enough for the answer to
 * arrive.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { announce } from '#server/deeds';
import { mailbox } from '#server/features/mail/mail';
import { dungeonProgress } from '#server/world/modes/dungeon';
import { startGame, type TestGame } from '#test/kit';
import { latency } from '#test/kit/latency';
import { watch } from '#test/kit/requests';
import { loader } from '#test/kit/scenes';
import { forward, passMidnight } from '#test/kit/time';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIButton, UIProgress, UIText } from '@/engine/ui';
import { TRIAL_PRIZE } from './rewards';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, server: 'isles' });
});
// Undoes mocks after each test, while the game and its player carry on into the next.
afterEach(() => void vi.restoreAllMocks());
afterAll(() => game.stop());

const tap = async (path: string) => {
  await game.tap(path);
  // The way there and back, and 300 ms on top for the client to deal with the answer.
  await game.advance(2 * latency.ms + 300);
};
/** As an impatient player does while the answer is on its way; returns the claims that were sent. */
async function tapTwice(path: string, cmd: number): Promise<number> {
  const { ms } = latency;
  // Watching has to begin before the first tap, or its request would be missed.
  const sent = watch();
  // The slow connection keeps the first answer away until the second tap has been made. The wait
  // below is then 2 * 500 + 300 = 1300 ms.
  latency.ms = 500;
  await game.tap(path);
  await game.tap(path);
  await game.advance(2 * latency.ms + 300);
  latency.ms = ms;
  // Requests with id 0 only ask for the state, so they don't count as claims.
  return sent(cmd).filter(({ id }) => Number(id) > 0).length;
}
const lit = (key: number) => Number(GameService.myDetail.redP.redp_dic?.[key]) === 1;

test('the gift of today is claimed, and its red point goes', async () => {
  await game.open('newActive', 0);
  expect(lit(DefConst.NEW_ACTIVE_YWH)).toBe(true);
  // Row #2 is the gift of day 3, which is why the answer is read at index 3 below.
  expect(await tapTwice('OpenServerWin/list/#2', 12401)).toBe(1);
  expect([GameService.xshd.get12401?.[3], lit(DefConst.NEW_ACTIVE_YWH)]).toEqual([1, false]);
});

test('a task of the trial leads to where it is done, pays, and counts for the milestones; days to come stay shut', async () => {
  await tap('OpenServerWin/caidan/#1');
  await tap('OpenServerWin/n12/#4');
  expect(game.sees('尚未达到解锁天数')).toBe(true);
  await tap('OpenServerWin/n12/#0');
  const points = () => Number(game.find<UIButton>('OpenServerWin/n8')!.text);
  const done = () => game.find<UIProgress>('OpenServerWin/n15')!.value;
  // Kept from before the taps, to compare the progress with it now and after the whole round.
  const atFirst = done();
  for (let i = 0; i < 2; i++) await tap('OpenServerWin/n13/#0/n10');
  // The two taps leave the progress where it was; points and bar agree with each other.
  expect([points(), atFirst]).toEqual([done(), done()]);

  await tap('OpenServerWin/n12/#1');
  // The task is there but not yet fulfilled; the summons below changes that.
  expect([game.sees('祈祷4次'), game.sees('4/4')]).toEqual([true, false]);
  await tap('OpenServerWin/n13/#2/n8');
  await game.until(() => game.find('Choukachi_MWin'), 'the summons open');
  await game.advance(1000);
  await tap('Choukachi_MWin/n8');
  await game.until(() => game.find('ChoukaIng'), 'the card is dealt');
  // The summons lies over the trial, so the windows are closed and the trial is opened afresh on
  // its tab, index 1.
  loader().closeAllWindow();
  loader().hideGetItemPanel();
  await game.open('newActive', 1);
  await tap('OpenServerWin/n12/#1');
  expect(game.sees('4/4')).toBe(true);
  await tap('OpenServerWin/n13/#2/n10');
  await tap('OpenServerWin/n12/#0');
  // The whole round has brought exactly one step, in the points and in the bar alike.
  expect([points(), done()]).toEqual([atFirst + 1, atFirst + 1]);
  await tap('OpenServerWin/n11/#0');
  expect(GameService.xshd.get12402?.[11]).toMatchObject({ state: 1 });
  // What hasn't changed may be left out of a reply.
  GameService.xshd.parseData(12413, 0, { list: { 1: 1 } });
  expect(points()).toBe(atFirst + 1);
});

test('the week shows its third day, and a goal of that day is claimed', async () => {
  await game.open('threeday');
  await tap('ThreeDayWindow/list/#3');
  // Card #3 is day 4, the first that hasn't begun.
  expect(game.sees('活动未开启')).toBe(true);
  const { text: day } = game.find<UIText>('ThreeDayWindow/list/#2/time')!;
  expect(day).toMatch(/日00：00 - .*日23：59$/);
  await tap('ThreeDayWindow/list/#2');
  await game.advance(1000);
  // The card has wide colons and the detail window plain ones, so they are replaced before the
  // texts are compared.
  expect(game.find<UIText>('ThreeDayDetailWindow/time')!.text).toBe(day.replaceAll('：', ':'));
  expect(game.sees('征战关卡')).toBe(true);
  await tap('ThreeDayDetailWindow/lanmu1');
  expect(lit(DefConst.RP_QRBPQMJL)).toBe(true);
  const button = () => game.find<UIButton>('ThreeDayDetailWindow/list/#0/btn_get')!;
  expect(await tapTwice('ThreeDayDetailWindow/list/#0/btn_get', 2710)).toBe(1);
  expect([button().text, button().enabled]).toEqual(['已领取', false]);
});

// Each row gives the button's place in the bar, the item that is gained and how much of it one
// ingot brings.
test.each([
  ['gold', 0, 210001, 100],
  ['crystal', 1, 210004, 10],
])('the %s button of the week turns ingots into that', async (_currency, place, item, gain) => {
  const { player } = game;
  const [held, ingot] = [player.count(item), player.detail.ingot];
  // Needs the detail window that the test before has left open.
  await tap(`ThreeDayDetailWindow/huobi_list/#${place}/btn_tiaozhuan`);
  await tap('GoldExchangeTip/btn_ok');
  expect([player.count(item), player.detail.ingot]).toEqual([held + gain, ingot - 1]);
});

test('a cleared stage reaches a goal of the week at once', async () => {
  const player = game.player;
  // The progress is set before the deed is announced, so that whatever reacts to the deed finds
  // stage 12 cleared.
  dungeonProgress(player).cleared = 12;
  announce(player, 'runEnded', { mode: 1, stage: 12, won: true });
  loader().closeAllWindow();
  // Tab 1 holds the goals, and day 3 is the contest of the stages.
  await game.open('threedaydetail', { type_0: 1, type_1: 3 });
  await game.advance(2 * latency.ms + 300);
  const goal = 'ThreeDayDetailWindow/list/#3';
  expect([game.find(`${goal}/img_get`)!.visible, game.find<UIButton>(`${goal}/btn_get`)!.enabled]).toEqual([
    true,
    true,
  ]);
  const tab = () => game.find('ThreeDayDetailWindow/lanmu1/rp')!.visible;
  expect(tab()).toBe(true);
  // Goal #0 was claimed in an earlier test, so after these three nothing is due on this day. The
  // tab goes dark while the shared red point stays lit.
  for (const i of [1, 2, 3]) await tap(`ThreeDayDetailWindow/list/#${i}/btn_get`);
  // Other days still have something.
  expect([tab(), lit(DefConst.RP_QRBPQMJL)]).toEqual([false, true]);
});

test('an index behind the last tab opens the first recharge', async () => {
  // The window has four tabs at most, so 9 lies behind the last one.
  await game.open('newActive', 9);
  expect(game.sees('任意充值，即可带她回家')).toBe(true);
});

test('a midnight with the trial open unlocks the tasks of the new day', async () => {
  loader().closeAllWindow();
  await game.open('newActive', 1);
  // Tab #3 belongs to day 4, which is tomorrow at this point.
  const isLocked = () => game.find('OpenServerWin/n12/#3/n6')!.visible;
  expect(isLocked()).toBe(true);
  await game.play(passMidnight);
  // Waits for the lock to go with the window still open; it isn't opened again.
  await game.until(() => !isLocked(), 'the day is open');
  await tap('OpenServerWin/n12/#3');
  expect(game.sees('祈祷8次')).toBe(true);
});

test('the overview of the week goes on to the new day', async () => {
  loader().closeAllWindow();
  await game.open('threeday');
  const isOn = (day: number) => game.find(`ThreeDayWindow/list/#${day - 1}/flag_on`)!.visible;
  // Finds the running day instead of naming it, so the test doesn't depend on how many midnights
  // have passed.
  const before = [1, 2, 3, 4, 5, 6, 7].find(isOn)!;
  await game.play(passMidnight);
  expect([before, before + 1].map(isOn)).toEqual([false, true]);
  loader().closeAllWindow();
});

test('a midnight with the goals of the next day open opens them to claims', async () => {
  // Passes as many midnights as it takes to reach day 6, so that day 7 is still to come.
  while (Number(game.player.detail.day_reg) < 6) await game.play(passMidnight);
  await game.open('threedaydetail', { type_0: 1, type_1: 7 });
  const isDue = () => game.find<UIButton>('ThreeDayDetailWindow/list/#0/btn_get')!.enabled;
  const before = isDue();
  await game.play(passMidnight);
  // Nothing is tapped here: the window notices the new day and asks by itself, and this waits for
  // the answer.
  await game.advance(2 * latency.ms + 300);
  expect([before, isDue()]).toEqual([false, true]);
  loader().closeAllWindow();
});

test('the trial opens with the tab of today in sight, also on its last day', async () => {
  while (Number(game.player.detail.day_reg) < 7) await game.play(passMidnight);
  loader().closeAllWindow();
  await game.open('newActive', 1);
  await tap('OpenServerWin/n12/#6');
  expect(game.sees('祈祷14次')).toBe(true);
  const isLit = () => GameService.myDetail.redP.redp_dic?.[DefConst.NEW_ACTIVE_WUWEI] === 1;
  expect(isLit()).toBe(true);
  await game.play(passMidnight);
  // After the midnight it is day 8: the open trial says that it has ended, and its red point is
  // out.
  expect([game.find<UIText>('OpenServerWin/huodong5/n6')!.text, isLit()]).toEqual(['已结束', false]);
  loader().closeAllWindow();
});

test('the last gift puts the red point out, also when it has waited for more than ten days', async () => {
  const { redP } = GameService.myDetail;
  // Lights the point on the client by hand, so the test starts from a known state.
  redP.redPChange(DefConst.NEW_ACTIVE_YWH, 1);
  // Goes on to day 11: from day 8 that is 3 * 86,400,000 ms. The midnight after it makes it day
  // 12.
  await game.play(() => forward((11 - Number(game.player.detail.day_reg)) * 86_400_000));
  await game.play(passMidnight);
  await game.open('newActive', 0);
  const wasLit = lit(DefConst.NEW_ACTIVE_YWH);
  // Rows #3 to #5 are the gifts of days 4 to 6. The point has to stay lit after them, because the
  // last gift is still waiting.
  for (const day of [3, 4, 5]) await tap(`OpenServerWin/list/#${day}`);
  const isLit = lit(DefConst.NEW_ACTIVE_YWH);
  await tap('OpenServerWin/last');
  expect([wasLit, isLit, lit(DefConst.NEW_ACTIVE_YWH)]).toEqual([true, true, false]);
  loader().closeAllWindow();
});

test('the end of the collection brings a letter for each goal that was reached, and the grand prize with the last one', async () => {
  const player = game.player;
  const letters = () => mailbox(player).filter(({ title }) => title === '交织的命运');
  const told = () => [player.detail.day_reg, letters().length];
  // Tops the item up to 60, whatever the player holds from earlier tests.
  player.gain([[220001, 60 - player.count(220001)]]);
  // Goes to day 13, so that the two midnights below give 14 and 15. Day 14 has to end without a
  // letter; the next midnight brings all three.
  await game.play(() => forward((13 - Number(player.detail.day_reg)) * 86_400_000));
  await game.play(passMidnight);
  expect(told()).toEqual([14, 0]);
  await game.play(passMidnight);
  expect(told()).toEqual([15, 3]);
  const [prize] = LocalConfig.mGift.getGift(TRIAL_PRIZE)!.items;
  // The order of the letters doesn't matter: sorting puts false before true, so this checks that
  // exactly one of the three holds the prize.
  expect(
    letters()
      .map(({ reward }) => reward!.includes(prize!))
      .sort(),
  ).toEqual([false, false, true]);
});

test('the gift of the first recharge is open as long as the city has the button that leads to it', () => {
  const midnight = (ms: number) => new Date(ms).setHours(0, 0, 0, 0);
  // Counts calendar days with the day of registration as 1. The rounding absorbs a change of the
  // clocks: a day of 23 hours gives 0.96, which is still 1.
  const dayAt = (ms: number) =>
    1 + Math.round((midnight(ms) - midnight(Number(GameService.myDetail.myDetail.time_reg))) / 86_400_000);
  const end = 1000 * Number(GameService.xshd.get12409!.endTime);
  // The end is the first moment of day 31, so the last millisecond before it still belongs to day
  // 30.
  expect([dayAt(end - 1), dayAt(end)]).toEqual([30, 31]);
});

test('after the last day a letter brings the gift of the first recharge', async () => {
  const letters = () => mailbox(game.player).filter(({ title }) => title === '首充赠礼').length;
  latency.ms = 300;
  loader().closeAllWindow();
  await game.open('giftbaglaunch', 3);
  await tap('GiftBagLaunchWindow/list/#3');
  await game.until(() => Number(GameService.xshd.get12409!.status) === 1, 'the gift is due');
  // Stops a minute before the end. endTime is in seconds, so it is multiplied before the wall
  // clock and the 60,000 ms are taken off.
  await game.play(() => forward(1000 * Number(GameService.xshd.get12409!.endTime) - clock.wall() - 60_000));
  await game.advance(3000);
  loader().closeAllWindow();
  // No letter may come while the gift can still be claimed; the midnight below passes the end and
  // brings it.
  expect(letters()).toBe(0);
  await game.play(passMidnight);
  expect(letters()).toBe(1);
});
