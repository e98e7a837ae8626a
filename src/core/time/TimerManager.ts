import { type Clock, clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';
import { invoke } from '../events/invoke';
import { TimerHandlerX } from './TimerHandlerX';

const NO_ARGS: readonly unknown[] = [];

/** One-shots and loops by id, counted in milliseconds or frames; a loop catches up every period it missed. */
export class TimerManager {
  private _handlers = new Map<number, TimerHandlerX>();
  private _pool: TimerHandlerX[] = [];
  private _index = 0;
  private _currTimer = 0;
  private _currFrame = 0;
  private attachedTo: Clock | null = null;

  constructor() {
    this.attach();
  }

  get count(): number {
    return this._handlers.size;
  }

  /** Each of the four answers the timer's id, or -1 when the call ran at once. */
  doOnce(delay: number, method: Callback, thisObj: object | null = null, args: unknown[] | null = null): number {
    return this.create(false, false, delay, method, thisObj, args);
  }

  doLoop(delay: number, method: Callback, thisObj: object | null = null, args: unknown[] | null = null): number {
    return this.create(false, true, delay, method, thisObj, args);
  }

  doFrameOnce(frames: number, method: Callback, thisObj: object | null = null, args: unknown[] | null = null): number {
    return this.create(true, false, frames, method, thisObj, args);
  }

  doFrameLoop(frames: number, method: Callback, thisObj: object | null = null, args: unknown[] | null = null): number {
    return this.create(true, true, frames, method, thisObj, args);
  }

  clearTimer(id: number): void {
    const timer = this._handlers.get(id);
    if (!timer) return;
    this._handlers.delete(id);
    timer.clear();
    this._pool.push(timer);
  }

  private create(
    userFrame: boolean,
    repeat: boolean,
    delay: number,
    method: Callback,
    thisObj: object | null,
    args: unknown[] | null,
  ): number {
    this.attach();
    const id = this._index++;
    if (!(delay >= 1)) {
      invoke(method, thisObj, args ?? NO_ARGS);
      return -1;
    }
    const timer = this._pool.pop() ?? new TimerHandlerX();
    timer.userFrame = userFrame;
    timer.repeat = repeat;
    timer.delay = delay;
    timer.method = method;
    timer.thisObj = thisObj;
    timer.args = args;
    timer.exeTime = delay + (userFrame ? this._currFrame : this._currTimer);
    this._handlers.set(id, timer);
    return id;
  }

  /** Follows the engine's clock. A new clock has its own time, so the timers of the former one are dropped. */
  private attach(): void {
    if (this.attachedTo === clock) return;
    for (const id of this._handlers.keys()) this.clearTimer(id);
    this.attachedTo?.offFrame(this.tick, this);
    this.attachedTo = clock;
    this._currTimer = clock.now;
    clock.onFrame(this.tick, this);
  }

  private tick(_dt: number, now: number): void {
    this._currFrame++;
    this._currTimer = now;
    for (const [id, timer] of this._handlers) {
      const point = timer.userFrame ? this._currFrame : now;
      if (point < timer.exeTime) continue;
      if (timer.repeat) this.repeat(id, timer, point);
      else this.finish(id, timer);
    }
  }

  private repeat(id: number, timer: TimerHandlerX, point: number): void {
    const { method, thisObj, args } = timer;
    // The record may be in use by another timer once the method has cleared this one.
    while (this._handlers.get(id) === timer && point >= timer.exeTime) {
      timer.exeTime += timer.delay;
      invoke(method!, thisObj, args ?? NO_ARGS);
    }
  }

  private finish(id: number, timer: TimerHandlerX): void {
    const { method, thisObj, args } = timer;
    this.clearTimer(id);
    invoke(method!, thisObj, args ?? NO_ARGS);
    if (args) args.length = 0;
  }
}
