/*
 * Compares in a browser the cost of walking over a large board and a small one. Both runs share
 * one page, and without Chromium the list is empty.
 */
import { openBrowser, openEmpty } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { serveClient } from '../host';

type Kit = typeof import('../../test/kit/longBoard');

async function enter() {
  const { resolvedUrls } = await serveClient(0);
  const empty = await openEmpty(await openBrowser({ atFullSpeed: true }), resolvedUrls!.local[0]!);
  return empty.evaluateHandle<Kit>("import('/test/kit/longBoard.ts')");
}

/** Opened at the first run, so that it does not weigh on the other benchmarks. */
let page: ReturnType<typeof enter> | undefined;

/**
 * As the bench has a unit, the number answered here counts instead of the elapsed time, so
 * starting the server and the browser stays out of the result.
 */
const ofNodes = (count: number) => async () =>
  (await (page ??= enter())).evaluate((kit, nodes) => kit.walking(nodes), count);

export default findChromium()
  ? ([
      {
        title: '60 frames of walking over a board of 120 nodes, beside 20 nodes',
        ours: ofNodes(120),
        bare: ofNodes(20),
        limit: 1.2,
        unit: 'ms',
        rounds: 11,
      },
    ] satisfies Bench[])
  : [];
