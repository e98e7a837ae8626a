import { readdirSync } from 'node:fs';
import { openBrowser, openEmpty } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { serveClient } from '../host';

/**
 * What needs a browser: every module in `page` exports the members of a bench by their names, and runs in a page of its
 * own; with `apart`, each side gets one. Without a Chromium these are left out.
 */
async function inPages(files: readonly string[]): Promise<Bench[]> {
  if (!findChromium()) return [];
  const { resolvedUrls } = await serveClient(0);
  const browser = await openBrowser({ atFullSpeed: true });
  const list: Bench[] = [];
  for (const file of files) {
    const open = async () => {
      const page = await openEmpty(browser, resolvedUrls!.local[0]!);
      return page.evaluateHandle<Bench & { apart?: boolean }>(`import('/tools/bench/kit/page/${file}')`);
    };
    const kit = await open();
    const bareKit = (await kit.evaluate(({ apart }) => apart)) ? await open() : kit;
    const about = await kit.evaluate(({ title, limit, unit, rounds }) => ({ title, limit, unit, rounds }));
    const ours = () => kit.evaluate((bench) => bench.ours());
    const bare = () => bareKit.evaluate((bench) => bench.bare());
    list.push({ ...about, ours, bare });
  }
  return list;
}

export default await inPages(readdirSync('tools/bench/kit/page').sort());
