import { LocalConfig } from '@/config/archive/LocalConfig';

/** What every pass computes of its rewards. An entry is "item;count". */

export const giftItems = (gift: number | string | undefined): readonly string[] =>
  LocalConfig.mGift.getGift(gift ?? 0)?.items ?? [];

export const itemOf = (entry: string): number => Number.parseInt(entry, 10);

/** One entry for each item, by ascending item id. */
export function sumRewards(entries: readonly string[]): string[] {
  const sums = new Map<number, number>();
  for (const entry of entries) {
    const [item = 0, count = 0] = entry.split(';').map(Number);
    sums.set(item, (sums.get(item) ?? 0) + count);
  }
  return [...sums].sort(([a], [b]) => a - b).map((sum) => sum.join(';'));
}

/** The sum of a track's gifts, the best items first. */
export function trackTotals(gifts: readonly (number | undefined)[]): string[] {
  const rank = (entry: string, field: 'quality' | 'order') =>
    Number(LocalConfig.getItemLInfo(itemOf(entry))?.[field]) || 0;
  return sumRewards(gifts.flatMap(giftItems)).sort(
    (a, b) => rank(b, 'quality') - rank(a, 'quality') || rank(b, 'order') - rank(a, 'order'),
  );
}

/** Where a pass stands, and the experience that reaches each level; undefined for a level that the table lacks. */
export interface PassProgress {
  level: number;
  exp: number;
  topLevel: number;
  expOf(level: number): number | undefined;
}

/** The levels after `from`, up to `to`. */
export const levelsAbove = (from: number, to: number): number[] =>
  Array.from({ length: Math.max(0, to - from) }, (_, i) => from + 1 + i);

export const expToTop = ({ level, exp, topLevel, expOf }: PassProgress): number =>
  Math.max(0, levelsAbove(level, topLevel).reduce((sum, one) => sum + (expOf(one) ?? 0), 0) - exp);

/** The level that so much more experience reaches. */
export function levelWith({ level, exp, expOf }: PassProgress, more: number): number {
  let reached = level;
  let rest = exp + more;
  for (let cost = expOf(reached + 1); cost !== undefined && cost <= rest; cost = expOf(reached + 1)) {
    rest -= cost;
    reached++;
  }
  return reached;
}
