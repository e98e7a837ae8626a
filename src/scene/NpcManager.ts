/*
 * Keeps one record for each NPC row of a map and holds a pooled actor for it while its cell is
 * inside the view. A map change rebuilds the records and checks them against the last known view;
 * each view change runs the same check again. NPC_OPEN events lead to the other half, where the
 * NPC's table row and the player's current task decide between the task talk, a module and the NPC
 * page.
 */
import { Rectangle } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_npc } from '@/config/tables/L_npc';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader, openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from './GameSceneManager';
import { VtyAstar } from './map/VtyAstar';
import type { SceneNpc } from './objects/SceneNpc';
import { Info_Scene_Npc } from './records/Info_Scene_Npc';

/** How an NPC answers a tap. */
const Offer = { talk: 1, module: 2, kinds: [3, 4] } as const;
/** The task type that is done by tapping its NPC. */
const VISIT_TASK = 50;
const NPC_PAGE = 100;

/** Places the NPCs of the current map while they are in view, and opens what they offer. */
export class NpcManager {
  sceneNpcs: Info_Scene_Npc[] = [];
  /** The NPC opened last; 0 for none. */
  mClickTargetNpcId = 0;
  private readonly mLogicRect = new Rectangle();

  constructor() {
    GEvent.event.regist(GEvent.NPC_OPEN, this.npcOpen, this);
  }

  /**
   * Until the first onRectChange the stored view has no size and contains nothing, so no actor is
   * placed yet.
   */
  initChangeScene(): void {
    this.setLists(LocalConfig.mTask.getNpcList(GameService.scene.sceneID) ?? []);
    this.mgrNpc(this.mLogicRect);
  }

  setLists(rows: readonly L_npc[]): void {
    this.sceneNpcs = rows.map(recordOf);
    for (const { x, y } of this.sceneNpcs) VtyAstar.setDynamicBlock(x, y, true);
  }

  onRectChange(logicRect: Rectangle): void {
    this.mgrNpc(this.mLogicRect.copyFrom(logicRect));
  }

  reset(): void {
    this.sceneNpcs = [];
  }

  npcOpen(npcId: number): void {
    this.mClickTargetNpcId = npcId;
    const row = LocalConfig.mTask.getNpcById(npcId);
    if (!row) return;
    const page = { npc: npcId, type: NPC_PAGE };
    const taskId = GameService.treasure.taskInfo?.task_id;
    // Whole entries are compared: "12|30" matches task 12 but not task 1. After a match row.type
    // is not looked at, even if openTask declines and the plain page opens.
    if (row.action1 && String(row.action1).split('|').includes(String(taskId))) {
      if (!this.openTask(npcId, Number(taskId))) openTarget('npc', page);
    } else if (row.type === Offer.talk) openTarget('npc', page);
    else if (row.type === Offer.module) {
      // A missing parameter turns into NaN, fails the comparison and is sent as undefined, while
      // "0" passes unchanged.
      openTarget(row.viewtIitle, Number(row.viewParam) >= 0 ? row.viewParam : undefined);
    } else if (Offer.kinds.some((kind) => kind === row.type)) openTarget('npc', { ...page, leixing: row.type });
  }

  /** Answers whether the NPC has something to say about the task. */
  private openTask(npcId: number, taskId: number): boolean {
    const visit = Number(LocalConfig.mTask.getTask(taskId)?.type) === VISIT_TASK;
    // A visit task gets its talk regardless of TASK_STATE; other tasks need it to be set.
    if (!visit && !use('ZhuxianPanel').TASK_STATE) return false;
    if (visit) GameService.scene.clickNpc(npcId);
    const windows = moduleLoader();
    windows.closeAllWindow();
    windows.shownpcTalk(npcId, taskId);
    return true;
  }

  private mgrNpc(view: Rectangle): void {
    for (const record of this.sceneNpcs) {
      // The right and bottom edges are outside: a view from 10 with width 5 holds 10 up to, but
      // not including, 15.
      if (view.contains(record.x, record.y)) {
        if (!GameSceneManager.getObj(record.id, ObjTypeCons.OBJTYPE_NPC)) place(record);
        if (this.mClickTargetNpcId === record.id) this.mClickTargetNpcId = 0;
      } else if (record.npc) {
        // A set record.npc marks an actor placed from this record, so records that were never in
        // view cost no removal.
        GameSceneManager.removeObj(record.id, ObjTypeCons.OBJTYPE_NPC);
        record.npc = null;
      }
    }
  }
}

function recordOf({ id, map, name, pos_x, pos_y, py_x, py_y, py_title, avatarid, png }: L_npc): Info_Scene_Npc {
  const looks = { Name: name, clothtid: avatarid, titleResID: Number(png) || 0, py_x, py_y, py_title };
  return Object.assign(new Info_Scene_Npc(), { id, sceneID: map, x: pos_x, y: pos_y }, looks);
}

function place(record: Info_Scene_Npc): void {
  const actor = PoolManager.getInstance().create<SceneNpc>(PoolManager.CSceneNpc)!;
  actor.setInfo(record);
  GameSceneManager.addObj(actor, ObjTypeCons.OBJTYPE_NPC);
  record.npc = actor;
}
