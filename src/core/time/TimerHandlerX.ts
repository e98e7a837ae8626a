import type { Callback } from '@/engine/events';

/** One timer of the timer table; records are reused. */
export class TimerHandlerX {
  /** Counted in frames, not in milliseconds. */
  userFrame = false;
  repeat = false;
  delay = 0;
  method: Callback | null = null;
  thisObj: object | null = null;
  args: unknown[] | null = null;
  /** Next due point: an engine time or a frame number. */
  exeTime = 0;

  clear(): void {
    this.repeat = false;
    this.method = null;
    this.thisObj = null;
    this.args = null;
  }
}
