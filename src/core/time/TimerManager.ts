import type { Callback } from '@/engine/events';

/** One-shots and loops by id, counted in milliseconds or frames; a loop catches up every period it missed. */
export declare class TimerManager {
  readonly count: number;
  /** Each answers the timer's id, or -1 when the call ran at once. */
  doOnce(delay: number, method: Callback, thisObj?: object | null, args?: unknown[] | null): number;
  doLoop(delay: number, method: Callback, thisObj?: object | null, args?: unknown[] | null): number;
  doFrameOnce(frames: number, method: Callback, thisObj?: object | null, args?: unknown[] | null): number;
  doFrameLoop(frames: number, method: Callback, thisObj?: object | null, args?: unknown[] | null): number;
  clearTimer(id: number): void;
}
