/**
 * Turns coins per period into coins per minute: 600 in 300 seconds make 120, or 180 with both
 * cards.
 */
const MINUTE = 60;

/** Coins a minute. */
export const idleRate = (coins: number, period: number, holdsBothCards: boolean): number =>
  period > 0 ? (coins / (period / MINUTE)) * (holdsBothCards ? 1.5 : 1) : 0;
