import { type Container, Point, type Sprite, Texture } from 'pixi.js';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { FioLang } from '@/core/text/FioLang';
import { FlatGroup } from '@/engine/batch/FlatGroup';
import { LightSprite } from '@/engine/batch/LightSprite';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { idOf } from '@/engine/ids';
import type { SpriteSheet } from '@/engine/SpriteSheet';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { PoolManager } from '@/res/pools/PoolManager';

export const NEVER = Number.MAX_VALUE;
const DEFAULT_TOP = -150;
/** The frame that `gotoAndStop` holds. */
const POSE_FRAME = 3;
const NO_KEYS: readonly string[] = [];

/** What both frame movies share: a counted sprite sheet, the picture in its body, and the done callback. */
export abstract class MovieBase extends FlatGroup {
  /** Scene id; -1 outside a scene. */
  id = -1;
  /** Resource kind, of `ResConst`. */
  type = '';
  /** Which folder the sheets come from. */
  mLoadType: number = AtlasRES.LUJIN_CDN_AVATAR;
  /** Id of the sprite sheet; 0 for no picture. */
  mStyle = 0;
  /** The style as text, for skeletal actors. */
  mdStyle = '';
  isPlaying = false;
  isMonster = false;
  isPlayer = false;
  /** Goes back to its pool when it is done. */
  mIsRecycle = false;
  readonly mBody = this.addChild(new FlatGroup({ label: 'mBody', interactiveChildren: false }));
  readonly mBmp: Sprite = new LightSprite();
  readonly mLogicPoint = new Point();
  readonly tickKey = `sme_${idOf(this)}`;

  protected mDir = 0;
  protected mSheet: SpriteSheet | null = null;
  protected mKeys = NO_KEYS;
  protected mFramesLen = 0;
  /** Number of the first frame. */
  protected readonly mBeginIndex = 1;
  /** The next frame to show. */
  protected mFrameIndex = 0;
  /** When the cycle began, when the last frame was shown, and the wait for the next. */
  protected startTime = 0;
  protected mPreTime = 0;
  protected mFrameTime = 0;
  protected _isPlayOne = false;
  /** When the action falls back to idle. */
  protected _delayTime = NEVER;
  /** When a missing sheet is given up; 0 while none is awaited. */
  protected mBeginTime = 0;
  protected mPlayDoneFun: Callback | null = null;
  protected mThisObj: object | null = null;
  protected mThisArgs: unknown = null;
  /** Scale of the body without mirroring. */
  protected m_nRawScale = 1;
  protected _isShowBMP = true;
  protected _topy = 0;
  private readonly mlocalPoint = new Point();
  /** Timers of delayed actions. */
  private readonly delayed: number[] = [];

  constructor(withBitmap = true) {
    super();
    if (withBitmap) this.mBody.addChild(this.mBmp);
  }

  override get name(): string {
    return this.label ?? '';
  }

  override set name(value: string) {
    this.label = value;
  }

  get KEY_FRAME(): string {
    return this.tickKey;
  }

  get body(): Container {
    return this.mBody;
  }

  get bmp(): Sprite {
    return this.mBmp;
  }

  get logicPoint(): Point {
    return this.mLogicPoint;
  }

  /** The position, in a point that is reused. */
  get localPoint(): Point {
    return this.mlocalPoint.set(this.x, this.y);
  }

  /** 0 up, clockwise to 7. Another facing restarts the cycle. */
  get dir(): number {
    return this.mDir;
  }

  set dir(value: number) {
    this.turnTo(value);
  }

  /** Writing restarts the cycle, also with the same action. */
  abstract set action(value: string);
  /** Shows the frame of that index. */
  abstract set frame(index: number);
  /** Loads and restarts the current style. */
  abstract show(): void;
  /** Begins and ends ticking. */
  abstract create(): void;
  abstract stopPlay(): void;
  abstract resetAction(): void;

  setPlayOne(flag: boolean): void {
    this._isPlayOne = flag;
  }

  setStyle(style: number): void {
    this.create();
    this.changeSheet(Number(style) || 0);
  }

