import type { Canvas } from '@napi-rs/canvas';
import sharp from 'sharp';

// Pictures are made side by side.
sharp.concurrency(1);

/** Of files that stay in the cache, and of those that are read again at once. */
const LEVEL = { kept: 3, passing: 1 } as const;

/** What the canvas shows as PNG: a seventh larger than what its own package writes, in a seventh of the time. */
export function toPng(canvas: Canvas, use: keyof typeof LEVEL = 'kept'): Promise<Buffer> {
  const { width, height } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, width, height);
  return sharp(data, { raw: { width, height, channels: 4 } })
    .png({ compressionLevel: LEVEL[use] })
    .toBuffer();
}
