/*
 * Measures the texture reads for each pixel of the town: the patched page draws counts instead of
 * colours, and the test averages them over a screenshot.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, inject, test } from 'vitest';
import { openBrowser, openGame } from './game';

/** Lets each pixel show how many textures are read for it. */
function countReads(): void {
  const gl = WebGL2RenderingContext.prototype;
  const { shaderSource, blendFunc } = gl;
  gl.shaderSource = function (shader, source) {
    // A shader with `uTextures[16];` adds 16 of 255 to each pixel it draws, one without such an
    // array adds 1.
    const [, count = 1] = /uTextures\[(\d+)\];/.exec(source) ?? [];
    const counting = source.replace('finalColor = outColor * vColor;', `finalColor = vec4(${count}. / 255.);`);
    shaderSource.call(this, shader, counting);
  };
  // Whatever blending is asked for, layers add up: two draws of 16 give 32, up to 255.
  gl.blendFunc = function () {
    blendFunc.call(this, this.ONE, this.ONE);
  };
  gl.blendFuncSeparate = gl.blendFunc as typeof gl.blendFuncSeparate;
}

test('few textures are read for a pixel of the town, so that it runs without a graphics card', async () => {
  const browser = await openBrowser();
  // Must come before `openGame`, whose context gets the script.
  browser.on('context', (context) => context.addInitScript(countReads));
  const game = await openGame(browser, inject('url'));
  await game.enter();
  await game.page.evaluate("import('/test/kit/direct.ts').then((kit) => kit.quiet())");
  const picture = await loadImage(await game.page.screenshot());
  await browser.close();
  const canvas = createCanvas(picture.width, picture.height).getContext('2d');
  canvas.drawImage(picture, 0, 0);
  // Keeps the red byte of each pixel's four.
  const counts = canvas.getImageData(0, 0, picture.width, picture.height).data.filter((_, at) => at % 4 === 0);
  const mean = counts.reduce((sum, count) => sum + count, 0) / counts.length;
  expect(mean).toBeGreaterThan(5);
  expect(mean).toBeLessThan(20);
});
