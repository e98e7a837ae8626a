import type { FestivalGoodRow } from '@/activities/shared/backendRows';
import { toInt, toParts, toTime } from '@/config/archive/cells';

/** What the server says of a good: 0 left is sold out, and less is without limit. */
export interface Stock {
  id: number;
  left: number;
  /** 1: unlocked. */
  open: number;
}

export interface Good extends Stock {
  row: FestivalGoodRow;
  /** The text of what is missing; empty when nothing is. */
  condition: string;
  /** It can't be had now. */
  isBarred: boolean;
}

const [TOTAL, DATE] = [1, 2];
const ALL_MET = -1;
const HIDDEN_WHILE_LOCKED = 1;

interface Around {
  now: number;
  /** All that the player has ever had of the currency. */
  total: number;
}

/** The place of the first condition that isn't met, or -1. A single one is the server's to judge. */
export function unmet(conditions: readonly string[], { now, total }: Around): number {
  if (conditions.length < 2) return ALL_MET;
  let isMet = true;
  return conditions.findIndex((condition) => {
    const [kind, date, amount] = toParts(condition);
    if (toInt(kind) === TOTAL) isMet = total >= toInt(amount);
    if (toInt(kind) === DATE) isMet = now >= toTime(date);
    return !isMet;
  });
}

/** The goods of a tab. Unless the order is the server's, what is sold out comes last. */
export function goodsOf(
  rows: readonly FestivalGoodRow[],
  stock: readonly Stock[],
  around: Around,
  hasFixedOrder = false,
): Good[] {
  const isGone = ({ left }: Stock) => Number(!hasFixedOrder && Number(left) === 0);
  return [...stock]
    .sort((a, b) => isGone(a) - isGone(b) || Number(a.id) - Number(b.id))
    .flatMap((entry) => {
      const row = rows.find(({ id }) => toInt(id) === toInt(entry.id));
      return row ? good(row, entry, around) : [];
    });
}

function good(row: FestivalGoodRow, entry: Stock, around: Around): Good | [] {
  const conditions = toParts(row.open, '|');
  const missing = unmet(conditions, around);
  const isLocked = Number(entry.open) !== 1;
  const isHidden = conditions.length < 2 ? Number(entry.open) === 0 : missing === 0;
  if (Number(row.display) === HIDDEN_WHILE_LOCKED && isHidden) return [];
  const isWaiting = !!toInt(row.open) && (isLocked || missing !== ALL_MET);
  return {
    ...entry,
    row,
    condition: isWaiting ? (toParts(row.open_text, '|')[Math.max(0, missing)] ?? '') : '',
    isBarred: isLocked || isWaiting || Number(entry.left) === 0,
  };
}
