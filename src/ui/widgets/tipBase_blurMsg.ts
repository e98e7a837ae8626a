/*
 * Keeps one shared record of a component and the window around it, so that hiding and showing work
 * as a pair. `HideMain` finds and hides both; `viewMain` shows them and forgets the window but not
 * the component, which a later `HideMain` can then reuse. On `isWxIos` neither does anything.
 */
import type { Container } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide } from '@/core/registry';
import { type UIObject, UIWindow } from '@/engine/ui';

/** Hides the window under a full-screen overlay, and shows it again. */
export class tipBase_blurMsg {
  private static made: tipBase_blurMsg | null = null;
  private main: UIObject | null = null;
  private window: UIWindow | null = null;

  static get I(): tipBase_blurMsg {
    return (tipBase_blurMsg.made ??= new tipBase_blurMsg());
  }

  /** Remembers the component whose window `HideMain` hides when it is given none. */
  markMain(component: UIObject | null): void {
    this.main = component;
  }

  HideMain(component: UIObject | null = null): void {
    if (WebParamInfo.isWxIos) return;
    this.main = component ?? this.main;
    if (!this.main) return;
    let outer: Container | null = this.main;
    // Without a window among its parents, the component is hidden by itself.
    while (outer && !(outer instanceof UIWindow)) outer = outer.parent;
    this.window = outer;
    this.setVisible(false);
  }

  viewMain(): void {
    if (WebParamInfo.isWxIos) return;
    this.setVisible(true);
    this.window = null;
  }

  private setVisible(visible: boolean): void {
    // Either may have been disposed since it was hidden.
    for (const object of [this.window, this.main]) if (object && !object.disposed) object.visible = visible;
  }
}

const classes = provide({ tipBase_blurMsg });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
