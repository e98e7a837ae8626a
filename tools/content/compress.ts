import sharp from 'sharp';

/** Colours are compared in blocks of so many pixels to a side, over which dither evens out. */
const BLOCK = 8;
/** The largest difference of a block, of 255, at which nobody misses the true colours. */
const TOLERANCE = 16;
/** So many values may differ more. */
const ONE_BLOCK = 3;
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

/** True colours without the last bit, which nobody sees and which takes a tenth of the file. */
async function trueColours(png: Buffer): Promise<Buffer> {
  const { data, info } = await sharp(png).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  for (let i = 0; i < data.length; i++) if (i % 4 < 3) data[i] = (data[i]! & 0xfe) | (data[i]! >> 7);
  return sharp(data, { raw: info }).png({ compressionLevel: 9, adaptiveFiltering: true }).toBuffer();
}

async function smallPng(png: Buffer): Promise<Buffer> {
  const small = await sharp(png).png(PALETTE).toBuffer();
  const [before, after] = await Promise.all([blocksOf(png), blocksOf(small)]);
  const different = before.filter((value, i) => Math.abs(value - after[i]!) > TOLERANCE).length;
  return different <= ONE_BLOCK ? small : trueColours(png);
}

/** A smaller file of the same picture, PNG or JPEG; a PNG with 256 colours where that doesn't show. */
export async function compress(picture: Buffer): Promise<Buffer> {
  const isJpeg = picture[0] === 0xff;
  const small = await (isJpeg ? sharp(picture).jpeg({ mozjpeg: true, quality: 84 }).toBuffer() : smallPng(picture));
  return small.length < picture.length ? small : picture;
}
