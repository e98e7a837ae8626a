/** Characters and pets stop growing here. */
export const TOP_LEVEL = 50;

/** A character or a pet, as far as feeding it is concerned. */
export interface Learner {
  level: number;
  /** Experience inside the level. */
  exp: number;
  /** The highest level that it may reach now. */
  cap: number;
  /** The experience that fills each level, by ascending level. */
  curve: readonly { level: number; exp: number }[];
}

/** The experience that is missing up to the cap. */
function expToCap({ level, exp, cap, curve }: Learner): number {
  const levels = curve.filter((row) => row.level >= level && row.level < cap);
  return Math.max(0, levels.reduce((sum, row) => sum + row.exp, 0) - exp);
}

/** How many items of that worth reach the cap; at least 1. */
export const itemsToCap = (learner: Learner, worth: number): number =>
  Math.max(1, Math.ceil(expToCap(learner) / Math.max(1, worth)));

/** The level that more experience leads to, whatever the cap, and the filled share of that level. */
export function predict({ level, exp, curve }: Learner, gained: number): { level: number; share: number } {
  let rest = exp + gained;
  for (const row of curve) {
    if (row.level < level) continue;
    if (row.exp > rest) return { level: row.level, share: rest / row.exp };
    rest -= row.exp;
  }
  return { level: (curve.at(-1)?.level ?? level) + 1, share: 1 };
}
