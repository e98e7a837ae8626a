import { App } from '@/core/App';
import { eventLister } from '@/core/events/eventLister';
import type { UIComponent, UIObject } from '@/engine/ui';
import type { ViewSource } from './createView';
import { NewUIWin } from './NewUIWin';

/**
 * A pop-up that its owner makes once and shows again and again with `open`; a subclass fills it in `setData`, before or
 * after that. It closes by `close`, or by taps on what `closeBy` names.
 */
export class PopUpWin<V extends UIComponent = UIComponent> extends NewUIWin<V> {
  /** Its listeners while it is open. */
  protected eL: eventLister | null = null;
  private closers: readonly (UIObject | null | undefined)[] = [];

  constructor(viewClass: ViewSource<V>, order = App.FUI_LAYER_TIPS) {
    super(viewClass);
    this.sortingOrder = order;
  }

  /** Zooms in anew, and starts to listen. */
  open(): void {
    if (!this._viewComp) return;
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
    eventLister.recycle(this.eL);
    this.eL = eventLister.create(this);
    for (const closer of this.closers) if (closer) this.eL.addClick(closer, this.close);
  }

  override stopEvent(): void {
    eventLister.recycle(this.eL);
    this.eL = null;
  }

  override destroy(): void {
    if (!this._viewComp) return;
    this.stopEvent();
    super.destroy();
    this.dispose();
  }

  protected closeBy(...closers: (UIObject | null | undefined)[]): void {
    this.closers = closers;
  }
}
