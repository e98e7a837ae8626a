import { type Cell, isSame, toInt, toParts, toTime } from '@/config/archive/cells';
import type { ModeShop } from './ModeShop';
import type { ShopRow } from './withShopTables';

/** What the server says of a good: `num` is what is left, 0 is sold out and less is without limit. */
export interface Stock {
  id: Cell;
  num: Cell;
  /** 1: unlocked. */
  open: Cell;
}

export interface Good {
  row: ShopRow;
  /** Below 0 without limit. */
  left: number;
  isUnlocked: boolean;
  /** The server's word against it. */
  isLocked: boolean;
}

interface Surroundings {
  now: number;
  points: number;
}

type Rules = Pick<ModeShop, 'judgesFrom' | 'takesDown'>;

const POINTS = '1';
const DATE = '2';
const HIDDEN_WHILE_LOCKED = 1;

export const conditionsOf = ({ open }: ShopRow): string[] => (toInt(open) ? toParts(open, '|') : []);

/** The first condition that isn't met; -1 when all are. */
export function unmetCondition(row: ShopRow, { judgesFrom }: Rules, { now, points }: Surroundings): number {
  const conditions = conditionsOf(row);
  if (conditions.length < judgesFrom) return -1;
  return conditions.findIndex((condition) => {
    const [kind, date, threshold] = toParts(condition);
    if (kind === POINTS) return points < Number(threshold);
    return kind === DATE && !(now >= toTime(date));
  });
}

/** Milliseconds until a good is taken down; infinite when it isn't. */
export const timeLeft = ({ time }: ShopRow, { takesDown }: Rules, now: number): number =>
  takesDown && time && Number(time) !== 0 ? toTime(time) - now : Number.POSITIVE_INFINITY;

/** What is on the shelf, what is sold out last. */
export function goodsOf(rows: readonly ShopRow[], stock: readonly Stock[], rules: Rules, around: Surroundings): Good[] {
  const isGone = ({ num }: Stock) => Number(num) === 0;
  return [...stock]
    .sort((a, b) => Number(isGone(a)) - Number(isGone(b)) || Number(a.id) - Number(b.id))
    .flatMap(({ id, num, open }) => {
      const row = rows.find((one) => isSame(one.id, id));
      if (!row || !(timeLeft(row, rules, around.now) > 0)) return [];
      return { row, left: Number(num), isUnlocked: Number(open) === 1, isLocked: Number(open) === 0 };
    })
    .filter(({ row, isLocked }) => {
      if (Number(row.display) !== HIDDEN_WHILE_LOCKED) return true;
      return conditionsOf(row).length > 1 ? unmetCondition(row, rules, around) < 0 : !isLocked;
    });
}
