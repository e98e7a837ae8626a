const FULL = 100;

const toPercent = (value: number): number => Math.min(FULL, Math.max(0, Math.ceil(Number(value) || 0)));

/** The `js` of a status message: health and mana in per cent, by character id. */
export type PartyStatus = Record<number, { hp: number; mp: number }>;

/** What a character has left in a mode that carries wounds from fight to fight. */
export class TrialTowerRole {
  hpPer = FULL;
  mpPer = FULL;

  set(hp: number, mp: number): this {
    this.hpPer = toPercent(hp);
    this.mpPer = toPercent(mp);
    return this;
  }

  isDead(): boolean {
    return this.hpPer === 0;
  }

  isFull(): boolean {
    return this.hpPer === FULL && this.mpPer === FULL;
  }
}
