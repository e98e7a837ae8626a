const MINUTE = 60;

/** Coins a minute. */
export const idleRate = (coins: number, period: number, hasSuperCard: boolean): number =>
  period > 0 ? (coins / (period / MINUTE)) * (hasSuperCard ? 1.5 : 1) : 0;
