import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { Tween } from '@/engine/Tween';
import type { SceneObject } from '@/scene/objects/SceneObject';
import { SkillManager } from '../SkillManager';
import { type L_Skill_Effect, Stage } from '../skills/L_Skill_Effect';
import { SkillSprite } from './SkillSprite';

const PLAIN_ATTACK = 0;
/** This skill is drawn beside its place. */
const SHIFTED = { skill: 80, x: 65, y: 40 };
const UPWARD = '2';

/** One part of a cast: on the caster, in flight or on the target. Actors also use it as a plain looping animation. */
export class SceneSkill extends SkillSprite {
  sid = 0;
  private mSkillInfo: L_Skill_Effect | null = null;
  /** An id, since the actor is pooled and may be another one by the time the projectile starts. */
  private targetId = -1;

  // biome-ignore format: compact arguments
  showSkill(
    caster: SceneObject | null, skillid: number, row: L_Skill_Effect, dir: number, startX: number, startY: number,
    targetX: number, targetY: number, target: SceneObject | null = null, delay = 0, flightTime = 0,
  ): void {
    if (row.isEmpty() || (row.s === Stage.FLIGHT && !(flightTime > 0))) {
      this.poolRecycle();
      return;
    }
    if (row.s === Stage.FLIGHT) this.setToPos(startX, startY);
    else if (row.s === Stage.IMPACT && !target) this.setToPos(targetX, targetY + 1);
    if (skillid === SHIFTED.skill) this.setToPos(this.x + SHIFTED.x, this.y + SHIFTED.y);
    this.aim(caster, skillid, targetX, targetY, target);
    this.mSkillInfo = row;
    this.sid = row.sid;
    this.targetId = target?.id ?? -1;

    this.setStyle(skillid === PLAIN_ATTACK ? row.r : row.getResourceID(dir));
    if (skillid === PLAIN_ATTACK && caster) this.standBeside(caster, row.r, row.getScale(dir));

    if (row.s === Stage.FLIGHT) {
      this.visible = false;
      Tween.get(this).wait(delay).call(this.readyMove, this, flightTime);
    } else this.playAction(AvatarCons.ACTION_IDLE, -1, true, this.readyrecycle, this, delay);
  }

  /** Starts the projectile; it goes for where its target stands now. */
  readyMove(flightTime: number): void {
    const row = this.mSkillInfo!;
    const target = this._target;
    let time = flightTime;
    this.visible = true;
    if (target?.parent && target.id === this.targetId) {
      const [dx, dy] = [target.x - this.x, target.y - this.gap - this.y];
      const distance = Math.hypot(dx, dy);
      const share = row.len > 0 && distance > row.len ? 1 - row.len / distance : 1;
      this._tx = this.x + dx * share;
      this._ty = this.y + dy * share;
      const [from, to] = [MapUtil.toLogic(this), MapUtil.toLogicByXY(this._tx, this._ty)];
      const gtime = SkillManager.getInstance().getSkill(this.mSkillid)?.gtime;
      if (gtime !== undefined) time = Math.trunc(MapUtil.getDistance3(from.x, from.y, to.x, to.y) * gtime);
    }
    // The frames are drawn pointing up.
    if (row.rotation === 1) this.angle = 90 + MapUtil.getAngle(this.x, this.y, this._tx, this._ty);
    this.playAction(AvatarCons.ACTION_IDLE);
    this.doMove(time);
  }

  doMove(time: number): void {
    this.fly(time);
  }

  override recycle(): void {
    super.recycle();
    this.mSkillInfo = null;
  }

  /** The trail of a weapon stands where the placement table says, mirrored with the caster. */
  private standBeside(caster: SceneObject, effectId: number, face: number): void {
    const place = LocalConfig.zdjn_tx[effectId];
    this.scale.x = face;
    this.setToPos(caster.x, caster.y);
    if (!place) return;
    const [across, down] = [toParts(place.type_x), toParts(place.type_y)];
    if (across.length === 2) this.x += face * Number(across[1]);
    if (down.length === 2) this.y += (down[0] === UPWARD ? -1 : 1) * Number(down[1]);
    this.setScale(Number(place.type_mul) || 1);
  }
}
