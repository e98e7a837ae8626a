/*
 * Ties an animated picture to a scene record and manages what hangs on it: effect layers, a name,
 * a lock marker and a hit box. `setInfo` stores the record, places the object on its cell and
 * picks the style; the many yes-or-no questions then read that record, mostly through
 * `battleRule`. Effects live either in the three layers or in the scene's register, where
 * `effectDict` remembers their keys. `recycle` gives all of these back and restores the layer
 * order, so that the object can be bound to another record.
 */
import { type Container, Graphics, Rectangle } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import type { MonsterRow } from '@/config/tables/BossConfig';
import { GConst } from '@/core/const/GConst';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { FlatGroup } from '@/engine/batch/FlatGroup';
import { UIText } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import { VtyAstar } from '../map/VtyAstar';
import type { Info_SceneBase } from '../records/Info_SceneBase';
import type { Info_SceneMonster } from '../records/Info_SceneMonster';
import { LifeState } from '../records/LifeState';
import { SceneMovie } from './SceneMovie';

const HIT_WIDTH = 90;
const HIT_HEIGHT = 140;
const HIT_OUTLINE = 'hitRect';
/** The target marker under a locked object. */
const LOCK_MARKER = 'feet';
const NAME = { width: 400, height: 24, y: -60, size: 16, outline: '#1a1420', outlineWidth: 3 };

type Affix = 'jingying_1' | 'jingying_2' | 'wj_jingying_1' | 'wj_jingying_2';

/** A movie that is bound to a record: it stands on a cell and carries effects under and over itself. */
export class SceneObject<R extends Info_SceneBase = Info_SceneBase> extends SceneMovie {
  /** The children that survive recycling. */
  static readonly SCENE_STATIC_OJBECT: readonly string[] = ['mSkillLayer', 'mBuffLayer', 'mBottomBuffLayer', 'mBody'];
  readonly HIDE_ALPHA = 0.5;
  mInfo: R | null = null;
  /** A `LifeState`. */
  _state: number = LifeState.UNKNOWN;
  isHide = false;
  isLocked = false;
  /**
   * The labels of the three layers must match `SCENE_STATIC_OJBECT`, or `recycle` would drop the
   * layers along with the passing children.
   */
  readonly mBottomBuffLayer = this.addChildAt(new FlatGroup({ label: 'mBottomBuffLayer' }), 0);
  readonly mBuffLayer = this.addChild(new FlatGroup({ label: 'mBuffLayer' }));
  readonly mSkillLayer = this.addChild(new FlatGroup({ label: 'mSkillLayer' }));
  mNameText: UIText | null = null;
  /** Keys of the scene objects that were registered on behalf of this one. */
  private readonly effectDict = new Set<string>();
  private readonly mHitRect = new Rectangle(0, 0, HIT_WIDTH, HIT_HEIGHT);

  /** Whole pixels. */
  override get x(): number {
    return Math.trunc(this.position.x);
  }

  override set x(value: number) {
    // Cuts towards zero, so 3.7 becomes 3 and -3.7 becomes -3.
    this.position.x = Math.trunc(value);
  }

  override get y(): number {
    return Math.trunc(this.position.y);
  }

  override set y(value: number) {
    this.position.y = Math.trunc(value);
  }

  drawHitRect(): void {
    // Clearing first keeps it to one outline, since `clearHitRect` finds a single child by its
    // label.
    this.clearHitRect();
    const outline = new Graphics({ label: HIT_OUTLINE }).rect(-HIT_WIDTH / 2, -HIT_HEIGHT, HIT_WIDTH, HIT_HEIGHT);
    this.addChild(outline.stroke({ width: 2, color: 0xff0000 }));
  }

  clearHitRect(): void {
    this.getChildByLabel(HIT_OUTLINE)?.destroy();
  }

  setInfo(record: R): void {
    // The record is stored before anything else because `isSimplified` asks `isLeadRole`, which
    // answers false while there is none.
    this.mInfo = record;
    this.standAt(record);
    this._isPlayOne = record.isPlayOne;
    // In the simple style the sheet of the record is not asked for here, and whatever style is set
    // stays.
    if (!this.isSimplified) this.setStyle(record.clothtid);
    else if (GConst.DEBUG) console.log('一件简化');
    this.dir = record.dir;
    this.showShadow(true);
  }

  getInfo(): R | null {
    return this.mInfo;
  }

  setIsMe(_isMe: boolean, _team = 0, _camp = 0): void {}

  setHdbar(_shield: number): void {}

  showShadow(_flag = true): void {}

  showTanhao(_flag: boolean): void {}

  setMonsterName(name: string | null = ''): void {
    // The box is 400 wide and starts at -200, so the centred text sits over the object's origin.
    this.placeName(-NAME.width / 2, NAME.y, NAME.width).text = name ?? '';
  }

