import { AvatarCons } from '@/core/geometry/AvatarCons';
import { engineUtils } from '@/core/util/engineUtils';
import { onceHandle } from '@/core/util/onceHandle';
import { type Callback, unlisten } from '@/engine/events';
import { SkeletonEv } from '@/engine/skeleton';
import { Tween } from '@/engine/Tween';
import { DragonRES } from '@/res/loaders/DragonRES';
import { DragonInterface } from './DragonInterface';
import { isNoStyle, NO_STYLE, SkeletonFiles } from './skeletal/SkeletonFiles';
import { emptyWeaponSlot } from './skeletal/Weapon';

/** A skeleton without record, bar or rules: figures, boxes, dice and effects in windows and cinematics. */
export class DragonAction extends DragonInterface {
  /** Stands for the shared scale of actors. */
  static readonly SCALE_USEDEF = -1;
  static DEBUG_LOG = true;

  /** The style that is built; "0" while none is, or while one loads. */
  mdStyle = '';
  /** The direction that `setPlayDir` reads. */
  dir = 1;
  /** The style that was asked for. */
  private mdStyle_loading = '';
  private defalutScale: number = DragonAction.SCALE_USEDEF;
  private _faceR = 1;
  /** The request that came without an armature; direction 0 stands for none. */
  private actionInit = '';
  private dirInit = 0;
  private readonly files = new SkeletonFiles();
  private readonly loadDoneHandle = new onceHandle();
  private readonly playDoneHandle = new onceHandle();

  setStyle(style: number | string): void {
    this.setDStyle(style);
  }

  getStyle(): number {
    return Number.parseInt(this.mdStyle, 10) || 0;
  }

  /** The callback gets its one argument when the armature is built or has failed; at once when it is there already. */
  setDStyle(
    style: number | string = NO_STYLE,
    fun: Callback | null = null,
    thisObj: object | null = null,
    args: unknown = null,
  ): void {
    const name = String(style);
    this.setLoadDoneFun(fun, thisObj, args);
    if (name === this.mdStyle && name === this.mdStyle_loading) {
      this.runLoadDoneFun();
      return;
    }
    this.changeStyle(name);
    // The play-done callback of the former style may have asked for yet another.
    if (isNoStyle(name) || name !== this.mdStyle_loading) return;
    if (DragonRES.hasSkeletonData(name)) this.useStyleArmature();
    else this.files.load(this.loadCompleteDB, this);
  }

  /** `fun` gets `args` at the end of the pass, or at once without an armature. An empty name plays the default. */
  playAction(
    name = '',
    dir = -1,
    fun: Callback | null = null,
    thisObj: object | null = null,
    args: unknown = null,
    timeScale = 1,
    playTimes = -1,
  ): void {
    if (!this._player) {
      this.actionInit = name;
      this.dirInit = dir;
      fun?.call(thisObj, args);
      return;
    }
    if (fun) this.setPlayDoneFun(fun, thisObj, args);
    this.anctionPlay(name, timeScale, playTimes);
    if (dir !== -1) this.setFace(dir);
  }

  getActionList(): string[] {
    return DragonRES.actionList(this._player);
  }

  /** A callback that is still pending runs first. */
  setPlayDoneFun(fun: Callback | null, thisObj: object | null, args: unknown = null): void {
    this.playDoneHandle.setFun(fun, thisObj, args);
  }

  runPlayDoneFun(): void {
    this.playDoneHandle.runFun();
  }

  hasPlayDoneFun(): boolean {
    return this.playDoneHandle.cacheFun() !== null;
  }

  cancelPlayDoneFun(): void {
    this.playDoneHandle.setFun(null, null, null, false);
  }

  /** A callback that is still pending is dropped. */
  setLoadDoneFun(fun: Callback | null, thisObj: object | null, args: unknown = null): void {
    if (this.loadDoneHandle.cacheFun()) {
      console.warn('= > [DragonAction] one dragon no loadDone , but recycle or set again ', this.mdStyle_loading);
    }
    this.loadDoneHandle.setFun(fun, thisObj, args, false);
  }

