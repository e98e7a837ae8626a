import type { Treasure } from '../summonMessages';

export interface Owned extends Treasure {
  /** The treasure's own id. */
  key: number;
}

/** Appraised treasures by quality and damage, then the others as they came. */
export function sorted(treasures: readonly Owned[], bestFirst: boolean): Owned[] {
  const way = bestFirst ? -1 : 1;
  const appraised = treasures.filter(({ open }) => Number(open) === 1);
  appraised.sort((a, b) => way * (a.quality - b.quality || a.damage - b.damage));
  return [...appraised, ...treasures.filter(({ open }) => Number(open) !== 1)];
}
