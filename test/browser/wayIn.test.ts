/*
 * Plays the entry of a fresh player up to the first scene of the plot, closes the page, and opens
 * the game again in the same browser context. The second page must come to the start button
 * without a tap on consent or an account typed in. Both screen sizes run concurrently in one
 * shared browser, but each has a context of its own, so neither sees what the other has stored.
 */
import { mkdirSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

/** The way into the game as players go it, on a wide phone and on a narrow one. Pictures of its stations lie in `shots`. */

let browser: Browser;
beforeAll(async () => {
  mkdirSync('shots', { recursive: true });
  browser = await openBrowser();
});
afterAll(() => browser.close());

const SCREENS = { wide: [844, 390], narrow: [800, 600] } as const;

test.concurrent.each(Object.entries(SCREENS))(
  'on a %s screen a new player comes into the game, and finds the start button when coming back',
  { timeout: 600_000 },
  async (name, [width, height]) => {
    const context = await browser.newContext({ viewport: { width, height } });
    const open = async () => {
      const game = await openGame(context, inject('url'), { launch: 'fixedNarrow.html' });
      return { ...game, station: (station: string) => game.picture(`shots/way_${name}_${station}.png`) };
    };
    const first = await open();
    await first.sees('同意');
    await first.station('consent');
    await first.tap('btn_agreed');
    await first.tap('"同意"');
    // Each try is another new player.
    await first.type('id', `new${name}${Date.now() % 1e5}`);
    await first.station('account');
    await first.tap('"登录"');
    await first.sees('服');
    await first.tap('btn_gameStart');
    await first.sees('%');
    await first.page.waitForTimeout(1000);
    await first.station('loading');
    await first.sees('很久以前', 240_000);
    await first.page.waitForTimeout(1500);
    await first.station('plot');
    await first.page.close();
    // What the first page stored stays in the context, so this one comes back as the same player.
    const second = await open();
    await second.sees('开始游戏');
    await second.station('login');
    // Passed as text, so that the import runs in the page and its path is resolved there, not in
    // Node.
    expect(await second.page.evaluate("import('/test/kit/screen.ts').then((kit) => kit.crowdedTexts())")).toEqual([]);
    await second.tap('btn_gameStart');
    await second.sees('%');
    expect([...first.errors, ...second.errors]).toEqual([]);
    await context.close();
  },
);
