import type { Container, Renderer } from 'pixi.js';
import type { Callback } from './events';
import { Dispatcher } from './events';

/** One touch or mouse press, as the listeners get it. Records are reused: copy what you keep. */
export interface TouchInfo {
  type: string;
  /** The same from begin to end; several fingers have several. */
  touchId: number;
  /** Stage pixels. */
  stageX: number;
  stageY: number;
  /** The object that was hit. */
  target: Container;
  /** The object whose listeners are being called. */
  currentTarget: Container;
  /** Milliseconds of the engine clock. */
  time: number;
  /** No listener of a parent is called any more. */
  stopPropagation(): void;
}

/** A turn of the mouse wheel, in stage pixels; bubbles like a touch. */
export interface WheelInfo extends TouchInfo {
  deltaX: number;
  deltaY: number;
}

export type ScaleMode = 'showAll' | 'fixedNarrow';

export interface StageOptions {
  canvas?: HTMLCanvasElement;
  /** Size of the page's area in CSS pixels; the browser window's without it. */
  width?: number;
  height?: number;
  scaleMode?: ScaleMode;
  /** Without a renderer: for Node. */
  headless?: boolean;
  background?: number;
}

/**
 * The drawing area. The design size is 1280 × 720: "showAll" keeps exactly that, with bars beside it; "fixedNarrow"
 * keeps the narrower side and shows more of the other. Raises `Ev.RESIZE`, `Ev.ACTIVATE` and `Ev.DEACTIVATE`, and any
 * event that the host raises on it.
 */
export declare class Stage extends Dispatcher {
  /** Display objects are added here. */
  readonly root: Container;
  /** Size in stage pixels, at least 1280 × 720 in "fixedNarrow". */
  readonly stageWidth: number;
  readonly stageHeight: number;
  readonly renderer: Renderer | null;
  scaleMode: ScaleMode;
  init(options?: StageOptions): Promise<void>;
  resize(width: number, height: number): void;
  /** Touch listeners called before those of any object, on the way down. */
  capture(type: string, callback: Callback, owner?: object | null): void;
  uncapture(type: string, callback: Callback, owner?: object | null): void;
  /** Feeds a touch in, from the browser or from a test. */
  touch(type: 'begin' | 'move' | 'end' | 'cancel', touchId: number, stageX: number, stageY: number): void;
  wheel(stageX: number, stageY: number, deltaX: number, deltaY: number): void;
  /**
   * Takes a touch over, as a scroll pane does once a drag has begun: the object it began on and its parents get
   * `Ev.TOUCH_CANCEL`, and no tap follows; capture listeners still hear its moves and its end. The first claim of a touch
   * counts. Answers whether `owner` holds it.
   */
  claimTouch(touchId: number, owner: object): boolean;
  /** The object a touch there would hit, by the drawing package's own rules: `eventMode`, `hitArea`, `containsPoint`, masks. */
  hitTest(stageX: number, stageY: number): Container | null;
  /** Draws the current frame now. */
  render(): void;
}

export declare const stage: Stage;
