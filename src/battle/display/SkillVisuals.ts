import { Point, type PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { type Actor, centreOf, isOwn } from '../actor';
import type { SceneSkill } from '../fx/SceneSkill';
import { SkillManager } from '../SkillManager';
import { type L_Skill_Effect, Stage } from '../skills/L_Skill_Effect';

/** Values of an effect's `iar`. */
const Attach = { bottom: -1, actor: 1, effectLayer: [2, 4] as readonly number[] };
/** The only profession whose casts show on the own character, and the skill that shows for all. */
const CASTING_JOB = 1;
const ALWAYS_CAST_SKILL = 9991;
/** A cast effect that aims at its caster. */
const SELF_EFFECT = 33000;

/** One use of a skill. */
export interface SkillUse {
  /** Null when the caster is out of view. */
  actor: Actor | null;
  skillid: number;
  dir: number;
  target: Actor | null;
}

const beyond = new Point();

/** Shows all stages of a skill's row towards a cell. */
export function showSkill(use: SkillUse & { actor: Actor }, cell: PointData, superLevel: number): void {
  const skill = SkillManager.getInstance().getSkill(use.skillid);
  if (!skill) return;
  if (use.dir > AvatarCons.DIR_LT) use.dir = AvatarCons.DIR_T;
  else if (use.dir < 0) use.dir = AvatarCons.DIR_LT;
  const cast = skill.getRes(superLevel, Stage.CAST);
  const flight = skill.getRes(superLevel, Stage.FLIGHT);
  const impact = skill.getRes(superLevel, Stage.IMPACT);
  const second = skill.getRes(superLevel, Stage.AHEAD);
  const cells = MapUtil.getDistance(use.actor.logicPoint, cell);
  const flightTime = flight.isEmpty() ? 0 : (cells > 1 ? cells - 1 : cells) * skill.gtime;

  const { job } = GameService.myDetail.myDetail;
  if (!isOwn(use.actor) || Number(job) === CASTING_JOB || use.skillid === ALWAYS_CAST_SKILL) {
    addSkill(use, cast, cell, cast.d);
    addSkill(use, second, MapUtil.getPos(cell, use.dir, second.dis, beyond), second.d);
  }
  addSkill(use, flight, cell, cast.d + flight.d, flightTime);
  addSkill(use, impact, cell, cast.d + flight.d + impact.d + flightTime);
}

/** Shows one stage of a skill's row at once. */
export function showStage(use: SkillUse, stage: number, cell: PointData, superLevel: number): void {
  const skill = SkillManager.getInstance().getSkill(use.skillid);
  if (skill) addSkill(use, skill.getRes(superLevel, stage), cell);
}

/** Puts one effect where its row wants it, and starts it from the caster towards a cell. */
export function addSkill(use: SkillUse, effect: L_Skill_Effect, cell: PointData, delay = 0, flightTime = 0): void {
  if (GConst.isBackgroundMode || !GConst.isActivate || effect.isEmpty()) return;
  const { actor, skillid, dir } = use;
  let { target } = use;
  const { x, y } = centreOf(cell.x, cell.y);
  const { assets } = GameSceneManager;
  const visual = PoolManager.getInstance().create<SceneSkill>(PoolManager.CSceneSkill)!;
  if (effect.iar !== Attach.actor) {
    visual.position.set(x, y);
    if (Attach.effectLayer.includes(effect.iar)) assets.addToEffect(visual);
    else assets.addOnceObj(visual, effect.iar === Attach.bottom);
  } else if (effect.s === Stage.CAST) {
    actor?.addOnceEffect(visual);
    if (effect.r === SELF_EFFECT) target = actor;
  } else if (effect.s === Stage.IMPACT) {
    if (target) target.addOnceEffect(visual);
    else assets.addOnceObj(visual, false);
  }
  visual.showSkill(actor, skillid, effect, dir, actor?.x ?? x, actor?.y ?? y, x, y, target, delay, flightTime);
}
