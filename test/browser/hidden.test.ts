import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

type Alerts = typeof import('@/ui/dialogs/SystemAlert');
type Resources = typeof import('@/engine/res');

const PICTURE = 'resource/late.png';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

/** Puts the page behind another, where it gets no frames, and back. */
const setHidden = (hidden: boolean): void => {
  const page = window as Window & { waiting?: FrameRequestCallback[] };
  Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
  if (hidden) {
    const { requestAnimationFrame } = window;
    page.waiting = [];
    window.requestAnimationFrame = (callback) => {
      if (!document.hidden) return requestAnimationFrame(callback);
      return page.waiting!.push(callback);
    };
  } else for (const callback of page.waiting!) window.requestAnimationFrame(callback);
};

test('what begins while the page is hidden is seen and awaited when it shows again', async () => {
  const game = await openGame(browser, inject('url'));
  await game.enter();
  const { page } = game;
  const alerts = await page.evaluateHandle<Alerts>("import('/src/ui/dialogs/SystemAlert.ts')");
  const files = await page.evaluateHandle<Resources>("import('/src/engine/res.ts')");
  let asked = 0;
  // Without an answer: after an error it would be asked for again, maybe before a busy machine gets to the end.
  await page.route(`**/${PICTURE}*`, () => void asked++);
  await page.evaluate(setHidden, true);
  // Longer than a file may take without a byte.
  await page.waitForTimeout(11_000);
  await alerts.evaluate(({ SystemAlert }) => SystemAlert.getInstance().showTip('Paid'));
  await files.evaluate(({ res }, address) => res.getResByUrl(address, () => {}, null), PICTURE);
  await page.evaluate(setHidden, false);
  await game.sees('Paid', 3000);
  await page.waitForTimeout(1000);
  expect(asked).toBe(1);
}, 120_000);
