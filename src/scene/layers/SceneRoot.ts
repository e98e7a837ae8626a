/*
 * Holds the map, the object layer above it and a separate effect layer, and decides when they are
 * on screen. The static object methods fetch the scene manager from the registry and pass the call
 * to its object layer, so callers need no instance. A map change shares one flag: `waitAsset`
 * hides the objects and sets it, and `releaseAssets` then shows them at once or, if the flag is
 * still set, after a time limit.
 */
import { Container, Point, type Rectangle } from 'pixi.js';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { type Callback, Ev, listen, unlisten } from '@/engine/events';
import { GameEffectLayer } from '../GameEffectLayer';
import { type MapTiles, SceneMap } from '../map/SceneMap';
import type { DragonMonster } from '../objects/DragonMonster';
import { SceneAssets, type SceneThing } from '../SceneAssets';
import { SceneLayer } from './SceneLayer';

const TILE_SIZE = 512;
/** A held-back object layer shows this long after a map load at the latest. */
const LONGEST_HOLD = 3000;

/**
 * Looked up anew on every call, so the static methods work only once the scene manager is
 * registered.
 */
const root = (): SceneRoot => use('GameSceneManager').I;

/** The display side of the scene manager: its layers, when they show, and static access to the objects in them. */
export abstract class SceneRoot extends SceneLayer {
  /**
   * `assetsUrl` is read once, at construction, and joined without a separator, so it has to bring
   * its own trailing slash.
   */
  readonly mMapLayer = new SceneMap(TILE_SIZE, TILE_SIZE, `${WebParamInfo.getInfo().assetsUrl}assets/scene3/`);
  readonly mAssetsLayer = new SceneAssets();
  readonly mEffectTop = GameEffectLayer.I;
  /** The object layer is held hidden until the next map has loaded. */
  waitForAssetLayer = false;
  /**
   * -1 until a timer is started and again after `waitAsset`; a timer that has fired leaves its old
   * key here.
   */
  private keyTimeWaitAsset = -1;
  /** Never on stage: the scene takes no touches. */
  private readonly mClickTF = new Container();

  static get assets(): SceneAssets {
    return root().mAssetsLayer;
  }

  static get avatarLayer(): Container {
    return SceneRoot.assets.mAvatarLayer;
  }

  static get staticEffectLayer(): GameEffectLayer {
    return GameEffectLayer.I;
  }

  static getPlayer(): DragonMonster | null {
    return SceneRoot.assets.getPlayer();
  }

  /** `out` stays as it is when there is no player. */
  static getPlayerLogicPoint(out = new Point()): Point {
    // Without an `out`, a missing player gives (0, 0); `myPlayerLogic` tells the two cases apart.
    return out.copyFrom(SceneRoot.getPlayer()?.logicPoint ?? out);
  }

  static getMonster(id: number | string): DragonMonster | null {
    return SceneRoot.assets.getMonster(id);
  }

  static getMonsterByKey(key: string): DragonMonster | null {
    return SceneRoot.assets.getObjByKey<DragonMonster>(key);
  }

  /** The keys of all server objects. */
  static getMonsterList(): string[] {
    return SceneRoot.assets.getObjByGroup(ObjTypeCons.OBJTYPE_SERVER);
  }

  static getObj<T extends SceneThing = SceneThing>(id: number | string, objType: number): T | null {
    return SceneRoot.assets.getObj<T>(id, objType);
  }

  static getObjByKey<T extends SceneThing = SceneThing>(key: string): T | null {
    return SceneRoot.assets.getObjByKey<T>(key);
  }

  static getServerKey(id: number | string): string {
    return SceneRoot.assets.getServerKey(id);
  }

  static addObj(obj: SceneThing, objType: number, atBottom = false): void {
    SceneRoot.assets.addObj(obj, objType, atBottom);
  }

  static addEventByIndex(obj: SceneThing, index: number): void {
    SceneRoot.assets.addEventByIndex(obj, index);
  }

  static removeObj(id: number | string, objType: number): void {
    // Spares the own player's actor from the pool, whereas `removeObjX` pools whatever its key
    // holds except `keep`.
    SceneRoot.assets.removeObj(id, objType);
  }

  static removeObjX(key: string, keep: object | null = null): void {
    SceneRoot.assets.removeObjX(key, keep);
  }

  static sortByJuqing(): void {
    SceneRoot.assets.sortByJuqing();
  }

  static avatarLayerView(visible: boolean): void {
    const scene = root();
    scene.mAssetsLayer.visible = visible;
    // Showing or hiding the layer by hand ends the hold, so a later `releaseAssets` shows it at
    // once.
    scene.waitForAssetLayer = false;
  }

  constructor() {
    super('GameSceneManager', 0);
    this.addChild(this.mMapLayer, this.mAssetsLayer);
  }

  abstract notifyRectChange(logicRect: Rectangle, offsetX: number, offsetY: number): void;

  override MAOXIAN_TICK(visible: boolean): void {
    // Tested before the super call, which changes `visible`; afterwards the effect layer would
    // never be told.
    if (visible === this.visible) return;
    console.log('= > [GameSceneManager] MAOXIAN_TICK ', visible);
    super.MAOXIAN_TICK(visible);
    // The effect layer is not a child of the scene, so it has to be switched along with it.
    this.mEffectTop.MAOXIAN_TICK(visible);
  }

  JUQING_TICK(visible: boolean): void {
    this.MAOXIAN_TICK(visible);
  }

  JIEAUAN_TICK(): void {
    this.MAOXIAN_TICK(false);
  }

  /** Hides the objects until the party is complete, or the next map has loaded. */
  waitAsset(): void {
    SceneRoot.avatarLayerView(false);
    // Set after the call above, which clears the flag.
    this.waitForAssetLayer = true;
    // A timer left from an earlier load would otherwise show the objects in the middle of this
    // wait.
    clock.clear(this.keyTimeWaitAsset);
    this.keyTimeWaitAsset = -1;
  }

  myPlayerLogic(out: Point): boolean {
    const player = this.mAssetsLayer.getPlayer();
    // Without a player `out` keeps its old values, so check the result before using it.
    if (player) out.copyFrom(player.logicPoint);
    else console.error('= > [GameSceneManager] myPlayerLogic is no this obj ');
    return player !== null;
  }

  getMapTiles(): Readonly<MapTiles> {
    return this.mMapLayer.getTiles();
  }

  regClick(onTap: Callback, onBegin: Callback, onEnd: Callback | null, owner: object | null): void {
    listen(this.mClickTF, Ev.TAP, onTap, owner);
    listen(this.mClickTF, Ev.TOUCH_BEGIN, onBegin, owner);
    if (onEnd) listen(this.mClickTF, Ev.TOUCH_END, onEnd, owner);
  }

  regMove(handler: Callback, owner: object | null): void {
    listen(this.mClickTF, Ev.TOUCH_MOVE, handler, owner);
  }

  removeMove(handler: Callback, owner: object | null): void {
    unlisten(this.mClickTF, Ev.TOUCH_MOVE, handler, owner);
  }

  /** After a map load. */
  protected releaseAssets(): void {
    clock.clear(this.keyTimeWaitAsset);
    // With the flag set, a load that ends at 5000 ms shows the objects by 8000 ms, even if nobody
    // calls `avatarLayerView(true)` sooner.
    if (this.waitForAssetLayer) this.keyTimeWaitAsset = clock.once(LONGEST_HOLD, SceneRoot.avatarLayerView, null, true);
    else SceneRoot.avatarLayerView(true);
  }
}
