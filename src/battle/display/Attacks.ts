/*
 * Turns a reported attack into a sound, an effect and a figure's action. A report enters through
 * start, which draws the variant and passes it to doAttack; that halts the actor, shows the effect
 * and plays the action, whose end comes back to attackDone. Other actors then go on with their
 * queue, while the player is released only once two flags, shared by relieve and attackDone, are
 * both set.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import type { Info_SceneTask } from '@/config/rules/Info_SceneTask';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { random } from '@/engine/random';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { type Actor, isOwn } from '../actor';
import { PLAIN_WEAPON, SkillManager } from '../SkillManager';
import { L_Skill_Effect } from '../skills/L_Skill_Effect';
import type { ObjectMoves } from './ObjectMoves';
import { addSkill, showSkill } from './SkillVisuals';

const A = AvatarCons;
/**
 * These two lists and WEAPON_EFFECTS are read with the same index, so their order must match:
 * index 1 plays ACTION_ATTACK2 and sweeps with 'eff2'.
 */
const attack_action = [A.ACTION_ATTACK1, A.ACTION_ATTACK2, A.ACTION_ATTACK3];
const special_action = [A.ACTION_ATTACK_SPECIAL1, A.ACTION_ATTACK_SPECIAL2, A.ACTION_ATTACK_SPECIAL3];
/** In cells: the own character is moved to the server's cell only when it is further away than this. */
const DRIFT = 5;
const WEAPON_EFFECTS = ['eff1', 'eff2', 'eff3'] as const;
/** The attack index of an actor with only one attack. */
const NO_INDEX = -1;
/** Cells between the player and the sweep of the weapon. */
const WEAPON_REACH = 8;

function weaponLook() {
  const looks = LocalConfig.goods_att2;
  // Even the plain weapon may have no row, so callers have to cope with undefined.
  return looks[GameService.myDetail.myDetail.dc_style] ?? looks[PLAIN_WEAPON];
}

/**
 * The first case that fits wins, so a critical hit outranks the special attacks. An index of -1
 * finds nothing in the lists and ends at the general action.
 */
function chooseAction(actor: Actor, { skillid, is_crit }: Info_SceneTask, index: number): string {
  const own = isOwn(actor);
  if (!actor.atQueue() && !(own && skillid === 0)) return A.ACTION_ATTACK;
  if (is_crit) return A.ACTION_VIOLENT;
  if ((own || actor.is_suicong()) && actor.getAttack()) return special_action[index] ?? A.ACTION_ATTACK_SPECIAL;
  return attack_action[index] ?? A.ACTION_ATTACK;
}

/** Plays plain attacks, and finishes the player's when both its report and the end of its action have come. */
export class Attacks {
  /**
   * Both flags concern the player alone and are cleared together; whichever event comes second
   * finishes the attack.
   */
  private mIsGetData = false;
  private mIsPlayActionDone = false;

  constructor(private readonly moves: ObjectMoves) {}

  start(actor: Actor, attack: Info_SceneTask): void {
    const own = isOwn(actor);
    const index = battleRule.I.human(actor) ? Math.floor(random() * attack_action.length) : NO_INDEX;
    if (own) {
      // This very report counts as the answer, so only the end of the action is still awaited.
      this.mIsGetData = true;
      const look = weaponLook();
      use('GameSoundManager').I.playSND(look ? `attack_${look.music}` : 'hit');
    }
    // Before the sweep, which reads the direction that the actor has by then.
    this.doAttack(actor, attack, index);
    if (own && attack.skillid >= 0 && !GConst.IS_HIDEN_SKILL && !actor.getAttack()) this.sweep(actor, attack, index);
  }

  doAttack(actor: Actor, attack: Info_SceneTask, index = NO_INDEX): void {
    const { skillid, dir, x, y } = attack;
    // Ends a running step and empties the queue first, so that no old movement carries on beneath
    // the attack.
    this.moves.stopAllAction(actor);
    if (isOwn(actor)) takeCell(actor, x, y);
    showSkill({ actor, skillid, dir, target: targetOf(attack) }, attack, attack.superLevel);
    // The effect is shown in any case; only the action needs a loaded figure.
    if (actor.isAsset()) this.playOnce(actor, chooseAction(actor, attack, index), dir);
  }

  playOnce(actor: Actor, action: string, dir: number): void {
    actor.playAction(action, dir, true, this.attackDone, this, 0, 1, actor);
  }

  /** The server has answered the player's attack. */
  relieve(): void {
    this.mIsGetData = true;
    this.delayAttackDone();
  }

  private attackDone(actor: Actor): void {
    // A dead player takes the other branch, so the guard stance cannot replace its death.
    if (isOwn(actor) && !actor.isDead) {
      this.mIsPlayActionDone = true;
      this.delayAttackDone();
    } else {
      actor.setExecuting(false, 'attackDone');
      this.moves.checkMoveQueue(actor);
    }
  }

  private delayAttackDone(): void {
    const player = GameSceneManager.getPlayer();
    if (!player || !this.mIsGetData || !this.mIsPlayActionDone) return;
    // Cleared before the event goes out: a listener that starts the next attack at once would
    // otherwise have its new flags wiped.
    this.mIsGetData = this.mIsPlayActionDone = false;
    player.setExecuting(false, 'delayAttackDone');
    player.playAction(A.ACTION_ATTACK_IDLE);
    GEvent.event.notifyEvent(GEvent.EVENT_ATTACK_DONE);
  }

  /** The effect of the player's weapon. */
  private sweep(actor: Actor, attack: Info_SceneTask, index: number): void {
    const { skillid, dir, x, y } = attack;
    const entry = SkillManager.getInstance().getEffSkill(skillid);
    if (!entry) return;
    const column = attack.is_crit ? 'eff4' : WEAPON_EFFECTS[index];
    const effect = new L_Skill_Effect();
    // A missing column or a value of 0 falls back to the skill's own effect.
    effect.r = (column && toInt(weaponLook()?.[column])) || entry.r;
    effect.n = entry.n ?? 0;
    // The sweep lies in front of the figure: from cell 50 it is placed at 42 facing left and at 58
    // facing right.
    const side = A.dirToFace(actor.dir) === A.FACE_L ? -1 : 1;
    addSkill({ actor, skillid, dir, target: targetOf(attack) }, effect, { x: x + side * WEAPON_REACH, y });
  }
}

const targetOf = ({ targetid }: Info_SceneTask) => (targetid > 0 ? GameSceneManager.getMonster(targetid) : null);

/** Takes over the server's cell for the own character, which may have walked on while it asked for the fight. */
function takeCell(own: Actor, x: number, y: number): void {
  // Exactly 5 is still tolerated: only the cell is changed and the picture stays where it is.
  if (MapUtil.getDistance(own.logicPoint, { x, y }) > DRIFT) GEvent.event.notifyEvent(GEvent.EVENT_FORCEPOS, x, y);
  else own.logicPoint.set(x, y);
}
