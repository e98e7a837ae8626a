import { GameService } from '@/core/services/GameService';
import { localStore } from '@/engine/storage';
import type { PartnerRules } from './PartnerRules';

const MINUTE = 60_000;

/** Limits how often a player may look others up. The count is kept on the device, for each role. */
export class LookUps {
  constructor(private readonly prefix: string) {}

  /** Counts the look-up when it answers true. Without rules there is no limit. */
  canFind(rules: Pick<PartnerRules, 'searchMin' | 'searchNum'> | null): boolean {
    if (!rules) return true;
    const now = GameService.getServerTime();
    const since = this.read('TIME');
    if (!since || now - since >= rules.searchMin * MINUTE) {
      this.write('TIME', now);
      this.write('NUM', 1);
      return true;
    }
    const made = this.read('NUM');
    if (made >= rules.searchNum) return false;
    this.write('NUM', made + 1);
    return true;
  }

  private keyOf(value: 'TIME' | 'NUM'): string {
    return `${this.prefix}_${value}_${GameService.myDetail.myDetail.guid}`;
  }

  private read(value: 'TIME' | 'NUM'): number {
    return Number(localStore.get(this.keyOf(value))) || 0;
  }

  private write(value: 'TIME' | 'NUM', number: number): void {
    localStore.set(this.keyOf(value), String(number));
  }
}
