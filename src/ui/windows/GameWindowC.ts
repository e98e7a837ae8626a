import { type Provided, provide } from '@/core/registry';
import { type Callback, Ev, type Listenable, listen, unlisten } from '@/engine/events';
import type { UIButton, UIComponent, UILoader } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BaseGameWin } from './BaseGameWin';
import { createFullView, type ViewSource } from './createView';

/** A window that keeps account of the taps it listens to. The common frame, when its view has one, is the child `bg3`. */
export class GameWindowC<V extends UIComponent = UIComponent> extends BaseGameWin {
  protected _viewComp: V | null;
  /** The frame's button to close, if there is one. */
  protected _btnClose: UIButton | null = null;
  private eventList: [Listenable, Callback, object][] = [];

  constructor(viewClass?: ViewSource<V> | null) {
    super();
    this._viewComp = createFullView(viewClass);
    this.contentPane = this._viewComp;
    const frame = this._viewComp?.getChild<UIComponent>('bg3');
    if (!frame) return;
    const ground = frame.getChild<UILoader>('n0');
    if (ground) ground.url = UrlManager.getMView_Skin('common', 'ty_img3.jpg');
    this._btnClose = frame.getChild<UIButton>('btn_close');
  }

  initModule(_params: unknown): void {}

  initEvent(): void {}

  /** Subclasses that override it call it, so that the recorded taps go. */
  stopEvent(): void {
    for (const [target, handler, receiver] of this.eventList) unlisten(target, Ev.TAP, handler, receiver);
    this.eventList = [];
  }

  override destroy(): void {
    this._viewComp = null;
    this._btnClose = null;
    super.hide();
  }

  /** Listens to taps on `target` until `stopEvent`. */
  markEvent(target: Listenable, handler: Callback, receiver: object = this): void {
    listen(target, Ev.TAP, handler, receiver);
    this.eventList.push([target, handler, receiver]);
  }
}

const classes = provide({ GameWindowC });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
