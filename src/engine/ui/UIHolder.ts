import type { Container } from 'pixi.js';
import { UIObject } from './UIObject';

/** An empty place for any display object. */
export declare class UIHolder extends UIObject {
  /** What is shown here; the former one is taken out, not destroyed. */
  content: Container | null;
}
