import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';

/** -1 for null or undefined, 1 when the value is of the kind, else 0. */
type Check = -1 | 0 | 1;

const check = (value: unknown, fits: (value: unknown) => boolean): Check => (value == null ? -1 : fits(value) ? 1 : 0);

/** Checks and conversions of values, and the device's storage. */
export class tsUtils {
  private static instance: tsUtils | null = null;

  static get I(): tsUtils {
    if (!tsUtils.instance) {
      tsUtils.instance = new tsUtils();
      tsUtils.instance.onLoad();
    }
    return tsUtils.instance;
  }

  /** Seconds since the local midnight of that time. */
  static dayTime(ms: number): number {
    const date = new Date(ms);
    return date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();
  }

  static dayTime_cur(): number {
    return tsUtils.dayTime(clock.wall());
  }

  onLoad(): void {}

  toNumber(value: unknown, otherwise = 0): number {
    const number = Number(value);
    return Number.isNaN(number) ? otherwise : number;
  }

  argNum(value: unknown): number {
    return this.toNumber(value);
  }

  /** The value reads as a finite number; an empty text doesn't. */
  isNum(value: unknown): boolean {
    if (typeof value === 'string') return value.trim() !== '' && Number.isFinite(Number(value));
    return typeof value === 'number' && Number.isFinite(value);
  }

  checkNum(value: unknown): Check {
    return check(value, this.isNum);
  }

  checkStr(value: unknown): Check {
    return check(value, (one) => typeof one === 'string');
  }

  checkNumOrStr(value: unknown): Check {
    return check(value, (one) => typeof one === 'string' || this.isNum(one));
  }

  checkBoolean(value: unknown): Check {
    return check(value, (one) => typeof one === 'boolean');
  }

  math_floor(value: number): number {
    return Math.floor(value);
  }

  math_ceil(value: number): number {
    return Math.ceil(value);
  }

  math_round(value: number): number {
    return Math.round(value);
  }

  toFixed(value: number, digits: number): string {
    return value.toFixed(digits);
  }

  getItem(key: string): string {
    return localStore.get(key);
  }

  setItem(key: string, value: string): void {
    localStore.set(key, value);
  }

  removeItem(key: string): void {
    localStore.remove(key);
  }

  /** The name of the function that called. */
  showCallerAtStack(): string {
    return caller(new Error().stack, 2);
  }

  /** The same, so many callers further out. */
  showLayerAtStack(depth = 0): string {
    return caller(new Error().stack, 2 + depth);
  }

  /** A date text in milliseconds; without a time zone it is local time. */
  timeStamp(text: string): number {
    // Browsers differ on "2026-1-5" and read "2026-01-05" as universal time.
    return new Date(text.replace(/^\s*(\d+)-(\d+)-(\d+)(?![\dT])/, '$1/$2/$3')).getTime();
  }
}

function caller(stack: string | undefined, line: number): string {
  return stack?.split('\n')[line]?.trim().split(' ')[1] ?? '';
}
