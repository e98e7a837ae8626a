/*
 * Carries out reported steps, either as a walk over time or as a jump. The player is moved by a
 * tween and other objects by their track in monsterMove, and both ways end in onMoveDone. From
 * there an object takes the next task from its queue, a step or an attack, and comes to rest when
 * the queue is empty. The logical cell is set when a step starts, so it runs ahead of the picture.
 */
import { battleRule } from '@/config/rules/battleRule';
import type { Info_SceneTask } from '@/config/rules/Info_SceneTask';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { monsterMove } from '@/scene/move/monsterMove';
import { type Actor, centreOf, isOwn, placeAt, restsWithPlayer, speedOf } from '../actor';

const MoveType = { walk: 1, run: 2, jump: 3, push: 6 } as const;
/** In cells: a longer step is a jump, and a queued step this far away on both axes is out of date. */
const LONGEST_STEP = 2;
const STALE_DISTANCE = 5;
/** Milliseconds for a cell at speed 1. */
const CELL_TIME = 2000;

/**
 * Any type but walk is shown as running, including types not listed above.
 */
const actionOf = (moveType: number) => (moveType === MoveType.walk ? AvatarCons.ACTION_WALK : AvatarCons.ACTION_RUN);

/**
 * Between two equal cells there is no direction, so the actor keeps the one it has.
 */
function facing({ logicPoint, dir }: Actor, x: number, y: number): number {
  return logicPoint.x === x && logicPoint.y === y ? dir : MapUtil.getDirByXY(logicPoint.x, logicPoint.y, x, y);
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    UPDATE_ENEMYPOSITION: [];
  }
}

/** Moves the objects whose steps the server reports, and serves their queued actions. */
export class ObjectMoves {
  /** The type of each object's last step on this map. */
  private readonly mPreMoveTime = new Map<number, number>();

  constructor(private readonly playAttack: (actor: Actor, attack: Info_SceneTask) => void) {
    // The map is passed along as owner, because clear works only when called on it.
    GEvent.event.regist(GEvent.MAP_CHANGED, this.mPreMoveTime.clear, this.mPreMoveTime);
  }

