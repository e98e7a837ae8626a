import { use } from '@/core/registry';
import { Info_PlayerEff } from '@/scene/records/Info_PlayerEff';

/** The time of a placement that lasts until it is removed. */
const LASTING = -3;

/** Keeps the effect placements that last until removed, so that they can be placed again. */
export class skillStorage {
  private static made: skillStorage | null = null;
  /** In the order in which they were stored. */
  readonly xlSkillEff: Info_PlayerEff[] = [];

  static get I(): skillStorage {
    return (skillStorage.made ??= new skillStorage());
  }

  /** Any placement ends the stored one of its uid and attacker; a lasting one takes its place. */
  pushStorage(...placement: ConstructorParameters<typeof Info_PlayerEff>): void {
    const record = new Info_PlayerEff(...placement);
    const at = this.xlSkillEff.findIndex(({ id }) => id === record.id);
    if (at >= 0) this.xlSkillEff.splice(at, 1);
    if (record.time === LASTING) this.xlSkillEff.push(record);
  }

  clean(): void {
    this.xlSkillEff.length = 0;
  }

  /** Places all of them again; the store keeps them. */
  takeStorage(): void {
    const display = use('BattleManager').getInstance();
    for (const { targetid, skillid, tx, ty, time, layer, type, uid, attackerId } of this.xlSkillEff) {
      display.get1647(targetid, skillid, tx, ty, time, layer, type, Number(uid), attackerId);
    }
  }
}