  getStyle(): number {
    return this.mStyle;
  }

  styleIsEmpty(): boolean {
    return this.mStyle === 0;
  }

  setBmpTexture(texture: Texture | null): void {
    this.mBmp.texture = texture ?? Texture.EMPTY;
  }

  setBmpView(visible: boolean): void {
    this.mBmp.visible = visible;
  }

  getBmpPos(): { x: number; y: number } {
    return { x: this.mBmp.x, y: this.mBmp.y };
  }

  /** Takes effect with the next frame. */
  setIsShowStyle(flag: boolean): void {
    this._isShowBMP = flag;
  }

  /** Where the figure ends above its feet. */
  getTopY(): number {
    this._topy = Number(FioLang.getLang(`topy_${this.getStyle()}`)) || DEFAULT_TOP;
    return this._topy;
  }

  setScale(scale: number): void {
    this.m_nRawScale = scale;
    this.mBody.scale.set(scale);
  }

  playAction(
    action: string,
    dir = -1,
    playOnce = false,
    doneFn: Callback | null = null,
    thisObj: object | null = null,
    delayMs = 0,
  ): void {
    this.mSheet = null;
    this.stopEvent();
    if (delayMs > 0) {
      const timer: number = App.timer.doOnce(Math.max(1, delayMs), () => {
        this.delayed.splice(this.delayed.indexOf(timer), 1);
        this.playAction(action, dir, playOnce, doneFn, thisObj);
      });
      this.delayed.push(timer);
      return;
    }
    this._isPlayOne = playOnce;
    this.setPlayDoneFun(doneFn, thisObj);
    this.action = action;
    if (dir !== -1) this.dir = dir;
  }

  gotoAndStop(action: string, dir = -1): void {
    this.action = action;
    if (dir !== -1) this.dir = dir;
    this.stopEvent();
    this.frame = POSE_FRAME;
  }

  playByFrame(index = 0): void {
    this.startTime = clock.now;
    this.mFrameIndex = index;
    this.play();
  }

  play(): void {
    this.isPlaying = true;
  }

  stopEvent(): void {
    this.isPlaying = false;
  }

  regStartTime(): void {
    this.startTime = clock.now;
  }

  hasPlayDoneFun(): boolean {
    return this.mPlayDoneFun !== null;
  }

  /** A callback that is still pending runs first. */
  setPlayDoneFun(fn: Callback | null, thisObj: object | null, recycleWhenDone = false, args: unknown = null): void {
    if (this.mPlayDoneFun) {
      if (this.logsDetails) console.log('= > [SceneMovie] setPlayDoneFun before set is not empty');
      this.runPlayDoneFun();
    }
    this.storePlayDone(fn, thisObj, args);
    this.mIsRecycle = recycleWhenDone;
  }

  /** Clears the callback, then calls it; one without an object is dropped. */
  runPlayDoneFun(): void {
    const { mPlayDoneFun, mThisObj, mThisArgs } = this;
    this.storePlayDone(null, null, null);
    if (mPlayDoneFun && mThisObj) this.callPlayDone(mPlayDoneFun, mThisObj, mThisArgs);
  }

  /** Stacks parts above the picture: the last one lowest. */
  sortParts(...parts: readonly (Container | null)[]): void {
    if (this.mBmp.parent) this.mBody.setChildIndex(this.mBmp, 0);
    let place = 1;
    for (const part of parts.toReversed()) {
      part?.parent?.setChildIndex(part, Math.min(place++, part.parent.children.length - 1));
    }
  }

