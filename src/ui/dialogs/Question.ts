import type { Callback } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent } from '@/engine/ui';
import { createView, type ViewSource } from '../windows/createView';
import { TipBase } from '../windows/TipBase';
import { placePanel } from './placePanel';

/** Base of the questions that every feature asks through the module loader, which makes each once and keeps it. */
export abstract class Question<V extends UIComponent> extends TipBase<V> {
  protected _alertType = 0;
  protected _callBack1: Callback | null = null;
  protected _callBack2: Callback | null = null;
  protected _params: readonly unknown[] | null = null;
  protected _thisTarget: object | null = null;
  protected readonly view: V;

  /** A view that fills the stage brings its own shade. */
  constructor(viewClass: ViewSource<V>, fills = true) {
    super();
    this.view = createView(viewClass)!;
    this.hideOrShowBG(!fills);
    this.tip_bg.addChild(this.view);
    if (fills) this.view.makeFullScreen();
    else placePanel(this.view);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.take(0, null, null, null, null);
  }

  protected take(
    kind: number,
    onConfirm: Callback | null,
    onCancel: Callback | null,
    params: readonly unknown[] | null,
    target: object | null,
  ): void {
    // A tap that was meant for something else doesn't answer it.
    this.view.noteChange();
    this._alertType = kind;
    this._callBack1 = onConfirm;
    this._callBack2 = onCancel;
    this._params = params;
    this._thisTarget = target;
  }

  /** The tap goes no further: the callback may ask the next question, which it would answer too. */
  protected confirm(touch?: TouchInfo): void {
    touch?.stopPropagation();
    this.answer(this._callBack1, this._params ?? []);
  }

  protected cancel(touch?: TouchInfo): void {
    touch?.stopPropagation();
    this.answer(this._callBack2, this._params?.slice(1, 2) ?? []);
  }

  protected close(): void {
    this.stopEvent();
    this.hide();
  }

  /** Closes first: the callback may ask the next question here. */
  protected answer(callback: Callback | null, args: readonly unknown[]): void {
    const target = this._thisTarget;
    this.close();
    callback?.apply(target, [...args]);
  }
}

/** An empty title leaves the button the one of the question before. */
export function setTitles(buttons: readonly { text: string }[], titles: readonly string[]): void {
  for (const [i, title] of titles.entries()) if (title) buttons[i]!.text = title;
}
