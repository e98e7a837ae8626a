/*
 * Checks that the times left on activity screens follow the clock. Each test opens a window, reads
 * its text, moves the clock forward by hours, lets a little more game time run and reads the text
 * again. All the tests share one game that is started once, so its windows are closed after each
 * of them.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { texts } from '#test/kit/screen';
import { forward } from '#test/kit/time';

const HOUR = 3_600_000;

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterEach(() => game.closeWindows());
afterAll(() => game.stop());

test.each<[key: 'residentActive' | 'yuandanhuodong' | 'chunjiehuodong', pattern: RegExp, tab?: number]>([
  ['residentActive', /后可签到/],
  ['yuandanhuodong', /天.*时后结束/],
  ['chunjiehuodong', /活动倒计时:.*后结束/, 6],
])('%s tells the time that is left while it is open', async (key, pattern, tab = 0) => {
  const told = () => texts().find((text) => pattern.test(text));
  await game.open(key, tab);
  await game.advance(4000);
  const before = told();
  await game.play(() => forward(3 * HOUR));
  // More than a minute has to pass, because a text that is rewritten once a minute would otherwise
  // still be the old one.
  await game.advance(61_000);
  expect(before).toMatch(pattern);
  expect(told()).toMatch(pattern);
  expect(told()).not.toBe(before);
});

test('the time that the wheel has left goes by the date', async () => {
  await game.open('zhuanpan');
  const hours = () => Number(/(\d+)小时/.exec(texts().find((text) => text.startsWith('距离活动结束时间'))!)![1]);
  const before = hours();
  await game.play(() => forward(2 * HOUR));
  await game.advance(1100);
  // Hours wrap at midnight: 1 before and 23 after give (24 + 1 - 23) % 24, which is still 2.
  expect((24 + before - hours()) % 24).toBe(2);
});

test.each([
  ['shop', 0, /^(\d+):\d\d:\d\d$/],
  ['giftbaglaunch', 1, /^剩余时间：(\d+)小时/],
])('the time until %s has new offers goes by the date', async (key, tab, pattern) => {
  await game.open(key, tab);
  await game.advance(1000);
  const hours = () => Number(pattern.exec(texts().find((text) => pattern.test(text))!)![1]);
  const before = hours();
  await game.play(() => forward(2 * HOUR));
  await game.advance(1100);
  expect((24 + before - hours()) % 24).toBe(2);
});
