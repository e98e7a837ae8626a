export interface Potion {
  /** Charges left. */
  num: number;
  /** 1 while it is switched on. */
  use: number;
  /** Start of the running recovery, in server seconds; 0 for none. */
  time: number;
}

export interface Privilege {
  /** When it was unlocked, in server seconds; 0 while locked. */
  init: number;
  /** End of the month-card privilege; 0 without one. */
  yueka: number;
  /** 0 until the first visit. */
  dianji: number;
  list: Record<string, Potion>;
}

export const PotionRequest = { VISITED: -3, UNLOCK: -2, REFRESH: -1, SWITCH_ON: 1, SWITCH_OFF: 2 } as const;

export type ButtonState = 'error' | 'usable' | 'inEffect' | 'usedUp';

export function getButtonState(potion: Potion | null): ButtonState {
  if (!potion) return 'error';
  if (Number(potion.use) !== 1) return 'usable';
  return Number(potion.num) > 0 ? 'inEffect' : 'usedUp';
}
