import { expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

type Rounds = typeof import('./moduleRounds');

const ROUNDS = 50;
/** Rounds before it counts: the browser compiles what runs often. */
const WARM_UP = 8;
const MORE_ROUNDS = 5;
/** What each round leaves behind comes to far more; the game itself goes on, and may fetch something new meanwhile. */
const FEW = ROUNDS / 10;
/** What memory may grow by. The browser goes on compiling for some hundred rounds, most of all when it is busy. */
const SLACK = { pixels: 1.1, heap: 1.15 };

test('module windows that open and close again and again leave nothing behind', { timeout: 300_000 }, async () => {
  const browser = await openBrowser();
  // Small, since the graphics card is played by the processor.
  const game = await openGame(browser, inject('url'), { viewport: { width: 64, height: 36 } });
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
  const warmUp: Awaited<ReturnType<typeof measure>>[] = [];
  for (let i = 0; i < WARM_UP; i++) {
    await play(true);
    warmUp.push(await measure());
  }
  const early = warmUp.at(-1)!;
  // Files that nobody uses leave at times of their own, so the most that there ever were count.
  const most = (kind: string) => Math.max(...warmUp.map(({ counts }) => counts[kind] ?? 0));
  for (let left = ROUNDS; left > 0; left--) await play(left % 25 === 1);
  const grown = async () => {
    const { heap, pixels, counts } = await measure();
    return [
      ...Object.entries(counts).filter(([kind, count]) => count > most(kind) + FEW),
      ...(pixels > early.pixels * SLACK.pixels ? [['pixels', pixels, early.pixels]] : []),
      ...(heap > early.heap * SLACK.heap ? [['heap', heap, early.heap]] : []),
    ];
  };
  // Memory swings, with compiled code that comes and goes; a leak is still there after a few more rounds.
  let leaks = await grown();
  for (let more = MORE_ROUNDS; leaks.length && more > 0; more--) {
    await play(true);
    leaks = await grown();
  }
  expect(leaks).toEqual([]);
  expect(game.errors).toEqual([]);
  await browser.close();
});
