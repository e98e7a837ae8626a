import type { Texture } from 'pixi.js';
import { UIObject } from './UIObject';

/** A picture of a package: stretched by its borders, tiled, tinted, or filled to a part. */
export declare class UIImage extends UIObject {
  color: string;
  texture: Texture | null;
  /** 0..1; needs a fill mode in the data or in `fillMethod`. */
  fillAmount: number;
  fillMethod: 'none' | 'horizontal' | 'vertical' | 'radial360' | 'radial180' | 'radial90';
  fillClockwise: boolean;
}
