import { expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

type Rounds = typeof import('./moduleRounds');

const ROUNDS = 50;
/** What memory may grow by. */
const SLACK = 1.1;

test('module windows that open and close again and again leave nothing behind', { timeout: 300_000 }, async () => {
  const browser = await openBrowser();
  const game = await openGame(browser, inject('url'), { viewport: { width: 320, height: 180 } });
  await game.enter('rounds');
  const devtools = await game.page.context().newCDPSession(game.page);
  const kit = await game.page.evaluateHandle<Rounds>("import('/test/browser/moduleRounds.ts')");
  await kit.evaluate((rounds) => rounds.start());
  const play = (long: boolean) => kit.evaluate((rounds, wait) => rounds.round(wait), long);
  const measure = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    const { pixels = 0, ...counts } = await kit.evaluate((rounds) => rounds.held());
    return { heap: usedSize, pixels, counts };
  };
  await play(true);
  await play(true);
  const early = await measure();
  for (let left = ROUNDS; left > 0; left--) await play(left % 25 === 1);
  const late = await measure();
  expect(late.counts).toEqual(early.counts);
  expect(late.pixels).toBeLessThanOrEqual(early.pixels * SLACK);
  expect(late.heap).toBeLessThan(early.heap * SLACK);
  expect(game.errors).toEqual([]);
  await browser.close();
});
