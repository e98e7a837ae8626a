import sharp from 'sharp';

/** Colours are compared in blocks of so many pixels to a side, over which dither evens out. */
const BLOCK = 8;
/** The largest difference of a block, of 255, at which nobody misses the true colours. */
const TOLERANCE = 16;
const PALETTE = { palette: true, quality: 100, effort: 7, compressionLevel: 9 };

// Pictures are compressed side by side.
sharp.concurrency(1);

/** The colour of each block, before a ground that few pictures have the colour of. */
async function blocksOf(png: Buffer): Promise<Buffer> {
  const { width, height } = await sharp(png).metadata();
  return sharp(png)
    .flatten({ background: '#f0f' })
    .resize(Math.ceil(width / BLOCK), Math.ceil(height / BLOCK), { fit: 'fill', kernel: 'linear' })
    .toColourspace('srgb')
    .raw()
    .toBuffer();
}

/** A smaller file of the same PNG picture: with 256 colours where that doesn't show. */
export async function compress(png: Buffer): Promise<Buffer> {
  const small = await sharp(png).png(PALETTE).toBuffer();
  const [before, after] = await Promise.all([blocksOf(png), blocksOf(small)]);
  const isAlike = before.every((value, i) => Math.abs(value - after[i]!) <= TOLERANCE);
  const result = isAlike ? small : await sharp(png).png({ compressionLevel: 9, adaptiveFiltering: true }).toBuffer();
  return result.length < png.length ? result : png;
}
