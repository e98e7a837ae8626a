import { copyFileSync } from 'node:fs';
import { build, preview } from 'vite';
import { expect, inject, test } from 'vitest';
import { openBrowser } from './game';

const outDir = '.cache/dist';

test('the built client starts from a plain web server', async () => {
  await build({ logLevel: 'error', publicDir: false, build: { outDir, emptyOutDir: true } });
  copyFileSync('settings.js', `${outDir}/settings.js`);
  const elsewhere = '^/(?!assets/|settings.js|index.html|$)';
  const proxy = { [elsewhere]: inject('url') };
  const server = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port: 8390, proxy } });
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('response', (answer) => answer.ok() || errors.push(`${answer.status()} ${answer.url()}`));
  await page.goto(server.resolvedUrls!.local[0]!);
  await page.waitForFunction(() => document.querySelector('canvas')?.style.width);
  expect(errors).toEqual([]);
  await browser.close();
  await server.close();
});
