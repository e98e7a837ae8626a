import { Container } from 'pixi.js';
import { App } from '@/core/App';

/** A layer with a fixed place in the game layer. It takes no touches and is detached while hidden, as it is at first. */
export class SceneLayer extends Container {
  constructor(
    label: string,
    private readonly place: number,
  ) {
    super({ label, visible: false, eventMode: 'none', interactiveChildren: false });
  }

  get MAOXIAN_VIEW(): boolean {
    return this.visible;
  }

  MAOXIAN_TICK(visible: boolean): void {
    if (visible === this.visible) return;
    this.visible = visible;
    if (!visible) {
      this.removeFromParent();
      return;
    }
    const { children } = App.gameLayer;
    const above = children.findIndex((child) => !(child instanceof SceneLayer) || child.place > this.place);
    App.gameLayer.addChildAt(this, above < 0 ? children.length : above);
  }
}
