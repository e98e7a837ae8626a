import { toParts } from '@/config/archive/cells';

/** The counts of "item;count" entries summed by item, in ascending item id. */
export function sumByItem(entries: readonly string[]): { entry: number; num: number }[] {
  const sums: Record<number, number> = {};
  for (const parts of entries.map((entry) => toParts(entry).map(Number))) {
    const [entry = 0, count = 0] = parts;
    if (parts.length === 2) sums[entry] = (sums[entry] ?? 0) + count;
  }
  return Object.entries(sums).map(([entry, num]) => ({ entry: Number(entry), num }));
}
