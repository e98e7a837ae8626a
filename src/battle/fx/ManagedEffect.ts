import type { Container } from 'pixi.js';
import { Tween } from '@/engine/Tween';
import { SceneEffect } from './SceneEffect';

/**
 * An effect of the effect manager. Being a class of its own keeps it out of the object pool of plain effects: whoever
 * recycles it, it goes back to the manager.
 */
export class ManagedEffect extends SceneEffect {
  private container: Container | null = null;

  constructor(private readonly freed: (effect: ManagedEffect) => void) {
    super();
    this.on('added', (parent) => {
      this.container = parent;
    });
  }

  override onEnterFrame(): void {
    if (this.container?.destroyed) {
      // Its window is gone: it would never advance again, and its callback has nothing left to act on.
      this.forgetCallbacks();
      this.recycle();
    } else super.onEnterFrame();
  }

  override recycle(): void {
    if (this.isEnding || this.destroyed) return;
    Tween.removeTweens(this);
    super.recycle();
    this.container = null;
    this.freed(this);
  }
}
