import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { Pause } from '../world/dungeonEvents';

/** A pop-up of an event on the map: the run is paused from `initEvent` to `stopEvent`. */
export class EventPopUp<V extends UIComponent> extends PopUpWin<V> {
  protected isOpen = false;

  /** The reasons name the pop-up in the server's log. */
  constructor(
    viewClass: ViewSource<V>,
    private readonly openReason: string,
    private readonly closeReason: string,
  ) {
    super(viewClass, App.FUI_LAYER_ALERT);
    this.packageName = 'dixiacheng_fuben';
  }

  override initEvent(): void {
    super.initEvent();
    this._viewComp.noteChange();
    this.isOpen = true;
    GameService.copy.req1423(Pause.window, this.openReason);
    this.pauseAgain(this.openReason);
  }

  override stopEvent(): void {
    super.stopEvent();
    if (!this.isOpen) return;
    this.isOpen = false;
    this.onClosed();
  }

  protected onClosed(): void {
    this.resume();
    this.rearm();
  }

  protected resume(): void {
    GameService.copy.req1423(Pause.resume, this.closeReason);
  }

  /** An event that was left unanswered opens again when the player comes back to it. */
  protected rearm(): void {
    GameSceneManager.I.portalCtrl.delayRemoveAutoOpen();
  }
}
