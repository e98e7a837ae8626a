/*
 * Decides by cost type and time whether a skin is listed, whether it costs money, and how its
 * remaining time reads. Times are compared in milliseconds, and the functions keep no state.
 */
import { toParts, toTime } from '@/config/archive/cells';
import { gettext } from '@/core/text/GetTextUtil';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const NOT_LISTED = [2, 4, 5, 6];

export const CostType = { PAID: 0, MARKED: 1, FREE: 3 } as const;

export const isPaid = (cstype: number): boolean => [CostType.PAID, CostType.MARKED].includes(Number(cstype) as 0 | 1);

export function isInShop({ cstype, time }: { cstype: number; time?: string }, now: number): boolean {
  const [start, end] = toParts(time);
  // Both ends of the window still count as open. Because the comparison is negated, a bound that
  // comes out as NaN excludes nothing.
  return !NOT_LISTED.includes(Number(cstype)) && !(now < toTime(start) || now > toTime(end));
}

/** Empty without a sale window that still runs. */
export function timeLeftText(time: string | undefined, now: number): string {
  const parts = toParts(time);
  const left = parts.length === 2 ? toTime(parts[1]) - now : 0;
  if (!(left > 0)) return '';
  // Units are rounded down: 47 hours left read as 1 day, 23.5 hours as 23 hours, and 59 minutes as
  // less than an hour.
  if (left >= DAY) return gettext('剩余[color=#f00e08]{0}[/color]天', Math.floor(left / DAY));
  if (left >= HOUR) return gettext('剩余[color=#f00e08]{0}[/color]小时', Math.floor(left / HOUR));
  return gettext('不到一小时');
}
