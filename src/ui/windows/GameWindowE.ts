import { type Provided, provide } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { createFullView, type ViewSource } from './createView';
import { SkinWindow } from './SkinWindow';

/**
 * A window around one view. Its listeners live in `eL` from `initEvent` to `stopEvent`; teardown may come twice, and on
 * a disposed view.
 */
export class GameWindowE<V extends UIComponent = UIComponent, P = unknown> extends SkinWindow<V, P> {
  /** The subclass's own reference to its content, which `destroy_byDefault` goes by. */
  protected _comp: V | null = null;

  constructor(viewClass?: ViewSource<V> | null, placesItself = false) {
    super(createFullView(viewClass, placesItself));
  }

  /** Makes the view the window's content and returns it; called once, in the subclass's `createUI`. */
  viewComp(): V {
    this.contentPane = this._viewComp;
    return this._viewComp;
  }

  override destroy(): void {
    this.__destroy();
  }

  __destroy(): void {
    this.cleanEvent();
    super.hide();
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
