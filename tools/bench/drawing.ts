import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import type { Bench } from '../bench';
import { CHROMIUM_ARGS, findChromium } from '../browser';

/**
 * What needs a browser is a module in `page` that exports `ours` and `bare`; both run in one empty page. Without a
 * Chromium these are left out.
 */
async function inPage(file: string, title: string, limit: number): Promise<Bench[]> {
  const executablePath = findChromium();
  if (!executablePath) return [];
  const server = await createServer({ logLevel: 'warn', server: { port: 5390, host: '127.0.0.1', hmr: false } });
  await server.listen();
  const browser = await chromium.launch({ executablePath, args: CHROMIUM_ARGS });
  const page = await browser.newPage();
  const url = `${server.resolvedUrls!.local[0]}empty`;
  await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(url);
  const kit = await page.evaluateHandle<{ ours(): void; bare(): void }>(`import('/tools/bench/page/${file}')`);
  return [{ title, limit, ours: () => kit.evaluate((m) => m.ours()), bare: () => kit.evaluate((m) => m.bare()) }];
}

export default await inPage(
  'sprites.ts',
  '20 frames of 1,000 moving sprites drawn by the engine, beside the bare drawing package',
  1.3,
);
