/*
 * Makes the given view the window's content at construction; the first `closeWindow` announces the
 * close by `windowName` and then disposes the window, which ends its listeners and lets go of its
 * pictures.
 */
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import { createView, type ViewSource } from './createView';
import { SkinWindow } from './SkinWindow';

/** A bare window that closes itself once. */
export class NewWindowSimp<V extends UIComponent = UIComponent, P = unknown> extends SkinWindow<V, P> {
  /** It has closed itself. */
  m_dispose = false;

  constructor(viewClass?: ViewSource<V> | null) {
    super(createView(viewClass));
    this.contentPane = this._viewComp;
  }

  override closeWindow(): void {
    if (this.m_dispose) return;
    // Set before the dispatch, so that a listener calling `closeWindow` again returns at once.
    this.m_dispose = true;
    EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, this.windowName);
    this.dispose();
  }

  /**
   * Releases nothing by itself: the teardown runs in `disposing`, by way of `dispose`.
   */
  override destroy(): void {}
}

const classes = provide({ NewWindowSimp });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
