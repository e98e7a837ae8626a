import type { PointData } from 'pixi.js';
import { Info_SceneTask } from '@/config/rules/Info_SceneTask';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { DepthOrder } from './layers/DepthOrder';
import type { SceneThing } from './layers/ObjectLayers';
import type { DragonMonster } from './objects/DragonMonster';
import type { SceneMonster } from './objects/SceneMonster';
import type { Info_SceneMonster } from './records/Info_SceneMonster';

export type { SceneThing };

/** A ground drop; `data` is the key of its cell. */
export interface SceneDrop extends SceneThing {
  data?: unknown;
}

/** Cells from which nothing counts as near. */
const FAR = 99;
const NOWHERE = { x: 0, y: 0 };
/** Pixels above the ground from which drops fall. */
const PLAIN_LIFT = 80;
const EVENT_LIFT = 140;
const SPARE_ACTIONS = { most: 20, kept: 10 };

const cellKey = (x: number, y: number): string => `${x}_${y}`;
const distance = (a: PointData, b: PointData): number => Math.hypot(a.x - b.x, a.y - b.y);

/** The scene's object layer, with the questions that battle, movement and HUD ask about what is in it. */
export class SceneAssets extends DepthOrder {
  /** Ids of the plain drops by cell. */
  private dropIds: Record<string, number> = {};
  private readonly vecInfo_SceneTask: Info_SceneTask[] = [];
  private mBo_showHitRect = false;

  override reset(): void {
    super.reset();
    this.dropIds = {};
  }

  /** The first object of that row of the monster table. */
  getMonsterBiaoge(baseid: number): DragonMonster | null {
    const found = [...this.mDic.values()].find((obj) => Number(obj.getInfo?.()?.baseid) === Number(baseid));
    return (found as DragonMonster | undefined) ?? null;
  }

  /** The topmost actor of that look that is, or belongs to, a player. */
  getAvatarByInfoClotht(clothtid: number | string): DragonMonster | null {
    const look = Number.parseInt(String(clothtid), 10);
    const found = (this.mAvatarLayer.children as SceneThing[]).findLast((actor) => {
      const record = actor.getInfo?.();
      return record?.clothtid === look && (record.owner_id > 0 || (actor as SceneMonster).misMy);
    });
    return (found as DragonMonster | undefined) ?? null;
  }

  showAroundPlayerList(): SceneMonster[] {
    return this.livingUnits().filter((unit) => unit.typeHuman());
  }

  showAroundMonList(): SceneMonster[] {
    return this.livingUnits().filter((unit) => unit.typeMonster() && !unit.atQueue());
  }

  /** The own party's pets and summons. */
  showAroundPet(): DragonMonster[] {
    const Skeletal = use('DragonMonster');
    return this.livingUnits()
      .filter((unit) => unit instanceof Skeletal)
      .filter((unit) => unit.typeMonster() && unit.atQueue());
  }

  /** Whether the server id is that of a living pet or summon of the own party. */
  isAattleList(id: number | string): boolean {
    return this.showAroundPet().some((pet) => pet.id === Number(id));
  }

  getPointDisMonster(cell: PointData, reach: number): SceneThing[] {
    return this.living().filter(({ logicPoint }) => logicPoint && Math.trunc(distance(logicPoint, cell)) <= reach);
  }

  /** The living object nearest to the own player. */
  getMinDisMonster(excludeId = 0, entnyId = 0): SceneThing | null {
    const entityOf = (obj: SceneThing) => (obj.getInfo?.() as Info_SceneMonster | null | undefined)?.entnyId;
    return this.nearest(
      this.living().filter((obj) => obj.id !== excludeId && (entnyId <= 0 || entityOf(obj) === entnyId)),
    );
  }

  /** What a tap on that scene pixel means. */
  getClickObj(x: number, y: number): SceneThing | null {
    const player = this.getPlayer();
    const Unit = use('SceneMonster');
    const found = (this.mAvatarLayer.children as SceneThing[]).findLast((obj) => {
      if (obj === player || !obj.checkHit?.(x, y)) return false;
      return !(obj instanceof Unit) || !(obj.isDead || (GConst.HIDE_OTHER_PLAYER && isOtherPlayers(obj)));
    });
    return found ?? null;
  }

