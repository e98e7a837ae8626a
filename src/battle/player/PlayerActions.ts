/*
 * Turns the own character's clicks, casts and text links into steps and server requests. execute()
 * takes an attack straight to a timer and puts anything else into the character's actionLists,
 * from which doAction() takes one action at a time. Beside that queue stands mTaskVo, the lasting
 * attack on a locked target, which attackDone() and afterStep() take up again while it holds.
 * clearAction() drops the timer, the standing task and the queue together.
 */
import { Point, type PointData } from 'pixi.js';
import { Info_SceneTask } from '@/config/rules/Info_SceneTask';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { DragonEvent } from '@/scene/objects/DragonEvent';
import type { Actor } from '../actor';
import type { PlayerMovement } from './PlayerMovement';
import type { TargetLock } from './TargetLock';

/**
 * Derived from the parameters of execute(), so that the events below can't drift away from the
 * method that takes them.
 */
type TextLink = Parameters<PlayerActions['execute']>;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    ATTACK_MAGIC: TextLink;
    AUTOFIGHT_START: [];
    TASK_ATTACK: TextLink;
    TEXTLINK_DUNGEONS_EVENT: TextLink;
    TEXTLINK_TRACE_ATTACK: TextLink;
    TEXTLINK_TRACE_AUTO_KILLMONSTER: TextLink;
    TEXTLINK_TRACE_NPC: TextLink;
    TEXTLINK_TRACE_SCENE: TextLink;
    xstask_track_link_event: TextLink;
  }
}

/** The attack mode in which the locked target is attacked until it is dead. */
export const ATTACK_TYPE_ALWAYS = 1;
/** In cells. */
export const ATTACK_REACH = 6;
/**
 * In cells, and exclusive: an event 5 cells away is out of reach, while a target at exactly
 * ATTACK_REACH can still be attacked.
 */
const EVENT_REACH = 5;
const RETRY_DELAY = 15;
/** On this scene, task links don't end a fight. */
const ARENA_SCENE = 3000;
const RUN = 2;

const STEPS: readonly (string | null)[] = [AvatarCons.ACTION_WALK, AvatarCons.ACTION_RUN, AvatarCons.ACTION_WALK2];

/** The own character's attacks, casts and clicks: the standing task and the queue of actions. */
export class PlayerActions {
  /** The attack that goes on until its target is gone. */
  private readonly mTaskVo = new Info_SceneTask();
  /**
   * The one pending attack, whether new or a retry; clearing it calls off both.
   */
  private attackTimer = 0;

  constructor(
    private readonly target: TargetLock,
    private readonly movement: PlayerMovement,
  ) {}

  /** Takes a text link or a cast; the kind is the name of its event. */
  // biome-ignore format: one list
  execute(kind: string, _ignored?: unknown, x = 0, y = 0, targetid = 0, statu = 0, skillid = 0, _unused?: unknown, changgui_type = 0, changgui_type2 = 0): void {
    const attacks = kind === GEvent.TEXTLINK_TRACE_ATTACK;
    if (GConst.isAutoFight && !attacks && GameService.scene.mySceneInfo?.sceneid !== ARENA_SCENE) {
      console.log('检查任务中撤退');
      GameService.battle.stopAutoFight();
    }
    const player = GameSceneManager.getPlayer();
    if (!player) return;
    // Cells are whole numbers: 12.7 becomes 12, and -1 stays -1, which delaySendAttack() needs to
    // recognise "straight ahead".
    const cell = { x: Math.trunc(x), y: Math.trunc(y) };
    if (attacks) {
      this.sendAttack(cell);
      return;
    }
    const fields = { action: kind, ...cell, targetid: Math.trunc(targetid), statu, skillid, changgui_type, changgui_type2 };
    this.replaceQueue(player, [fields]);
    // A cast made while the character is still executing something stays queued for a later
    // doAction(); every other kind starts at once.
    if (kind !== GEvent.ATTACK_MAGIC || !player.getExecuting()) this.doAction();
  }

