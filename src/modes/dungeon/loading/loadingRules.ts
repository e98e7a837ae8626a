interface Tip {
  id: number | string;
  probability: number | string;
}

const GREETING = 1;
const FIRST_TOAST = 7;
const TOAST_PERIOD = 6;

/** Picks a tip by weight with `chance` from 0 to 1. The first loading ever shows the greeting. */
export function pickTip<T extends Tip>(tips: readonly T[], isFirstEver: boolean, chance: number): T | undefined {
  const greeting = tips.find((tip) => Number(tip.id) === GREETING);
  if (isFirstEver && greeting) return greeting;
  const weight = (tip: T) => Number(tip.probability) || 0;
  const total = tips.reduce((sum, tip) => sum + weight(tip), 0);
  let draw = Math.min(total, Math.max(1, Math.ceil(chance * total)));
  return tips.find((tip) => (draw -= weight(tip)) <= 0);
}

export const isWaitToastDue = (seconds: number): boolean =>
  seconds >= FIRST_TOAST && (seconds - FIRST_TOAST) % TOAST_PERIOD === 0;

/** By the number of walkers: the distance between two, and how far each stands below the globe's top. */
const FORMATIONS: Readonly<Record<number, readonly [step: number, drops: readonly number[]]>> = {
  2: [140, [35, 35]],
  3: [120, [35, 25, 60]],
  4: [90, [55, 25, 25, 55]],
  5: [80, [50, 30, 20, 30, 60]],
  6: [60, [50, 30, 20, 30, 50, 50]],
};
const LONE_DROP = 15;

/** Where a walker stands, from the globe's top left corner; null when there are too many to place. */
export function walkerPlace(index: number, count: number, globeWidth: number): [x: number, y: number] | null {
  if (count === 1) return [globeWidth / 2, LONE_DROP];
  const formation = FORMATIONS[count];
  return formation ? [globeWidth - formation[0] * (index + 1), formation[1][index]!] : null;
}
