import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';

/** One named task or delay of a tick group; records are reused. */
export class TimeStepHandler {
  func: Callback | null = null;
  obj: object | null = null;
  name = '';
  group = '';
  /** Period in milliseconds, 0 for every tick; the delay of a one-shot. */
  step = 0;
  /** Next deadline on the engine clock. */
  time = 0;
  able = false;
  /** Grows with every insertion: what a pass adds waits for the next one. */
  serial = 0;

  init(func: Callback, obj: object | null, name: string, group: string, step = 0): this {
    this.func = func;
    this.obj = obj;
    this.name = name;
    this.group = group;
    this.step = step;
    this.time = clock.now + step;
    this.able = true;
    return this;
  }

  reset(): void {
    this.func = null;
    this.obj = null;
    this.name = '';
    this.group = '';
    this.time = 0;
    this.step = 0;
    this.able = false;
  }
}
