import { Rectangle } from 'pixi.js';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { onceHandle } from '@/core/util/onceHandle';
import { projUtils } from '@/core/util/projUtils';
import { type Callback, unlisten } from '@/engine/events';
import { idOf } from '@/engine/ids';
import { type SkeletonDisplay, SkeletonEv } from '@/engine/skeleton';
import { DragonRES } from '@/res/loaders/DragonRES';
import { SceneMonster } from './SceneMonster';
import { Placeholder } from './skeletal/Placeholder';
import { isNoStyle, NO_STYLE, SkeletonFiles } from './skeletal/SkeletonFiles';
import { emptyWeaponSlot, Weapon } from './skeletal/Weapon';

/** What a missing number turns into as text. */
const BROKEN_STYLES: readonly string[] = ['null', 'NaN', 'undefined'];

/** The body of a skeletal actor: loading its armature, the weapon in its hand, its scale and where it faces. */
export abstract class SkeletalFigure extends SceneMonster {
  /** Null while none is built. */
  _player: SkeletonDisplay | null = null;
  /** An inactive actor builds no armature. */
  protected _isActive = false;
  protected _thisscale = 1;
  /** A file couldn't be had: it is fetched again when the style is next asked for. */
  private isLost = false;
  /** 1 right, -1 left. */
  private _faceR = 1;
  private readonly files = new SkeletonFiles();
  private readonly weapon = new Weapon();
  private readonly placeholder = new Placeholder(this);
  private readonly loadDone = new onceHandle();

  constructor() {
    super();
    // The picture of a frame movie stays empty here.
    this.mBmp.removeFromParent();
    this.eventMode = 'none';
  }

  get isBuilt(): boolean {
    return this._player !== null;
  }

  get animationNames(): readonly string[] {
    return this._player?.animationNames ?? [];
  }

  get weaponid(): number {
    return this.weapon.id;
  }

  /** Makes it active without a record, for windows. */
  setStatic(): void {
    this._isActive = true;
  }

  override setStyle(style: number | string): void {
    this.setDStyle(style);
  }

  override getStyle(): number {
    return Number.parseInt(this.mdStyle, 10) || 0;
  }

  /** The callback gets its one argument when the next armature has been built. */
  setDStyle(
    style: number | string,
    fun: Callback | null = null,
    thisObj: object | null = null,
    args: unknown = null,
  ): void {
    const name = String(style);
    this.setLoadDoneFun(fun, thisObj, args);
    if (name === this.mdStyle) {
      if (this.isLost) this.loadLonggu(name);
      return;
    }
    const hadBody = this.dropArmature();
    this.isLost = false;
    this.mdStyle = name;
    this.files.hold(name);
    if (hadBody) this.runPlayDoneFun();
    // The callback may have asked for yet another style.
    if (name !== this.mdStyle) return;
    if (isNoStyle(name)) this.placeholder.hide();
    else if (DragonRES.hasSkeletonData(name)) this.getStyleArmature();
    else this.loadLonggu(name);
  }

  setLoadDoneFun(fun: Callback | null, thisObj: object | null, args: unknown = null): void {
    this.loadDone.setFun(fun, thisObj, args, false);
  }

  useLoadDoneFun(): void {
    this.loadDone.runFun();
  }

  removePlayer(): void {
    if (this._player) this.setDStyle(NO_STYLE);
  }

  /** 0 hides it. */
  override setWeapon(id: number): void {
    this.weapon.set(Number(id));
  }

  /** Hides the weapon until `useWeaponCache`. */
  markWeaponCache(): void {
    this.weapon.putAside();
  }

  useWeaponCache(): void {
    this.weapon.takeUp();
  }

  /** Hides the weapon that is drawn into the body's own skeleton. */
  fixYing(): void {
    emptyWeaponSlot(this._player);
  }

  /** 1 faces right, -1 left; 0 only aligns the armature with the present face. */
  flashFace(face = 0): void {
    if (Math.abs(face) === 1) {
      this._faceR = this.mBuffLayer.scale.x = this.mBottomBuffLayer.scale.x = this.mSkillLayer.scale.x = face;
    } else if (face !== 0) return;
    if (this._player) this._player.scale.x = Math.abs(this._player.scale.x) * this._faceR;
  }

