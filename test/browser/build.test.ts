import { readFileSync } from 'node:fs';
import { preview } from 'vite';
import { expect, inject, test } from 'vitest';
import { buildClient } from '../../tools/bundles';
import { listVersions } from '../../tools/versions';
import { openBrowser } from './game';

const outDir = '.cache/dist';

test('the built client goes from a plain web server into the game', { timeout: 300_000 }, async () => {
  await buildClient(outDir);
  listVersions(outDir);
  // The page itself and its scripts; all else is the sample server's.
  const elsewhere = '^/(?!(\\w+\\.(html|min\\.js)|versions\\.json|merger\\.bin|settings\\.js)?(\\?|$))';
  const proxy = { [elsewhere]: inject('url') };
  const server = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port: 8390, proxy } });
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 640, height: 360 } });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('response', (answer) => answer.ok() || errors.push(`${answer.status()} ${answer.url()}`));
  const scripts: string[] = [];
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url().split('/').pop()!));
  const says = (text: string) =>
    page.waitForEvent('console', { predicate: (message) => message.text().includes(text), timeout: 120_000 });
  const [chosen, entered] = [says('选择服务器'), says('完成销毁加载页面')];
  await page.addInitScript("localStorage.setItem('game_yinsi', '1')");
  await page.goto(`${server.resolvedUrls!.local[0]!}?uid=built`);
  await chosen;
  // The launch page's overlay has gone.
  await page.waitForFunction(() => document.elementFromPoint(320, 310)?.matches('canvas'));
  await page.mouse.click(320, 310, { delay: 60 });
  await entered;
  // They keep their addresses until a build changes them.
  const versions = JSON.parse(readFileSync(`${outDir}/versions.json`, 'utf8'))[''];
  const names = ['merger.min.js', 'figures.min.js', 'main.min.js'];
  expect(scripts).toEqual(['settings.js', ...names.map((name) => `${name}?${versions[name]}`)]);
  // The shell may ask for the compressed bundle.
  const second = await browser.newPage();
  await second.addInitScript("window.debug = 0; localStorage.setItem('game_yinsi', '1')");
  const shown = second.waitForEvent('console', (message) => message.text().includes('选择服务器'));
  await second.goto(`${server.resolvedUrls!.local[0]!}?uid=built`);
  await shown;
  expect(await second.evaluate(() => [...document.scripts].some(({ src }) => src.startsWith('blob:')))).toBe(true);
  expect(errors).toEqual([]);
  await browser.close();
  await server.close();
});
