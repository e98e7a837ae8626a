import { type Provided, provide } from '@/core/registry';
import { Ev, listen, unlisten } from '@/engine/events';
import { UIComponent } from '@/engine/ui';
import { createView, type ViewSource } from './createView';
import { ScreenPart } from './ScreenPart';

/** A page with a view of its own that its owner moves into a container and out again. */
export class TabSub<V extends UIComponent = UIComponent, P = unknown> extends ScreenPart {
  static readonly ALIGN_X_CENTER = 0;
  static readonly ALIGN_X_LIFT = 1;
  static readonly ALIGN_X_RIGHT = 2;
  static readonly ALIGN_Y_TOP = 0;
  static readonly ALIGN_Y_CENTER = 1;
  static readonly ALIGN_Y_FLOOR = 2;

  protected readonly _viewComp: V;
  protected _parent: UIComponent | null = null;
  /** Whose size the page follows. */
  private container: UIComponent | null = null;
  private _align_x = TabSub.ALIGN_X_CENTER;
  private _align_y = TabSub.ALIGN_Y_TOP;

  constructor(viewClass?: ViewSource<V> | null) {
    super();
    this._viewComp = createView(viewClass) ?? (new UIComponent() as V);
  }

  /** Alignment in the container; counts from the next time that the page is attached. */
  set align_x(value: number) {
    this._align_x = value;
  }

  set align_y(value: number) {
    this._align_y = value;
  }

  align_fit(): void {
    const { _viewComp: page } = this;
    const parent = page.parentUI;
    if (page.disposed) return;
    if (this._align_x === TabSub.ALIGN_X_LIFT) page.x = 0;
    else if (parent) page.x = (parent.width - page.width) / (this._align_x === TabSub.ALIGN_X_RIGHT ? 1 : 2);
    if (this._align_y === TabSub.ALIGN_Y_TOP) page.y = 0;
    else if (parent) page.y = (parent.height - page.height) / (this._align_y === TabSub.ALIGN_Y_FLOOR ? 1 : 2);
  }

  viewComp(): V {
    return this._viewComp;
  }

  /** Attaches the page to a container, or detaches it without one. */
  setParent(parent: UIComponent | null): void {
    this._parent = parent;
    const { _viewComp: page } = this;
    if (page.disposed || page.parentUI === parent) return;
    if (this.container) unlisten(this.container, Ev.SIZE_CHANGED, this.align_fit, this);
    this.container = parent;
    page.removeFromParent();
    if (!parent) return;
    parent.addChild(page);
    this.align_fit();
    listen(parent, Ev.SIZE_CHANGED, this.align_fit, this);
  }

  setView(visible: boolean): void {
    this._viewComp.visible = visible;
  }

  /** Gets what the page shows; the order against `initEvent` is free. */
  setData(_value: P): void {}

  destroy(): void {
    const { _viewComp: page } = this;
    if (page.disposed) return;
    this.cleanEvent();
    this.setParent(null);
    page.dispose();
  }
}

const classes = provide({ TabSub });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
