/*
 * Has the running client ask an app's shell for a skeleton, a walk grid and a missing pack, then
 * compares the answers with the packs the shell lists before and after a removal. Both kinds of
 * shell share one browser.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

test.each(['android', 'ios'])('packs come through the shell of an %s app', async (shell) => {
  const { page, sees } = await openGame(browser, inject('url'), {
    launch: `index.html?shell=${shell}`,
    viewport: { width: 480, height: 270 },
  });
  // The game has begun.
  await sees('同意');
  // Listening begins after the consent screen, so what the start itself fetched earlier isn't in
  // the list.
  const fetched: string[] = [];
  page.on('request', (request) => fetched.push(new URL(request.url()).pathname));
  const trials = await page.evaluateHandle<typeof import('./packTrials')>("import('/test/browser/packTrials.ts')");
  expect(await trials.evaluate((kit) => kit.tryPacks())).toEqual({
    picture: 'resource/assets/kvl_dragonbone/70002/70002_tex.png',
    loaded: true,
    rows: 180,
    missing: ['99999', 4, false],
    packs: ['lg/70002.zip', 'ini/00002.zip'],
    left: ['ini/00002.zip'],
  });
  // Map id 2 is padded to five digits in the path, hence 00002.
  expect(fetched).toContain('/korvanil_weixin/release_korvanil/2/resource/mapdata/00002/00002_mapMgr.ini');
  await page.context().close();
});
