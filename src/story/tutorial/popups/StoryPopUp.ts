import type { UIComponent } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

/** The result of a pop-up that was closed without an answer. */
export const CLOSED = -1;

/** A pop-up of the novice story: it is shown once, reports one result and is gone. */
export class StoryPopUp<V extends UIComponent = UIComponent> extends PopUpWin<V> {
  private onResult: ((result: number) => void) | null = null;

  constructor(view: ViewSource<V>) {
    super(view);
    this.packageName = 'dixiacheng_fuben';
  }

  ask(onResult: (result: number) => void): void {
    this.onResult = onResult;
    this.open();
  }

  protected answer(result: number): void {
    const { onResult } = this;
    if (this.disposed) return;
    this.onResult = null;
    this.destroy();
    onResult?.(result);
  }
}
