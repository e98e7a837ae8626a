import { ExtensionType, extensions, GlLimitsSystem } from 'pixi.js';

/**
 * For each pixel, a batch's shader compares the number of its texture with one after the other. Without a graphics card,
 * the usual 16 cost two thirds of all frames, and a few more draws next to nothing.
 */
const MOST_TEXTURES = 6;

class BatchLimits extends GlLimitsSystem {
  static override readonly extension = { type: [ExtensionType.WebGLSystem], name: 'limits' } as const;

  override contextChange(): void {
    super.contextChange();
    this.maxBatchableTextures = Math.min(this.maxBatchableTextures, MOST_TEXTURES);
  }
}

extensions.remove(GlLimitsSystem);
extensions.add(BatchLimits);
