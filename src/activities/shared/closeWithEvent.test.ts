/*
 * Opens windows of running events, ends the events and checks that the windows close with a tip.
 * All cases share one game, so each has to leave its events running again.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { given, loader } from '#test/kit/scenes';

/**
 * Both ends count: `pages(1, 14)` gives 14 numbers.
 */
const pages = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
const OVER = '活动已经结束了';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

async function turn(state: 'begins' | 'ends', events: readonly (string | number)[]): Promise<void> {
  for (const event of events) await game.play(() => given(`calendar.${state}`, event));
  // Closing is put off by a timer, so the clock has to move before anything can be checked.
  await game.advance(500);
}

test.each<[key: string, events: (string | number)[]]>([
  ['huodongbox', ['festivalBox']],
  ['yuandanhuodong', pages(3001, 3013)],
  ['chunjiehuodong', [3001]],
  ['guoqinghuodong', ['autumn']],
  ['huodong_new', pages(1, 14)],
  ['jierikuanghuan', ['carnival']],
  ['jinbangtiming', ['goldList']],
  ['jifenduobao', ['pointsTreasure']],
  ['huodongzailin', ['eventReturn']],
])('the window %s closes with its event, and says so', async (key, events) => {
  await game.open(key, 0);
  expect([loader().getIsCurrWin(key), game.sees(OVER)]).toEqual([true, false]);
  await turn('ends', events);
  expect([loader().getCurrWin(), game.sees(OVER)]).toEqual([null, true]);
  await turn('begins', events);
  // The tip is held back within 1000 ms of the last one; waiting 3000 lets the next case see its
  // own.
  await game.advance(3000);
});

test('the news of lucky drops closes with them, and two windows say only once that it is over', async () => {
  await game.open('jierikuanghuan', 0);
  await game.open('baolv', 1);
  await game.play(async () => {
    // Both events end at the same moment, so the second window falls within the tip's pause.
    await Promise.all(['luckyDrops', 'carnival'].map((event) => given('calendar.ends', event)));
  });
  await game.advance(500);
  expect([game.find('baolv'), loader().getCurrWin()]).toEqual([null, null]);
  expect(game.texts().filter((text) => text.includes(OVER))).toHaveLength(1);
});
