import { Container } from 'pixi.js';
import type { Callback } from '../events';
import type { UIComponent } from './UIComponent';
import type { UIGroup } from './UIGroup';

/** Base of everything a UI package builds: a display object with a size of its own. */
export declare class UIObject extends Container {
  /** The child's own name, as authored. */
  name: string;
  /** Free data of whoever uses the object. */
  data: unknown;
  /** Address `ui://package/component` it was built from, or empty. */
  resourceURL: string;
  readonly id: number;
  readonly disposed: boolean;
  /** The object's own size, not its bounds; setting it never changes the scale. */
  override get width(): number;
  override set width(value: number);
  override get height(): number;
  override set height(value: number);
  readonly initWidth: number;
  readonly initHeight: number;
  /** The component it is a child of, also when that scrolls. */
  readonly parentUI: UIComponent | null;
  group: UIGroup | null;
  /** Three independent flags: an object that isn't enabled takes no taps and looks grey; a greyed one still takes taps. */
  enabled: boolean;
  touchable: boolean;
  grayed: boolean;
  /** Higher ones lie in front; equals in the order they were added. */
  sortingOrder: number;
  /** What `text` and `icon` mean is the kind's: a text's text, a button's title, a loader's address. */
  text: string;
  icon: string;
  readonly onStage: boolean;
  setXY(x: number, y: number): void;
  setUISize(width: number, height: number): void;
  /** Turns and scales around this point (0..1 of the size); as an anchor, x and y are where the point lies. */
  setPivot(x: number, y: number, asAnchor?: boolean): void;
  /** Fills its parent, or the UI root when it has none yet, and follows its size. */
  makeFullScreen(): void;
  /** Moves to the middle of the parent or of the UI root; with `follow` it stays there. */
  center(follow?: boolean): void;
  onClick(callback: Callback, owner?: object | null): void;
  offClick(callback: Callback, owner?: object | null): void;
  /** Point in this object's own pixels to UI-root pixels, and back. */
  localToRoot(x: number, y: number): { x: number; y: number };
  rootToLocal(x: number, y: number): { x: number; y: number };
  removeFromParent(): this;
  /** Frees the object and what it holds; every later call on it is harmless. */
  dispose(): void;
  /** Same as `dispose`; windows override it with their own teardown. */
  override destroy(options?: unknown): void;
}
