/*
 * Checks the UI runtime in a real browser, on an empty page that `uiScene` fills without the game.
 * Two tests read pixels from screenshots; the third plays a finger and a keyboard, with points of
 * the view translated into points of the page. Each test opens a page and imports the scene there,
 * so no state passes from one to the next.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { openBrowser, openEmpty } from './game';

type Scene = typeof import('./uiScene');

let browser: Browser;
beforeAll(async () => {
  browser = await openBrowser();
});
afterAll(() => browser.close());

test('pictures, lists and texts are drawn where they belong and nowhere else', async () => {
  const page = await openEmpty(browser, inject('url'), { viewport: { width: 1280, height: 720 } });
  const scene = await page.evaluateHandle<Scene>("import('/test/browser/uiScene.ts')");
  await scene.evaluate((kit) => kit.openView({}));
  await page.waitForTimeout(500);
  const canvas = createCanvas(1280, 720).getContext('2d');
  canvas.drawImage(await loadImage(await page.screenshot()), 0, 0);
  const names: Record<string, string> = {
    '255,0,0': 'red',
    '0,255,0': 'green',
    '0,0,255': 'blue',
    '255,255,255': 'white',
  };
  // Alpha is dropped and the match is exact, so a blended edge counts as "other". The points below
  // therefore keep away from edges.
  const colour = (x: number, y: number) => names[canvas.getImageData(x, y, 1, 1).data.slice(0, 3).join()] ?? 'other';
  // Blank means the blue background: in each pixel red and green are 0, blue and alpha 255.
  const blank = (x: number, y: number, width: number, height: number) => {
    const { data } = canvas.getImageData(x, y, width, height);
    return data.every((value, at) => value === (at % 4 < 2 ? 0 : 255));
  };
  // The frame's borders stay 10 wide when it grows from 30 to 100, so 5 is green and 15 red. Tiles
  // repeat every 20: 85 falls on 5, red, and 95 on 15, green. The partly filled picture is
  // stretched instead: 65 of 100 is 13 of 20, green, and just its upper right quarter shows. The
  // list is 130 high, so 110 is in the third row and 131 is background. Twelve characters of size
  // 30 need some 360 pixels, but nothing may appear beyond the 200 of the text.
  expect({
    borders: [colour(5, 50), colour(50, 5), colour(95, 95), colour(15, 15), colour(85, 85)],
    tiles: [colour(105, 5), colour(185, 85), colour(115, 5), colour(195, 95)],
    part: [colour(265, 5), colour(235, 5), colour(265, 85)],
    list: [colour(500, 25), colour(500, 75), colour(500, 110), colour(500, 131)],
    words: [blank(700, 400, 200, 40), blank(901, 390, 60, 60)],
  }).toEqual({
    borders: ['green', 'green', 'green', 'red', 'red'],
    tiles: ['red', 'red', 'green', 'green'],
    part: ['green', 'blue', 'blue'],
    list: ['white', 'red', 'white', 'blue'],
    words: [false, true],
  });
  await page.close();
});

test('the picture is the same after the system has taken the graphics card away for a while', async () => {
  const page = await openEmpty(browser, inject('url'), { viewport: { width: 1280, height: 720 } });
  const scene = await page.evaluateHandle<Scene>("import('/test/browser/uiScene.ts')");
  await scene.evaluate((kit) => kit.openPictures());
  await page.waitForTimeout(500);
  const before = await page.screenshot();
  await scene.evaluate((kit) => kit.loseGraphics());
  // Nothing in this scene moves, so the two screenshots can be compared byte by byte.
  expect((await page.screenshot()).equals(before)).toBe(true);
  await scene.evaluate((kit) => kit.loseGraphics(true));
  const canvas = createCanvas(1280, 720).getContext('2d');
  canvas.drawImage(await loadImage(await page.screenshot()), 0, 0);
  const [red, green, blue] = canvas.getImageData(50, 50, 1, 1).data;
  // Grey means three equal channels, but black would pass for that too, so red must also exceed
  // 50. The point lies in the first picture, which is red without the filter.
  expect([red! > 50, green, blue]).toEqual([true, red, red]);
  await page.close();
});

test('a finger types, scrolls and taps on a long and dense screen', async () => {
  const page = await openEmpty(browser, inject('url'), {
    viewport: { width: 900, height: 400 },
    deviceScaleFactor: 2,
    hasTouch: true,
  });
  const scene = await page.evaluateHandle<Scene>("import('/test/browser/uiScene.ts')");
  await scene.evaluate((kit) => kit.openView({ scaleMode: 'fixedNarrow' }));
  // The view is laid out for 1280 by 720 and scaled to this page, so its coordinates can't be used
  // for touches directly.
  const at = (x: number, y: number) => scene.evaluate((kit, point) => kit.pagePoint(point[0]!, point[1]!), [x, y]);
  const tap = async (x: number, y: number) => {
    const point = await at(x, y);
    await page.touchscreen.tap(point.x, point.y);
  };
  // Reading empties the list, so each check sees what was heard since the last one.
  const heard = () => scene.evaluate((kit) => kit.heard.splice(0));

  await tap(750, 320);
  const field = await page.waitForSelector('input');
  const box = (await field.boundingBox())!;
  const [corner, end] = [await at(700, 300), await at(900, 340)];
  const edges = [box.x, box.y, box.x + box.width, box.y + box.height].map(Math.round);
  // The HTML input has to lie exactly over the drawn field, whose corners are 700, 300 and 900,
  // 340 in the view.
  expect(edges).toEqual([corner.x, corner.y, end.x, end.y].map(Math.round));
  await page.keyboard.type('勇者a12');
  // Five characters are typed, but the field takes four, so the last one is dropped.
  expect((await heard()).at(-1)).toBe('勇者a1');
  // Enter, as Safari reports it while it confirms a word of an input method, doesn't end the input.
  await field.dispatchEvent('keydown', { key: 'Enter', keyCode: 229 });
  expect(await page.locator('input').count()).toBe(1);
  await tap(1000, 600);
  await page.waitForFunction(() => !document.querySelector('input'));

  const devtools = await page.context().newCDPSession(page);
  const touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', y = 0) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [await at(500, y)] });
  await touch('touchStart', 110);
  // Seven moves lead from 100 up to 10, which makes 100 with the start at 110. The list must have
  // followed by more than half of that, and the drag must not count as a tap on a row.
  for (let y = 100; y >= 10; y -= 15) await touch('touchMove', y);
  await touch('touchEnd');
  expect((await scene.evaluate((kit) => kit.scroll())).at).toBeGreaterThan(50);
  expect(await heard()).toEqual([]);
  // The list glides on after the finger has left, so the tap waits until it rests.
  await expect.poll(() => scene.evaluate((kit) => kit.scroll().moving), { timeout: 10_000 }).toBe(false);
  await tap(500, 60);
  // How far it glided isn't fixed, so any row number will do, but it has to be a single tap.
  await expect.poll(heard).toEqual([expect.stringMatching(/^row \d+$/)]);

  await tap(750, 320);
  await page.waitForSelector('input');
  // The page changes its shape while an input is open, and the canvas must still follow.
  await page.setViewportSize({ width: 600, height: 800 });
  await expect.poll(async () => (await page.locator('canvas').boundingBox())?.height).toBeCloseTo(800, 0);
  await page.close();
});
