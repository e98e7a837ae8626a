import type { UIComponent } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { TipBase } from '@/ui/windows/TipBase';

/** A pop-up that a card of the warehouse opens. */
export abstract class CardDialog<V extends UIComponent> extends TipBase<V> {
  constructor(viewClass: ViewSource<V>) {
    super(viewClass);
    this.tip_bg.addChild(this._viewComp);
  }

  clickCloseFun(): void {
    this.stopEvent();
    this.hide();
  }
}
