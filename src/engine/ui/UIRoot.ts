import { clock } from '../clock';
import { Ev } from '../events';
import { sight } from '../sight';
import { stage, type TouchInfo } from '../stage';
import { links } from './links';
import { UIComponent } from './UIComponent';
import { UIGraph } from './UIGraph';
import type { UIObject } from './UIObject';
import { UIWindow } from './UIWindow';

let instance: UIRoot | null = null;

/** The one root of windows and pop-ups, as large as the stage: 1280 × 720, or more on a longer screen. */
export class UIRoot extends UIComponent {
  private readonly shade = new UIGraph();
  private popups: UIObject[] = [];
  /** The pop-ups that the latest touch has closed, for those who open one by a tap. */
  private closedByTouch: readonly UIObject[] = [];
  private touchX = 0;
  private touchY = 0;
  /** The last one, by `clock.watched`: unlike `clock.now` it stands still until the next frame. */
  private tap: { at: number; window: UIWindow | null } | null = null;

  static get inst(): UIRoot {
    if (!instance) {
      instance = new UIRoot();
      stage.root.addChild(instance);
    }
    return instance;
  }

  constructor() {
    super();
    this.name = 'ui';
    this.shade.drawRect(0, '', '#000000');
    this.shade.alpha = 0.5;
    this.fit();
    stage.on(Ev.RESIZE, this.fit, this);
    stage.capture(Ev.TOUCH_BEGIN, this.touched, this);
    stage.capture(Ev.TAP, this.tapped, this);
  }

  get windows(): readonly UIWindow[] {
    const found: UIWindow[] = [];
    for (let i = 0; i < this.numChildren; i++) {
      const child = this.childAt(i);
      if (child instanceof UIWindow) found.push(child);
    }
    return found;
  }

  /** The window that is tapped at this moment; null while none is. */
  get tappedWindow(): UIWindow | null {
    return this.tap?.at === clock.watched ? this.tap.window : null;
  }

  get hasPopup(): boolean {
    return this.popups.length > 0;
  }

  showWindow(window: UIWindow): void {
    if (window.disposed) return;
    const wasThere = window.parentUI === this;
    this.addChild(window);
    this.placeShade();
    if (!wasThere) window.shownOnRoot(true);
  }

  hideWindow(window: UIWindow): void {
    if (window.parentUI !== this) return;
    if (window.touchable) sight.windowCloses(window);
    // When it comes back it may hold something else.
    window.noteChange();
    this.removeChild(window);
    this.placeShade();
    window.shownOnRoot(false);
  }

  topWindow(): UIWindow | null {
    return this.windows.at(-1) ?? null;
  }

  closeAllWindows(): void {
    for (const window of this.windows) window.hide();
  }

  /** Shows a pop-up beside `target`, or at the touch, until the next touch outside of it. */
  showPopup(popup: UIObject, target: UIObject | null = null, down = true): void {
    if (popup.disposed) return;
    let x = this.touchX;
    let y = this.touchY;
    if (target) {
      const above = target.localToRoot(0, 0);
      const below = target.localToRoot(0, target.height);
      let window: UIObject | null = target;
      while (window && window.parentUI !== this) window = window.parentUI;
      popup.sortingOrder = window?.sortingOrder ?? 0;
      const fitsBelow = below.y + popup.height <= this.height;
      const fitsAbove = above.y - popup.height >= 0;
      x = above.x;
      y = (down && fitsBelow) || !fitsAbove ? below.y : above.y - popup.height;
    }
    popup.setXY(
      Math.max(0, Math.min(x, this.width - popup.width)),
      Math.max(0, Math.min(y, this.height - popup.height)),
    );
    this.popups = [...this.popups.filter((one) => one !== popup), popup];
    this.addChild(popup);
  }

  /** Hides a pop-up and those opened after it; all of them without one. */
  hidePopup(popup?: UIObject): void {
    const first = popup ? this.popups.indexOf(popup) : 0;
    if (!this.popups[first]) return;
    sight.windowCloses(this.popups[first]);
    this.closePopups(first);
  }

  /** True when the touch that goes on just now has closed that pop-up: a tap must not open it again. */
  justClosed(popup: UIObject): boolean {
    return this.closedByTouch.includes(popup);
  }

  /** Beside the windows touches go to what lies behind the root, also when somebody listens on it. */
  override containsPoint(): boolean {
    return false;
  }

  private tapped({ target }: TouchInfo): void {
    let node: { parent: unknown } | null = target;
    while (node && node.parent !== this) node = node.parent as typeof node;
    this.tap = { at: clock.watched, window: node instanceof UIWindow ? node : null };
  }

  private touched(touch: TouchInfo): void {
    const { x, y } = this.toLocal({ x: touch.stageX, y: touch.stageY });
    this.touchX = x;
    this.touchY = y;
    const before = this.popups;
    if (!before.length) {
      this.closedByTouch = [];
      return;
    }
    let inside: { parent: unknown } | null = touch.target;
    while (inside && !before.includes(inside as UIObject)) inside = inside.parent as typeof inside;
    const from = inside ? before.indexOf(inside as UIObject) + 1 : 0;
    this.closedByTouch = before.slice(from);
    this.closePopups(from);
  }

  private closePopups(from: number): void {
    const closed = this.popups.slice(from);
    this.popups = this.popups.slice(0, from);
    for (const one of closed) if (one.parentUI === this) this.removeChild(one);
  }

  private fit(): void {
    // Pop-ups close, since what they lie beside moves.
    this.hidePopup();
    this.setUISize(stage.stageWidth, stage.stageHeight);
    this.shade.setUISize(this.width, this.height);
  }

  /** The shade lies right behind the foremost modal window. */
  private placeShade(): void {
    const modal = this.windows.findLast((window) => window.modal);
    if (!modal) {
      this.shade.removeFromParent();
      return;
    }
    this.shade.removeFromParent();
    this.shade.sortingOrder = modal.sortingOrder;
    this.addChildAt(this.shade, this.childIndex(modal));
  }
}

links.root = () => UIRoot.inst;
