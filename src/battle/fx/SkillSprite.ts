import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { Tween } from '@/engine/Tween';
import { PoolManager } from '@/res/pools/PoolManager';
import { SceneObject } from '@/scene/objects/SceneObject';
import type { Info_SceneBase } from '@/scene/records/Info_SceneBase';

/** Longer flights, in cells, are not shown. */
const LONGEST_FLIGHT = 20;

/** What the parts of a cast and the placed effects share: an owner, a target point, and a straight flight to it. */
export abstract class SkillSprite extends SceneObject {
  /** The target point lies this far above the target's feet. */
  protected readonly gap = 90;
  protected mSkillid = 0;
  protected _attacker: SceneObject | null = null;
  protected _target: SceneObject | null = null;
  protected _tx = 0;
  protected _ty = 0;
  protected mSceneId = 0;
  /** Started by `showSkill`, rather than used as a plain animation. */
  protected isCast = false;
  private isRecycling = false;

  constructor() {
    super();
    this.eventMode = 'none';
  }

  override setInfo(record: Info_SceneBase): void {
    this.storePlayDone(null, null, null);
    super.setInfo(record);
  }

  override onEnterFrame(): void {
    // End a cast that was taken off the display list: its frames would never reach their end.
    if (this.isCast && !this.parent) this.poolRecycle();
    else super.onEnterFrame();
  }

  readyrecycle(): void {
    this.poolRecycle();
  }

  poolRecycle(): void {
    if (!this.isRecycling) PoolManager.getInstance().recycle(this);
  }

  override recycle(): void {
    // Set before `super.recycle`, whose done callback may end this object once more.
    this.isRecycling = true;
    Tween.removeTweens(this);
    super.recycle();
    this._tx = this._ty = this.mSceneId = 0;
    this._attacker = this._target = null;
    this.mLogicPoint.set(0, 0);
    this.eventMode = 'none';
    this.isCast = this.isRecycling = false;
  }

  protected get isSceneChanged(): boolean {
    return this.mSceneId !== GameService.scene.sceneID;
  }

  protected aim(owner: SceneObject | null, id: number, x: number, y: number, target: SceneObject | null): void {
    this.isCast = true;
    this.mSkillid = id;
    this.rotation = 0;
    this.mLogicPoint.set(x, y);
    this._attacker = owner;
    this._target = target;
    this._tx = x;
    this._ty = y - this.gap;
    this.mSceneId = GameService.scene.sceneID;
  }

  /** Flies to the target point and ends there. */
  protected fly(time: number): void {
    const cells = MapUtil.getDistance(MapUtil.toLogic(this), MapUtil.toLogicByXY(this._tx, this._ty));
    if (cells > LONGEST_FLIGHT || this.isSceneChanged) this.readyrecycle();
    else Tween.get(this).to({ x: this._tx, y: this._ty }, time).call(this.readyrecycle, this);
  }
}
