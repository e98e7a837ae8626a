/** Abyss tasks show their floors from this one on. */
const ABYSS = { type: 303, from: 50 };

/** The count and the need as the bar shows them, and how full it is, from 0 to 1. */
export function questProgress(type: number, value: number, need: number) {
  const offset = type === ABYSS.type && need > ABYSS.from ? ABYSS.from : 0;
  const goal = need - offset;
  const count = Math.max(0, Math.min(value - offset, goal));
  return { count, goal, ratio: goal > 0 ? count / goal : 1 };
}
