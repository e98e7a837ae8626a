/*
 * Shows an effect at a tapped point by reusing eight SceneEffect objects in turn. `init` must
 * succeed before the first `touch`, because it fills the ring and attaches the layer that the
 * effects are drawn on.
 */
import { Container } from 'pixi.js';
import { App } from '@/core/App';
import { engineUtils } from '@/core/util/engineUtils';
import { clock } from '@/engine/clock';
import { DEFAULT_CYCLE, fromTenThousandths, SceneEffect } from './SceneEffect';

/** The ripple at every tap, from a ring of effects that are used in turn. */
export class TouchEffect {
  private readonly effectLength = 8;
  /** Least milliseconds between two ripples. */
  private readonly showInr = 30;
  private readonly layer = new Container({ label: 'touchEffects', eventMode: 'none' });
  private ring: SceneEffect[] = [];
  private index = -1;
  private lastTap = 0;
  private gray = false;

  /** False while there is no overlay layer. */
  init(): boolean {
    if (!App.adLayer) {
      console.error('调用TouchEffect初始化的时机不对');
      return false;
    }
    App.adLayer.addChild(this.layer);
    this.ring = Array.from({ length: this.effectLength }, () => new SceneEffect());
    for (const effect of this.ring) effect.visible = false;
    return true;
  }

  /** `scale` in ten-thousandths. */
  touch(
    id: number,
    x: number,
    y: number,
    anchorX = 0,
    anchorY = 0,
    time = DEFAULT_CYCLE,
    scale = 1,
    rotation = 0,
  ): void {
    // The gap must exceed 30 ms. A tap that is refused leaves `lastTap` alone, so steady tapping
    // can't hold the next ripple off.
    if (clock.now - this.lastTap <= this.showInr) return;
    this.lastTap = clock.now;
    // Runs 0 to 7 and back to 0, so a ninth ripple takes over the object of the first, even one
    // still playing.
    this.index = (this.index + 1) % this.effectLength;
    const effect = this.ring[this.index]!;
    effect.setCallback(null);
    effect.recycle();
    effect.restart();
    effect.visible = true;
    // Adding a child again moves it to the top, so the newest ripple covers the older ones.
    this.layer.addChild(effect);
    effect.setAnchor(anchorX, anchorY);
    effect.position.set(x, y);
    const size = fromTenThousandths(scale);
    effect.transformed(size, size, rotation);
    effect.setPlayDoneFun(effect.hide, effect);
    effect.playEffectOnce(id, time);
    this.gray = !this.gray;
    engineUtils.selGray(effect, this.gray);
  }
}