  showHitRect(on: boolean): void {
    if (on === this.mBo_showHitRect) return;
    this.mBo_showHitRect = on;
    for (const obj of this.mAvatarLayer.children as SceneThing[]) {
      if (on) obj.drawHitRect?.();
      else obj.clearHitRect?.();
    }
  }

  getNewActionInfo(): Info_SceneTask {
    return this.vecInfo_SceneTask.pop() ?? new Info_SceneTask();
  }

  recyleActionInfo(record: Info_SceneTask): void {
    const spares = this.vecInfo_SceneTask;
    record.reset();
    if (!spares.includes(record)) spares.push(record);
    if (spares.length > SPARE_ACTIONS.most) spares.length = SPARE_ACTIONS.kept;
  }

  /** Empties the list. */
  recyleActionInfoArr(records: Info_SceneTask[]): void {
    while (records.length > 0) this.recyleActionInfo(records.pop()!);
  }

  addDropItem(item: SceneDrop | null, id: number, x: number, y: number, _type: number, lift = false): void {
    this.addDrop(item, ObjTypeCons.OBJTYPE_DROPITEM, id, cellKey(x, y), lift ? PLAIN_LIFT : 0);
    if (item) this.dropIds[cellKey(x, y)] = id;
  }

  addDropItemFake(item: SceneDrop | null, id: number, x: number, y: number, lift = false): void {
    this.addDrop(item, ObjTypeCons.OBJTYPE_DROPITEM_FAKE, id, cellKey(x, y), lift ? EVENT_LIFT : 0);
  }

  addDropItemEvent(item: SceneDrop | null, id: number, x: number, y: number, lift = false): void {
    this.addDrop(item, ObjTypeCons.OBJTYPE_DROPITEMEVENT, id, cellKey(x, y), lift ? EVENT_LIFT : 0);
  }

  /** Asks for the plain drop on a cell, the player's own by default. Answers its id, 0 when there is none. */
  pickUnderFeet(x = 0, y = 0): number {
    const cell = x === 0 && y === 0 ? this.playerCell : { x, y };
    const id = this.dropIds[cellKey(cell.x, cell.y)] ?? 0;
    if (id <= 0) return 0;
    GameService.scene.reqPickItem(id, cell.x, cell.y);
    return id;
  }

  getDropIds(): Readonly<Record<string, number>> {
    return this.dropIds;
  }

  /** The cell of the nearest plain drop. */
  getItemPoint(): PointData | null {
    const drops = this.getObjByGroup(ObjTypeCons.OBJTYPE_DROPITEM).map((key) => this.mDic.get(key)!);
    return this.nearest(drops)?.logicPoint ?? null;
  }

  isBelongAutoPick(): boolean {
    return true;
  }

  private get playerCell(): PointData {
    return this.getPlayer()?.logicPoint ?? NOWHERE;
  }

  /** All but the own player and the dead. */
  private living(): SceneThing[] {
    const player = this.getPlayer();
    return [...this.mDic.values()].filter((obj) => obj !== player && !obj.isDead);
  }

  private livingUnits(): SceneMonster[] {
    const Unit = use('SceneMonster');
    return this.living().filter((obj): obj is SceneMonster => obj instanceof Unit && obj.isAsset());
  }

  /** The first that touches the player, else the nearest. */
  private nearest(candidates: readonly SceneThing[]): SceneThing | null {
    const from = this.playerCell;
    let best: SceneThing | null = null;
    let least = FAR;
    for (const obj of candidates) {
      const cells = obj.logicPoint ? distance(obj.logicPoint, from) : FAR;
      if (cells >= least) continue;
      best = obj;
      least = cells;
      if (least <= 1) break;
    }
    return best;
  }

  private addDrop(item: SceneDrop | null, kind: number, id: number, cell: string, lift: number): void {
    if (!item) return;
    item.id = id;
    item.data = cell;
    this.addObj(item, kind);
    item.y -= lift;
  }
}

/** Another player, or the pet of one. */
function isOtherPlayers(unit: SceneMonster): boolean {
  return unit.typeHuman() || (unit.typeMonster() && Number(unit.getInfo()?.owner_id) > 0 && !unit.atQueue());
}
