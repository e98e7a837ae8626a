import { eventLister } from '@/core/events/eventLister';
import { type Provided, provide } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { createFullView, type ViewSource } from './createView';
import { SkinWindow } from './SkinWindow';

/**
 * A window around one view. Its listeners live in `eL` from `initEvent` to `stopEvent`; teardown may come twice, and on
 * a disposed view.
 */
export class GameWindowE<V extends UIComponent = UIComponent> extends SkinWindow {
  /** What it was opened with last. */
  params: unknown;
  protected _viewComp: V | null;
  /** The subclass's own reference to its content, which `destroy_byDefault` goes by. */
  protected _comp: V | null = null;
  protected eL: eventLister | null = null;

  constructor(viewClass?: ViewSource<V> | null) {
    super();
    this._viewComp = createFullView(viewClass);
  }

  /** Makes the view the window's content and answers it; called once, in the subclass's `createUI`. */
  viewComp(): V {
    this.contentPane = this._viewComp;
    return this._viewComp!;
  }

  initModule(params: unknown): void {
    this.params = params;
  }

  /** Subclasses call it first and then add their listeners to `eL`. */
  initEvent(): void {
    this.cleanEvent();
    this.eL = eventLister.create(this);
  }

  stopEvent(): void {
    this.cleanEvent();
  }

  cleanEvent(): void {
    eventLister.recycle(this.eL);
    this.eL = null;
  }

  override destroy(): void {
    this.__destroy();
  }

  __destroy(): void {
    this.cleanEvent();
    if (this._viewComp) {
      super.hide();
      this._viewComp.dispose();
    }
    this.contentPane = null;
    this._viewComp = null;
    this.dispose();
  }

  /** The teardown of a window that owns nothing else; a second call does nothing. */
  destroy_byDefault(): void {
    if (!this._comp) return;
    this.stopEvent();
    this.hide();
    this._comp = null;
    this.__destroy();
  }
}

const classes = provide({ GameWindowE });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
