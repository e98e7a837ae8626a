import type { Container } from 'pixi.js';
import { UIObject } from './UIObject';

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
}
