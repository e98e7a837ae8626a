import { readFileSync } from 'node:fs';
import { expect, inject, test } from 'vitest';
import { serveBuilt } from './builtKit';
import { openBrowser } from './game';

const outDir = '.cache/dist';

test('the built client goes from a plain web server into the game', { timeout: 300_000 }, async () => {
  const server = await serveBuilt(outDir, inject('url'));
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 640, height: 360 } });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (message) => message.text().includes('Content Security Policy') && errors.push(message.text()));
  page.on('response', (answer) => answer.ok() || errors.push(`${answer.status()} ${answer.url()}`));
  const scripts: string[] = [];
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url().split('/').pop()!));
  const says = (text: string) =>
    page.waitForEvent('console', { predicate: (message) => message.text().includes(text), timeout: 120_000 });
  const [chosen, entered] = [says('选择服务器'), says('完成销毁加载页面')];
  await page.addInitScript("localStorage.setItem('game_yinsi', '1')");
  await page.goto(`${server.url}?uid=built`);
  await chosen;
  // The launch page's overlay has gone.
  await page.waitForFunction(() => document.elementFromPoint(320, 310)?.matches('canvas'));
  await page.mouse.click(320, 310, { delay: 60 });
  await entered;
  // They keep their addresses until a build changes them.
  const versions = JSON.parse(readFileSync(`${outDir}/versions.json`, 'utf8'))[''];
  const names = ['launch.min.js', 'merger.min.js', 'figures.min.js', 'main.min.js'];
  expect(scripts).toEqual(['settings.js', ...names.map((name) => `${name}?${versions[name]}`)]);
  // Safari 15 stumbles over a look behind in an expression, which the build can't translate.
  const texts = names.map((name) => readFileSync(`${outDir}/${name}`, 'utf8'));
  expect(texts.filter((text) => /\(\?<[=!]/.test(text))).toEqual([]);
  // Whose work is in them wants to be named.
  const [, ...licenses] = readFileSync(`${outDir}/licenses.md`, 'utf8').split('\n## ');
  expect(licenses.filter((text) => !/Copyright|CC BY/.test(text))).toEqual([]);
  // The shell may ask for the compressed bundle. Its page comes from the app, without a policy.
  const second = await browser.newPage({ bypassCSP: true });
  await second.addInitScript("window.debug = 0; localStorage.setItem('game_yinsi', '1')");
  const shown = second.waitForEvent('console', (message) => message.text().includes('选择服务器'));
  await second.goto(`${server.url}?uid=built`);
  await shown;
  expect(await second.evaluate(() => [...document.scripts].some(({ src }) => src.startsWith('blob:')))).toBe(true);
  expect(errors).toEqual([]);
  // The shell of an app tells which release is the newest.
  const third = await browser.newPage();
  await third.addInitScript(
    "window.Q4SDK = { getRVersion: () => '4', getCDNVersion: () => '7', getAssetCnd: () => '/newest/' }",
  );
  const asked = third.waitForRequest(/release_korvanil\/7\/7\.json/);
  await third.goto(server.url);
  await asked;
  // One on iOS brings the list of that release.
  const fourth = await browser.newPage();
  await fourth.addInitScript("RVersion = '4'; assetCnd = '/newest/'; baseVLib = { 'merger.min.js': '7' }");
  const bundle = fourth.waitForRequest(/newest\/merger\.min\.js/);
  await fourth.goto(server.url);
  await bundle;
  await browser.close();
  await server.close();
});
