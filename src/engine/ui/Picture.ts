import { Container, Mesh, MeshGeometry, NineSliceSprite, Sprite, type Texture, TilingSprite } from 'pixi.js';
import { FILL_POINTS, type FillMethod, fillShape } from './fillShape';

/** A texture as a package knows it: with the borders that keep their size, or repeated. */
export interface PictureSource {
  texture: Texture;
  slice?: readonly [number, number, number, number];
  tile?: boolean;
}

const FAN = new Uint32Array((FILL_POINTS - 2) * 3);
for (let i = 0; i < FILL_POINTS - 2; i++) FAN.set([0, i + 1, i + 2], i * 3);

const shape = new Float32Array(FILL_POINTS * 2);

/** Draws one texture into a rectangle: stretched, by its borders, tiled, mirrored, cropped or filled to a part. */
export class Picture extends Container {
  flipX = false;
  flipY = false;
  fillMethod: FillMethod = 'none';
  fillAmount = 1;
  fillClockwise = true;
  /** How much of the texture is cut off on both sides, 0..0.5. */
  cropX = 0;
  cropY = 0;
  private source: PictureSource | null = null;
  private view: Sprite | NineSliceSprite | TilingSprite | Mesh<MeshGeometry> | null = null;

  get texture(): Texture | null {
    return this.source?.texture ?? null;
  }

  show(source: PictureSource | null): void {
    this.source = source;
  }

  /** Draws what has been set, that large. */
  draw(width: number, height: number): void {
    const { source } = this;
    const view = source ? this.viewFor(source) : null;
    if (view !== this.view) {
      this.view?.destroy();
      this.view = view;
      if (view) this.addChild(view);
    }
    if (!view || !source) return;
    if (view.texture !== source.texture) view.texture = source.texture;
    if (view instanceof Mesh) this.fill(view, width, height);
    else if (view instanceof Sprite) {
      const { width: own, height: ownHeight } = source.texture.orig;
      view.scale.set(((this.flipX ? -1 : 1) * width) / (own || 1), ((this.flipY ? -1 : 1) * height) / (ownHeight || 1));
    } else {
      if (view.width !== width || view.height !== height) view.setSize(width, height);
      view.scale.set(this.flipX ? -1 : 1, this.flipY ? -1 : 1);
    }
    // A filled picture is mirrored in itself, so that it still fills from the same end.
    if (!(view instanceof Mesh)) view.position.set(this.flipX ? width : 0, this.flipY ? height : 0);
  }

  private viewFor({ texture, slice, tile }: PictureSource): NonNullable<Picture['view']> {
    const { view } = this;
    if (this.fillMethod !== 'none' || this.cropX || this.cropY) {
      if (view instanceof Mesh) return view;
      const geometry = new MeshGeometry({
        positions: new Float32Array(FILL_POINTS * 2),
        uvs: new Float32Array(FILL_POINTS * 2),
        indices: FAN,
      });
      return new Mesh({ geometry, texture });
    }
    if (slice) {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = slice;
      const sliced = view instanceof NineSliceSprite ? view : new NineSliceSprite({ texture });
      return Object.assign(sliced, { leftWidth, topHeight, rightWidth, bottomHeight });
    }
    if (tile) return view instanceof TilingSprite ? view : new TilingSprite({ texture });
    return view instanceof Sprite ? view : new Sprite(texture);
  }

  private fill(view: Mesh<MeshGeometry>, width: number, height: number): void {
    fillShape(this.fillMethod, this.fillAmount, this.fillClockwise, width, height, shape);
    const { positions, uvs } = view.geometry;
    for (let i = 0; i < shape.length; i += 2) {
      const x = shape[i]!;
      const y = shape[i + 1]!;
      positions[i] = x * width;
      positions[i + 1] = y * height;
      uvs[i] = this.cropX + (this.flipX ? 1 - x : x) * (1 - 2 * this.cropX);
      uvs[i + 1] = this.cropY + (this.flipY ? 1 - y : y) * (1 - 2 * this.cropY);
    }
    view.geometry.getBuffer('aPosition').update();
    view.geometry.getBuffer('aUV').update();
  }
}
