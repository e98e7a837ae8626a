/*
 * Measures the choice of one relic inside Chromium, with many relics and with few. The first run
 * serves the client, opens an empty page and imports the kit there; later runs use the same page,
 * whichever side they belong to.
 */
import { openBrowser, openEmpty } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { serveClient } from '../host';

type Kit = typeof import('../../test/kit/manyRelics');

async function enter() {
  const { resolvedUrls } = await serveClient(0);
  const empty = await openEmpty(await openBrowser({ atFullSpeed: true }), resolvedUrls!.local[0]!);
  return empty.evaluateHandle<Kit>("import('/test/kit/manyRelics.ts')");
}

/** Opened at the first run, so that it does not weigh on the other benchmarks. */
let page: ReturnType<typeof enter> | undefined;

/**
 * `count` goes along as an argument, because the callback is evaluated in the page, out of reach
 * of this scope.
 */
const withRelics = (count: number) => async () =>
  (await (page ??= enter())).evaluate((kit, given) => kit.choosing(given), count);

export default findChromium()
  ? ([
      {
        title: 'choosing one relic among 1,000, beside 100',
        ours: withRelics(1000),
        bare: withRelics(100),
        limit: 2,
        unit: 'ms',
        rounds: 11,
      },
    ] satisfies Bench[])
  : [];
