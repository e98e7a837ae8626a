import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide } from '@/core/registry';
import { type UIComponent, UIWindow } from '@/engine/ui';
import { createView, type ViewSource } from './createView';

/** A bare window that closes itself once. */
export class NewWindowSimp<V extends UIComponent = UIComponent> extends UIWindow {
  protected _viewComp: V | null;
  /** It has closed itself. */
  m_dispose = false;

  constructor(viewClass?: ViewSource<V> | null) {
    super();
    this._viewComp = createView(viewClass);
    this.contentPane = this._viewComp;
  }

  initModule(_params: unknown): void {}

  initEvent(): void {}

  stopEvent(): void {}

  closeWindow(): void {
    if (this.m_dispose) return;
    this.m_dispose = true;
    EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, this.windowName);
    this.dispose();
  }

  override destroy(): void {}
}

const classes = provide({ NewWindowSimp });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
