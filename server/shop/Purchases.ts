import { clock } from '@/engine/clock';

export type Period = 'day' | 'week' | 'month' | 'ever';

/** The local midnight at which the current period began; weeks begin on Monday. */
export function startOf(period: Period): number {
  if (period === 'ever') return 0;
  const start = new Date(clock.wall());
  if (period === 'month') start.setDate(1);
  if (period === 'week') start.setDate(start.getDate() - ((start.getDay() + 6) % 7));
  return start.setHours(0, 0, 0, 0);
}

export function nextWeek(): number {
  const monday = new Date(startOf('week'));
  return monday.setDate(monday.getDate() + 7);
}

/** Counts purchases by offer; a count starts over with its period. */
export class Purchases {
  private readonly counts = new Map<number, { since: number; count: number }>();

  made(id: number, period: Period): number {
    const known = this.counts.get(id);
    return known?.since === startOf(period) ? known.count : 0;
  }

  add(id: number, period: Period, count = 1): void {
    this.counts.set(id, { since: startOf(period), count: this.made(id, period) + count });
  }
}
