/*
 * Breaks the loading of the client on purpose and checks what the player is told and that the
 * offered reload works. Faults are put in from outside, by answering requests falsely or by
 * running a script before those of the page. Each fault lives in a context or page of its own, so
 * it can't reach the next test. The last test instead sends odd addresses straight to the host.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

/** Scripts that don't arrive, and addresses that no page asks for. Other files: `src/boot/failures.test.ts`. */

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

/** Answers 404 for a script, that many times. */
async function losing(script: string, times: number) {
  const context = await browser.newContext({ viewport: { width: 480, height: 270 } });
  // Once the route has been used that many times, requests go through to the host again.
  await context.route(`**/${script}*`, (route) => route.fulfill({ status: 404 }), { times });
  return context;
}

test.each([
  ['stays away', { status: 404 }],
  ['breaks off', { contentType: 'text/javascript', body: 'throw new Error("damaged")' }],
])('a script that fails once is fetched again; one that %s is reported', async (_, answer) => {
  const context = await losing('merger.min.js', 1);
  await context.route('**/main.min.js*', (route) => route.fulfill(answer));
  const game = await openGame(context, inject('url'), { launch: 'index.html?uid=unlucky' });
  await game.tap('btn_gameStart');
  await game.sees('游戏文件加载失败');
  // The wait begins before the tap; a load event that came first would be missed.
  await Promise.all([game.page.waitForEvent('load'), game.tap('StartFailure/"重新加载"')]);
  await context.close();
});

test('without the engine bundle the page says so, and its line stays clear of the bar', async () => {
  // Three losses must be enough for the message: a fourth request would get the real file.
  const context = await losing('merger.min.js', 3);
  const page = await context.newPage();
  await page.goto(inject('url'));
  await page.getByText('游戏文件加载失败').waitFor();
  const bar = (await page.locator('[style*="jdtt_2"]').boundingBox())!;
  const line = (await page.getByText('若不能进入游戏').boundingBox())!;
  // Tops are measured downwards: a bar at 200 with height 20 needs the line at 220 or lower.
  expect(line.y).toBeGreaterThanOrEqual(bar.y + bar.height);
  await context.close();
});

test.each([
  ['index.html', 'without WebGL', 'HTMLCanvasElement.prototype.getContext = () => null', '请在设置中开启硬件加速'],
  [
    'index_korvanil.html',
    'without WebGL',
    'HTMLCanvasElement.prototype.getContext = () => null',
    '请在设置中开启硬件加速',
  ],
  ['index.html', 'that is too old', "Object.defineProperty(window, 'runEngine', { set() {} })", '请更新或更换浏览器'],
])('%s says what to do in a browser %s', async (launch, _, lack, advice) => {
  const page = await browser.newPage();
  // Runs before the page's scripts at each navigation, so the browser still lacks the feature
  // after the reload below.
  await page.addInitScript(lack);
  await page.goto(inject('url') + launch);
  const line = page.getByText(advice);
  await Promise.all([page.waitForEvent('load'), line.getByText('重新加载').click()]);
  await page.close();
});

test.each([
  ['zh-CN', '游戏没有加载成功', '重新加载'],
  ['zh-TW', '遊戲沒有載入成功', '重新載入'],
  ['de-DE', "The game didn't load", 'Reload'],
])(
  "without the settings, which its script waits for, the page says so in the browser's language: %s",
  async (locale, failure, reload) => {
    const context = await browser.newContext({ locale });
    // Neither answered nor refused, so the request stays open and the script keeps waiting.
    await context.route('**/settings.js', () => {});
    const page = await context.newPage();
    // The load event may never come while the settings are pending, so this waits just until the
    // document starts to arrive.
    await page.goto(inject('url'), { waitUntil: 'commit' });
    await page.getByText(failure).waitFor();
    await page.getByText(reload).click();
    await context.close();
  },
);

test('no address ends the host', async () => {
  // Among these are a lone percent sign, a name that every plain object inherits, and a byte that
  // isn't valid UTF-8. Their answers don't matter, but a dropped connection makes `fetch` reject.
  for (const path of ['/', '/%', 'constructor', 'constructor.html', '%ff.html', '/:x'])
    await fetch(inject('url') + path);
  expect((await fetch(inject('url'))).status).toBe(200);
});
