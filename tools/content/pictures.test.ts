/*
 * Decodes every PNG and JPEG of the game with several workers at once, and gathers faults instead
 * of stopping at the first. A second test proves that `check` does reject a truncated file.
 */
import { availableParallelism } from 'node:os';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { PictureFile } from '#test/kit/PictureFile';

sharp.concurrency(1);

/** Throws when the file is damaged, or when tests take it for a picture of another size. */
async function check(data: Uint8Array): Promise<void> {
  const { info } = await sharp(data).raw().toBuffer({ resolveWithObject: true });
  const { width, height } = new PictureFile(data);
  if (width !== info.width || height !== info.height) throw new Error(`${width} × ${height} pixels`);
}

test('every picture of the game decodes', { timeout: 1_200_000 }, async () => {
  await contentFiles.open();
  // All workers loop over this one iterator, so each path is taken by just one of them. An array
  // in its place would be checked in full by each.
  const waiting = [...contentFiles.paths()].filter((path) => /\.(png|jpg)$/.test(path)).values();
  const faults: string[] = [];
  let count = 0;
  const work = async () => {
    for (const path of waiting) {
      const data = await contentFiles.read(path);
      await (data ? check(data) : Promise.reject('not made')).catch((error) => faults.push(`${path}: ${error}`));
      count++;
    }
  };
  await Promise.all(Array.from({ length: availableParallelism() }, work));
  expect(faults).toEqual([]);
  // Without this, an empty list of files would pass.
  expect(count).toBeGreaterThan(1000);
});

test('a file that lacks its end is damaged', async () => {
  // Noise compresses badly, so cutting the file in half surely loses pixels.
  const whole = await sharp({
    create: { width: 90, height: 90, channels: 3, background: 'red', noise: { type: 'gaussian', mean: 99, sigma: 30 } },
  })
    .png()
    .toBuffer();
  await check(whole);
  await expect(check(whole.subarray(0, whole.length / 2))).rejects.toThrow();
});
