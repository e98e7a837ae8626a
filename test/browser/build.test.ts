import { preview } from 'vite';
import { expect, inject, test } from 'vitest';
import { buildClient } from '../../tools/bundles';
import { openBrowser } from './game';

const outDir = '.cache/dist';

test('the built client goes from a plain web server into the game', async () => {
  await buildClient(outDir);
  const elsewhere = '^/(?!\\w+\\.min\\.js|merger.bin|settings.js|\\w+\\.html|$)';
  const proxy = { [elsewhere]: inject('url') };
  const server = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port: 8390, proxy } });
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 640, height: 360 } });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('response', (answer) => answer.ok() || errors.push(`${answer.status()} ${answer.url()}`));
  const entered = page.waitForEvent('console', (message) => message.text().includes('完成销毁加载页面'));
  await page.goto(`${server.resolvedUrls!.local[0]!}?uid=built`);
  await page.waitForEvent('console', (message) => message.text().includes('选择服务器'));
  await page.mouse.click(320, 310, { delay: 60 });
  await entered;
  expect(errors).toEqual([]);
  await browser.close();
  await server.close();
});