  /** Carries out the first queued action. */
  doAction(): void {
    const player = GameSceneManager.getPlayer();
    // A dead or petrified character, or one in a portal, takes nothing from the queue, so its
    // actions stay there.
    const task = player && this.canExtAction(player) && player.actionLists.shift();
    if (!task) return;
    const { battle, scene } = GameService;
    if (STEPS.includes(task.action)) this.movement.delayDoMove(task);
    else if (task.action === GEvent.TEXTLINK_TRACE_ATTACK) this.sendAttack(task);
    else if (task.action === GEvent.TASK_ATTACK) battle.reqTaskHit();
    else if (task.action === GEvent.ATTACK_MAGIC) this.delaySkillAttack(player, task);
    else if (task.action === GEvent.TEXTLINK_TRACE_AUTO_KILLMONSTER) battle.startAutoFight();
    else if (task.action === GEvent.TEXTLINK_TRACE_NPC) scene.clickNpc(task.targetid);
    else if (task.action === GEvent.TEXTLINK_DUNGEONS_EVENT) this.sendClickDungeonsEvent(player, task);
    // The task goes back for reuse as soon as its branch returns, so a branch that works later
    // must copy what it needs, as sendAttack() does with the cell.
    GameSceneManager.assets.recyleActionInfo(task);
  }

  /** Locks a monster and attacks it until it is dead. */
  thisObjectById(id: number): void {
    const monster = GameSceneManager.getMonster(id);
    if (!monster || monster.isDead) return;
    this.target.lockObj(id);
    const { x, y } = monster.logicPoint;
    const action = GEvent.TEXTLINK_TRACE_ATTACK;
    const sceneid = GameService.scene.mapID;
    Object.assign(this.mTaskVo, { action, x, y, target: monster, targetid: id, statu: ATTACK_TYPE_ALWAYS, sceneid });
    GConst.mSelectTargetID = id;
    // While another action is going on the task only stands, and afterStep() picks it up.
    if (!GConst.isActioning) this.executeByTask();
  }

  /**
   * Chains the attacks of a standing task: each one that ends sets off the next at the cell where
   * the monster is by then. In auto-fight this chain stays out of the way.
   */
  attackDone(): void {
    GameSceneManager.getPlayer()?.setExecuting(false, 'attackDone');
    const monster = this.keepsAttacking() && this.target.getLockObj();
    if (monster && !monster.isDead && !GConst.isAutoFight) this.sendAttack(monster.logicPoint);
  }

  /** Goes on after a step that the joystick doesn't continue. */
  afterStep(): void {
    if (this.keepsAttacking()) {
      // Locks the same target anew, which brings the task's cell up to date before the next
      // attack.
      if (this.target.getLockObj()) this.thisObjectById(this.target.lockID);
      else this.clearAction('onActionDone3');
    } else if (this.mTaskVo.has) {
      this.executeByTask();
    } else if (GameSceneManager.getPlayer()?.actionLists.length) {
      this.doAction();
    } else if (!GConst.isAutoFight) {
      QueueMgr.ins.stopForceTheOppositeDirection();
    }
  }

  /** Runs to a cell along a path, two cells a step. */
  runTo(goal: PointData): void {
    const player = GameSceneManager.getPlayer();
    if (!player || GConst.isAutoFight) return;
    // Must come before the queue is filled: it empties the queue, and a standing task left over
    // would be taken up by afterStep() ahead of the remaining steps.
    this.clearAction('runTo');
    const path = VtyAstar.getPath(player.logicPoint, goal);
    // Takes every second cell and the last one: of a path of five cells, those with the indices 1,
    // 3 and 4. An empty path gives no steps, and doAction() then finds nothing to do.
    const stops = path.filter((_, i) => i % 2 === 1 || i === path.length - 1);
    this.replaceQueue(
      player,
      stops.map(({ x, y }) => ({ action: AvatarCons.ACTION_RUN, moveType: RUN, x, y })),
    );
    this.doAction();
  }

  /** Ends a run along a path where the character is. */
  endRun(): void {
    // The step under way has already left the queue, so this looks at the one after it. On the
    // last step of a run nothing is queued, and the step is finished normally.
    const next = GameSceneManager.getPlayer()?.actionLists[0];
    if (!next || !STEPS.includes(next.action)) return;
    this.clearAction('endRun');
    this.movement.stopMoveNow();
  }

  /** The standing task follows its target. */
  onObjectMoved(id: number, x: number, y: number): void {
    if (this.mTaskVo.has && this.mTaskVo.targetid === id) Object.assign(this.mTaskVo, { x, y });
  }

  /** The standing task ends with its target. */
  onObjectDied(id: number): void {
    if (this.mTaskVo.has && this.mTaskVo.targetid === id) this.clearAction('unlock');
  }

  clearAction(reason: string): void {
    if (GConst.DEBUG_KPT) console.log('= > [_ActionCollecter] clearAction ', reason);
    clock.clear(this.attackTimer);
    this.mTaskVo.reset();
    const player = GameSceneManager.getPlayer();
    if (player) GameSceneManager.assets.recyleActionInfoArr(player.actionLists);
  }

