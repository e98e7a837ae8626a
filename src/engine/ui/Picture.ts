import {
  Container,
  type InstructionSet,
  NineSliceSprite,
  type Renderer,
  type RenderLayer,
  type Texture,
  TilingSprite,
} from 'pixi.js';
import { LightMesh } from '../batch/LightMesh';
import { LightSprite } from '../batch/LightSprite';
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
  private view: LightSprite | NineSliceSprite | TilingSprite | LightMesh | null = null;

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
    if (view instanceof LightMesh) this.fill(view, width, height);
    else if (view instanceof LightSprite) {
      const { width: own, height: ownHeight } = source.texture.orig;
      view.scale.set(((this.flipX ? -1 : 1) * width) / (own || 1), ((this.flipY ? -1 : 1) * height) / (ownHeight || 1));
    } else {
      if (view.width !== width || view.height !== height) view.setSize(width, height);
      view.scale.set(this.flipX ? -1 : 1, this.flipY ? -1 : 1);
    }
    // A filled picture is mirrored in itself, so that it still fills from the same end.
    if (!(view instanceof LightMesh)) view.position.set(this.flipX ? width : 0, this.flipY ? height : 0);
  }

  /** Enters what it shows in a draw list, past the containers around it and their filters and masks. */
  collectView(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    this.view?.collectRenderables(instructions, renderer, layer);
  }

  private viewFor({ texture, slice, tile }: PictureSource): NonNullable<Picture['view']> {
    const { view } = this;
    if (this.fillMethod !== 'none' || this.cropX || this.cropY) {
      if (view instanceof LightMesh) return view;
      const mesh = new LightMesh();
      mesh.setShape(new Float32Array(FILL_POINTS * 2), FAN);
      return mesh;
    }
    if (slice) {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = slice;
      const sliced = view instanceof NineSliceSprite ? view : new NineSliceSprite({ texture });
      return Object.assign(sliced, { leftWidth, topHeight, rightWidth, bottomHeight });
    }
    if (tile) return view instanceof TilingSprite ? view : new TilingSprite({ texture });
    return view instanceof LightSprite ? view : new LightSprite(texture);
  }

  private fill(view: LightMesh, width: number, height: number): void {
    fillShape(this.fillMethod, this.fillAmount, this.fillClockwise, width, height, shape);
    const { positions, uvs } = view;
    for (let i = 0; i < shape.length; i += 2) {
      const x = shape[i]!;
      const y = shape[i + 1]!;
      positions[i] = x * width;
      positions[i + 1] = y * height;
      uvs[i] = this.cropX + (this.flipX ? 1 - x : x) * (1 - 2 * this.cropX);
      uvs[i + 1] = this.cropY + (this.flipY ? 1 - y : y) * (1 - 2 * this.cropY);
    }
    view.remapped();
  }
}