  curFace(): number {
    return this._faceR;
  }

  /** Armatures are drawn from the side: the facing becomes right or left, and up and down keep the face. */
  override show(): void {
    if (!this._player || !(this.isPlayer || this.isMonster)) return;
    const face = AvatarCons.dirToFace(this.mDir);
    if (face !== 0) {
      this.mDir = face === AvatarCons.FACE_R ? AvatarCons.DIR_R : AvatarCons.DIR_L;
      this._player.scale.x = this._thisscale;
    }
    this.flashFace(face);
  }

  setPlayDir(): void {
    if (this._player) this.flashFace(AvatarCons.dirToFace(this.mDir));
  }

  /** The clock of the skeletons animates it. */
  override onEnterFrame(): void {
    this.stopPlay();
  }

  /** The box of the armature, with its corner in stage pixels. */
  getPlayerPoint(): Rectangle | null {
    if (!this._player) return null;
    const { x, y, width, height } = this._player;
    const corner = this.toGlobal({ x: x - width / 2, y: y - height });
    return new Rectangle(corner.x, corner.y, width, height);
  }

  /** Whether something is drawn at that point of the stage. */
  hitTestPoint(x: number, y: number, _exact = true): boolean {
    const point = this._player?.toLocal({ x, y });
    return point ? this._player!.hitShape(point.x, point.y) : false;
  }

  override recycle(): void {
    this._isActive = false;
    this.weapon.reset();
    this.setDStyle(NO_STYLE);
    this.flashFace(AvatarCons.FACE_R);
    this._thisscale = 1;
    super.recycle();
    this.eventMode = 'none';
  }

  protected abstract armatureScale(): number;
  /** The armature is in place; the load-done callback runs next. */
  protected abstract armatureBuilt(display: SkeletonDisplay): void;
  /** After the load-done callback, when the files had to be loaded first. */
  protected abstract armatureArrived(): void;
  protected abstract armatureRemoved(): void;
  /** At the end of every pass of an animation. */
  protected abstract playComplete(): void;

  private loadLonggu(style: string): void {
    this.isLost = false;
    this.placeholder.show(this._thisscale);
    if (!BROKEN_STYLES.includes(style)) {
      this.files.load(this.loadCompleteDB, this);
      return;
    }
    console.error(`= > [DragonMonster] loadLonggu hash[${idOf(this)}]style is[${style}]id is[${this.id}]`);
    if (WebParamInfo.APP_VERTYPE > 0) projUtils.showTip(this.id + GetTextUtil.gettext('加载龙骨资源异常 : ') + style);
    this.useLoadDoneFun();
  }

  /** The load of a former style is abandoned and never answers. */
  private loadCompleteDB(style: string): void {
    if (!this._isActive) return;
    this.files.register();
    this.getStyleArmature();
    if (this._player && style === this.mdStyle) this.armatureArrived();
  }

  private getStyleArmature(): void {
    if (!this._isActive) {
      this.useLoadDoneFun();
      return;
    }
    const display = this.files.build((present) => {
      console.error('= > [DragonMonster] player is error ', this.mdStyle, ...present);
      this.placeholder.show(this._thisscale);
      this.isLost = present.includes(false);
    });
    if (!display) return;
    this.placeholder.hide();
    this._player = this.mBody.addChild(display);
    this._thisscale = this.armatureScale();
    display.scale.set(this._thisscale);
    display.listen(SkeletonEv.LOOP_COMPLETE, this.playComplete, this);
    if (this.typeHuman()) this.fixYing();
    this.weapon.attachTo(display);
    this.flashFace();
    this.armatureBuilt(display);
    this.useLoadDoneFun();
  }

  /** False when there was none. */
  private dropArmature(): boolean {
    const display = this._player;
    if (!display) return false;
    this._player = null;
    unlisten(display, SkeletonEv.LOOP_COMPLETE, this.playComplete, this);
    this.weapon.attachTo(null);
    DragonRES.destoryArmatureDisplay(display, this.mdStyle);
    this.armatureRemoved();
    return true;
  }
}
