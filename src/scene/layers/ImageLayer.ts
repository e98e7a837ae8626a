import type { Container } from 'pixi.js';
import { SceneLayer } from './SceneLayer';

/** A layer that shows itself when something is added and hides when it is empty. */
export class ImageLayer extends SceneLayer {
  addImg(image: Container): void {
    this.addChild(image);
    this.MAOXIAN_TICK(true);
  }

  removeImg(image: Container): void {
    this.removeChild(image);
    if (this.children.length === 0) this.MAOXIAN_TICK(false);
  }

  cleanAllChildren(): void {
    this.removeChildren();
    this.MAOXIAN_TICK(false);
  }
}
