import { battleRule } from '@/config/rules/battleRule';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { use } from '@/core/registry';
import type { Callback } from '@/engine/events';
import type { SkeletonDisplay } from '@/engine/skeleton';
import { DragonRES } from '@/res/loaders/DragonRES';
import type { Info_SceneMonster } from '../records/Info_SceneMonster';
import { SkeletalFigure } from './SkeletalFigure';
import { Actions } from './skeletal/Actions';
import { Decorations } from './skeletal/Decorations';
import { Life } from './skeletal/Life';
import { bodyScale } from './skeletal/looks';

const CHAT_TIME = 2000;
/** The kind of `loadBosshp` that refreshes the panel. */
const REFRESH_BOSS_PANEL = 3;
const SLOW_BIRTH = { style: '51001', timeScale: 0.1 };

/** An actor drawn by one skeleton: monsters, pets and players in the scene, and figures in windows. */
export class DragonMonster extends SkeletalFigure {
  protected readonly decorations = new Decorations(this);
  private readonly actions = new Actions(this);
  private readonly life = new Life(this);
  private simplified = false;

  /** A simplified actor is neither drawn nor animated. */
  get noObjAsset(): boolean {
    return this.simplified;
  }

  get noClock(): boolean {
    return this.simplified;
  }

  /** The animation that was started; empty once its first pass has ended. */
  get getCurrAction(): string {
    return this.actions.currAction;
  }

  get actionState(): { walk: number; walk2: number } {
    return this.actions.actionState;
  }

  /** Takes less of the record than a frame-animated unit does: no facing, wings, title or pet talk. */
  override setInfo(record: Info_SceneMonster): void {
    if (!this.mInfo) this.life.groundCell.set(record.x, record.y);
    this._isActive = true;
    this.mInfo = record;
    this.isPlayer = this.typeHuman();
    this.isMonster = this.typeMonster();
    this.isPlayerHas = record.owner_id > 0;
    this.isMyHas = this.atQueue();
    this.standAt(record);
    this.updateState(record.state);
    this.setMaxHp(record.maxhp);
    this.setHp(record.hp);
    this.setMonsterName(record.Name);
    this.updataNameColor();
    if (this.isMonster && !this.isPlayerHas) this.showHp(false);
    this.setDStyle(record.clothtid);
    this.setWeapon(record.swordid);
    for (const effect of [record.buff_1, record.buff_2, record.wj_buff_1, record.wj_buff_2])
      this.setJingyingEff(effect);
    this.setYysEff(record.yys_citiao_buff);
    this.forSimpleStyle(record);
  }

  /** The boss panel follows the locked target, or any enemy while none is locked. */
  override setHp(hp: number): void {
    super.setHp(hp);
    if (!this.mInfo || this.isLeadRole() || this.atQueue() || this.barsAreOff) return;
    const locked = use('GameSceneManager').I.mCollecter.getlockId();
    if (locked && locked !== this.mInfo.id) return;
    const loader = use('LoadModuleManager').getInstance();
    loader.hpRankBossInfo = this.mInfo;
    loader.loadBosshp(REFRESH_BOSS_PANEL);
  }

  /** Applies the player's settings for crowded fights. */
  forSimpleStyle(record: Info_SceneMonster): void {
    const rule = battleRule.I;
    if (rule.isLeadRole(record)) return;
    if (rule.atQueue(record)) {
      if (rule.typeHuman(record) ? GConst.HIDE_ENTOURAGE : GConst.HIDE_SUMMON_BEAST) this.setQueueSimpleStyle();
    } else if (rule.typeMonster(record) && GConst.IS_CHANGE_MONSTER) this.setEnemySimpleStyle(record.baseid);
  }

  setQueueSimpleStyle(): void {
    console.log('= > [DragonMonster] setQueueSimpleStyle 执行真正的简化队友 ', this.mdStyle, this.id);
    this.simplified = true;
    this.toPause(true);
  }

  // Actions.

  /**
   * Asks for an action id or an animation name. `fun` gets `args` at the end of the pass, or at once when the request
   * can't be played. `playTimes` 0 loops, -1 plays as the animation's data say.
   */
  override playAction(
    action: string,
    dir = -1,
    isPlayOne = false,
    fun: Callback | null = null,
    thisObj: object | null = null,
    _delay = 0,
    timeScale = 1,
    args: unknown = null,
    playTimes = -1,
  ): void {
    this.actions.request(action, dir, isPlayOne, fun, thisObj, timeScale, args, playTimes);
  }

  /** Starts an animation by name, past the rules of `playAction`. */
  anctionPlay(name: string, timeScale = 1, playTimes = -1): void {
    this.actions.start(name, timeScale, playTimes);
  }

