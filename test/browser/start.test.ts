/*
 * Starts the client twice in one browser: once to see that it comes up and fills the page, and
 * once to enter with a role and press a dialog's button.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

test('the client starts without an error and fills the page', async () => {
  const { page, errors } = await openGame(browser, inject('url'));
  const area = await page.locator('canvas').boundingBox();
  // No viewport is asked for, so the canvas has to cover the default one.
  expect(area).toEqual({ x: 0, y: 0, width: 1280, height: 720 });
  expect(errors).toEqual([]);
});

test('a role enters the sample game, and a finger presses a button of a dialog', async () => {
  const game = await openGame(browser, inject('url'));
  await game.enter();
  await game.show('common/whether_tc');
  await game.sees('确定');
  await game.tap('"确定"');
  expect(game.errors).toEqual([]);
});
