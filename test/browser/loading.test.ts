/*
 * Plays many scenes in one page and compares what it holds after 10 rounds with what it holds
 * after 200. The rounds run in the page through the imported kit, while the heap is measured over
 * the devtools protocol. Pictures and frame lists for effects and windows are answered here, so
 * their size is known.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser } from './game';

type Rounds = typeof import('./loadingRounds');

const ROUNDS = 200;
/** What both measures may grow by. */
const SLACK = 1.1;

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

async function openPage(): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
  const url = `${inject('url')}empty`;
  await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body: '<body style="margin:0">' }));
  // Effects and window pictures of this test alone.
  const png = createCanvas(512, 512).toBuffer('image/png');
  // Sixteen frames share four places in the top row: frame 5 lies at x = 128, like frame 1.
  const frames = Object.fromEntries(
    Array.from({ length: 16 }, (_, i) => [i, { x: (i % 4) * 128, y: 0, w: 128, h: 128 }]),
  );
  await page.route(/assets\/eff\/900\d|module_korvanil\/soak\//, (route) => {
    const isPicture = route.request().url().includes('.png');
    return route.fulfill(isPicture ? { contentType: 'image/png', body: png } : { json: { frames } });
  });
  await page.goto(url);
  return page;
}

test('memory stays flat however many scenes are entered and left', { timeout: 300_000 }, async () => {
  const page = await openPage();
  const devtools = await page.context().newCDPSession(page);
  const rounds = await page.evaluateHandle<Rounds>("import('/test/browser/loadingRounds.ts')");
  await rounds.evaluate((kit) => kit.open());
  const play = (from: number, to: number) =>
    rounds.evaluate(
      async (kit, [first, last]) => {
        let shown = Number.POSITIVE_INFINITY;
        for (let i = first!; i < last!; i++) shown = Math.min(shown, await kit.round(i));
        return shown;
      },
      [from, to],
    );
  const measure = async () => {
    // Without this, garbage not yet collected would count as growth.
    await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    return { heap: usedSize, ...(await rounds.evaluate((kit) => kit.held())) };
  };
  // Ten rounds are enough for all 16 actor styles and all 4 effects to have been loaded once, so
  // caches are filled before the first measure.
  await play(0, 10);
  const early = await measure();
  // Flat memory proves nothing if scenes stay empty, so the poorest round counts. Two 512 × 512
  // pictures alone make 524,288 pixels.
  expect(await play(10, ROUNDS)).toBeGreaterThan(500_000);
  const late = await measure();
  expect(late.heap).toBeLessThan(early.heap * SLACK);
  expect(late.pixels).toBeLessThanOrEqual(early.pixels * SLACK);
  // Heap and pixels have their slack above; the other counts must match exactly.
  expect({ ...late, heap: 0, pixels: 0 }).toEqual({ ...early, heap: 0, pixels: 0 });
  await page.close();
});