  /** Half transparent behind what the map draws in front. */
  checkAlpha(): void {
    // The map is asked about the logical cell, not the pixel position, so `mLogicPoint` has to be
    // current before this is called.
    this.alpha = this.isHide || VtyAstar.isAlpha(this.mLogicPoint) ? this.HIDE_ALPHA : 1;
  }

  addOnceEffect(effect: Container): void {
    // Adding a child that is already there moves it to the end, which draws the skill layer above
    // the others until `recycle` restores the order.
    this.addChild(this.mSkillLayer);
    this.mSkillLayer.addChild(effect);
  }

  getEffectSkillLayer<T extends Container = SceneMovie>(name: string): T | null {
    return this.mSkillLayer.getChildByLabel(name) as T | null;
  }

  getEffectBottomLayer<T extends Container = SceneMovie>(name: string): T | null {
    return this.mBottomBuffLayer.getChildByLabel(name) as T | null;
  }

  removeOnceEffect(effect: Container): void {
    effect.removeFromParent();
    // Another effect with the same label may still be in the skill layer; the first one found is
    // detached too. Neither goes to the pool here.
    if (effect.label) this.getEffectSkillLayer(effect.label)?.removeFromParent();
  }

  addEffectBottomLayer(effect: Container): void {
    this.mBottomBuffLayer.addChild(effect);
  }

  removeEffectBottomLayer(effect: Container): void {
    // An effect that has since moved to another parent is left alone.
    if (effect.parent === this.mBottomBuffLayer) effect.removeFromParent();
  }

  /** Registers an object with the scene for as long as this one lives. */
  markDicObj(object: SceneMovie, key: string): void {
    this.effectDict.add(key);
    use('GameSceneManager').assets.markObj(key, object);
  }

  /** The object under the key goes back to its pool, unless it is `keep`. */
  extDicObj(key: string, keep: SceneMovie | null = null): void {
    // The key is forgotten even when `keep` spares the object, so a spared object is no longer
    // cleaned up with this one.
    this.effectDict.delete(key);
    use('GameSceneManager').assets.removeObjX(key, keep);
  }

  cleanDicObj(): void {
    // Walks over a copy, because `extDicObj` takes keys out of the set; a key registered meanwhile
    // is not visited.
    for (const key of [...this.effectDict]) this.extDicObj(key);
  }

  setBeLocked(flag: boolean): void {
    // The marker goes only on the change from locked to unlocked. Locking just sets the flag; the
    // marker itself is not added here.
    if (this.isLocked && !flag) this.dropChild(this.getChildByLabel(LOCK_MARKER));
    this.isLocked = flag;
  }

  isAsset(): boolean {
    return this.mInfo !== null;
  }

  isLeadRole(): boolean {
    return this.mInfo !== null && battleRule.I.isLeadRole(this.mInfo);
  }

  isLeadRole2(): boolean {
    return battleRule.I.isLeadRole2(this);
  }

  noLeadRole(): boolean {
    // Not the plain opposite of `isLeadRole`: without a record both are false. `atQueue` and
    // `atQueue_error` work the same way.
    return this.mInfo !== null && !this.isLeadRole();
  }

  noLeadRole2(): boolean {
    return !this.isLeadRole2();
  }

  /** It belongs to the player's party. */
  atQueue(): boolean {
    return this.mInfo !== null && battleRule.I.atQueue(this.mInfo);
  }

  atQueue_error(): boolean {
    return this.mInfo !== null && !this.atQueue();
  }

  /** One of the player's two followers; the first; the second. */
  is_suicong(): boolean {
    return this.mInfo !== null && battleRule.I.is_suicong(this.mInfo);
  }

  is_suicong_1(): boolean {
    // The id is turned into a number before the strict comparison. Without a record the left side
    // is undefined, which equals no number.
    return this.mInfo?.id === Number(GameService.myDetail.myDetail.zhiyuan_robot_id_2);
  }

  is_suicong_2(): boolean {
    return this.mInfo?.id === Number(GameService.myDetail.myDetail.zhiyuan_robot_id_3);
  }

  typeHuman(): boolean {
    return this.mInfo !== null && battleRule.I.typeHuman(this.mInfo);
  }

  typeMonster(): boolean {
    return this.mInfo !== null && battleRule.I.typeMonster(this.mInfo);
  }

  /** An elite monster. */
  isjingying(): boolean {
    return this.isjingying_1() || this.isjingying_2();
  }

  isjingying_1(): boolean {
    return this.hasAffix('jingying_1');
  }

  isjingying_2(): boolean {
    return this.hasAffix('jingying_2');
  }

  /** An elite of the endless mode. */
  isWujin(): boolean {
    return this.hasAffix('wj_jingying_1') || this.hasAffix('wj_jingying_2');
  }

  isWujinBoss(): boolean {
    return this.isBoss();
  }

  isBoss(): boolean {
    return this.mInfo?.type2 === 'boss';
  }

