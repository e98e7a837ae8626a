import { type Provided, provide } from '@/core/registry';
import type { Callback, Listenable } from '@/engine/events';
import type { UIButton, UIComponent, UILoader } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BaseGameWin } from './BaseGameWin';
import { createFullView, type ViewSource } from './createView';

/** A window that keeps account of the taps it listens to. The common frame, when its view has one, is the child `bg3`. */
export class GameWindowC<V extends UIComponent = UIComponent, P = unknown> extends BaseGameWin<V, P> {
  /** The frame's button to close, if there is one. */
  protected _btnClose: UIButton | null = null;

  constructor(viewClass?: ViewSource<V> | null) {
    super(createFullView(viewClass));
    const frame = this._viewComp.getChild<UIComponent>('bg3');
    if (!frame) return;
    const ground = frame.getChild<UILoader>('n0');
    if (ground) ground.url = UrlManager.getMView_Skin('common', 'ty_img3.jpg');
    this._btnClose = frame.getChild<UIButton>('btn_close');
  }

  override destroy(): void {
    this._btnClose = null;
    super.hide();
  }

  /** Listens to taps on `target` until `stopEvent`. */
  markEvent(target: Listenable, handler: Callback, receiver: object = this): void {
    this.eL.addClick_autoFilte(target, handler, receiver);
  }
}

const classes = provide({ GameWindowC });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
