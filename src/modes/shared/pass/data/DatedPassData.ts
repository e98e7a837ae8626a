import { toStamp } from '@/config/archive/cells';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { PassTables } from './PassTables';

/** Stands before the time; Latin letters want a space after them. */
export const leftWord = (): string => gettext('剩余').replace(/\w$/, '$& ');

/** The time until then, as passes show it. */
export function timeLeft(end: number): string {
  const left = ActivityTimes.timeLeaveStrShort(end);
  return left ? leftWord() + left : gettext('已结束');
}

/** The pass of an event whose dates are in its table. Times are milliseconds of the server's clock. */
export class DatedPassData extends PassTables {
  /** 0 for a field without a date. */
  getTimeStamp(field: 'time1' | 'time2' | 'time3'): number {
    return toStamp(this.get_hd_zhanling_data(1)?.[field]);
  }

  timeStamp_start(): number {
    return this.getTimeStamp('time1');
  }

  timeStamp_end(): number {
    return this.getTimeStamp('time2');
  }

  timeStamp_close(): number {
    return this.getTimeStamp('time3');
  }

  /** It can be opened for some time after its end. */
  isOpen(): boolean {
    const now = GameService.getServerTime();
    return this.timeStamp_start() <= now && now <= this.timeStamp_close();
  }

  leaveTime(): string {
    return GameService.getServerTime() < this.timeStamp_start() ? '' : timeLeft(this.timeStamp_end());
  }
}
