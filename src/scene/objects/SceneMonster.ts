/*
 * Turns a unit's record into what the scene shows and keeps both in step afterwards. `setIsMe`
 * picks a bar first, then `setInfo` derives the ownership flags and pushes health, name, looks and
 * marks outwards; later setters such as `setHp` write to the record and the bar together. Buffs,
 * ornaments and speech are left to helpers that hold the unit, and worn parts are pooled movies
 * inside its body. `recycle` clears this state because the same object can serve another record,
 * while the bars stay with it until `discard`.
 */
import { Point, type PointData } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Info_SceneTask } from '@/config/rules/Info_SceneTask';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { type Registry, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import type { Info_SceneMonster } from '../records/Info_SceneMonster';
import { LifeState } from '../records/LifeState';
import { ResConst } from './ResConst';
import type { SceneMovie } from './SceneMovie';
import { SceneObject } from './SceneObject';
import { Ornaments } from './unit/Ornaments';
import { PetTalk } from './unit/PetTalk';
import { RewardStrip } from './unit/RewardStrip';
import { type BuffMap, StatusEffects } from './unit/StatusEffects';
import { simpleStyle } from './unit/simpleStyle';

type UnitBar = InstanceType<Registry['BmProBar']>;
type PartName = 'mHead' | 'mWeapon' | 'mShield' | 'mWing';

/** Slots and types of the unit bar. */
const BarType = { OTHER: 1, OWN: 2 } as const;
const NAME_ABOVE_BAR = { own: 20, other: 5 };
const OWN_NAME_COLOR = 0x00ff00;
/** From this level on a pet keeps quiet. */
const QUIET_LEVEL = 100;
const KILL_VOICE = 10;
const SILENT_MONSTERS: readonly number[] = [100015, 100034];

/** A fighting unit: its bar, parts, buffs and the lock of its action queue. */
export class SceneMonster extends SceneObject<Info_SceneMonster> {
  override type: string = ResConst.TYPE_AVATAR;
  mHpBar: UnitBar | null = null;
  /** The player's hero or one of the player's units. */
  misMy = false;
  /** Some player owns it; the own player does. */
  isPlayerHas = false;
  isMyHas = false;
  /** Pending actions, filled and drained by the battle. */
  actionLists: Info_SceneTask[] = [];
  preIsAttack = false;
  shield = 0;
  /**
   * Field initialisers run in order after `super()`, so the helpers receive a unit whose later
   * fields, such as `parts`, are still undefined; their constructors can't rely on them.
   */
  readonly status = new StatusEffects(this);
  private readonly ornaments = new Ornaments(this);
  private readonly talk = new PetTalk(this);
  /** Bars by type, kept for reuse. */
  private readonly vecHPBar: (UnitBar | undefined)[] = [];
  private parts: Partial<Record<PartName, SceneMovie>> = {};
  private mItem: RewardStrip | null = null;
  private _isExecuting = false;
  private _whatExcute = '';

  constructor() {
    super();
    // True only for a direct `new SceneMonster()`: in a subclass `new.target` is that subclass,
    // whose bar then follows the non-monster rule of `isShowHpbar`.
    this.isMonster = new.target === SceneMonster;
  }

  /** Only `setdir` turns a unit: records and actions don't. */
  override get dir(): number {
    return this.mDir;
  }

  /**
   * Swallows the write, so a `dir` given to `playAction` or `gotoAndStop` has no effect. Getter
   * and setter are overridden together, since one alone would hide the inherited other.
   */
  override set dir(_ignored: number) {}

  get isDead(): boolean {
    return this._state >= LifeState.KILLED && this._state <= LifeState.DEFEATED;
  }

  /** Petrified. */
  get isMabi(): boolean {
    return this.status.isMabi;
  }

  get oldAllBuff(): BuffMap | null {
    return this.status.oldAllBuff;
  }

  get oldBuffList(): readonly string[] {
    return this.status.oldBuffList;
  }

  get currTitle(): number {
    return this.ornaments.currTitle;
  }

  override setInfo(record: Info_SceneMonster): void {
    super.setInfo(record);
    this.misMy = this.isLeadRole();
    this.isPlayerHas = record.owner_id > 0;
    this.isMyHas = this.atQueue();
    // Runs before health, name and looks are applied, so an override sees the new ownership flags
    // but a bar that still holds its former values.
    this.updateState(record.state);
    this.setMonsterName(record.Name);
    this.setMaxHp(record.maxhp);
    this.setHp(record.hp);
    this.setKuangbaoEff(record.petkb);
    this.isShowHpbar();
    // For a human this means another player's hero, otherwise a unit owned by someone else. Hiding
    // also skips loading wing and weapon; `MovieBase.recycle` makes the object visible again.
    const ofOtherPlayer = this.typeHuman() ? this.noLeadRole() : this.isPlayerHas && !this.isMyHas;
    if (GConst.HIDE_OTHER_PLAYER && ofOtherPlayer) this.visible = false;
    else if (!this.isSimplified) {
      this.setWing(record.wingid);
      this.setWeapon(record.swordid);
    }
    // Comes after `setMonsterName`, whose call to `updataShihua` colours owned units green or
    // white; the record's own colour wins here.
    this.paintName();
    this.updatePetTalk();
    this.setCS(record.csid);
    this.setTitle(record.r_title);
    this.mHpBar?.monsterType(record.monsterType);
  }

  /** Writes the record's cell; the figure stays where it is. */
  setTo(x: number, y: number): void {
    if (!this.mInfo) return;
    this.mInfo.x = x;
    this.mInfo.y = y;
  }

  getExecuting(): boolean {
    return this._isExecuting;
  }

  getWhatExcute(): string {
    return this._whatExcute;
  }

  setExecuting(flag: boolean, reason = ''): void {
    this._isExecuting = flag;
    this._whatExcute = reason;
  }

  updateState(_state: number): void {}

  beAttackAction(): void {}

  setName(_text: string): void {}

  setHorse(_id: number): void {}

  // The unit bar.

  /** Chooses the bar; comes before `setInfo`. */
  override setIsMe(isMe: boolean, _team = 0, _camp = 0): void {
    this.misMy = isMe;
    // Must come before the new bar is taken: the former one remains a child of the unit and would
    // otherwise stay visible beside it.
    this.destoryHpBar();
    const type = isMe ? BarType.OWN : BarType.OTHER;
    const bar = (this.vecHPBar[type] ??= use('BmProBar').create(isMe));
    bar.visible = false;
    bar.setType(type);
    // The height belongs to the style held at this moment, or is -150 when the language table
    // gives no usable number for it.
    bar.position.set(0, this.getTopY());
    this.mHpBar = this.addChild(bar);
  }

  override setHdbar(shield: number): void {
    // Without a bar the shield isn't stored either, so the value is lost rather than applied
    // later.
    if (!this.mHpBar) return;
    this.shield = shield;
    this.mHpBar.setHd(shield);
  }

  /** In stage pixels. */
  getHpBarPoint(): Point {
    return this.mHpBar ? this.toGlobal(this.mHpBar.position) : new Point();
  }

  showHp(show: boolean): void {
    const bar = this.barFor('showHp', show);
    if (!bar || bar.visible === show) return;
    bar.visible = show;
    // The early return above limits this registration to a change from hidden to shown; repeated
    // calls with true don't add it again.
    if (show && this.mInfo) bar.angreListerAdd(this.mInfo.js_id, this.mInfo.id);
  }

  /** Shows the bar when the rule says so: a monster's only once it is hurt. */
  isShowHpbar(): void {
    const hurt = this.mInfo !== null && this.mInfo.hp < this.mInfo.maxhp;
    // A foreign monster with 80 of 100 health shows its bar, and at 100 of 100 it hides it. One of
    // the player's own monsters keeps it hidden, and a unit that isn't a monster shows it
    // regardless of health.
    this.showHp(!this.isMonster || (!this.misMy && hurt && !this.barsAreOff));
  }

  setNameHpBar(show: boolean): void {
    if (this.mHpBar && this.isMonster && !this.isPlayerHas) this.mHpBar.visible = show;
  }

  setMaxMp(value: number): void {
    this.barFor('setMaxMp', value)?.setMpMax(value);
  }

  setMp(value: number): void {
    this.barFor('setMp', value)?.setMp(value);
  }

  setMaxHp(value: number): void {
    if (this.mInfo) this.mInfo.maxhp = value;
    this.barFor('setMaxHp', value)?.setMaxHp(value);
  }

  /**
   * Also copies the unit's shield into the record. It neither clamps the value nor reveals the
   * bar: after a hit, `isShowHpbar` has to be called for that.
   */
  setHp(hp: number): void {
    if (this.mInfo) {
      this.mInfo.hp = hp;
      this.mInfo.shield = this.shield;
    }
    this.mHpBar?.setValue(hp);
  }

  destoryHpBar(): void {
    if (!this.mHpBar) return;
    // Only hidden and detached from `mHpBar`: the object stays in `vecHPBar`, where the next
    // `setIsMe` of the same type finds it.
    this.mHpBar.visible = false;
    this.mHpBar.toStatic();
    this.mHpBar = null;
  }

  // Name and talk.

  /** The name is never shown: it only anchors the speech bubble. */
  override setMonsterName(name: string | null = ''): void {
    super.setMonsterName(name);
    // With the bar at -150 the anchor is -170 for an own unit and -155 for another. The bar and
    // `misMy` must therefore be settled before the name.
    this.mNameText!.y = (this.mHpBar?.y ?? 0) - (this.misMy ? NAME_ABOVE_BAR.own : NAME_ABOVE_BAR.other);
    this.mNameText!.visible = false;
    this.updataShihua();
  }

  updataNameColor(): void {
    this.paintName();
  }

  updataShihua(_value?: unknown): void {
    const { mInfo: record, mNameText: name } = this;
    if (!record || !name || !(record.owner_id > 0)) return;
    name.text = this.shownName(record.Name ?? '');
    name.color = this.atQueue() ? OWN_NAME_COLOR : ColorConst.WHITE;
  }

  startTalk(): void {
    this.talk.start();
  }

  stopTalk(): void {
    this.talk.stop();
  }

  showTalk(): void {
    this.talk.say();
  }

  updatePetTalk(): void {
    if (!this.mInfo || !this.atQueue()) return;
    // Level 99 still talks, level 100 stops; `levelUp` comes through here so that crossing the
    // limit takes effect at once.
    if (this.mInfo.Level < QUIET_LEVEL) this.startTalk();
    else this.stopTalk();
  }

  levelUp(level: number): void {
    if (this.mInfo) this.mInfo.Level = level;
    this.updatePetTalk();
  }

  /** A character of the line-up comments on the kill. */
  monsterYuYin(): void {
    const row = this.monsterData();
    if (!row || row.type2 === 'boss' || SILENT_MONSTERS.includes(this.mInfo!.baseid)) return;
    const voice = use('JueseManager').getBattleRoleMusic(KILL_VOICE).music;
    if (voice) use('GameSoundManager').I.playSND(voice, use('GameSoundManager').SOUND_TYPE_RENWU);
  }

  // Looks.

  /** A rider keeps the style of the mount, unless forced. */
  override setStyle(style: number, force = false): void {
    // `MovieBase.recycle` clears the sheet without passing through here, so a mounted unit still
    // gives up its picture.
    if (force || !this.mInfo?.horseid) super.setStyle(style);
  }

  resetStyle(): void {
    if (!this.mInfo) return;
    // Without `force`, so a rider keeps the mount's style and only the weapon is restored.
    this.setStyle(this.mInfo.clothtid);
    this.setWeapon(this.mInfo.swordid);
  }

  setEnemySimpleStyle(baseId: number): void {
    const row = LocalConfig.mBoss.getMonsterByid(baseId);
    if (!row) return;
    this.setStyle(simpleStyle(row));
    this.setWeapon(0);
  }

  /** Of the body only. */
  setVisible(flag: boolean): void {
    // The bar is a child of the unit, not of the body, and so stays visible, whereas the picture
    // and the worn parts vanish.
    this.mBody.visible = flag;
  }

  setHeadId(style: number): void {
    this.setPart('mHead', style);
  }

  setWeapon(style: number): void {
    this.setPart('mWeapon', style);
  }

  setShield(style: number): void {
    this.setPart('mShield', style);
  }

  setWing(style: number): void {
    this.setPart('mWing', style);
  }

  setCS(id: number): void {
    this.ornaments.setCompanion(id);
  }

  setTitle(id: number): void {
    this.ornaments.setTitle(id);
  }

  setReward(reward: { list: readonly string[] }): void {
    this.destoryItem();
    // Placed 20 above the bar, or above the figure's top without one: -150 gives -170. The earlier
    // strip is disposed of first, so there is at most one.
    this.mItem = new RewardStrip(this, (this.mHpBar?.y ?? this.getTopY()) - NAME_ABOVE_BAR.own, reward.list);
  }

  removeReward(): void {
    this.destoryItem();
  }

  destoryItem(): void {
    this.mItem?.dispose();
    this.mItem = null;
  }

  setdir(dir: number): void {
    // `show` may fold a facing onto a diagonal, such as 2 onto 1 for a monster with a style. The
    // ornaments still get the requested 2.
    this.turnTo(dir);
    this.ornaments.turned(dir);
  }

  getDir(from: PointData, to: PointData): number {
    return MapUtil.angleToArpgDir(MapUtil.getAngle(from.x, from.y, to.x, to.y));
  }

  /** A unit that faces so stands in front of its parts. */
  isTopDepth(dir: number): boolean {
    return dir >= 1 && dir <= 4;
  }

  getBitValue(flags: readonly boolean[] | null, index: number): boolean {
    return flags?.[index] ?? false;
  }

  override show(): void {
    super.show();
    const { mShield = null, mWing = null, mHead = null, mWeapon = null } = this.parts;
    // `sortParts` counts from the end and skips absent parts. With only weapon and wing, the
    // picture takes 0 and the weapon 1; `mBody` uses up place 2 in its own parent, and the wing's
    // 3 is capped at the last index, 2.
    this.sortParts(mShield, mWing, this.mBody, mHead, mWeapon);
  }

  // Buffs and marks.

  updateBuffer(word1: number, word2 = 0, word3 = 0, word4 = 0): void {
    this.status.updateFlags(word1, word2, word3, word4);
  }

  setBufferEffect(flag: number, effectId: number | string, once = false): void {
    this.status.showFlag(flag, effectId, once);
  }

  setBuffList(map: BuffMap | null): void {
    this.status.updateBuffs(map);
  }

  setBuffListEffect(id: number | string, on: number | boolean): void {
    // Text and number ids meet as one key: 5 and '5' name the same buff.
    this.status.showBuff(String(id), Boolean(on));
  }

  deleteBuffListEffect(): void {
    this.status.removeBuffs();
  }

  showMabi(): void {
    this.status.petrify();
  }

  setJingyingEff(effectId: number): void {
    this.status.showMark('jy_', effectId);
  }

  setYysEff(effectId: number): void {
    this.status.showMark('yys_', effectId);
  }

  setKuangbaoEff(petkb: number): void {
    this.status.showFrenzy(petkb);
  }

  /** -1 for none. */
  setFangJuBuff(style: number): void {
    this.status.showArmour(style);
  }

  setEffectPortalPlayer(): void {
    this.status.showPortalGlow();
  }

  closeEffectPortalPlayer(): void {
    this.status.closePortalGlow();
  }

  override recycle(): void {
    Tween.removeTweens(this);
    this.status.reset();
    this.ornaments.reset();
    this.talk.reset();
    this.destoryItem();
    // Needs the bar, so it precedes `destoryHpBar`; in the other order the old shield would pass
    // to the next record through `setHp`.
    this.setHdbar(0);
    this.destoryHpBar();
    this.setExecuting(false);
    this.setIsShowStyle(true);
    this.setVisible(true);
    // Empties the array in place, so code that holds the same list sees it drained too.
    this.actionLists.length = 0;
    this.misMy = this.isPlayerHas = this.isMyHas = this.preIsAttack = false;
    // The parts go back to the pool with the body's children.
    this.parts = {};
    // A done callback still pending runs in here and meets a unit already without bar, parts or
    // queue. Dropping `parts` beforehand also keeps a later `setPart` from restyling a movie that
    // has returned to the pool.
    super.recycle();
  }

  override discard(): void {
    // Bars outlive recycling and end only here. Types start at 1, so slot 0 is a hole that the
    // loop yields as undefined.
    for (const bar of this.vecHPBar.splice(0)) bar?.dispose();
    super.discard();
  }

  /** The player has switched the bars of monsters off. */
  protected get barsAreOff(): boolean {
    return GameService.myDetail.myDetail.cant_see_hpbar > 0;
  }

  /** A name as the name text takes it. */
  protected shownName(name: string): string {
    return name;
  }

  private paintName(): void {
    // `||` also turns a colour of 0 into white.
    if (this.mNameText) this.mNameText.color = this.mInfo?.color || ColorConst.WHITE;
  }

  private barFor(operation: string, value: unknown): UnitBar | null {
    if (!this.mHpBar) console.warn(`= > [SceneMonster] mHpBar null ${operation} `, value);
    return this.mHpBar;
  }

  private setPart(name: PartName, style: number): void {
    let part = this.parts[name];
    if (!part) {
      // Style 0 never creates a part, but an existing one receives it below and stays attached
      // without a picture, ready for reuse.
      if (!style) return;
      part = PoolManager.getInstance().create<SceneMovie>(PoolManager.CSceneMovie)!;
      part.name = name;
      // Set before `setStyle`, which may call `show`: that reads the flag to fold facings onto the
      // diagonals. `addParts` must come first as well, so that the part follows this unit's frames
      // instead of advancing by itself.
      part.isPlayer = name !== 'mHead';
      this.addParts(part);
      this.parts[name] = part;
    }
    part.setStyle(style);
  }
}
