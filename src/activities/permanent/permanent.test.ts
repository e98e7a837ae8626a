/*
 * Plays one running game through the window of the resident activities: the daily sign-in, the
 * page of gift codes and the limited sign-ins. The tests share that game, its player and its
 * clock, so their order matters. The sign-in record goes from day 3 to 4 in the first test and on
 * to 5 and 6 in the two runs of the midnight test. The tests act through taps and passing time,
 * then compare the answers kept in `GameService` with what the window shows.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { loader } from '#test/kit/scenes';
import { forward, passMidnight } from '#test/kit/time';
import { DefConst } from '@/core/const/DefConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIInput, UILoader } from '@/engine/ui';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true, server: 'isles' });
});
afterAll(() => game.stop());

/**
 * False as well while the dictionary or its entry is missing, since `Number(undefined)` is NaN.
 */
const lit = () => Number(GameService.myDetail.redP.redp_dic?.[DefConst.RESIDENT_ACTIVE]) === 1;
/**
 * A function, so that each poll of `until` reads the answer kept at that moment.
 */
const record = () => GameService.xshd.get12403;

test('the sign-in opens by itself, stamps once, and again after midnight', async () => {
  await game.until(() => Number(record()?.state) === 1, 'the player has signed in');
  expect([record(), lit()]).toEqual([{ day: 3, state: 1 }, false]);
  // The back button stays hidden at first, as the next test checks, so the tap on it needs this
  // wait.
  await game.advance(2000);
  const queue = use('MainPopUpMgr').I;
  const step = queue.currentIndex;
  await game.tap('ResidentWin/btn_back');
  await game.advance(500);
  expect(queue.currentIndex).toBeGreaterThan(step);
  await game.play(passMidnight);
  await game.until(() => record()?.day === 4, 'the player has signed in again');
  expect([record()?.state, lit()]).toEqual([1, false]);
  await game.advance(1000);
  // Leaving the first tab and coming back must not sign in a second time: the day stays 4.
  await game.tap('ResidentWin/caidan/#1');
  await game.tap('ResidentWin/caidan/#0');
  await game.advance(1000);
  expect(record()?.day).toBe(4);
});

test('the window can be left after 1.6 seconds', async () => {
  // The test before leaves its window open, and the time until the button shows has to count from
  // a fresh opening.
  loader().closeAllWindow();
  await game.open('residentActive', 0);
  const back = () => game.find('ResidentWin/btn_back')?.visible ?? false;
  const before = back();
  await game.advance(1600);
  expect([before, back()]).toEqual([false, true]);
  await game.tap('ResidentWin/btn_back');
  await game.advance(500);
  expect(game.find('ResidentWin')).toBeNull();
});

// `today` is the new day's place from 0 and also the number of days signed before. With 4, place 3
// loses the mark, place 4 gets it, and the tap takes `day` from 4 to 5. The second run relies on
// that result.
test.each([
  ['the reward', 'icon', 4],
  ['the gift under it', 'x1', 5],
])('a midnight with the sign-in open moves it to the new day; a tap on %s signs in', async (_name, part, today) => {
  loader().closeAllWindow();
  await game.open('residentActive', 0);
  await game.play(passMidnight);
  const isCurrent = (index: number) => game.find<UILoader>(`ResidentWin/n8/#${index}/d1`)!.url.includes('d2.png');
  await game.until(() => Number(record()?.state) === 0, 'the new day has begun');
  expect([isCurrent(today - 1), isCurrent(today)]).toEqual([false, true]);
  await game.tap(`ResidentWin/${part}`);
  await game.until(() => record()?.day === today + 1, 'the player has signed in');
  // Signing in leaves the mark where it is; it doesn't jump to the next day.
  expect(isCurrent(today)).toBe(true);
});

test('a tap on the field of gift codes empties it, and an empty one sends nothing', async () => {
  loader().closeAllWindow();
  await game.open('residentActive', 0);
  await game.tap('ResidentWin/"兑换码"');
  await game.advance(1000);
  const [field, claim] = ['ResidentWin/huodong2/n9', 'ResidentWin/huodong2/n7'];
  // The mock records the calls without sending a code to the server.
  const sent = vi.spyOn(GameService.bag, 'reqGetCodeReward').mockReturnValue();
  await game.tap(claim);
  await game.type(field, 'SUMMR2026');
  await game.tap(field);
  expect(game.find<UIInput>(field)!.text).toBe('');
  await game.tap(claim);
  await game.type(field, ' SUMMER2026 ');
  await game.tap(claim);
  await game.tap(claim);
  // Of the four taps on the claim button only the third counts. The field is empty at the first
  // two, the code goes out without its spaces, and the last tap doesn't repeat it.
  expect(sent.mock.calls).toEqual([['SUMMER2026']]);
  sent.mockRestore();
});

test('with its switch on the page of gift codes tries out packs', async () => {
  loader().closeAllWindow();
  use('ResidentWin_2').DEBUG_TEST_RES = true;
  await game.open('residentActive', 0);
  // The switch is static and would outlive this test. It can go off before the tab is tapped,
  // because opening the window has already read it.
  use('ResidentWin_2').DEBUG_TEST_RES = false;
  const ask = vi.spyOn(use('ResExtraDebug').I, 'debug_04_res_zip_check');
  await game.tap('ResidentWin/"兑换码"');
  await game.advance(1000);
  await game.tap('ResidentWin/"zip: ask"');
  expect([ask.mock.calls.length, game.find('ResidentWin/huodong2')]).toEqual([1, null]);
});

test('the limited sign-ins take turns, and each starts with nothing claimed', async () => {
  const openTab = async () => {
    loader().closeAllWindow();
    await game.advance(1000);
    await game.open('residentActive', 1);
    await game.advance(1000);
  };
  // `filter(Number)` drops 0 as well as "0", so only claimed days count.
  const claimed = () => Object.values(GameService.xshd.get12533!.list).filter(Number).length;
  await openTab();
  expect([game.sees('罗刹赠礼'), claimed()]).toEqual([true, 3]);
  await game.tap('days/#3');
  await game.until(() => claimed() === 4, 'the fourth day is claimed');

  // The open window keeps its page as it was; the next one shows what has begun.
  await game.play(() => forward(12 * 86_400_000));
  await game.play(passMidnight);
  await game.advance(1000);
  const isClaimed = (index: number) => game.find(`days/#${index}/icon`)!.grayed;
  // The kept answer already belongs to the new sign-in, hence 0, while the icons still show the
  // four days claimed before.
  expect([game.sees('罗刹赠礼'), game.sees('海滨之约'), claimed()]).toEqual([true, false, 0]);
  expect([0, 1, 2, 3, 4].map(isClaimed)).toEqual([true, true, true, true, false]);
  await openTab();
  expect([game.sees('罗刹赠礼'), game.sees('海滨之约')]).toEqual([false, true]);
  await game.tap('days/#0');
  await game.until(() => claimed() === 1, 'its first day is claimed');
});
