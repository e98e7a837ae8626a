import type { AnyClass } from '@/core/util/AnyClass';
import { type PartyStatus, TrialTowerRole } from './TrialTowerRole';

/** The service of a mode that carries the wounds of the party from fight to fight. */
export function withWounds<B extends AnyClass>(Base: B) {
  return class extends Base {
    /** By character. */
    protected readonly barData: Record<number, TrialTowerRole> = {};
    private allDead = false;

    getBarData(id: number): TrialTowerRole | null {
      return this.barData[id] ?? null;
    }

    getBarArray(): Record<number, TrialTowerRole> {
      return this.barData;
    }

    getAllDead(): boolean {
      return this.allDead;
    }

    /** Characters that the message leaves out keep their records. */
    protected takeWounds(party: PartyStatus, read: (value: unknown) => number = Number): void {
      const bars = Object.entries(party).map(([id, status]) =>
        (this.barData[Number(id)] ??= new TrialTowerRole()).set(read(status?.hp), read(status?.mp)),
      );
      this.allDead = bars.every((bar) => bar.isDead());
    }
  };
}
