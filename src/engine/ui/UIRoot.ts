import { UIComponent } from './UIComponent';
import type { UIObject } from './UIObject';
import type { UIWindow } from './UIWindow';

/** The one root of windows and pop-ups, 1280 × 720. */
export declare class UIRoot extends UIComponent {
  static readonly inst: UIRoot;
  showWindow(window: UIWindow): void;
  hideWindow(window: UIWindow): void;
  readonly windows: readonly UIWindow[];
  topWindow(): UIWindow | null;
  closeAllWindows(): void;
  /** Shows a pop-up beside `target`, or at the touch, until the next touch outside of it. */
  showPopup(popup: UIObject, target?: UIObject | null, down?: boolean): void;
  hidePopup(popup?: UIObject): void;
  readonly hasPopup: boolean;
}
