/*
 * Builds the client and the bare page, serves each on a port of its own and opens them in a
 * browser until a sign appears in the console. One pair of functions feeds both benches, the first
 * of which is about the kilobytes they return. Without a Chromium nothing is built and the list
 * stays empty.
 */
import { readdirSync, writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { build, preview } from 'vite';
import { openBrowser } from '../../test/browser/game';
import type { Bench } from '../bench';
import { findChromium } from '../browser';
import { buildClient } from '../bundles';
import { startHost } from '../host';

/** The built client up to its login screen, beside a page that only draws a picture with the same drawing package. */

const OURS = '.cache/bench/client';
const BARE = '.cache/bench/bare';
const SCREEN = { width: 844, height: 390 };

async function buildBoth(): Promise<void> {
  await buildClient(OURS);
  const rollupOptions = { input: 'tools/bench/kit/bare/picture.ts' };
  const outDir = BARE;
  await build({
    logLevel: 'error',
    publicDir: false,
    build: { outDir, emptyOutDir: true, modulePreload: false, rollupOptions },
  });
  // The bundler puts a hash into the file's name, so it is found by how it begins.
  const entry = readdirSync(`${BARE}/assets`).find((file) => file.startsWith('picture'));
  // Written after the build, which empties the folder first and makes no page from a script entry.
  writeFileSync(`${BARE}/index.html`, `<body style="margin:0"><script type="module" src="assets/${entry}"></script>`);
}

/** A built page on a web server, with the sample server behind it. */
async function serve(outDir: string, port: number, url: string): Promise<string> {
  // Whatever the pattern doesn't exclude goes to the sample server: '/?uid=bench' and
  // '/assets/a.js' stay here, '/resource/login_m/denglu/loading.jpg' is passed on.
  const proxy = { '^/(?!(\\w+\\.min\\.js|assets/.*|settings\\.js)?(\\?|$))': url };
  const server = await preview({ build: { outDir }, preview: { host: '127.0.0.1', port, proxy } });
  return server.resolvedUrls!.local[0]!;
}

/** Opens a page with an empty cache; returns the kilobytes of script, compressed, that came until it was there. */
async function open(browser: Browser, address: string, sign: string): Promise<number> {
  // A page opened straight from the browser gets a context of its own, hence the empty cache.
  const page = await browser.newPage({ viewport: SCREEN });
  const scripts: Promise<Buffer>[] = [];
  page.on('response', (answer) => {
    // Collects promises, as a handler can't be awaited; the bodies are waited for once the sign
    // has come.
    if (/^(script|document)$/.test(answer.request().resourceType())) scripts.push(answer.body());
  });
  // Listens before the page is opened, or a sign logged during loading would be missed.
  const there = page.waitForEvent('console', (message) => message.text().includes(sign));
  // Runs before the page's own scripts, so they find the entry at their first look.
  await page.addInitScript("localStorage.setItem('game_yinsi', '1')");
  await page.goto(address);
  await there;
  const sizes = (await Promise.all(scripts)).map((script) => gzipSync(script, { level: 9 }).length);
  await page.close();
  return sizes.reduce((sum, size) => sum + size, 0) / 1000;
}

async function benches(): Promise<Bench[]> {
  if (!findChromium()) return [];
  await buildBoth();
  const { url } = await startHost(0, 0);
  const browser = await openBrowser();
  const client = `${await serve(OURS, 5428, url)}?uid=bench`;
  const plain = await serve(BARE, 5429, url);
  const ours = () => open(browser, client, '选择服务器');
  const bare = () => open(browser, plain, 'drawn');
  return [
    {
      title: 'scripts before the login screen, beside a page with a picture',
      ours,
      bare,
      limit: 2.1,
      unit: 'kB',
      rounds: 1,
    },
    { title: 'opening the login screen, beside a page with a picture', ours, bare, limit: 3, rounds: 5 },
  ];
}

export default await benches();
