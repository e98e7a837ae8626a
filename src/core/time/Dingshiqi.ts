import type { Callback } from '@/engine/events';
import type { TextField } from './LeaveTimeText';

/** Counts seconds down in a text, then hides it and calls back. */
export declare class Dingshiqi {
  constructor(text: TextField | null, callBack?: Callback | null, target?: object | null);
  setData(seconds: number): void;
  playCountDown(): void;
  stopCountDown(): void;
  cleanTime(): void;
}
