import {
  type BLEND_MODES,
  BlurFilter,
  ColorMatrixFilter,
  Container,
  type Filter,
  Matrix,
  Rectangle,
  RenderTexture,
  Sprite,
  Texture,
} from 'pixi.js';
import { stage } from './stage';

/** 20 numbers: four rows of red, green, blue, alpha and an offset of 0..255. */
export type ColorMatrix = readonly number[];

const GREY: ColorMatrix = [0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0, 0, 0, 1, 0];

export function colorMatrixFilter(matrix: ColorMatrix): Filter {
  const filter = new ColorMatrixFilter({ resolution: 'inherit' });
  const values = matrix.map((value, at) => (at % 5 === 4 ? value / 255 : value));
  filter.matrix = values as unknown as ColorMatrixFilter['matrix'];
  return filter;
}

/** Blurs by about that many stage pixels. */
export function blurFilter(x: number, y = x): Filter {
  return new BlurFilter({ strengthX: x, strengthY: y });
}

let grey: Filter | null = null;

/** One shared filter that takes the colour out. */
export function greyFilter(): Filter {
  grey ??= colorMatrixFilter(GREY);
  return grey;
}

export interface DrawOptions {
  /** The part of the texture that may change, in its own pixels. */
  clip?: Rectangle;
  scale?: number;
  /** Empties the texture first. */
  clear?: boolean;
  blend?: BLEND_MODES | 'erase';
}

/** A texture that display objects are drawn into. Without a renderer it stays empty. */
export class DrawTexture {
  readonly texture: Texture;
  /** Where an object is put together before it is clipped or blended as a whole. */
  private draft: RenderTexture | null = null;

  constructor(width: number, height: number) {
    this.texture = RenderTexture.create({ width, height });
  }

  /**
   * Draws the object over what is there, at its own place in its parent; `clip` in the texture's pixels; `erase` takes
   * away where it covers.
   */
  draw(object: Container, { clip, scale = 1, clear = false, blend = 'normal' }: DrawOptions = {}): void {
    const transform = new Matrix().scale(scale, scale).append(localOf(object));
    if (!clip && blend === 'normal') {
      render(object, this.texture, clear, transform);
      return;
    }
    const { width, height } = this.texture;
    this.draft ??= RenderTexture.create({ width, height });
    render(object, this.draft, true, transform);
    const frame = (clip ?? new Rectangle(0, 0, width, height)).clone().fit(new Rectangle(0, 0, width, height));
    const part = new Texture({ source: this.draft.source, frame });
    const holder = new Container();
    holder.addChild(new Sprite({ texture: part, x: frame.x, y: frame.y, blendMode: blend }));
    render(holder, this.texture, clear);
    holder.destroy({ children: true });
    part.destroy();
  }

  /** What was drawn is lost. */
  resize(width: number, height: number): void {
    this.texture.source.resize(width, height);
    this.draft?.source.resize(width, height);
  }

  dispose(): void {
    if (this.texture.destroyed) return;
    this.texture.destroy(true);
    this.draft?.destroy(true);
  }
}

function localOf(object: Container): Matrix {
  object.updateLocalTransform();
  return object.localTransform;
}

function render(container: Container, target: Texture, clear: boolean, transform?: Matrix): void {
  if (!stage.canDraw || target.destroyed) return;
  const grouped = container.isRenderGroup;
  stage.renderer!.render({ container, target, clear, clearColor: [0, 0, 0, 0], transform });
  // Takes back the render group that drawing has made: on the stage it would take on its parents' looks differently.
  if (!grouped && container.parent) container.disableRenderGroup();
}
