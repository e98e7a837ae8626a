import { GConst } from '../const/GConst';
import { use } from '../registry';
import { GameService } from '../services/GameService';
import { GetTextUtil } from '../text/GetTextUtil';
import { StringUtil } from '../text/StringUtil';
import { daysBetween } from './days';

const DAY = 86_400_000;
/** Server-configured activity that the collaboration page belongs to. */
const COLLABORATION = 14;

const { gettext } = GetTextUtil;
const two = (value: number) => String(value).padStart(2, '0');
const midnight = (ms: number) => new Date(ms).setHours(0, 0, 0, 0);
const player = () => GameService.myDetail.myDetail;

/** Dates as texts, times left, and which timed activities run. End times are milliseconds of the server clock. */
export class ActivityTimes {
  /** A moment in the device's time zone; months count from 1. */
  static getTimeName(ms: number, style: number): string {
    const [year, month, day, hour, minute, second] = fields(ms);
    if (style === 1) return gettext('{0}年{1}月{2}日', [year, month, day]);
    if (style === 2) return gettext('{0}.{1}', [month, day]);
    if (style === 3) return gettext('{0}月{1}日', [month, day]);
    if (style === 4) return `${gettext('{0}-{1}-{2}', [year, two(month), two(day)])} ${two(hour)}:${two(minute)}`;
    return `${year}-${month}-${day} ${hour}:${minute}:${second}`;
  }

  static turnStampToTime(ms: number, style = 0): string | undefined {
    const [year, month, day, hour, minute, second] = fields(ms);
    if (style === 0) return `${year}/${month}/${day} ${hour}:${minute}:${second}`;
    if (style === 1) return ActivityTimes.getTimeName(ms, 2);
    if (style === 2) return `${month}月${day}日`;
    if (style === 3) return StringUtil.timeViewStr(ActivityTimes.timeLeaveSecond(ms));
    return undefined;
  }

  /** First and last day of an event: one that ends at midnight has its last day before that. */
  static daysOf(start: number, end: number, style = 2): [from: string, to: string] {
    return [ActivityTimes.getTimeName(start, style), ActivityTimes.getTimeName(end - 1, style)];
  }

  /** Whole days since the server opened. */
  static calcOpenserverTime(): number {
    const { open_time, server_time } = player();
    GameService.treasure.threedayTimeInfo = {
      start_time: open_time,
      end_time: open_time + 2 * DAY,
      seven_end: open_time + 6 * DAY,
    };
    if (GConst.DEBUG) {
      console.log('= > [OtherUtil] 开服日期 ', ActivityTimes.turnStampToTime(open_time));
      console.log('= > [OtherUtil] 当前日期 ', ActivityTimes.turnStampToTime(server_time));
    }
    return Math.floor((server_time - open_time) / DAY);
  }

  /** Whether today's part of a 30-day reward (kind 1) can be claimed; dates as year-month-day, "0" for never. */
  static isCanget(kind: number, startDate: string, lastDate: string): boolean {
    if (kind !== 1) return false;
    const now = GameService.getServerTime();
    const days = daysBetween(ActivityTimes.transformTamps(startDate), now);
    return 30 - days > 0 && (lastDate === '0' || ActivityTimes.transformTamps(lastDate) !== midnight(now));
  }

  /** The 14-day login activity that runs, or -1. */
  static CheckActivityValidity_DLHD(): number {
    const rows = Object.values(use('LocalConfig').mTemporaryActivity.getLd02Data() ?? {});
    const running = rows.find((row) => row && ActivityTimes.checkValidity(row.kqdate, row.jsdate));
    if (!running) return -1;
    const told = GameService.xshd.get12533?.ld14days_02_type;
    return told && Number(told) !== Number(running.id) ? -1 : Number(running.id);
  }

  static CheckActivityValidity_KRMD(): boolean {
    return use('BgActivityData').I.check2037_2byid(COLLABORATION);
  }

  /** True from the first time up to, but not including, the second. */
  static checkValidity(time1: string | number, time2: string | number): boolean {
    const now = GameService.getServerTime();
    return now >= ActivityTimes.transformTamps(time1) && now < ActivityTimes.transformTamps(time2);
  }

  /** A date-time of a design table (device's time zone, "-" or "/") in milliseconds; no date is not a number. */
  static transformTamps(time: string | number): number {
    const number = Number(time);
    return Number.isNaN(number) ? new Date(String(time).replaceAll('-', '/')).getTime() : number;
  }

  /** True when a has reached b. */
  static compareTime1(a: number, b: number): boolean {
    return a >= b;
  }

  static timeLeaveSecond(end: number): number {
    return Math.max(0, Math.floor((end - GameService.getServerTime()) / 1000)) || 0;
  }

  static timeLeaveStr(end: number): string {
    return StringUtil.timeViewStr(ActivityTimes.timeLeaveSecond(end));
  }

  /** The same, or empty once it is over. */
  static timeLeaveStr2(end: number): string {
    return ActivityTimes.timeLeaveSecond(end) > 0 ? ActivityTimes.timeLeaveStr(end) : '';
  }

  static timeLeaveStrShort(end: number): string {
    const seconds = ActivityTimes.timeLeaveSecond(end);
    return seconds > 0 ? StringUtil.timeViewStrShort(seconds) : '';
  }

  /** Calendar days in the device's time zone from today to the end's day: 0 on the last day, then below 0. */
  static GetDIFDay(end: number): number {
    return Math.round((midnight(end) - midnight(GameService.getServerTime())) / DAY);
  }

  /** Whether the player owns the dawn blessing, which comes with the super month card. */
  static isOpenSGZF(): boolean {
    return Number(GameService.myDetail.yueKaInfo?.chaoji) === 1;
  }
}

function fields(ms: number): [number, number, number, number, number, number] {
  const date = new Date(ms);
  return [
    date.getFullYear(),
    date.getMonth() + 1,
    date.getDate(),
    date.getHours(),
    date.getMinutes(),
    date.getSeconds(),
  ];
}
