/*
 * Plays the older tutorial and the second chapter through the test kit, judging progress mostly by
 * the texts on the screen. pageOf loads a page of a device and binds its helpers to it, so a
 * reload means taking all the helpers anew. The steps of a test build on one another: each expects
 * the position, plot and counters that the previous ones left.
 */
import { expect, test, vi } from 'vitest';
import { VALLEY_LAIRS, VALLEY_PEOPLE } from '#content/tables/kit/oldTutorial';
import { Device } from '#test/kit/reload';

/**
 * Five minutes in milliseconds, as Vitest's limit for a whole test.
 */
const SLOW = 300_000;
const LOADING = 40_000;
const loadKit = () => import('#test/kit/oldTutorial');

type Kit = Awaited<ReturnType<typeof loadKit>>;

async function pageOf(device: Device<Kit>) {
  const { game, kit } = await device.load();
  const play = (steps: () => Promise<unknown>) =>
    game.play(steps).catch((cause) => {
      // A failed step reports the texts on the screen and the game's errors, and keeps the
      // original failure as its cause.
      throw new Error(`On the screen: ${game.texts().join(' | ')}\n${game.errors.join('\n')}`, { cause });
    });
  const waitFor = (text: string) => play(() => kit.until(() => kit.shows(text), `"${text}" shows`, LOADING));
  return { game, kit, play, waitFor };
}

test('the older tutorial leads to the city, through reloads and a lost connection', { timeout: SLOW }, async () => {
  const device = await Device.of('oldtimer', loadKit);
  const { gameHandlers } = await import('#server/api');
  // Declared with let because a reload replaces all four; helpers of the earlier page would go on
  // driving the old game.
  let { game, kit, play, waitFor } = await pageOf(device);
  const reload = async () => {
    ({ game, kit, play, waitFor } = await pageOf(device));
  };

  await waitFor('很久以前');
  await play(() => kit.readPlot(() => kit.shows('那座城')));
  await reload();
  await waitFor('那座城');
  // Checked after the plot's text has appeared, as an empty screen would pass too.
  expect(kit.shows('不允许没关闭')).toBe(false);
  await play(() => kit.readPlot());
  await play(() => kit.chooseName('小星', 'woman'));
  await waitFor('体验剧情');
  await reload();
  // The reload came while the question was open, so it has to be asked again.
  await play(() => kit.answerSkipQuestion('story'));
  await waitFor('去吧，小星。');
  await play(() => kit.followPlot(() => game.find('GuideWin')));
  await play(() => kit.followPlot());
  await waitFor('找到呼救的人');

  await play(() => kit.steerTo(VALLEY_PEOPLE.lisi, kit.isInPlot));
  await play(() => kit.followPlot(() => kit.shows('先回城报信')));
  await kit.reconnect(game, 'oldtimer');
  await play(() => kit.followPlot());
  await waitFor('击败拦路的怪物');
  expect([kit.npcFigure('tuoma'), kit.shows('0/3')]).toEqual([null, true]);
  await play(() => kit.steerTo({ x: 60, y: 96 }));
  await play(() => kit.steerTo(VALLEY_PEOPLE.lisi, () => kit.shows('好消息')));
  await waitFor('好消息');

  expect(await game.play(() => kit.defeat('guai1', VALLEY_LAIRS.guai1))).toEqual([5501]);
  await reload();
  // The first defeat must still count after the reload.
  await waitFor('1/3');
  await play(() => kit.until(() => game.find('SkipTheNoviceButton'), 'the skip button is back'));
  await play(() => kit.defeat('guai2', VALLEY_LAIRS.guai2));
  // Swallows one call of handler 12398; later calls reach the real one. It is set just before the
  // third defeat, so that this claim is lost and the plot has to arrive after the reconnect.
  const claim = vi.spyOn(gameHandlers, 12398).mockReturnValueOnce(undefined);
  await play(() => kit.defeat('guai3', VALLEY_LAIRS.guai3));
  expect(claim).toHaveBeenCalledOnce();
  await kit.reconnect(game, 'oldtimer');
  await waitFor('雾是从那家伙');
  await play(() => kit.followPlot());
  await waitFor('击败幽谷的首领');
  expect(kit.GameService.battle.battleConfig!['1_skill']).toMatchObject({ 1: 1, 2: 2, 3: 3 });

  expect(await game.play(() => kit.defeat('boss1', VALLEY_LAIRS.boss1))).toEqual([11_001]);
  await waitFor('雾散了');
  // The victory is recorded at once, but its window must wait until the closing plot has been
  // followed.
  expect([kit.GameService.zhanyi.getProgress()![1]!.boss, game.find('ZhanyiSuccessWin')]).toEqual([1, null]);
  await play(() => kit.followPlot());
  await play(() => kit.tapWhenThere('ZhanyiSuccessWin/n1'));
  await play(() => kit.tapWhenThere('GoBackPanel/n5'));
  // The window for leaving has closed by itself.
  await game.advance(8000);
  expect(game.find('GoBackPanel')).toBeNull();
  await play(() => kit.leaveSettlement());
  expect(game.find('SkipTheNoviceButton')).toBeNull();
  device.close();
});

test('the older tutorial is skipped, though the first answer is lost', { timeout: SLOW }, async () => {
  const device = await Device.of('oldhand', loadKit);
  const { game, kit, play, waitFor } = await pageOf(device);
  await waitFor('很久以前');
  await play(() => kit.readPlot());
  await play(() => kit.chooseName('小月', 'man'));
  await play(() => kit.answerSkipQuestion('skip'));
  await play(() => kit.until(() => game.find('AlertTip'), 'the confirmation shows'));
  // The tap is passed into the reconnect, so that the confirmation falls together with the lost
  // connection. The city must show without a second tap.
  await kit.reconnect(game, 'oldhand', () => game.tap('AlertTip/n5'));
  await play(() => kit.until(kit.isInCity, 'the city shows', LOADING));
  // Lets time pass first, so that a skip window or button that turns up late is caught as well.
  await game.advance(6000);
  expect([game.find('SkipTheNoviceWindow'), game.find('SkipTheNoviceButton')]).toEqual([null, null]);
  device.close();
});

test('a reload in the second chapter brings its plot and its events back', { timeout: SLOW }, async () => {
  const device = await Device.of('test', loadKit);
  const first = await pageOf(device);
  // Requests chapter 2 directly, without going through the campaign screen or the card.
  first.kit.GameService.zhanyi.req12391(2);
  await first.play(() => first.kit.until(first.kit.isInPlot, 'the plot begins', LOADING));
  await first.play(() => first.kit.followPlot(() => first.game.find('ZhanYiTalk')));
  // A second load of the same device while the talk is still open; from here on the first page is
  // left alone.
  const { kit, play, waitFor } = await pageOf(device);
  await waitFor('就是这里');
  await play(() => kit.followPlot());
  await waitFor('解开封印');
  // Counts the entries of the server's list, not the objects on the map, so a seal counts once
  // however many parts it has.
  expect([kit.hasControl(), Object.keys(kit.GameService.zhanyi.getZYEvent!.list).length]).toEqual([true, 6]);
  device.close();
});
