import { type Provided, provide } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { BaseGameWin } from './BaseGameWin';
import { createFullView, type ViewSource } from './createView';

/** A pop-up window that holds the pictures it takes by address until it is destroyed. */
export class NewUIWin<V extends UIComponent = UIComponent, P = unknown> extends BaseGameWin<V, P> {
  constructor(viewClass?: ViewSource<V> | null) {
    super(createFullView(viewClass));
  }

  /** The owner of the window disposes it afterwards. */
  override destroy(): void {
    this.letGoOfPictures();
    super.hide();
  }
}

const classes = provide({ NewUIWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
