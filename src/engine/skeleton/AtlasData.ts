/*
 * Gives each named region of an atlas its own Pixi texture. The runtime gets its records from
 * createTexture, so they are AtlasPictures once cut fills them, which needs the regions to be
 * parsed first.
 */
import { BaseObject, TextureAtlasData, TextureData } from '@cocos/dragonbones-js';
import { Rectangle, Texture } from 'pixi.js';

/** One picture of an atlas. */
export class AtlasPicture extends TextureData {
  static override toString(): string {
    return '[class AtlasPicture]';
  }

  texture!: Texture | null;

  protected override _onClear(): void {
    super._onClear();
    // The source is kept, since the atlas's other pictures draw from it.
    this.texture?.destroy(false);
    this.texture = null;
  }
}

/** An atlas as the runtime knows it, with the pictures cut out of its texture. */
export class AtlasData extends TextureAtlasData {
  static override toString(): string {
    return '[class AtlasData]';
  }

  override createTexture(): TextureData {
    return BaseObject.borrowObject(AtlasPicture);
  }

  cut(base: Texture): void {
    for (const name in this.textures) {
      const picture = this.textures[name] as AtlasPicture;
      const { x, y, width, height } = picture.region;
      // The region is relative to the base's own frame. A rotated one of 30 by 10 is shown as 10
      // by 30.
      picture.texture = new Texture({
        source: base.source,
        frame: new Rectangle(base.frame.x + x, base.frame.y + y, width, height),
        orig: picture.rotated ? new Rectangle(0, 0, height, width) : new Rectangle(0, 0, width, height),
        rotate: picture.rotated ? 2 : 0,
      });
    }
  }
}
