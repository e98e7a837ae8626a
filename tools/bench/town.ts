/*
 * Measures bursts of item changes in the running game. `enter` starts a host, opens the game in
 * Chromium, enters it and imports the test kit into its page. Both benchmarks share that one game
 * and differ in the kit's function and its flag.
 */
import { openBrowser, openGame } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { startHost } from '../host';

async function enter() {
  const { url } = await startHost(0, 0);
  const game = await openGame(await openBrowser({ atFullSpeed: true }), url);
  await game.enter();
  return game.page.evaluateHandle<typeof import('../../test/kit/itemBurst')>("import('/test/kit/itemBurst.ts')");
}

/** Opened at the first run: the hub's animations would weigh on the other benchmarks. */
let page: ReturnType<typeof enter> | undefined;
/**
 * The flag is passed as an argument, since the callback runs in the page. Keeping the promise lets
 * calls that come during the start wait for the same game.
 */
const burst = async (withHub: boolean) => (await (page ??= enter())).evaluate((kit, on) => kit.burst(on), withHub);

/**
 * Works in the same page as `burst`, so whichever benchmark comes first pays for the start.
 */
const inFestival = async (isOpen: boolean) =>
  (await (page ??= enter())).evaluate((kit, on) => kit.burstInFestival(on), isOpen);

const benches: Bench[] = [
  {
    title: '300 item changes with the hub open, beside the hub closed',
    ours: () => burst(true),
    bare: () => burst(false),
    limit: 2,
    unit: 'ms',
    rounds: 7,
  },
  {
    title: '300 item changes with the largest festival box open, beside the hub alone',
    ours: () => inFestival(true),
    bare: () => inFestival(false),
    limit: 2,
    unit: 'ms',
    rounds: 7,
  },
];

export default findChromium() ? benches : [];
