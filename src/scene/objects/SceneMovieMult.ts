/*
 * Steps through an effect sheet, one frame per fixed span of milliseconds, and shifts the picture
 * by an anchor. `create` hangs the movie on the shared updater and `stopPlay` takes it off; in
 * between, each tick hands the clock's time to `onEnterFrame`. That method waits for the due time,
 * then draws a frame, wraps round, or waits for a missing sheet. `show` starts the cycle at frame
 * 0 once it has a style and a sheet.
 */
import { TimeAtlas } from '@/core/time/TimeAtlas';
import { clock } from '@/engine/clock';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { MovieBase } from './MovieBase';

/** A lighter movie of effect sheets: a fixed time for each frame, placed by an anchor. */
export class SceneMovieMult extends MovieBase {
  static DEBUG_LOG = false;
  override mLoadType: number = AtlasRES.LUJIN_RES_EFFECT;
  /** Milliseconds for each frame. `mFrameTime` is here the time at which the next one is due. */
  private mFrameSpeed = 16;
  private _anchorX = 0;
  private _anchorY = 0;

  constructor(withBitmap = true) {
    super(withBitmap);
    this.eventMode = 'none';
  }

  /** Any action only restarts the cycle. */
  set action(_value: string) {
    this.restartAction();
  }

  set frame(index: number) {
    if (!this.mSheet) return;
    // Textures are named by style and number: style 300 with a begin index of 1 shows `300_3` for
    // frame 2.
    const texture = this.mSheet.getTexture(`${this.mStyle}_${index + this.mBeginIndex}`);
    this.setBmpTexture(texture);
    this.mBmp.visible = texture !== null && this._isShowBMP;
    this.placePicture();
  }

  create(): void {
    TimeAtlas.I.pushUpdate(this.tick, this, this.tickKey);
  }

  stopPlay(): void {
    TimeAtlas.I.removeUpdate(this.tickKey);
  }

  /** In fractions of the frame. */
  setAnchor(x: number, y: number): void {
    this._anchorX = x;
    this._anchorY = y;
    this.placePicture();
  }

  setAnchoCenter(): void {
    this.setAnchor(0.5, 0.5);
  }

  getAnchorX(): number {
    return this._anchorX;
  }

  getAnchorY(): number {
    return this._anchorY;
  }

  setPlaySpeed(ms = 60): void {
    this.mFrameSpeed = Math.trunc(ms);
  }

  show(): void {
    if (!this.mStyle) this.setBmpTexture(null);
    else if (this.takeSheet()) {
      this.regStartTime();
      this.playByFrame(0);
      this.frame = 0;
    }
  }

  override regStartTime(): void {
    super.regStartTime();
    this.mFrameTime = this.startTime + this.mFrameSpeed;
  }

  onEnterFrame(now: number): void {
    this.onRenderFrame();
    if (now < this.mFrameTime || !(this.isPlaying || this._isPlayOne)) return;
    if (!this.mSheet) this.waitForSheet(now);
    else if (this.mFrameIndex >= this.mFramesLen) {
      // The wrap uses up a turn without drawing: with 3 frames, index 3 goes back to 0 and the
      // last picture stays until the next due time.
      this.mFrameIndex = 0;
      this.regStartTime();
      if (this._isPlayOne) this.playDone();
    } else {
      this.mPreTime = now;
      this.mFrameTime = now + this.mFrameSpeed;
      // Without a parent the index stands still, so a detached movie goes on from the same frame
      // when it is added again.
      if (this.parent) this.frame = this.mFrameIndex++;
    }
  }

  playDone(): void {
    this.stopEvent();
    this.finishPlay();
  }

  resetAction(): void {
    this.frame = 0;
    this._delayTime = 0;
    this.stopEvent();
  }

  override recycle(): void {
    super.recycle();
    this._anchorX = this._anchorY = 0;
    this.eventMode = 'none';
  }

  protected override get logsDetails(): boolean {
    return SceneMovieMult.DEBUG_LOG;
  }

  private tick(): void {
    this.onEnterFrame(clock.now);
  }

  private placePicture(): void {
    const { width, height } = this.mBmp.texture.orig;
    // `orig` is the size before trimming. An anchor of 0.5, 0.5 on a 200 by 100 frame gives -100,
    // -50, so this must run again whenever the texture changes.
    this.mBmp.position.set(-this._anchorX * width, -this._anchorY * height);
  }
}
