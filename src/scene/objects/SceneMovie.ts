import { Point, type Texture } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { ColorConst } from '@/core/text/ColorConst';
import { engineUtils } from '@/core/util/engineUtils';
import { type Clock, clock } from '@/engine/clock';
import { AlphaMask } from '@/engine/skeleton/AlphaMask';
import { LP_MovieTime } from '@/res/loaders/LP_MovieTime';
import { MovieBase } from './MovieBase';

const { ACTION_IDLE, ACTION_WALK, ACTION_RUN, ACTION_ATTACK, ACTION_MAGIC, ACTION_DEAD } = AvatarCons;
const DEAD_FRAME = 4;
/** How long an attack rests on its first frame before idle returns. */
const REST_TIME = 560;
/** Figures have pictures for the diagonals only. */
const DIAGONALS: Readonly<Record<number, number>> = { 0: 7, 2: 1, 4: 3, 6: 5 };
/** How the frames of a sheet are named. */
const NameType = { UNKNOWN: -1, NUMBER: 0, STYLE_AND_NUMBER: 1 } as const;
const probe = new Point();

/** Some styles have only one kind of movement, and show it for other actions too. */
function actionOfStyle(style: number, action: string): string {
  if (style === 260012) return ACTION_WALK;
  if (style === 1050) return action === ACTION_RUN ? ACTION_WALK : action;
  const onlyRuns = (style >= 260001 && style <= 260021) || style === 21093 || style === 21090 || style === 280012;
  return onlyRuns && (action === ACTION_WALK || action === ACTION_ATTACK || action === ACTION_DEAD)
    ? ACTION_RUN
    : action;
}

/** Plays the frames of a sprite sheet; the root of the scene's objects and effects. */
export class SceneMovie extends MovieBase {
  /** Driven by the movie it belongs to. */
  isParts = false;
  protected mAction: string = ACTION_IDLE;
  protected nameType: number = NameType.UNKNOWN;
  protected readonly mParts: SceneMovie[] = [];
  private driver: Clock | null = null;

  protected get mStyleKey(): string {
    return this.mStyle ? String(this.mStyle) : '';
  }

  get action(): string {
    return this.mAction;
  }

  set action(value: string) {
    this.mAction = value;
    this.restartAction();
  }

  set frame(index: number) {
    const name = this.mSheet && this.getNextKey(index + this.mBeginIndex);
    if (!name) return;
    const texture = this.mSheet!.getTexture(name);
    this.setBmpTexture(texture);
    this.placeFrame(texture);
  }

  /** Holds the first frame; the next tick falls back to idle. */
  resetAction(): void {
    for (const part of this.mParts) {
      part.frame = 0;
      part.stopEvent();
    }
    this.frame = 0;
    this.stopEvent();
    this._delayTime = 0;
  }

  setToPos(x: number, y: number): void {
    this.position.set(Math.trunc(x), Math.trunc(y));
  }

  show(): void {
    if (!this.mStyle) {
      this.setBmpTexture(null);
      return;
    }
    if (this.isPlayer || this.isMonster) this.mDir = DIAGONALS[this.mDir] ?? this.mDir;
    for (const part of this.mParts) {
      part.action = this.mAction;
      part.dir = this.mDir;
      part.stopEvent();
    }
    if (!this.isParts) this.mBody.scale.x = this.m_nRawScale * (AvatarCons.dirToFace(this.mDir) || 1);
    this.mAction = actionOfStyle(this.mStyle, this.mAction);
    if (!this.takeSheet()) return;
    if (this.mFramesLen) this.nameType = this.mKeys[0]!.includes('_') ? NameType.STYLE_AND_NUMBER : NameType.NUMBER;
    this.mFrameTime = this.mFramesLen ? this.getCycleTime() / this.mFramesLen : Number.POSITIVE_INFINITY;
    this.regStartTime();
    if (this.mAction === ACTION_DEAD) {
      this.frame = DEAD_FRAME;
      for (const part of this.mParts) part.frame = DEAD_FRAME;
    } else {
      this.playByFrame(0);
      this.frame = 0;
    }
  }

  onEnterFrame(): void {
    const { now } = clock;
    this.onRenderFrame();
    if (now > this._delayTime) this.action = ACTION_IDLE;
    if (now - this.mPreTime < this.mFrameTime || !(this.isPlaying || this._isPlayOne)) return;
    if (!this.mSheet) this.waitForSheet(now);
    else if (this.mFrameIndex >= this.mFramesLen) this.endCycle(now);
    else this.advance(now);
  }