  playAction_runfast(timeScale = 1): void {
    this.actions.runFast(timeScale);
  }

  isChangeRuning(): boolean {
    return this.actions.isChangeRuning();
  }

  stopAction(): void {
    this._player?.stop();
    this.actions.interrupted();
  }

  /** Whether idle follows a finished action. */
  setActionAutoNext(flag: boolean): void {
    this.actions.isAutoNext = flag;
  }

  /** A callback that is still pending runs first. */
  setPlayActionDoneFun(fun: Callback | null, thisObj: object | null, args: unknown = null, isRecycle = false): void {
    this.setPlayDoneFun(fun, thisObj, isRecycle, args);
  }

  cancelPlayDoneFun(): void {
    this.storePlayDone(null, null, null);
  }

  /** 1 switches the special attack mode on. */
  setAttack(mode: number): void {
    this.actions.setSpecialMode(Number(mode));
  }

  getAttack(): boolean {
    return this.actions.changeAction_special;
  }

  setAttackAnim(name: string): void {
    this.actions.changeActionAnim = name;
  }

  setAttackIdle(mode: number): void {
    this.actions.changeIdle = Number(mode) === 1;
  }

  /** A simplified actor stays off the clock. */
  toPause(pause: boolean): void {
    DragonRES.lockDisplay(this._player, pause || this.simplified);
  }

  /** Seconds of one pass; below 0 without such an animation. */
  animLen(name: string): number {
    return DragonRES.lenAnimations(name, this._player);
  }

  // Life.

  /** Takes a `LifeState`. */
  override updateState(state: number): void {
    this.life.change(Number(state));
  }

  /** Frees the circle that a monster blocked where it appeared. */
  freeGround(): void {
    this.life.freeGround();
  }

  deadDone(): void {
    this.life.offerRevival();
  }

  // Decorations.

  /** Takes effect with the next `showShadow`. */
  setShadow(flag: boolean): void {
    this.decorations.isShowShadow = flag;
  }

  override showShadow(): void {
    this.decorations.showShadow();
  }

  /** The exclamation mark, which fades at once. */
  override showTanhao(flag: boolean): void {
    this.decorations.showMark(flag);
  }

  showChat(flag: boolean, text: string, ms = CHAT_TIME): void {
    this.destoryTopChat();
    this.setChat(flag, text, ms);
  }

  setChat(_flag: boolean, text: string, ms = CHAT_TIME): void {
    this.decorations.setChat(text, ms);
  }

  destoryTopChat(): void {
    this.decorations.removeChat();
  }

  /** The smoke of a dash. */
  showYanWu(effectId: number, x: number, y: number, scale = 1): void {
    this.decorations.showSmoke(effectId, x, y, scale);
  }

  setDirYanWu(): void {
    this.decorations.renewSmoke();
  }

  removeYanWu(): void {
    this.decorations.removeSmoke();
  }

  /** A pending play-done callback is dropped. */
  override recycle(): void {
    if (this.hasPlayDoneFun()) console.warn('= > [DragonMonster] recycle before set is not empty', this.infoName());
    this.cancelPlayDoneFun();
    this.mInfo = null;
    this.isPlayer = this.isMonster = this.simplified = false;
    this.decorations.reset();
    super.recycle();
    this.actions.reset();
  }

  protected override callPlayDone(fn: Callback, thisObj: object, args: unknown): void {
    fn.call(thisObj, args);
  }

  protected armatureScale(): number {
    return bodyScale(this);
  }

  protected armatureBuilt(display: SkeletonDisplay): void {
    this.toPause(false);
    display.timeScale = this.actions._timeScale;
    // The bar was placed before the style and its scale were known.
    if (this.mHpBar) this.mHpBar.y = Math.trunc(this.getTopY() * this._thisscale);
    this.showShadow();
    if (battleRule.I.isDragon(this.mdStyle)) {
      this.playAction('birth', this.birthFacing());
      this.actions.forgetRemembered();
    } else this.playAction(this.isDead ? AvatarCons.ACTION_DEAD : AvatarCons.ACTION_IDLE, this.dir);
  }

  protected armatureArrived(): void {
    this.actions.playRemembered();
    if (this.mdStyle === SLOW_BIRTH.style) this.anctionPlay('birth', SLOW_BIRTH.timeScale, 1);
  }

  protected armatureRemoved(): void {
    this.actions.interrupted();
  }

  protected playComplete(): void {
    this.actions.complete();
  }

  /** The dragon comes face to face with the present target. */
  private birthFacing(): number {
    const target = use('GameSceneManager').getMonster(use('BattleManager').getInstance().getAttackMonsterUID());
    return target?.dir === AvatarCons.DIR_R ? AvatarCons.DIR_L : AvatarCons.DIR_R;
  }
}