  recycle(): void {
    if (this.mPlayDoneFun) {
      if (this.logsDetails) console.log('= > [SceneMovie] recycle before set is not empty', ...describe(this));
      this.runPlayDoneFun();
    }
    for (const timer of this.delayed.splice(0)) App.timer.clearTimer(timer);
    this.removeFromParent();
    this.changeSheet(0);
    this.stopEvent();
    this.stopPlay();
    this.mdStyle = '';
    this.mDir = this.mFrameIndex = this.mPreTime = this.mFrameTime = this.mBeginTime = 0;
    this._isPlayOne = this.mIsRecycle = false;
    this._delayTime = NEVER;
    this.id = -1;
    this.name = '';
    this.setScale(1);
    resetLook(this);
    resetLook(this.mBmp);
    for (const child of this.mBody.children.toReversed()) {
      if (child === this.mBmp) continue;
      if (this.logsDetails) console.log('= > [SceneMovie] recycle remove unknow child [', ...describe(child));
      PoolManager.getInstance().recycle(child);
    }
  }

  protected get logsDetails(): boolean {
    return GConst.DEBUG_KPT;
  }

  /** A hook, called first in every tick. (`onRender` is taken by the display library.) */
  protected onRenderFrame(): void {}

  /** How the done callback gets its arguments: a list is spread, and without any the movie is passed. */
  protected callPlayDone(fn: Callback, thisObj: object, args: unknown): void {
    if (Array.isArray(args)) fn.apply(thisObj, args);
    else fn.call(thisObj, args ?? this);
  }

  protected storePlayDone(fn: Callback | null, thisObj: object | null, args: unknown): void {
    this.mPlayDoneFun = fn;
    this.mThisObj = thisObj;
    this.mThisArgs = args;
  }

  protected turnTo(dir: number): void {
    if (dir === this.mDir) return;
    this.mBeginTime = 0;
    this.mDir = dir;
    this.show();
  }

  protected restartAction(): void {
    this.mBeginTime = 0;
    this._delayTime = NEVER;
    this.show();
  }

  /** Takes the sheet of the style and its frame names. False while it is loading: `show` runs again when it arrives. */
  protected takeSheet(): boolean {
    const sheet = AtlasRES.I.keyRes(this.mStyle);
    this.mSheet = sheet;
    if (!sheet) {
      const refused = AtlasRES.I.forLoad(this.mStyle, this.sheetArrived, this, this.mLoadType);
      if (refused) console.error(`= > [SceneMovie] load ${this.mStyle} is error`);
      return false;
    }
    this.mKeys = Object.keys(sheet.textures);
    this.mFramesLen = this.mKeys.length;
    return true;
  }

  /** For a tick without a sheet: ends the play once the sheet has been awaited for too long. */
  protected waitForSheet(now: number): void {
    if (this.mBeginTime === 0) this.mBeginTime = now + AtlasRES.TIME_LOAD_WAIT;
    else if (now >= this.mBeginTime) {
      if (this.logsDetails) console.log('= > [SceneMovie] 超时回收 [', ...describe(this));
      this.stopEvent();
      this.finishPlay();
    }
  }

  /** Ends a single play: the done callback, then the pool when that was asked for. */
  protected finishPlay(): void {
    this._isPlayOne = false;
    this.runPlayDoneFun();
    if (!this.mIsRecycle) return;
    this.stopPlay();
    PoolManager.getInstance().recycle(this);
  }

  private changeSheet(style: number): void {
    if (style === this.mStyle) this.mBmp.visible = style > 0;
    else {
      this.mBmp.visible = false;
      this.mBeginTime = 0;
      AtlasRES.I.changeResUse(style, this.mStyle);
      this.mStyle = style;
      this.mSheet = null;
      this.show();
    }
    if (this.mStyle !== 0) return;
    this.setBmpTexture(null);
    this.mBmp.visible = false;
  }

  /** Also called for a former style, whose sheet must not restart the present one. */
  private sheetArrived(): void {
    if (this.mStyle !== 0 && !this.mSheet && AtlasRES.I.keyRes(this.mStyle)) this.show();
  }
}

function describe(object: Container): unknown[] {
  return [object.constructor.name, object.label, object instanceof MovieBase ? object.id : null];
}

function resetLook(object: Container): void {
  object.position.set(0);
  object.scale.set(1);
  object.rotation = 0;
  object.alpha = 1;
  object.visible = true;
  object.eventMode = 'passive';
  if (object.filters?.length) object.filters = GConst.FILTER_DEF ?? [];
}
