import type { BLEND_MODES, Container, Filter, Rectangle, Texture } from 'pixi.js';

/** 20 numbers: four rows of red, green, blue, alpha and an offset of 0..255. */
export type ColorMatrix = readonly number[];

export declare function colorMatrixFilter(matrix: ColorMatrix): Filter;
export declare function blurFilter(x: number, y?: number): Filter;
/** One shared filter that takes the colour out. */
export declare function greyFilter(): Filter;

/** A texture that display objects are drawn into. */
export declare class DrawTexture {
  constructor(width: number, height: number);
  readonly texture: Texture;
  /** Draws the object over what is there; `clip` in the texture's pixels; `erase` takes away where it covers. */
  draw(
    object: Container,
    options?: { clip?: Rectangle; scale?: number; clear?: boolean; blend?: BLEND_MODES | 'erase' },
  ): void;
  resize(width: number, height: number): void;
  dispose(): void;
}
