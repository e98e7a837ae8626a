import type { Cell } from '@/config/archive/cells';
import { isValid, list, type Table } from '@/config/archive/store';
import { GameService } from '@/core/services/GameService';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { addDays } from '@/core/time/days';

/** The boss of one day. */
export interface RotationRow {
  id: number;
  /** Midnight, as milliseconds or a date. */
  timeStamp: Cell;
  /** The day as a text. */
  timeDay: string;
  /** The boss's element. */
  shuxing: number;
  /** Its row in the table of monsters. */
  monster: number;
}

export type RotationDay = Omit<RotationRow, 'timeStamp'> & { timeStamp: number };

/** The bosses of a boss event, day by day. */
export class Rotation {
  id_lunhuan_today = 0;
  timeStamp_lunhuan_start = 0;
  timeStamp_lunhuan_ended = 0;
  private days: readonly RotationDay[] = [];
  /** Today's, as long as it lasts. */
  private found: RotationDay | null = null;

  constructor(private readonly event: string) {}

  parse(table: Table<RotationRow>): void {
    this.days = list(table, isValid).map((row) => ({
      ...row,
      timeStamp: ActivityTimes.transformTamps(row.timeStamp),
    }));
    this.found = null;
  }

  row(id: Cell): RotationDay | null {
    return this.days.find((day) => day.id === Number(id)) ?? null;
  }

  ids(): number[] {
    return this.days.map(({ id }) => id);
  }

  today(): RotationDay | null {
    const now = GameService.getServerTime();
    if (this.found && isOn(this.found, now)) return this.found;
    this.found = this.days.find((day) => isOn(day, now)) ?? null;
    // After the event only its shop, its ranking and its pass are there.
    const isOver = this.days.length > 0 && this.days.every(({ timeStamp }) => timeStamp < now);
    if (!this.found && !isOver) console.error(`= > [${this.event}Data] error 找不到轮换的属性`);
    return this.found;
  }

  /** Today's row, when its day began, and when the next one begins. */
  init_today_lunhuan(): void {
    const now = GameService.getServerTime();
    if (now < addDays(this.timeStamp_lunhuan_start, 1)) return;
    const begun = this.days.filter(({ timeStamp }) => timeStamp <= now);
    const next = this.days.filter(({ timeStamp }) => timeStamp > now).map(({ timeStamp }) => timeStamp);
    this.id_lunhuan_today = begun.find((day) => isOn(day, now))?.id ?? -1;
    this.timeStamp_lunhuan_start = Math.max(this.timeStamp_lunhuan_start, ...begun.map(({ timeStamp }) => timeStamp));
    this.timeStamp_lunhuan_ended = next.length ? Math.min(...next) : 0;
  }
}

export const isPast = ({ timeStamp }: RotationDay, now: number): boolean => now >= addDays(timeStamp, 1);
export const isOn = (day: RotationDay, now: number): boolean => day.timeStamp <= now && !isPast(day, now);
