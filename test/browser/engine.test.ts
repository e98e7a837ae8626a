/*
 * Runs scenes inside a real browser and judges them from outside: by single pixels of a
 * screenshot, by a list of pictures that differ, by the events two buttons report, and by what is
 * left in IndexedDB. The tests share one browser, but each opens an empty page and closes it, so
 * no stage or listener carries over. The page imports the scene module itself; the test holds a
 * handle to it and must call an opening function before it looks at the result.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openEmpty } from './game';

type Scene = typeof import('./engineScene');

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

test('filters, tints, holes, trimmed frames and particles look as they should', async () => {
  const page = await openEmpty(browser, inject('url'), { viewport: { width: 1280, height: 720 } });
  const scene = await page.evaluateHandle<Scene>("import('/test/browser/engineScene.ts')");
  await scene.evaluate((kit) => kit.openScene({}));
  const picture = await loadImage(await page.screenshot());
  const canvas = createCanvas(1280, 720).getContext('2d');
  canvas.drawImage(picture, 0, 0);
  const colour = (x: number, y: number) =>
    [...canvas.getImageData(x, y, 1, 1).data.slice(0, 3)].map((n) => n >> 3).join();
  // Colours are cut to five bits a channel, which swallows small rounding differences: 255 becomes
  // 31, 128 becomes 16, and a 9 covers 72 to 79.
  const [red, blue] = ['31,0,0', '0,0,31'];
  expect({
    grey: colour(50, 50),
    matrix: colour(150, 50),
    tint: colour(250, 50),
    hole: [colour(335, 50), colour(365, 50), colour(310, 10)],
    trimmed: [colour(430, 30), colour(470, 70), colour(490, 90)],
    particle: [colour(550, 50), colour(515, 50)],
    copy: [colour(680, 80), colour(740, 40), colour(760, 60)],
  }).toEqual({
    grey: '9,9,9',
    matrix: '0,31,16',
    tint: '16,0,0',
    hole: [blue, red, red],
    trimmed: [blue, red, blue],
    particle: [red, blue],
    copy: [red, red, blue],
  });
  await page.close();
});

test('light sprites, meshes and strips look like plain sprites, whatever changes', async () => {
  const page = await openEmpty(browser, inject('url'));
  const scene = await page.evaluateHandle<Scene>("import('/test/browser/engineScene.ts')");
  expect(await scene.evaluate((kit) => kit.compareLightObjects())).toEqual([]);
  await page.close();
});

test('two fingers press two buttons on a long and dense screen', async () => {
  const page = await openEmpty(browser, inject('url'), {
    viewport: { width: 900, height: 400 },
    deviceScaleFactor: 2,
    hasTouch: true,
  });
  const scene = await page.evaluateHandle<Scene>("import('/test/browser/engineScene.ts')");
  // The expected numbers follow from 1.8 stage units per CSS pixel: 50 becomes 90, the stage is
  // 1620 wide, the right button starts at 1420, and 850 becomes 1530, which is 110 inside it. The
  // device scale factor must not enter into this.
  await scene.evaluate((kit) => kit.openButtons({ scaleMode: 'fixedNarrow' }));
  const devtools = await page.context().newCDPSession(page);
  // The x doubles as the finger's id, so 50 in the second touchStart is the finger already down,
  // and the left button must not hear another begin.
  const touch = (type: 'touchStart' | 'touchEnd', ...at: number[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: at.map((x) => ({ x, y: 50, id: x })) });
  await touch('touchStart', 50);
  await touch('touchStart', 50, 850);
  await touch('touchEnd', 850);
  await touch('touchEnd');
  expect(await scene.evaluate((kit) => kit.heard)).toEqual([
    'left begin 90',
    'right begin 110',
    'right end 110',
    'right tap 110',
    'left end 90',
    'left tap 90',
  ]);
  await page.close();
});

test('secrets outlive the page and nowhere lie in the clear', async () => {
  const page = await openEmpty(browser, inject('url'), {});
  // Imported anew at each call, since a reload throws away the page's modules and whatever they
  // held in memory.
  const storage = () => page.evaluateHandle<typeof import('@/engine/storage')>("import('/src/engine/storage.ts')");
  expect(await (await storage()).evaluate(({ secretStore }) => secretStore.set('password', 'sesame'))).toBe(true);
  await page.reload();
  expect(await (await storage()).evaluate(({ secretStore }) => secretStore.get('password'))).toBe('sesame');
  const kept = await page.evaluate(async () => {
    const wait = <T>(request: IDBRequest<T>) =>
      new Promise<T>((done) => (request.onsuccess = () => done(request.result)));
    const table = (await wait(indexedDB.open('secrets'))).transaction('secrets').objectStore('secrets');
    return (await wait(table.getAll())).map((value: CryptoKey | { data: ArrayBuffer }) =>
      value instanceof CryptoKey ? value.extractable : new TextDecoder().decode(value.data),
    );
  });
  // One entry is the key, of which just the extractable flag is noted; the other is the stored
  // data, read as text.
  expect(kept).toHaveLength(2);
  expect(kept).toContain(false);
  expect(kept.join()).not.toContain('sesame');
  await page.close();
});
