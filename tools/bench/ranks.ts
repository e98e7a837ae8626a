import { openBrowser, openEmpty } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { serveClient } from '../host';

type Kit = typeof import('../../test/kit/longRank');

async function enter() {
  const { resolvedUrls } = await serveClient(0);
  const empty = await openEmpty(await openBrowser({ atFullSpeed: true }), resolvedUrls!.local[0]!);
  return empty.evaluateHandle<Kit>("import('/test/kit/longRank.ts')");
}

/** Opened at the first run, so that it does not weigh on the other benchmarks. */
let page: ReturnType<typeof enter> | undefined;

/** One opening is so short that a pause of the browser would weigh more. */
const ofPlaces = (count: number) => async () =>
  (await (page ??= enter())).evaluate((kit, places) => {
    let time = 0;
    for (let i = 0; i < 5; i++) time += kit.opening(places);
    return time;
  }, count);

export default findChromium()
  ? ([
      {
        title: '5 openings of the ranking of an event with 500 places, beside 10 places',
        ours: ofPlaces(500),
        bare: ofPlaces(10),
        limit: 1.5,
        unit: 'ms',
        rounds: 11,
      },
    ] satisfies Bench[])
  : [];
