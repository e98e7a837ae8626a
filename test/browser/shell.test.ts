/*
 * Takes the client through a login, a purchase, pack downloads, a sound, a pause and a change of
 * account inside the shell of an app. Buttons are pressed on the screen, while the rest goes
 * through `shellClient`, imported into the page. The steps build on each other: the purchase needs
 * the login and the city, and the change of account comes last because it reloads the page. Both
 * kinds run at the same time, in separate contexts of one browser.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

type Client = typeof import('./shellClient');

/** The client inside the shell of an app, which the sample game plays: calls go both ways. */

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

const STONES = 201;
const PRICE = 6;

test.concurrent.for(['android', 'ios'])('in the shell of an %s app', { timeout: 300_000 }, async (kind, { expect }) => {
  const context = await browser.newContext({ viewport: { width: 640, height: 360 } });
  const game = await openGame(context, inject('url'), { launch: `index.html?shell=${kind}` });
  const { page } = game;
  // Android offers its calls as methods of an object, iOS as message handlers that take a message,
  // here an empty one.
  const callShell = (name: string) =>
    page.evaluate(kind === 'android' ? `Q4SDK.${name}()` : `webkit.messageHandlers.${name}.postMessage('')`);
  await game.sees('同意', 60_000);
  // Too early: the kit refuses a login before the player's consent has started it.
  await callShell('login');
  await game.tap('btn_agreed');
  await game.tap('"同意"');
  await game.sees('开始游戏');
  await game.tap('btn_gameStart');
  const client = await page.evaluateHandle<Client>("import('/test/browser/shellClient.ts')");
  expect(await client.evaluate((one) => one.account())).toBe(`${kind}1`);

  await client.evaluate((one) => one.stopDrawing());
  await client.evaluate((one) => one.toCity());

  // Read before the cancelled purchase too, so the sum below also shows that cancelling brought
  // nothing: 2 * 10 * 6 is 120 more in all.
  const before = await client.evaluate((one) => one.ingots());
  await client.evaluate((one, id) => one.buy(id), STONES);
  // The shell's payment dialog is part of the page's HTML and not drawn by the game, so the page's
  // own locators press it.
  await page.getByText('Cancel').click();
  await game.sees('交易取消');
  await client.evaluate((one, id) => one.buy(id), STONES);
  await page.getByText('Pay', { exact: true }).click();
  await game.sees('支付成功!');
  // The first purchase of a product brings twice as much.
  await expect.poll(() => client.evaluate((one) => one.ingots())).toBe(before + 2 * 10 * PRICE);

  await client.evaluate((one) => one.holdQueue());
  // The answer is text: "false" without the pack, "1" with it.
  const state = () => client.evaluate((one) => one.packState('magic'));
  expect(await state()).toBe('false');
  expect(await client.evaluate((one) => one.download('nothing'))).toContain('Not Found');
  expect(await client.evaluate((one) => one.download('magic'))).toBe('');
  expect(await state()).toBe('1');
  await client.evaluate((one) => one.remove('magic'));
  expect(await state()).toBe('false');
  await client.evaluate((one) => one.releaseQueue());
  const sound = await client.evaluate((one) => one.play('attack_3'));
  expect(sound.url).toContain('sound_korvanil/attack/attack_3.mp3');
  expect(sound.seconds).toBeGreaterThan(0.5);

  await page.evaluate('shellPause(); shellResume();');
  // The events are collected from the import on and never cleared, so this also rules out an
  // earlier pause.
  expect(await client.evaluate((one) => one.lifeCycle())).toEqual(['page hidden', 'pause', 'resume']);
  // Two errors were provoked: the missing pack's, which is filtered out, and that of the early
  // login, which must be there exactly once.
  expect(game.errors.filter((error) => !error.includes('nothing.zip'))).toEqual([
    expect.stringContaining('the login came before the start'),
  ]);

  const again = page.waitForEvent('console', (message) => message.text().includes('选择服务器'));
  await callShell('switchAccounts');
  await again;
  // The reload has made the old handle useless, so the kit is imported again.
  const reloaded = await page.evaluateHandle<Client>("import('/test/browser/shellClient.ts')");
  expect(await reloaded.evaluate((one) => one.account())).toBe(`${kind}2`);
  await context.close();
});
