import { Sprite, Texture } from 'pixi.js';

/** One tile of a background layer. */
export class StreelObj_mapTile {
  readonly bitmap = new Sprite(Texture.EMPTY);
  /** Its places across, from 0 at the street's left end, and upwards. */
  row = 0;
  col = 0;
  /** The line on which it stands, and its sides in pixels of the layer. */
  vY = 0;
  vL = 0;
  vR = 0;
  imgKey = '';
  imgUrl = '';

  reset(): void {
    this.bitmap.removeFromParent();
    this.bitmap.texture = Texture.EMPTY;
    this.bitmap.scale.set(1);
    this.bitmap.position.set(0, 0);
    this.row = this.col = this.vY = this.vL = this.vR = 0;
    this.imgKey = this.imgUrl = '';
  }

  /** A picture that comes for a former place is dropped. */
  setTexture(texture: Texture, url: string, size: (length: number) => number): void {
    if (url !== this.imgUrl) {
      console.log('= > [StreelObj_tile] 已经不需要的图片', url);
      return;
    }
    const height = size(texture.height);
    this.bitmap.texture = texture;
    this.bitmap.setSize(size(texture.width), height);
    this.bitmap.y = this.vY - height;
  }
}
