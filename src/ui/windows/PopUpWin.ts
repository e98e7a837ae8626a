import { App } from '@/core/App';
import { type UIComponent, type UIObject, UIRoot } from '@/engine/ui';
import type { ViewSource } from './createView';
import { NewUIWin } from './NewUIWin';

/**
 * A pop-up that its owner makes once and shows again and again with `open`; a subclass fills it in `setData`, before or
 * after that. It closes by `close`, or by taps on what `closeBy` names.
 */
export class PopUpWin<V extends UIComponent = UIComponent, P = unknown> extends NewUIWin<V, P> {
  /** Closes all that are open, as the next scene does with those of the screen that the player leaves. */
  static closeAll(): void {
    for (const window of UIRoot.inst.windows) if (window instanceof PopUpWin) window.close();
  }

  private closers: readonly (UIObject | null | undefined)[] = [];

  constructor(viewClass: ViewSource<V>, order = App.FUI_LAYER_TIPS) {
    super(viewClass);
    this.sortingOrder = order;
  }

  /** Zooms in anew, and starts to listen. */
  open(): void {
    if (this.disposed) return;
    this.resetWin();
    this.show();
    this.initEvent();
  }

  close(): void {
    this.stopEvent();
    this.hide();
  }

  /** Subclasses call it first and then add their listeners to `eL`. */
  override initEvent(): void {
    super.initEvent();
    for (const closer of this.closers) if (closer) this.eL.addClick(closer, this.close);
  }

  override destroy(): void {
    if (this.disposed) return;
    this.stopEvent();
    super.destroy();
    this.dispose();
  }

  protected closeBy(...closers: (UIObject | null | undefined)[]): void {
    this.closers = closers;
  }
}
