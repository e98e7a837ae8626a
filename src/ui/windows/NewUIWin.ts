import { type Provided, provide } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { BaseGameWin } from './BaseGameWin';
import { createFullView, type ViewSource } from './createView';

/** A pop-up window that holds the pictures it takes by address until it is destroyed. */
export class NewUIWin<V extends UIComponent = UIComponent> extends BaseGameWin {
  protected _viewComp: V | null;

  constructor(viewClass?: ViewSource<V> | null) {
    super();
    this._viewComp = createFullView(viewClass);
    this.contentPane = this._viewComp;
  }

  initModule(_params: unknown): void {}

  initEvent(): void {}

  stopEvent(): void {}

  /** Subclasses dispose the view and the window themselves. */
  override destroy(): void {
    this.letGoOfPictures();
    this._viewComp = null;
    super.hide();
  }
}

const classes = provide({ NewUIWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
