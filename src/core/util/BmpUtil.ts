import type { Texture } from 'pixi.js';
import { UIPackage } from '@/engine/ui';

/** Pictures of UI packages for what is drawn without components. */
export class BmpUtil {
  /** Null while the package isn't loaded, or when it has no such picture. */
  static getUIBitmapData(packageName: string, itemName: string): Texture | null {
    return UIPackage.getItemTexture(UIPackage.getItemURL(packageName, itemName));
  }
}
