/*
 * Answers whether a point of a picture is opaque enough to count, without keeping its full pixel
 * data. `of` draws the source to a canvas once, packs the alpha values into bits and caches the
 * result; `covers` then looks up single bits.
 */
import { DOMAdapter, type Texture, type TextureSource } from 'pixi.js';

/** Where a picture covers what lies behind it: one bit a pixel, read from the picture when it is first asked for. */
export class AlphaMask {
  /**
   * Weak keys let a mask go with its source. A stored null means that reading failed, and it isn't
   * tried again; undefined means not read yet.
   */
  private static readonly masks = new WeakMap<TextureSource, AlphaMask | null>();
  /** Alpha from which a pixel counts. */
  private static readonly THRESHOLD = 40;

  /** Null when the pixels can't be read. */
  static of(texture: Texture): AlphaMask | null {
    const source = texture.source;
    let mask = AlphaMask.masks.get(source);
    if (mask === undefined) {
      mask = AlphaMask.read(source);
      AlphaMask.masks.set(source, mask);
    }
    return mask;
  }

  private static read(source: TextureSource): AlphaMask | null {
    try {
      const { pixelWidth: width, pixelHeight: height } = source;
      const canvas = DOMAdapter.get().createCanvas(width, height);
      const context = canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
      context.drawImage(source.resource as CanvasImageSource, 0, 0);
      const pixels = context.getImageData(0, 0, width, height).data;
      const bits = new Uint8Array(Math.ceil((width * height) / 8));
      for (let i = 0; i < width * height; i++) {
        // Alpha is the fourth byte of each pixel. Pixel 10 goes to byte 1, bit 2.
        if (pixels[i * 4 + 3]! >= AlphaMask.THRESHOLD) bits[i >> 3]! |= 1 << (i & 7);
      }
      return new AlphaMask(width, height, source.resolution, bits);
    } catch {
      return null;
    }
  }

  private constructor(
    private readonly width: number,
    private readonly height: number,
    private readonly resolution: number,
    private readonly bits: Uint8Array,
  ) {}

  /**
   * Takes coordinates in the whole source, before its resolution: at resolution 2, x 10.6 is
   * column 21.
   */
  covers(x: number, y: number): boolean {
    const column = Math.floor(x * this.resolution);
    const row = Math.floor(y * this.resolution);
    // Without this check a column past the right edge would read a bit of the next row.
    if (column < 0 || row < 0 || column >= this.width || row >= this.height) return false;
    const at = row * this.width + column;
    return (this.bits[at >> 3]! & (1 << (at & 7))) !== 0;
  }
}
