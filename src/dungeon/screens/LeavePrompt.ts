/*
 * Holds the battle while a leave prompt is open and keeps a global flag that says so. Subclasses
 * close in one of two ways: stay lets the battle go on, clickCloseHandler alone keeps it held for
 * the exit that follows.
 */
import { GConst } from '@/core/const/GConst';
import type { UIComponent } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { TipBase } from '@/ui/windows/TipBase';
import { BattlePause } from '../hud/BattlePause';

/** A question before leaving a map; the battle waits for the answer. */
export abstract class LeavePrompt<V extends UIComponent> extends TipBase<V> {
  private readonly pause = new BattlePause('打开回城', '关闭回城');

  constructor(source: ViewSource<V>) {
    super(source);
    this.packageName = 'dixiacheng_fuben';
    this.tip_bg.addChild(this._viewComp);
  }

  override initEvent(): void {
    super.initEvent();
    GConst.IS_OPEN_BACKCITY = true;
    this.pause.hold();
  }

  /** Closes without resuming the battle. */
  clickCloseHandler(): void {
    GConst.IS_OPEN_BACKCITY = false;
    this.stopEvent();
    this.hide();
  }

  protected stay(): void {
    this.clickCloseHandler();
    this.pause.release();
  }
}
