import type { Texture } from 'pixi.js';
import type { Callback } from '@/engine/events';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { SceneMovie } from '@/scene/objects/SceneMovie';
import { StoredCallback } from './StoredCallback';

export const DEFAULT_CYCLE = 1500;

/** A scale in ten-thousandths as a factor. 0 means full size; a value too small to be meant so is a plain factor. */
export const fromTenThousandths = (scale: number): number => (scale <= 0 ? 1 : scale < 100 ? scale : scale / 10_000);

/** A frame effect with a cycle time of its own. Without an anchor the frame's top left corner sits at its position. */
export class SceneEffect extends SceneMovie {
  /** True while `recycle` runs the pending callbacks. */
  isEnding = false;
  private cycleTime = DEFAULT_CYCLE;
  private anchorX = 0;
  private anchorY = 0;
  private readonly callback = new StoredCallback();

  constructor() {
    super();
    this.eventMode = 'none';
    this.mLoadType = AtlasRES.LUJIN_RES_EFFECT;
  }

  /**
   * The effect that is already playing goes on, with the new time.
   * @param folder 0 the effect sheets, anything else the avatar sheets
   */
  playEffectOnce(effectId: number, cycleTime = DEFAULT_CYCLE, once = true, folder = 0): void {
    this.cycleTime = cycleTime;
    this._isPlayOne = once;
    this.mLoadType = folder === 0 ? AtlasRES.LUJIN_RES_EFFECT : AtlasRES.LUJIN_CDN_AVATAR;
    this.setStyle(effectId);
  }

  /** Fractions of the frame's size; without `y` both are `x`. */
  setAnchor(x: number, y = -1): void {
    this.anchorX = x;
    this.anchorY = y === -1 ? x : y;
    if (this.mSheet) this.placeFrame(this.mBmp.texture);
  }

  transformed(scaleX: number, scaleY: number, degrees: number): this {
    this.scale.set(scaleX, scaleY);
    this.angle = degrees;
    return this;
  }

  setCallback(callback: Callback | null, owner: object | null = null, args: unknown = null): void {
    this.callback.set(callback, owner, args);
  }

  runCallbackFun(): void {
    this.callback.run();
  }

  getCallbackFun(): Callback | null {
    return this.callback.callback;
  }

  getArgThis(): object | null {
    return this.callback.owner;
  }

  getArgs(): unknown {
    return this.callback.args;
  }

  hide(): void {
    this.stopPlay();
    this.visible = false;
    this.removeFromParent();
  }

  override recycle(): void {
    if (this.isEnding || this.destroyed) return;
    this.isEnding = true;
    try {
      this.runCallbackFun();
      this.runPlayDoneFun();
    } finally {
      this.isEnding = false;
      this.reset();
    }
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.forgetCallbacks();
    this.reset();
    super.destroy({ children: true });
  }

  protected forgetCallbacks(): void {
    this.setCallback(null);
    this.storePlayDone(null, null, null);
  }

  protected override getCycleTime(): number {
    return this.cycleTime;
  }

  protected override callPlayDone(done: Callback, owner: object, args: unknown): void {
    done.call(owner, this, args);
  }

  protected override placeFrame(texture: Texture | null): void {
    this.mBmp.visible = texture !== null && this.mStyle > 0;
    if (texture) this.mBmp.position.set(0 - texture.orig.width * this.anchorX, 0 - texture.orig.height * this.anchorY);
  }

  /** A loop waits for its sheet however long it takes. */
  protected override waitForSheet(now: number): void {
    if (this._isPlayOne) super.waitForSheet(now);
  }

  protected override endCycle(now: number): void {
    if (this._isPlayOne) {
      this.frame = 0;
      this.stopEvent();
    }
    super.endCycle(now);
  }

  private reset(): void {
    super.recycle();
    this.cycleTime = DEFAULT_CYCLE;
    this.mLoadType = AtlasRES.LUJIN_RES_EFFECT;
    this.anchorX = this.anchorY = 0;
    this.tint = 0xffffff;
    this.blendMode = 'inherit';
    this.eventMode = 'none';
  }
}
