import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { provide } from '@/core/registry';
import { Ev, listen, unlisten } from '@/engine/events';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { UIRoot, UIWindow } from '@/engine/ui';

const ZOOM = 120;

/** A pop-up window: it zooms in at the middle of the stage and may blur what lies behind it. */
export class BaseGameWin extends UIWindow {
  /** Subclasses that open without the zoom clear it in their constructor. */
  protected _isUseOpenEffect = true;
  /** Whether this window holds the shared blur on. */
  protected _blur = false;

  constructor() {
    super();
    this.resetWin();
  }

  /** Lets an instance that was hidden zoom in again when it is shown next. */
  resetWin(): void {
    unlisten(this, Ev.ADDED_TO_STAGE, this.onAdded, this);
    listen(this, Ev.ADDED_TO_STAGE, this.onAdded, this);
  }

  onAdded(_event?: unknown): void {
    if (!this._isUseOpenEffect) return;
    Tween.removeTweens(this);
    this.scale.set(0.5);
    this.alpha = 0.5;
    this.setAlign();
    Tween.get(this).to({ 'scale.x': 1, 'scale.y': 1, alpha: 1 }, ZOOM);
  }

  /** Puts the window's origin on the middle of the stage and its content around it. */
  setAlign(): void {
    this.contentPane?.setPivot(0.5, 0.5, true);
    this.setXY(stage.stageWidth >> 1, stage.stageHeight >> 1);
    listen(UIRoot.inst, Ev.SIZE_CHANGED, this.setAlign, this);
  }

  showBlur(on: boolean): void {
    if (WebParamInfo.isWxIos || on === this._blur) return;
    this._blur = on;
    OtherUtil.setBlur(on);
  }

  override hide(): void {
    unlisten(this, Ev.ADDED_TO_STAGE, this.onAdded, this);
    this.scale.set(1);
    this.alpha = 1;
    if (this._blur) this.showBlur(false);
    super.hide();
  }

  protected override onHidden(): void {
    unlisten(UIRoot.inst, Ev.SIZE_CHANGED, this.setAlign, this);
  }

  protected override disposing(): void {
    if (this._blur) this.showBlur(false);
    super.disposing();
  }
}

declare module '@/core/registry' {
  interface Registry {
    BaseGameWin: typeof BaseGameWin;
  }
}
provide({ BaseGameWin });