  /** The name of a frame by its number; null when the sheet has no frames. */
  getNextKey(number: number): string | null {
    if (this.nameType === NameType.NUMBER) return String(number);
    if (this.nameType === NameType.STYLE_AND_NUMBER) return `${this.mStyle}_${number}`;
    console.error(`${this.mStyle}${this.nameType === NameType.UNKNOWN ? '的序列帧长度为0' : '为未知命名'}`);
    return null;
  }

  addParts(part: SceneMovie): void {
    part.isParts = true;
    this.mParts.push(part);
    this.mBody.addChild(part);
  }

  create(): void {
    if (this.driver === clock) return;
    this.stopPlay();
    this.driver = clock;
    clock.onFrame(this.onEnterFrame, this);
  }

  stopPlay(): void {
    this.driver?.offFrame(this.onEnterFrame, this);
    this.driver = null;
  }

  restart(): void {
    this.play();
    this.create();
  }

  override recycle(): void {
    // A part that comes out of the pool again must drive itself.
    for (const part of this.mParts.splice(0)) part.isParts = part.isPlayer = false;
    super.recycle();
    this.mAction = ACTION_IDLE;
    this.nameType = NameType.UNKNOWN;
    this.setMixColor();
  }

  /** Folds the left half of the facings 1 to 8 onto the right one. */
  getScaleDir(dir: number): number {
    return dir >= 6 && dir <= 8 ? 10 - dir : dir;
  }

  /** The same for the facings 0 to 7. */
  getScaleDir2(dir: number): number {
    return dir >= 5 && dir <= 7 ? 8 - dir : dir;
  }

  setMixColor(color: number = ColorConst.WHITE): void {
    this.mBody.tint = color === ColorConst.WHITE ? GConst.TINT_DEF : color;
  }

  /** Whether only the opaque pixels of the picture can be hit. */
  setPixelHitTest(flag: boolean): void {
    this.mBmp.hitArea = flag ? { contains: (x, y) => this.coversPixel(x, y) } : null;
  }

  toColorGray(): void {
    engineUtils.toGray(this.mBmp);
  }

  toColorNormal(): void {
    engineUtils.toNormal(this.mBmp);
  }

  toColorChange(): void {
    engineUtils.selGray(this.mBmp, !this.mBmp.filters?.includes(engineUtils.grayColorMatrixFilter));
  }

  /** Milliseconds of one pass through the frames. */
  protected getCycleTime(): number {
    return LP_MovieTime.getTime(this.mStyle, this.mAction);
  }

  /** Places and shows the picture of a frame; null when the sheet lacks that frame. */
  protected placeFrame(texture: Texture | null): void {
    const { mBmp, mStyle } = this;
    mBmp.visible = texture !== null && mStyle > 0 && this._isShowBMP;
    if (!texture) return;
    mBmp.x = LP_MovieTime.getoffx(mStyle) - Math.trunc(texture.orig.width / 2);
    mBmp.y = LP_MovieTime.getoffy(mStyle) - Math.trunc(texture.orig.height / 2);
  }

  /** All frames have been shown. */
  protected endCycle(now: number): void {
    this.mFrameIndex = 0;
    this.startTime = now;
    if (!this._isPlayOne) return;
    if (this.mAction === ACTION_ATTACK || this.mAction === ACTION_MAGIC) {
      this.resetAction();
      this._delayTime = now + REST_TIME;
    } else if (this.mAction === ACTION_RUN || this.mAction === ACTION_WALK) this.action = ACTION_IDLE;
    this.finishPlay();
  }

  /** What is left of the cycle is spread over the frames left, so a late frame shortens the following waits. */
  protected advance(now: number, cycleTime = this.getCycleTime()): void {
    this.mPreTime = now;
    this.mFrameTime = Math.trunc((this.startTime + cycleTime - now) / (this.mFramesLen - this.mFrameIndex));
    if (!this.parent || this.isParts) return;
    const index = this.mFrameIndex++;
    for (const part of this.mParts) if (part.mStyle !== 0) part.frame = index;
    this.frame = index;
  }

  private coversPixel(x: number, y: number): boolean {
    const { texture } = this.mBmp;
    const { frame, trim } = texture;
    probe.set(frame.x + x - (trim?.x ?? 0), frame.y + y - (trim?.y ?? 0));
    return frame.contains(probe.x, probe.y) && (AlphaMask.of(texture)?.covers(probe.x, probe.y) ?? true);
  }
}