  runLoadDoneFun(): void {
    this.loadDoneHandle.runFun();
  }

  cancelLoadDoneFun(): void {
    this.setLoadDoneFun(null, null);
  }

  /** Without a direction it faces right. */
  pos(x: number, y: number, dir = -1): void {
    this.setFace(dir);
    this.position.set(Math.trunc(x), Math.trunc(y));
  }

  setFace(dir = 0): void {
    this.flashFace(dir > AvatarCons.DIR_B ? AvatarCons.FACE_L : AvatarCons.FACE_R);
  }

  /** 1 faces right, -1 left; 0 only aligns the armature with the present face. */
  flashFace(face = 0): void {
    if (Math.abs(face) === 1) this._faceR = face;
    if (this._player) this._player.scale.x = Math.abs(this._player.scale.x) * this._faceR;
  }

  curFace(): number {
    return this._faceR;
  }

  /** Mirrors the armature, with every call again, while `dir` points left. */
  setPlayDir(): void {
    if (this._player && this.dir > AvatarCons.DIR_B) this._player.scale.x *= -1;
  }

  setPlayScale(scale: number): void {
    this.defalutScale = scale;
    this._player?.scale.set(scale === DragonAction.SCALE_USEDEF ? DragonRES.SCALE_ACTION : scale);
    this.flashFace();
  }

  /** Hides the weapon that is drawn into the skeleton. */
  fixYing(): void {
    emptyWeaponSlot(this._player);
  }

  /** These two let windows treat it like a skeletal actor. */
  setStatic(): void {}

  show(): void {}

  releaseResUse(): void {
    this.changeStyle(NO_STYLE);
  }

  removePlayer(): void {
    if (this._player) this.releaseResUse();
  }

  cleanLoading(): void {
    this.files.dropLoader();
  }

  /** Pending callbacks are dropped. */
  recycle(): void {
    Tween.removeTweens(this);
    this.cancelLoadDoneFun();
    this.cancelPlayDoneFun();
    this.releaseResUse();
    this.mdStyle = this.mdStyle_loading = this.actionInit = '';
    this.dirInit = this.rotation = 0;
    this.alpha = this.dir = this._faceR = 1;
    this.visible = true;
    this.scale.set(1);
    this.defalutScale = DragonAction.SCALE_USEDEF;
    if (this.filters?.length) engineUtils.toNormal(this);
    this.removeChildren();
  }

  /** Lets go of the present armature and holds another style in its place. */
  private changeStyle(style: string): void {
    const { _player: display, mdStyle: former } = this;
    this._player = null;
    this.mdStyle = NO_STYLE;
    this.mdStyle_loading = style;
    if (display) {
      unlisten(display, SkeletonEv.LOOP_COMPLETE, this.runPlayDoneFun, this);
      DragonRES.destoryArmatureDisplay(display, former);
    }
    this.files.hold(style);
    if (display) this.runPlayDoneFun();
  }

  /** The load of a former style is abandoned and never answers. */
  private loadCompleteDB(style: string): void {
    this.files.register();
    if (DragonAction.DEBUG_LOG) console.log('= > [DragonAction] getStyleArmature ===加载完毕:', style);
    this.useStyleArmature();
  }

  private useStyleArmature(): void {
    this.mdStyle = this.mdStyle_loading;
    const display = this.files.build((present) =>
      console.warn('= > [DragonAction] play is null ', this.mdStyle, ...present),
    );
    if (display) {
      this._player = this.addChild(display);
      display.listen(SkeletonEv.LOOP_COMPLETE, this.runPlayDoneFun, this);
      this.setPlayScale(this.defalutScale);
      this.playInitAction();
    }
    this.runLoadDoneFun();
  }

  private playInitAction(): void {
    const { actionInit, dirInit } = this;
    this.actionInit = '';
    this.dirInit = 0;
    if (actionInit && dirInit !== 0) this.playAction(actionInit, dirInit);
    else this.playAction();
  }
}