  /** A summoned beast. */
  is_zhaohuan(): boolean {
    return this.mInfo !== null && battleRule.I.is_zhaohuanshou(this.mInfo);
  }

  monsterData(): MonsterRow | null {
    // A missing or zero `baseid` skips the lookup, and a row that isn't found also ends up as
    // null.
    return (this.mInfo?.baseid && LocalConfig.mBoss.getMonsterByid(this.mInfo.baseid)) || null;
  }

  isMonsterObj(): boolean {
    return this.monsterData() !== null;
  }

  infoName(): string {
    return this.mInfo?.Name || GetTextUtil.gettext('--没有名字--');
  }

  AssetType(): string {
    if (!this.mInfo) return GetTextUtil.gettext('type2--没有类型');
    return this.mInfo.type2 || GetTextUtil.gettext('type2--类型为空');
  }

  /** In the parent's pixels; the rectangle is reused. */
  getHitRect(): Rectangle {
    // The origin is at the middle of the lower edge: an object at 200, 300 is hit from x 155 to
    // 245 and from y 160 to 300. The next call overwrites the result, so copy it if it must last.
    this.mHitRect.x = this.x - HIT_WIDTH / 2;
    this.mHitRect.y = this.y - HIT_HEIGHT;
    return this.mHitRect;
  }

  checkHit(x: number, y: number): boolean {
    return this.getHitRect().contains(x, y);
  }

  poolRecyle(): void {
    PoolManager.getInstance().recycle(this);
  }

  /** The record stays bound until the next one comes. */
  override recycle(): void {
    // Comes first, while the marker is still a child that can be found by its label.
    this.setBeLocked(false);
    this.cleanDicObj();
    this.clearHitRect();
    this._state = LifeState.UNKNOWN;
    this.isHide = false;
    // `toReversed` makes a new array, so dropping children doesn't make the loop skip any.
    for (const child of this.children.toReversed()) {
      if (child.label === LOCK_MARKER) console.log('= > [SceneObject] remove child feet ');
      if (!SceneObject.SCENE_STATIC_OJBECT.includes(child.label)) this.dropChild(child);
    }
    for (const layer of [this.mBuffLayer, this.mSkillLayer, this.mBottomBuffLayer]) {
      // The callback of one effect may take another away.
      for (const effect of layer.children.toReversed()) if (effect.parent === layer) this.dropChild(effect);
    }
    // Puts the layers back in drawing order, from the lowest up: bottom effects, body, buffs,
    // skills. Other code may have moved them, as `addOnceEffect` does.
    this.addChild(this.mBottomBuffLayer, this.mBody, this.mBuffLayer, this.mSkillLayer);
    super.recycle();
  }

  /** Called when the pool is full: frees what `recycle` keeps for the next use. */
  discard(): void {
    // The reference is cleared with the text, so that `placeName` builds a new one if the object
    // is used again.
    this.mNameText?.dispose();
    this.mNameText = null;
  }

  /** The player has other units drawn in a simple style. */
  protected get isSimplified(): boolean {
    return GConst.IS_CHANGE_MONSTER && !this.isLeadRole();
  }

  /** Takes the id, and stands in the middle of the cell. */
  protected standAt({ id, x, y }: { id: number; x: number; y: number }): void {
    // The point passed in is shared by other code, so the result is read at once and not kept.
    const pixel = MapUtil.toLocalByXY(x, y, GConst.mHelpPt);
    this.id = id;
    this.setToPos(pixel.x, pixel.y);
    this.mLogicPoint.set(x, y);
  }

  protected createNameText(): UIText {
    return new UIText();
  }

  protected placeName(x: number, y: number, width: number): UIText {
    // The text is made and styled once, then kept over recycling; its size and place are set on
    // every call.
    if (!this.mNameText) {
      const text = this.createNameText();
      text.align = 'center';
      text.fontSize = NAME.size;
      text.color = ColorConst.WHITE;
      text.stroke = NAME.outline;
      text.strokeWidth = NAME.outlineWidth;
      this.mNameText = text;
    }
    const { mNameText } = this;
    // `recycle` may have detached the text while `mNameText` still held it.
    if (!mNameText.parent) this.addChild(mNameText);
    mNameText.setUISize(width, NAME.height);
    mNameText.position.set(x, y);
    return mNameText;
  }

  /** A movie that was only detached would tick and hold its sheet for ever. */
  private dropChild(child: Container | null): void {
    // The pool gets a child only if it can be recycled and still has a parent; anything else is
    // merely detached.
    if (child && 'recycle' in child && child.parent) PoolManager.getInstance().recycle(child);
    else child?.removeFromParent();
  }

  private hasAffix(field: Affix): boolean {
    // Only monster records carry these fields. For other records, or none, the check receives
    // undefined.
    return battleRule.I.checkjingying((this.mInfo as Partial<Info_SceneMonster> | null)?.[field]);
  }
}
