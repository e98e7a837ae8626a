import { type Provided, provide } from '@/core/registry';
import { clock } from '@/engine/clock';
import { Ev, listen, unlisten } from '@/engine/events';
import { hitTest } from '@/engine/hitTest';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { type UIComponent, UIRoot } from '@/engine/ui';
import { SkinWindow } from './SkinWindow';

const ZOOM = 120;

/** A pop-up window: it zooms in at the middle of the stage. */
export class BaseGameWin<V extends UIComponent = UIComponent, P = unknown> extends SkinWindow<V, P> {
  /** Subclasses that open without the zoom clear it in their constructor. */
  protected _isUseOpenEffect = true;
  private isAligned = false;
  private zoomsUntil = Number.NEGATIVE_INFINITY;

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
    this.zoomsUntil = clock.now + ZOOM;
  }

  /** While it zooms in, it is hit wherever its content will be: a second tap doesn't reach what it is about to cover. */
  override containsPoint(point: { x: number; y: number }): boolean {
    if (super.containsPoint(point)) return true;
    const { contentPane: pane, scale } = this;
    return !!pane && clock.now <= this.zoomsUntil && hitTest(pane, point.x * scale.x, point.y * scale.y) !== null;
  }

  /** Puts the window's origin on the middle of the stage and its content around it. */
  setAlign(): void {
    this.isAligned = true;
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

  /** Aligns the window again, since the screen may have changed its size while it was hidden. */
  protected override onShown(): void {
    if (this.isAligned) this.setAlign();
  }

  protected override onHidden(): void {
    unlisten(UIRoot.inst, Ev.SIZE_CHANGED, this.setAlign, this);
  }

  protected override disposing(): void {
    super.disposing();
    // Stops listening here too: a window may have been aligned without ever being shown.
    this.onHidden();
  }
}

const classes = provide({ BaseGameWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
