import type { Container } from 'pixi.js';
import { UIObject } from './UIObject';

/** Whether the object, or anything in it, takes touches. */
function listens(object: Container): boolean {
  return object.eventMode === 'static' || object.eventMode === 'dynamic' || object.children.some(listens);
}

/** An empty place for any display object. */
export class UIHolder extends UIObject {
  private shownObject: Container | null = null;

  /** What is shown here; the former one is taken out, not destroyed. */
  get content(): Container | null {
    return this.shownObject;
  }

  set content(value: Container | null) {
    if (value === this.shownObject || this.disposed) return;
    if (this.shownObject?.parent === this) this.removeChild(this.shownObject);
    this.shownObject = value;
    if (value) this.addChild(value);
  }

  /** An effect in front of a button must not take its touches; an actor that listens for them gets them. */
  override get eventMode(): 'static' | 'none' {
    if (!this.touchable || !this.enabled) return 'none';
    return this.hasTouchListeners || this.children.some(listens) ? 'static' : 'none';
  }

  override set eventMode(_value: string) {}

  override containsPoint(point: { x: number; y: number }): boolean {
    return this.hasTouchListeners && super.containsPoint(point);
  }
}
