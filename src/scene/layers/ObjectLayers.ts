import { Container, type PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonMonster } from '../objects/DragonMonster';
import type { Info_SceneBase } from '../records/Info_SceneBase';

/** What the object layer holds: an actor, a drop or an effect. Only actors have all of it. */
export interface SceneThing extends Container {
  id: number;
  readonly logicPoint?: PointData;
  readonly isDead?: boolean | number;
  getInfo?(): Info_SceneBase | null;
  checkHit?(x: number, y: number): boolean;
  drawHitRect?(): void;
  clearHitRect?(): void;
}

const { OBJTYPE_SERVER, OBJTYPE_EVENT, OBJTYPE_EFFECT } = ObjTypeCons;
const DROP_KINDS = [ObjTypeCons.OBJTYPE_DROPITEM, ObjTypeCons.OBJTYPE_DROPITEMEVENT, ObjTypeCons.OBJTYPE_DROPITEM_FAKE];
/** Ground items with these ids belong to whoever placed them, and are not pooled with the map. */
const OWNED_ITEMS = { from: 10_000_000, to: 10_000_999 };

const pool = (object: Container): void => PoolManager.getInstance().recycle(object);

/**
 * Numbers and effects come and go in every frame of a fight, and each time the draw list of their layers is built anew.
 * These share one, since every list costs a draw call and two uploads. The calm layers of the drops have their own.
 */
const busyLayer = (label: string) => new Container({ label });
const calmLayer = (label: string) => new Container({ label, isRenderGroup: true });

/** The six layers of the scene's objects and the registry that finds one by kind and id. */
export class ObjectLayers extends Container {
  readonly mItemLayer = this.addChild(calmLayer('item'));
  readonly mFloorEffectLayer = this.addChild(busyLayer('fEff'));
  readonly mAvatarLayer = this.addChild(busyLayer('avat'));
  readonly mEffectFlyFontLayer = this.addChild(busyLayer('font'));
  readonly mEffectLayer = this.addChild(busyLayer('eff'));
  readonly _itemNameLayer = this.addChild(calmLayer('iName'));
  /** In the order of registration. */
  protected readonly mDic = new Map<string, SceneThing>();
  /** Those that were put below all actors, and stay there. */
  protected readonly grounded = new WeakSet<Container>();

  OBJ_KEY(id: number | string, kind: number): string {
    return `${kind}_${id}`;
  }

  getServerKey(id: number | string): string {
    return this.OBJ_KEY(id, OBJTYPE_SERVER);
  }

  /** The type argument says what the caller keeps under that kind. */
  getObj<T extends SceneThing = SceneThing>(id: number | string, kind: number): T | null {
    return this.getObjByKey<T>(this.OBJ_KEY(id, kind));
  }

  getObjByKey<T extends SceneThing = SceneThing>(key: string): T | null {
    return (this.mDic.get(key) as T | undefined) ?? null;
  }

  /** The keys of a kind. */
  getObjByGroup(kind: number): string[] {
    const prefix = this.OBJ_KEY('', kind);
    return [...this.mDic.keys()].filter((key) => key.startsWith(prefix));
  }

  getPlayer(): DragonMonster | null {
    return this.getMonster(GConst.myId);
  }

  getMonster(id: number | string): DragonMonster | null {
    return this.getObj<DragonMonster>(id, OBJTYPE_SERVER);
  }

  getObjList(): ReadonlyMap<string, SceneThing> {
    return this.mDic;
  }

  getmDic(): ReadonlyMap<string, SceneThing> {
    return this.mDic;
  }

  addObj(obj: SceneThing, kind: number, atBottom = false): void {
    this.markObjById(kind, obj.id, obj);
    this.place(obj, DROP_KINDS.includes(kind) ? this.mItemLayer : this.mAvatarLayer, atBottom);
  }

  /** Inserts an actor by its depth, without registering it. */
  addAuto(obj: Container): void {
    obj.removeFromParent();
    this.insert(
      obj,
      this.mAvatarLayer.children.findIndex((child) => child.y > obj.y),
    );
  }

  addEventByIndex(obj: SceneThing, index: number): void {
    this.markObjById(OBJTYPE_EVENT, obj.id, obj);
    this.insert(obj, index);
  }

  addToEffect(obj: SceneThing): void {
    if (obj.id >= 0) this.markObjById(OBJTYPE_EFFECT, obj.id, obj);
    this.mEffectLayer.addChild(obj);
  }

