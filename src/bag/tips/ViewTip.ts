import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, ViewClass } from '@/engine/ui';
import { TipBase } from '@/ui/windows/TipBase';

/** A tip whose view fills the stage above the dimmed ground. */
export abstract class ViewTip<V extends UIComponent> extends TipBase {
  protected readonly view: V;

  constructor(viewClass: ViewClass<V>) {
    super();
    uiPkgUtils.addPackage('Tips');
    this.view = viewClass.createInstance();
    this.tip_bg.addChild(this.view);
    this.view.makeFullScreen();
  }

  clickCloseHandler(): void {
    this.stopEvent();
    this.hide();
  }

  protected closeOnAnyTap(): void {
    this.eL.addClick(this, this.clickCloseHandler);
  }

  /** Closes before the action runs and keeps the tap from the window, because the action may open this tip again. */
  protected closeThen(touch: TouchInfo, action: () => void): void {
    touch.stopPropagation();
    this.clickCloseHandler();
    action();
  }
}
