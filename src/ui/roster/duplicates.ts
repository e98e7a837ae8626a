import { type Cell, toNumber, toParts } from '@/config/archive/cells';

/** Reads a conversion text of an oath item: unused;cap;item[;count]. */
export function conversionTerms(text: Cell | undefined): { cap: number; item: number; count: number } {
  const parts = toParts(text);
  return { cap: toNumber(parts[1]), item: toNumber(parts[2]) || 0, count: parts.length === 4 ? toNumber(parts[3]) : 1 };
}
