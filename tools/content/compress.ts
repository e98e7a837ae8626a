import sharp from 'sharp';

// Pictures are compressed side by side.
sharp.concurrency(1);

/**
 * A smaller file of the same picture. A PNG becomes a WebP under its old name: browsers tell pictures by their first
 * bytes, not by their name or type, and it takes a fifth.
 */
export async function compress(picture: Buffer): Promise<Buffer> {
  const image = sharp(picture);
  const isJpeg = picture[0] === 0xff;
  const small = await (isJpeg
    ? image.jpeg({ mozjpeg: true, quality: 84 })
    : image.webp({ quality: 85, alphaQuality: 90, smartSubsample: true, effort: 2 })
  ).toBuffer();
  return small.length < picture.length ? small : picture;
}
