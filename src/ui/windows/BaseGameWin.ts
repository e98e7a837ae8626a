import { type Provided, provide } from '@/core/registry';
import { Ev, listen, unlisten } from '@/engine/events';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { type UIComponent, UIRoot } from '@/engine/ui';
import { SkinWindow } from './SkinWindow';

const ZOOM = 120;

/** A pop-up window: it zooms in at the middle of the stage. */
export class BaseGameWin<V extends UIComponent = UIComponent, P = unknown> extends SkinWindow<V, P> {
  /** Subclasses that open without the zoom clear it in their constructor. */
  protected _isUseOpenEffect = true;

  constructor(view: V | null = null) {
    super(view);
    this.contentPane = view;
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

  override hide(): void {
    unlisten(this, Ev.ADDED_TO_STAGE, this.onAdded, this);
    this.scale.set(1);
    this.alpha = 1;
    super.hide();
  }

  protected override onHidden(): void {
    unlisten(UIRoot.inst, Ev.SIZE_CHANGED, this.setAlign, this);
  }

  protected override disposing(): void {
    super.disposing();
    // It may have been aligned without ever being shown.
    this.onHidden();
  }
}

const classes = provide({ BaseGameWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
