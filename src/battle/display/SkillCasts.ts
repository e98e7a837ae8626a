/*
 * Turns skill reports from the server into poses and effects on the scene's actors. `add` queues a
 * report, moving a teleport's target right away; `step` takes one report per call and hands it to
 * `addSkillAttack`, which looks up caster and target afresh and chooses between an impact alone,
 * effects alone, a pose alone or both. `showMySkill` bypasses that queue and shows the player's
 * cast at once.
 */
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import type { NoticeOf } from '@/core/net/messages';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { type Actor, centreOf, isOwn, restsWithPlayer } from '../actor';
import { Stage } from '../skills/L_Skill_Effect';
import type { Attacks } from './Attacks';
import type { ObjectMoves } from './ObjectMoves';
import { showSkill, showStage } from './SkillVisuals';

/** A longer queue is dropped: it would show what is long over. */
const MAX_WAITING = 60;
const TELEPORT_SKILL = 6;
const TELEPORT_TIME = 50;
const SELF_SKILL = 302;

type Draw = NoticeOf<1630>;

/** Draws the skills that the server reports: one a frame, the newest first. */
export class SkillCasts {
  private readonly mDrawSkillList: Draw[] = [];

  constructor(
    private readonly attacks: Attacks,
    private readonly moves: ObjectMoves,
  ) {}

  add(draw: Draw): void {
    const [caster, skillid, , , target, aimX, aimY] = draw;
    if (skillid !== TELEPORT_SKILL || this.teleport(caster, target, aimX, aimY)) this.mDrawSkillList.push(draw);
  }

  step(): void {
    // The test comes before the pop: 60 waiting reports still give one to draw, 61 are all dropped
    // and this step draws nothing.
    if (this.mDrawSkillList.length > MAX_WAITING) this.mDrawSkillList.length = 0;
    const draw = this.mDrawSkillList.pop();
    if (draw) this.addSkillAttack(...draw);
  }

  showMySkill(skillid: number, targetid: number, x: number, y: number, superLevel: number): void {
    const actor = GameSceneManager.getPlayer();
    if (!actor) return;
    this.moves.stopAllAction(actor);
    if (!GConst.isAutoFight) actor.setExecuting(true, 'showMySkill');
    const dir = MapUtil.getDirByXY(actor.logicPoint.x, actor.logicPoint.y, x, y);
    actor.setdir(dir);
    showStage({ actor, skillid, dir, target: GameSceneManager.getMonster(targetid) }, Stage.CAST, { x, y }, superLevel);
  }

  private addSkillAttack(...[casterId, skillid, x, y, targetid, aimX, aimY, superLevel]: Draw): void {
    const target = targetid ? GameSceneManager.getMonster(targetid) : null;
    // Where the target stands now wins over the reported cell: a report for 10,12 whose target has
    // reached 11,12 aims at 11,12.
    const aim = { x: target?.logicPoint.x ?? aimX, y: target?.logicPoint.y ?? aimY };
    const aimless = (aim.x === 0 && aim.y === 0) || (aim.x === x && aim.y === y);
    const dir = aimless ? AvatarCons.DIR_ERR : MapUtil.getDirByXY(x, y, aim.x, aim.y);
    const actor = GameSceneManager.getMonster(casterId);
    if (!actor) {
      // Without a caster there is nothing to cast or fly from, so the impact stage alone shows,
      // with no delay.
      showStage({ actor: null, skillid, dir, target }, Stage.IMPACT, aim, superLevel);
      return;
    }
    if (restsWithPlayer(actor)) return;
    if (isOwn(actor)) {
      showSkill({ actor, skillid, dir, target: skillid === SELF_SKILL ? actor : target }, aim, superLevel);
      return;
    }
    const player = GameSceneManager.getPlayer();
    // A report without target and with aim -1,-1 only puts the caster in the idle pose, facing as
    // the player does; with no living player it counts as an attack.
    if (!targetid && aim.x === -1 && aim.y === -1 && player && !player.isDead) {
      this.play(actor, AvatarCons.ACTION_IDLE, player.dir, false);
    } else {
      // The pose faces the way of the last entry in `actionLists`, if there is one, while the
      // effects keep `dir`.
      this.play(actor, AvatarCons.ACTION_ATTACK, actor.actionLists.at(-1)?.dir ?? dir, true);
      showSkill({ actor, skillid, dir, target }, aim, superLevel);
    }
  }

  private play(actor: Actor, action: string, dir: number, busy: boolean): void {
    actor.setExecuting(busy, 'addSkillAttack');
    this.attacks.playOnce(actor, action, dir);
  }

  /** False when the target isn't in the scene. */
  private teleport(casterId: number, targetid: number, cellX: number, cellY: number): boolean {
    const target = GameSceneManager.getMonster(targetid);
    if (!target) return false;
    const { x, y } = centreOf(cellX, cellY);
    // The logical cell changes at once and only the picture glides, so reports drawn during the
    // tween already aim at the new cell.
    target.logicPoint.set(cellX, cellY);
    this.moves.restartTrack(targetid, x, y);
    Tween.get(target).to({ x, y }, TELEPORT_TIME).call(this.moves.onMoveDone, this.moves, targetid);
    if (casterId === GConst.myId) {
      GEvent.event.notifyEvent(GEvent.EVENT_CHANGE_STATU, 1);
      GEvent.event.notifyEvent(GEvent.EVENT_ATTACK_DONE, null);
    }
    return true;
  }
}