  private keepsAttacking(): boolean {
    // Both are needed: a lock alone doesn't attack, and a standing task without a lock is handled
    // by afterStep() as an ordinary one.
    return this.target.lockID > 0 && this.mTaskVo.statu === ATTACK_TYPE_ALWAYS;
  }

  private canExtAction(player: Actor): boolean {
    return !player.isDead && !player.isMabi && !GConst.isPortal;
  }

  /**
   * Whatever was waiting is given back and lost, so the latest order wins. The new entries come
   * from assets, and doAction() returns them there.
   */
  private replaceQueue(player: Actor, tasks: readonly Partial<Info_SceneTask>[]): void {
    const { assets } = GameSceneManager;
    assets.recyleActionInfoArr(player.actionLists);
    for (const fields of tasks) player.actionLists.push(Object.assign(assets.getNewActionInfo(), fields));
  }

  private executeByTask(): void {
    const { action, x, y, targetid, statu, skillid } = this.mTaskVo;
    if (action) this.execute(action, 0, x, y, targetid, statu, skillid);
  }

  /** Attacks on the next frame: a figure that isn't loaded yet ends its attack in the call, an endless loop. */
  private sendAttack({ x, y }: PointData): void {
    clock.clear(this.attackTimer);
    // The new Point keeps the cell as it is now; the object passed in may be a recycled task or a
    // monster's moving logicPoint by the time the timer fires.
    this.attackTimer = clock.once(0, this.delaySendAttack, this, new Point(x, y));
  }

  /** The cell (-1, -1) means straight ahead. */
  private delaySendAttack(cell: PointData): void {
    const player = GameSceneManager.getPlayer();
    if (!player || player.isDead) return;
    const { battle } = GameService;
    if (!battle.checkAttack()) {
      // Tries again with the same cell until the battle allows an attack, the character is gone or
      // dead, or the timer is cleared.
      this.attackTimer = clock.once(RETRY_DELAY, this.delaySendAttack, this, cell);
      return;
    }
    // Unlike a refused attack, one that meets a character still executing is dropped without a
    // retry.
    if (player.getExecuting()) return;
    player.preIsAttack = true;
    const from = player.logicPoint;
    const ahead = cell.x === -1 && cell.y === -1;
    const dir = ahead ? player.dir : MapUtil.getDirByPoint(from, cell);
    // Straight ahead counts as distance 0 and so passes the check of the reach; a cell 7 away
    // sends nothing.
    const distance = ahead ? 0 : MapUtil.getDistance(from, cell);
    if (distance <= ATTACK_REACH) battle.sendAttack(dir, from.x, from.y, distance, this.target.lockID);
  }

  private delaySkillAttack(player: Actor, task: Info_SceneTask): void {
    const monster = task.targetid > 0 ? GameSceneManager.getMonster(task.targetid) : null;
    // A targetid of 0 is a cast without a monster and goes on. If a monster was named but is gone
    // or dead, the cast is skipped: auto-fight is told to start again, otherwise the next queued
    // action gets its turn.
    if (task.targetid > 0 && (!monster || monster.isDead)) {
      if (GConst.isAutoFight) GEvent.event.notifyEvent(GEvent.AUTOFIGHT_START);
      else this.doAction();
      return;
    }
    // Aims at where the monster is now, not at the cell in the task, which may be old after
    // waiting in the queue.
    const aim = monster?.logicPoint ?? task;
    const { x, y } = player.logicPoint;
    player.preIsAttack = true;
    GameService.battle.sendSkillAttack(task.skillid, x, y, task.targetid, aim.x, aim.y);
  }

  /** Opens an event as walking up to it would. */
  private sendClickDungeonsEvent(player: Actor, task: Info_SceneTask): void {
    if (MapUtil.getDistance(player.logicPoint, task) >= EVENT_REACH) return;
    const figure = GameSceneManager.getObj(task.targetid, ObjTypeCons.OBJTYPE_EVENT);
    if (!(figure instanceof DragonEvent)) return;
    const { x: targetx, y: targety, targetid, changgui_type, changgui_type2 } = task;
    const { eventType, sj_type, arg1, arg2, arg3 } = figure;
    // biome-ignore format: one list
    const trigger = { type: 4 as const, targetx, targety, targetid, changgui_type, changgui_type2, eventType, sj_type, arg1, arg2, arg3 };
    GEvent.event.notifyEvent(GEvent.TRIGGER_DUNGEONS_EVENT, trigger);
  }
}
