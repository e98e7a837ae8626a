/*
 * Passes the calls of a window on to `ui`, which the first `initModule_byCls` makes. Before that,
 * and after `destroy`, most of them do nothing, so a subclass has to choose its class in
 * `initModule` before the window can show.
 */
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide } from '@/core/registry';
import type { ModuleWindow } from './ModuleWindow';

const ON = '= > [GameWinReplace] ';

/** Stands for a window whose class follows from the parameters that it is opened with. */
export class GameWinReplace implements ModuleWindow {
  /**
   * Copied to the window once, when it is made; a later change stays here, whereas a new
   * `windowName` is passed on.
   */
  sortingOrder = 0;
  ui: (ModuleWindow & { createUI?(): void; initDisplayObject?(): void }) | null = null;
  private _windowName = '';

  get contentPane(): ModuleWindow['contentPane'] {
    return this.ui?.contentPane;
  }

  get isWhole(): boolean {
    // Counts as whole until the real window can answer.
    return this.ui?.isWhole ?? true;
  }

  get windowName(): string {
    return this._windowName;
  }

  set windowName(value: string) {
    this._windowName = value;
    if (this.ui) this.ui.windowName = value;
  }

  /** Subclasses choose the class here and hand it to `initModule_byCls`. */
  initModule(_params: unknown): void {
    console.error(`${ON}初始化异常 , 请在子类里面做好指定的运作`);
  }

  /** The first call makes the window; later ones only give it their parameters. */
  initModule_byCls(params: unknown, windowClass?: (new () => ModuleWindow) | null): void {
    if (!this.ui) {
      // Matters for the first call alone: once the window exists, the class argument is ignored.
      if (!windowClass) {
        console.error(`${ON}初始化时候 , 传入的类不能为空 , 请在子类里面做好指定的运作`);
        return;
      }
      this.ui = new windowClass();
      this.ui.sortingOrder = this.sortingOrder;
      this.ui.windowName = this._windowName;
    }
    this.ui.initModule(params);
  }

  createUI(): void {
    this.ui?.createUI?.();
  }

  initDisplayObject(): void {
    this.ui?.initDisplayObject?.();
  }

  initEvent(): void {
    this.ui?.initEvent();
  }

  stopEvent(): void {
    this.ui?.stopEvent();
  }

  show(): void {
    this.ui?.show();
  }

  hide(): void {
    this.ui?.hide();
  }

  closeWindow(): void {
    // Asks for the closing by name and doesn't touch `ui` itself.
    EventManager.dispatchEvent(GEvent.CLOSE_WINDOW, this.windowName);
  }

  destroy(): void {
    const { ui } = this;
    // Cleared first, so that calls coming back during the teardown find no window.
    this.ui = null;
    ui?.destroy();
    ui?.dispose?.();
  }
}

const classes = provide({ GameWinReplace });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
