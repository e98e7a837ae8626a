export const ENDLESS_STAGES = 60;

/** Names of the difficulties by the stage that they begin at. */
export const CUTOFF: readonly (readonly [from: number, name: string])[] = [
  [1, '入梦'],
  [11, '浅梦'],
  [21, '深梦'],
  [31, '噩梦'],
  [46, '无尽'],
];
