import { toInt } from '@/config/archive/cells';
import { TimeBattle } from '@/core/time/TimeBattle';
import { SkillManager } from '../SkillManager';
import { ActorChange, type ChangeArgs } from './ActorChange';

const PLAIN_ATTACK = 0;

const setPlainEffect = (id: number): void => SkillManager.getInstance().setAttEffectId(PLAIN_ATTACK, id);

/** The changes that a time stop leaves on actors for a while. */
export class ActorChanges {
  /** The actor enters its special attack mode at once; only the countdown waits. */
  readonly attackAnimation = new ActorChange({ group: TimeBattle.ROLE_ACTION, undo: (actor) => actor?.setAttack(0) });
  readonly attackIdle = new ActorChange({
    apply: (actor) => actor.setAttackIdle(1),
    undo: (actor) => actor?.setAttackIdle(0),
  });
  readonly weaponOff = new ActorChange({
    group: TimeBattle.ROLE_WEAPON,
    outlivesClean: true,
    apply: (actor) => actor.markWeaponCache(),
    undo: (actor) => actor?.useWeaponCache(),
  });
  readonly attackEffect: ActorChange = new ActorChange({
    outlivesClean: true,
    apply: (_actor, args) => this.replaceEffect(args),
    undo: () => this.restoreEffect(),
  });
  /** The effect of the plain attack before the first of overlapping replacements. */
  private baseEffect: number | null = null;
  private readonly all = [this.attackAnimation, this.attackIdle, this.weaponOff, this.attackEffect];

  start(): void {
    for (const change of this.all) change.start();
  }

  clean(): void {
    for (const change of this.all) change.clean();
  }

  private replaceEffect(args: ChangeArgs): void {
    this.baseEffect ??= SkillManager.getInstance().getEffSkill(PLAIN_ATTACK)?.r ?? 0;
    setPlainEffect(toInt(args[1]));
  }

  private restoreEffect(): void {
    const { latest } = this.attackEffect;
    if (latest) setPlainEffect(toInt(latest[1]));
    else if (this.baseEffect !== null) {
      setPlainEffect(this.baseEffect);
      this.baseEffect = null;
    }
  }
}
