import { Ev, listen, unlisten } from '../events';
import { UIComponent } from './UIComponent';
import { UIRoot } from './UIRoot';

/** A window on the UI root. Windows close their own way in `destroy`; `dispose` frees them. */
export class UIWindow extends UIComponent {
  /** Module key or any name that the opener gives. */
  windowName = '';
  modal = false;
  #pane: UIComponent | null = null;

  /** What the window shows; setting another one takes the former out without disposing it. */
  get contentPane(): UIComponent | null {
    return this.#pane;
  }

  set contentPane(value: UIComponent | null) {
    if (value === this.#pane || this.disposed) return;
    if (this.#pane) {
      unlisten(this.#pane, Ev.SIZE_CHANGED, this.#fit, this);
      if (this.#pane.parentUI === this) this.removeChild(this.#pane);
    }
    this.#pane = value;
    if (!value) return;
    listen(value, Ev.SIZE_CHANGED, this.#fit, this);
    this.#fit();
    this.addChildAt(value, 0);
  }

  get isShowing(): boolean {
    return this.parent !== null;
  }

  override get sizedByContent(): boolean {
    return true;
  }

  override containsPoint(point: { x: number; y: number }): boolean {
    const pane = this.#pane;
    // Counts from the content's left upper corner, since its own position may be that of its middle.
    return super.containsPoint(pane ? { x: point.x - pane.leftEdge, y: point.y - pane.topEdge } : point);
  }

  /** Puts the window on the root, in front of those with the same sort order. */
  show(): void {
    UIRoot.inst.showWindow(this);
  }

  hide(): void {
    UIRoot.inst.hideWindow(this);
  }

  bringToFront(): void {
    if (this.isShowing) UIRoot.inst.addChild(this);
  }

  /** Called by the root. */
  shownOnRoot(shown: boolean): void {
    if (shown) this.onShown();
    else this.onHidden();
  }

  /** Called after the window came onto and left the root. */
  protected onShown(): void {}

  protected onHidden(): void {}

  protected override disposing(): void {
    UIRoot.inst.hideWindow(this);
    this.#pane = null;
    super.disposing();
  }

  #fit(): void {
    if (this.#pane) this.setUISize(this.#pane.width, this.#pane.height);
  }
}
