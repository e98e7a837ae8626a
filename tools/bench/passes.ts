/*
 * Measures scrolling inside Chromium. `enter` serves the client, opens an empty page on it and
 * imports a test kit there; both sides then call that kit with their own number of levels. What
 * the kit returns is handed on as the result.
 */
import { openBrowser, openEmpty } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { serveClient } from '../host';

type Kit = typeof import('../../test/kit/longPass');

async function enter() {
  const { resolvedUrls } = await serveClient(0);
  const empty = await openEmpty(await openBrowser({ atFullSpeed: true }), resolvedUrls!.local[0]!);
  return empty.evaluateHandle<Kit>("import('/test/kit/longPass.ts')");
}

/** Opened at the first run, so that it does not weigh on the other benchmarks. */
let page: ReturnType<typeof enter> | undefined;

/**
 * The inner function runs in the page and cannot see `count` here, so the number travels as an
 * argument.
 */
const ofLevels = (count: number) => async () =>
  (await (page ??= enter())).evaluate((kit, levels) => kit.scrolling(levels), count);

export default findChromium()
  ? ([
      {
        title: '40 frames of scrolling a pass with 100 levels on three tracks, beside 20 levels',
        ours: ofLevels(100),
        bare: ofLevels(20),
        limit: 1.5,
        unit: 'ms',
        rounds: 11,
      },
    ] satisfies Bench[])
  : [];
