/*
 * Measures a full warehouse against one of 100 items, inside Chromium. `bench` builds each
 * benchmark from the name of a kit function, and the page with that kit is opened once and shared
 * by all of them. Without a Chromium the list is empty.
 */
import { openBrowser, openEmpty } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { serveClient } from '../host';

type Kit = typeof import('../../test/kit/fullWarehouse');

async function enter() {
  const { resolvedUrls } = await serveClient(0);
  const empty = await openEmpty(await openBrowser({ atFullSpeed: true }), resolvedUrls!.local[0]!);
  return empty.evaluateHandle<Kit>("import('/test/kit/fullWarehouse.ts')");
}

/** Opened at the first run, so that it does not weigh on the other benchmarks. */
let page: ReturnType<typeof enter> | undefined;

/**
 * `run` is a name and not a function, because only data can be handed to the page; the kit is
 * indexed with it there.
 */
function bench(title: string, run: keyof Kit, limit: number): Bench {
  const withItems = (count: number) => async () =>
    (await (page ??= enter())).evaluate((kit, given) => kit[given.run](given.count), { run, count });
  return { title, ours: withItems(3000), bare: withItems(100), limit, unit: 'ms', rounds: 11 };
}

export default findChromium()
  ? [
      bench('opening the warehouse with 3,000 items, beside 100', 'opening', 1.5),
      bench('20 changed items among 3,000, one after the other, beside 100', 'changing', 2),
    ]
  : [];
