import { GetTextUtil } from './GetTextUtil';

const { gettext } = GetTextUtil;
const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

/** Whole hours without a limit, minutes within the hour, seconds within the minute. */
const clockParts = (seconds: number) =>
  [Math.floor(seconds / HOUR), Math.floor((seconds % HOUR) / MINUTE), seconds % MINUTE] as const;

/** Durations and dates as texts; members of `StringUtil`. Durations are whole seconds unless stated otherwise. */
export class TimeTexts {
  /** At least two digits. */
  static fit_00(value: number): string {
    return value < 10 ? `0${value}` : String(value);
  }

  static getZeroNum(value: number | string): string {
    const number = Number(value);
    if (Number.isNaN(number)) return '0';
    return number > 9 ? String(number) : `0${number}`;
  }

  /** 1:01:01, with "00" for no hours. */
  static SecondToTime(seconds: number, separator = ':'): string {
    const [h, m, s] = clockParts(Math.trunc(seconds));
    return [h > 0 ? h : '00', two(m), two(s)].join(separator);
  }

  /** Milliseconds as 1时1分1秒; hours and minutes only when there are some. */
  static SecondToTime2(ms: number): string {
    const [h, m, s] = clockParts(Math.floor(ms / 1000));
    if (h > 0) return m > 0 ? gettext('{0}时{1}分{2}秒', [h, m, s]) : gettext('{0}时{1}秒', [h, s]);
    return m > 0 ? gettext('{0}分{1}秒', [m, s]) : gettext('{0}秒', s);
  }

  /** Minutes and seconds; the minutes run past 59. */
  static Sec2Timehhss(seconds: number, separator = ':'): string {
    const whole = Math.trunc(seconds);
    return two(Math.floor(whole / MINUTE)) + separator + two(whole % MINUTE);
  }

  /** 2026-1-5 07:08:09 in the device's time zone. */
  static Timestamp2day(ms: number): string {
    return dateTime(ms, '-');
  }

  static Timestamp3day(ms: number): string {
    return dateTime(ms, '/');
  }

  /** The date and the time of day without seconds. */
  static Timestamp4day(ms: number): [date: string, time: string] {
    const [date, time] = dateTime(ms, '-').split(' ');
    return [date!, time!.slice(0, 5)];
  }

  /** Up to four units; a unit begins only beyond a whole one of it: 60秒, 60分0秒, 24小时0分0秒. */
  static timeStamp(seconds: number | string): string {
    const whole = Math.trunc(Number(seconds));
    const [h, m, s] = clockParts(whole);
    if (whole > DAY) return gettext('{0}天{1}小时{2}分{3}秒', [Math.floor(whole / DAY), h % 24, m, s]);
    if (whole > HOUR) return gettext('{0}小时{1}分{2}秒', [h, m, s]);
    if (whole > MINUTE) return gettext('{0}分{1}秒', [Math.floor(whole / MINUTE), s]);
    return gettext('{0}秒', whole);
  }

  /** The same, with the days alone where there are some. */
  static timeStamp2(seconds: number | string): string {
    const whole = Math.trunc(Number(seconds));
    return whole > DAY ? gettext('{0}天', Math.floor(whole / DAY)) : TimeTexts.timeStamp(whole);
  }

  static timeStamp3(seconds: number): string {
    const [h, m] = clockParts(Math.floor(seconds));
    if (h > 24) return gettext('{0}天{1}时{2}分', [Math.floor(h / 24), h % 24, m]);
    return beyondAnHour(seconds) ? gettext('{0}时{1}分', [h, m]) : upToAnHour(seconds);
  }

  /** The largest unit alone from an hour on. */
  static timeStamp5(seconds: number): string {
    const [h] = clockParts(Math.floor(seconds));
    if (h > 24) return gettext('{0}天', Math.floor(h / 24));
    return beyondAnHour(seconds) ? gettext('{0}时', h) : upToAnHour(seconds);
  }

  /** 59:59, 01:00:00. */
  static timeStamp4(seconds: number): string {
    const full = TimeTexts.timeStamp7(seconds);
    return seconds < HOUR ? full.slice(3) : full;
  }

  /** Hours and minutes, or null up to a minute. */
  static timeStamp6(seconds: number): [hours: number, minutes: number] | null {
    if (seconds <= MINUTE) return null;
    const [h, m] = clockParts(Math.floor(seconds));
    return [h, m];
  }

  /** 00:59:59. */
  static timeStamp7(seconds: number): string {
    return clockParts(Math.max(0, Math.floor(seconds)))
      .map(two)
      .join(':');
  }

  /** The two largest units, in two digits but for the days. */
  static timeViewStr(seconds: number): string {
    const [h, m, s] = clockParts(seconds);
    if (seconds < MINUTE) return gettext('{0}秒', two(s));
    if (seconds < HOUR) return gettext('{0}分{1}秒', [two(m), two(s)]);
    if (seconds < DAY) return gettext('{0}小时{1}分', [two(h), two(m)]);
    return gettext('{0}天{1}小时', [Math.floor(h / 24), two(h % 24)]);
  }

  static timeViewStrShort(seconds: number): string {
    const [h, m, s] = clockParts(seconds);
    if (seconds < MINUTE) return gettext('{0}秒', two(s));
    if (seconds < HOUR) return gettext('{0}分', two(m));
    if (seconds < DAY) return gettext('{0}小时', two(h));
    return gettext('{0}天', Math.floor(h / 24));
  }

  /** The same, never less than a minute. */
  static timeViewStrShort2(seconds: number): string {
    return seconds < MINUTE ? gettext('1分') : TimeTexts.timeViewStrShort(seconds);
  }

  /** Minutes and up. */
  static timeViewStr2(seconds: number): string {
    const [h, m] = clockParts(seconds);
    if (seconds < HOUR) return gettext('{0}分', two(m));
    if (seconds < DAY) return gettext('{0}小时{1}分', [two(h), two(m)]);
    return gettext('{0}天{1}小时{2}分', [Math.floor(h / 24), two(h % 24), two(m)]);
  }

  /** Hours alone, or days alone. */
  static timeViewStr3(seconds: number): string {
    const [h] = clockParts(seconds);
    return h < 24 ? gettext('{0}小时', h) : gettext('{0}天', Math.floor(h / 24));
  }

  static secondToDay(seconds: number): string {
    return gettext('{0}天', Math.max(0, Math.floor(seconds / DAY)));
  }
}

const two = TimeTexts.fit_00;

// The hour form begins at the 61st minute.
const beyondAnHour = (seconds: number) => seconds >= HOUR + MINUTE;

function upToAnHour(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  return whole > MINUTE ? gettext('{0}分{1}秒', [Math.floor(whole / MINUTE), whole % MINUTE]) : gettext('{0}秒', whole);
}

function dateTime(ms: number, separator: '-' | '/'): string {
  const date = new Date(ms);
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  const day = separator === '-' ? gettext('{0}-{1}-{2}', parts) : gettext('{0}/{1}/{2}', parts);
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`;
}