  getObjectrMove(id: number, x: number, y: number, moveType: number): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    actor.setTo(x, y);
    // Outside automatic fights and the search for an NPC, the player's own steps are not replayed
    // from the server.
    if (isOwn(actor) && !GConst.isAutoFight && !GConst.FIND_NPC) return;
    // Rounded down, so 2.9 cells still count as a step while 3 make a jump.
    const dis = Math.floor(MapUtil.getDistance3(actor.logicPoint.x, actor.logicPoint.y, x, y));
    if (!GConst.isActivate || dis > LONGEST_STEP || moveType === MoveType.jump || moveType === MoveType.push) {
      this.jump(actor, x, y);
      return;
    }
    const { assets } = GameSceneManager;
    const move = assets.getNewActionInfo();
    move.action = actionOf(moveType);
    move.moveType = moveType;
    move.x = x;
    move.y = y;
    // Direction and distance must be worked out before logicPoint takes the new cell below;
    // afterwards both ends would be the same.
    move.dir = facing(actor, x, y);
    move.dis = dis;
    this.mPreMoveTime.set(id, moveType);
    actor.logicPoint.set(x, y);
    this.step(actor, move);
    // The record goes back to the pool here, so step may read it but must not keep it.
    assets.recyleActionInfo(move);
  }

  /** A move of the newcomer guide: it changes the picture, not the object's cell. */
  OtherObjectMove(id: number, cellX: number, cellY: number, moveType: number, time: number): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor || isOwn(actor)) return;
    actor.playAction(actionOf(moveType), facing(actor, cellX, cellY));
    Tween.removeTweens(actor);
    // Written this way round, it also stops on NaN. The action has been started by then, but the
    // picture does not move.
    if (!(time > 0)) return;
    const { x, y } = centreOf(cellX, cellY);
    Tween.get(actor).to({ x, y }, time);
    // Looked up again by id, since the object may have left during the move.
    clock.once(time, () => GameSceneManager.getMonster(id)?.playAction(AvatarCons.ACTION_IDLE));
  }

  onMoveDone(id: number): void {
    const actor = GameSceneManager.getMonster(id);
    if (!actor) return;
    actor.checkAlpha();
    if (isOwn(actor)) {
      GEvent.event.notifyEvent(GEvent.EVENT_ATTACK_DONE, null, true, 'onMoveDone');
    } else {
      actor.setExecuting(false, 'onMoveDone');
      this.checkMoveQueue(actor);
    }
    // An object that died on its way shows its death only now. checkMoveQueue returns early for
    // the dead, so no resting action comes in between.
    if (actor.isDead) actor.updateState(GConst.OBJ_STATE_DIE);
  }

  checkMoveQueue(actor: Actor): void {
    if (actor.isDead || !actor.parent) return;
    // Taken off the list before it is played: an attack that calls stopAllAction recycles the
    // list, and the task in hand must not be among it.
    const next = actor.actionLists.shift();
    if (!next) {
      this.rest(actor);
      return;
    }
    // The smaller of the two distances decides: a step 20 cells along the same row is still taken,
    // one that is 6 and 7 cells off is skipped.
    const { x, y } = actor.logicPoint;
    if (next.action === AvatarCons.ACTION_ATTACK) this.playAttack(actor, next);
    else if (Math.min(Math.abs(x - next.x), Math.abs(y - next.y)) < STALE_DISTANCE) this.step(actor, next);
    GameSceneManager.assets.recyleActionInfo(next);
  }

  stopAllAction(actor: Actor): void {
    Tween.removeTweens(actor);
    GameSceneManager.assets.recyleActionInfoArr(actor.actionLists);
    actor.setExecuting(false, 'stopAllAction');
  }

  /** After a jump the track has to go on from the new pixel, or it would pull the object back. */
  restartTrack(id: number, x: number, y: number): void {
    const tracks = monsterMove.I();
    const track = tracks.curMonsterTrack(id);
    // Range and readiness to attack are carried over, so only the position changes. An object
    // without a track gets none here.
    if (track) tracks.forView(id, x, y, track.attackrange, track.canAtk);
  }

  onUpdatePos(): void {
    const player = GameSceneManager.getPlayer();
    if (player) GEvent.event.notifyEvent(GEvent.EVENT_UPDATE_MYPOSITION, player.x, player.y);
  }

  private onUpdateMonsterPos(): void {
    GEvent.event.notifyEvent(GEvent.UPDATE_ENEMYPOSITION);
  }

  private jump(actor: Actor, x: number, y: number): void {
    this.stopAllAction(actor);
    // Needs the old cell, so it comes before placeAt; it is applied after the idle action so that
    // it holds.
    const dir = facing(actor, x, y);
    actor.playAction(AvatarCons.ACTION_IDLE);
    actor.setdir(dir);
    placeAt(actor, x, y);
    this.restartTrack(actor.id, actor.x, actor.y);
    if (isOwn(actor)) this.onUpdatePos();
  }

  private step(actor: Actor, move: Info_SceneTask): void {
    if (!GConst.isAutoFight) actor.setExecuting(true, 'doMove');
    // One that rests with the player keeps its place: no tween and no track is started for it.
    if (restsWithPlayer(actor)) return;
    Tween.removeTweens(actor);
    // During an automatic fight the running tween is ended, but no new one begins.
    if (GConst.isAutoFight) return;
    const { x, y } = centreOf(move.x, move.y);
    actor.logicPoint.set(move.x, move.y);
    if (move.action !== actor.action) actor.actionState.walk = 0;
    actor.playAction(move.action!, move.dir);
    // At speed 4 a step of 2 cells takes 2000 / 4 * 2 = 1000 ms.
    const time = (CELL_TIME / speedOf(actor)) * move.dis;
    if (isOwn(actor)) {
      Tween.get(actor, { onChange: this.onUpdatePos, owner: this })
        .to({ x, y }, time)
        .call(this.onMoveDone, this, actor.id);
      return;
    }
    const tracks = monsterMove.I();
    tracks.regMoveUpdate(this.onUpdateMonsterPos, this);
    tracks.regMoveDone(this.onMoveDone, this);
    tracks.forMove(actor.id, x, y, move.moveType, time);
  }

  private rest(actor: Actor): void {
    if (restsWithPlayer(actor)) {
      this.mPreMoveTime.delete(actor.id);
      return;
    }
    // An object without a recorded step counts as having run, so it may take up the guard stance.
    const ran = (this.mPreMoveTime.get(actor.id) ?? MoveType.run) === MoveType.run;
    const onGuard = ran && actor.atQueue() && !battleRule.I.isDragon(actor.getStyle());
    actor.playAction(onGuard ? AvatarCons.ACTION_ATTACK_IDLE : AvatarCons.ACTION_IDLE);
  }
}