  /** Takes an effect out of the effect layer; it stays registered. */
  removeToEffect(obj: SceneThing): void {
    if (obj.id < 0) return;
    const namesake = obj.label ? this.mEffectLayer.getChildByLabel(obj.label) : null;
    (obj.parent === this.mEffectLayer ? obj : namesake)?.removeFromParent();
  }

  addOnceObj(obj: SceneThing, atBottom = false): void {
    if (obj.id >= 0) this.markObjById(OBJTYPE_EFFECT, obj.id, obj);
    this.place(obj, this.mAvatarLayer, atBottom);
  }

  /** Directly below the own player. */
  addOnceObj2(obj: SceneThing): void {
    if (obj.id > 0) this.markObjById(OBJTYPE_EFFECT, obj.id, obj);
    obj.removeFromParent();
    const player = this.getPlayer();
    this.insert(obj, player ? this.mAvatarLayer.children.indexOf(player) : -1);
  }

  addToOther(obj: Container): void {
    this.mEffectLayer.addChild(obj);
  }

  addToFont(obj: Container): void {
    this.mEffectFlyFontLayer.addChild(obj);
  }

  addToItemNameLayer(obj: Container): void {
    this._itemNameLayer.addChild(obj);
  }

  addToFloorEffect(obj: Container): void {
    this.mFloorEffectLayer.addChild(obj);
  }

  /** Registers an object; another one under that key goes back to its pool. */
  markObj(key: string, obj: SceneThing): void {
    const older = this.mDic.get(key);
    if (older && older !== obj) {
      if (GConst.DEBUG_KPT) console.log('= > [SceneAssets] key is have ', key);
      this.removeObjX(key);
    } else if (GConst.DEBUG_POOL) this.dropOtherKeys(key, obj);
    this.mDic.set(key, obj);
  }

  markObjById(kind: number, id: number | string, obj: SceneThing): void {
    this.markObj(this.OBJ_KEY(id, kind), obj);
  }

  /** The own player's actor is only detached; every other object goes back to its pool. */
  removeObj(id: number | string, kind: number): void {
    const key = this.OBJ_KEY(id, kind);
    if (key !== this.getServerKey(GConst.myId)) {
      this.removeObjX(key);
      return;
    }
    this.mDic.get(key)?.removeFromParent();
    this.mDic.delete(key);
  }

  removeObjX(key: string, keep: object | null = null): void {
    const obj = this.mDic.get(key);
    if (!obj) return;
    if (obj === keep) {
      if (GConst.DEBUG_KPT) console.log('= > [SceneAssets] removeObjX keeps ', key);
      return;
    }
    this.mDic.delete(key);
    pool(obj);
  }

  removeAllObj(): void {
    for (const key of [...this.mDic.keys()]) this.removeObjX(key);
    console.log('= > [SceneAssets] 清理全部');
  }

  /** Empties the layers and the registry for the next map. */
  reset(): void {
    for (const [key, obj] of this.mDic) {
      if (obj.parent) continue;
      console.log('= > [SceneAssets] remove no parent obj by ', key);
      this.removeObjX(key);
    }
    // Recycling one object may take others out of the layer.
    for (const actor of [...this.mAvatarLayer.children]) {
      if (actor.parent) pool(actor);
    }
    for (const item of [...this.mItemLayer.children] as SceneThing[]) {
      if (item.parent && !(item.id >= OWNED_ITEMS.from && item.id <= OWNED_ITEMS.to)) pool(item);
    }
    // A looping effect that was merely detached would keep its frame callback and its sheet for ever.
    for (const key of this.getObjByGroup(OBJTYPE_EFFECT)) {
      if (this.mDic.get(key)?.parent) this.removeObjX(key);
    }
    for (const layer of this.children) layer.removeChildren();
    this.mDic.clear();
  }

  private place(obj: Container, layer: Container, atBottom: boolean): void {
    if (atBottom) this.grounded.add(layer.addChildAt(obj, 0));
    else this.grounded.delete(layer.addChild(obj));
  }

  /** Into the actor layer; on top for an index outside it. */
  private insert(obj: Container, index: number): void {
    this.grounded.delete(obj);
    if (index >= 0 && index < this.mAvatarLayer.children.length) this.mAvatarLayer.addChildAt(obj, index);
    else this.mAvatarLayer.addChild(obj);
  }

  private dropOtherKeys(key: string, obj: SceneThing): void {
    for (const [otherKey, other] of this.mDic) {
      if (other !== obj || otherKey === key) continue;
      console.error('= > [SceneAssets] markObj again at ', otherKey, key);
      this.mDic.delete(otherKey);
    }
  }
}
