import { readdirSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import type { Bench } from '../bench';
import { CHROMIUM_ARGS, findChromium } from '../browser';

/**
 * What needs a browser: every module in `page` exports the members of a bench by their names, and runs in a page of its
 * own. Without a Chromium these are left out.
 */
async function inPages(files: readonly string[]): Promise<Bench[]> {
  const executablePath = findChromium();
  if (!executablePath) return [];
  const server = await createServer({ logLevel: 'warn', server: { port: 5390, host: '127.0.0.1', hmr: false } });
  await server.listen();
  const browser = await chromium.launch({ executablePath, args: CHROMIUM_ARGS });
  const url = `${server.resolvedUrls!.local[0]}empty`;
  const list: Bench[] = [];
  for (const file of files) {
    const page = await browser.newPage();
    await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
    await page.goto(url);
    const kit = await page.evaluateHandle<Bench>(`import('/tools/bench/page/${file}')`);
    const { title, limit } = await kit.evaluate(({ title, limit }) => ({ title, limit }));
    const ours = () => kit.evaluate((bench) => void bench.ours());
    const bare = () => kit.evaluate((bench) => void bench.bare());
    list.push({ title, limit, ours, bare });
  }
  return list;
}

export default await inPages(readdirSync('tools/bench/page').sort());
