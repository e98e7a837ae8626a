export const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

/** By tier: whether the record's comma-separated list marks it as reached. Any element counts, also "0". */
export function reachedTiers(list: string | number): boolean[] {
  const text = String(list);
  return text.indexOf(',') > 0 || Number(text) > 0 ? text.split(',').map(Boolean) : [];
}

/** In degrees; a slot that doesn't exist counts as the nearest one. */
export const angleOf = (slot: number): number =>
  (360 / SLOTS.length) * (Math.min(SLOTS.length, Math.max(1, Math.trunc(slot) || 1)) - 1);
