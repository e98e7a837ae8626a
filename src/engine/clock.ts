import type { Callback } from './events';

/** One pending one-shot or interval; records are reused. */
interface Timer {
  id: number;
  callback: Callback | null;
  owner: object | null;
  args: readonly unknown[];
  due: number;
  /** 0 for a one-shot. */
  period: number;
  /** Where it stands in the heap; -1 while it isn't there. */
  at: number;
}

interface FrameEntry {
  callback: ((dt: number, now: number) => void) | null;
  owner: object | null;
  order: number;
}

const NO_ARGS: readonly unknown[] = [];
/** After so many milliseconds of quick frames the screen has a chance to draw. */
const QUICK = 16;
/** Frame order after the game's own steps and before the frame is drawn. */
export const BEFORE_DRAWING = 900;
/** A longer frame is a slow one. */
const SLOW = 100;

/**
 * The engine's one clock: frames, one-shots and intervals, in milliseconds since the engine started. The running client
 * drives it from the browser's frames; a `ManualClock` takes its place in tests.
 */
export class Clock {
  /**
   * As `now`, but a slow frame counts as no longer than the two before it, or than 100 ms: what it changes shows only at
   * its end, and touches made meanwhile arrive after it. By this time a player has seen something, or hasn't.
   */
  watched = 0;
  /** Frames a second: 30 or 60. */
  frameRate: 30 | 60 = 30;
  private frames: FrameEntry[] = [];
  private readonly timers = new Map<number, Timer>();
  /** Binary heap of the waiting timers, the next one to fall due first. */
  private readonly heap: Timer[] = [];
  /** Added while the due ones run: they wait for the next frame, also with a delay of 0. */
  private readonly fresh: Timer[] = [];
  private readonly free: Timer[] = [];
  private lastId = 0;
  /** The time of the current frame or timer, and that of the last frame. */
  private current = 0;
  private lastFrame = 0;
  /** Milliseconds that the last two frames took. */
  private lastLengths: readonly [number, number] = [0, 0];
  private running = false;
  /** What `performance.now` has shown when the engine started. */
  private origin = 0;
  private inTick = false;
  private inTimers = false;

  /**
   * Milliseconds since the engine started, as of the current frame or timer. Between them time goes on: on a hidden page the
   * next frame may be far.
   */
  get now(): number {
    return this.running && !this.inTick ? Math.max(this.current, performance.now() - this.origin) : this.current;
  }

  /** Milliseconds of the next frame, or of the present one before it runs, that have passed: what begins now has no part in them. */
  get passed(): number {
    return this.inTimers ? this.lastLengths[1] : this.now - this.lastFrame;
  }

  /** The wall clock in milliseconds since 1970. */
  wall(): number {
    return Date.now();
  }

  /**
   * Calls back on every frame with the milliseconds since the last one; lower orders first, equals as added. Tweens run
   * at -10, the frame is drawn at 1000.
   */
  onFrame(callback: (dt: number, now: number) => void, owner: object | null = null, order = 0): void {
    if (this.frames.some((entry) => entry.callback === callback && entry.owner === owner)) return;
    const at = this.frames.findIndex((entry) => entry.order > order);
    const entry = { callback, owner, order };
    // A pass that is under way keeps walking the list it started with.
    this.frames = at < 0 ? [...this.frames, entry] : this.frames.toSpliced(at, 0, entry);
  }

  /**
   * The same for what the player waits for: its frames follow one another at once, while the screen, timers and all other
   * frames keep their pace. A manual clock knows only its own frames.
   */
  onQuickFrame(callback: (dt: number, now: number) => void, owner: object | null = null): void {
    this.onFrame(callback, owner);
    if (!this.running) return;
    const entry = this.frames.find((one) => one.callback === callback && one.owner === owner)!;
    const run = () => {
      const end = performance.now() + QUICK;
      while (entry.callback && performance.now() < end) this.runFrame(entry, 0);
      if (entry.callback && this.running) setTimeout(run);
    };
    setTimeout(run);
  }

  offFrame(callback: (dt: number, now: number) => void, owner: object | null = null): void {
    const entry = this.frames.find((one) => one.callback === callback && one.owner === owner);
    if (!entry) return;
    entry.callback = null;
    this.frames = this.frames.filter((one) => one !== entry);
  }

  /** Calls back once after the delay; answers an id for `clear`, always above 0. */
  once(ms: number, callback: Callback, owner: object | null = null, ...args: unknown[]): number {
    return this.add(ms, 0, callback, owner, args);
  }

  /** Calls back every `ms` milliseconds until cleared; a period missed in a long frame is dropped. */
  every(ms: number, callback: Callback, owner: object | null = null, ...args: unknown[]): number {
    return this.add(ms, Math.max(1, ms || 0), callback, owner, args);
  }

  /** Ends a one-shot or an interval; an id that isn't pending is ignored. */
  clear(id: number | null | undefined): void {
    const timer = this.timers.get(id as number);
    if (!timer) return;
    this.timers.delete(timer.id);
    timer.callback = null;
    if (timer.at >= 0) {
      this.takeOut(timer);
      this.recycle(timer);
    }
  }

  /** What still waits, for leak checks. */
  get pending(): { frames: number; timers: number } {
    return { frames: this.frames.length, timers: this.timers.size };
  }

  /** Runs due timers in the order of their deadlines, then one frame. */
  tick(now: number): void {
    this.inTick = true;
    const dt = now - this.lastFrame;
    this.lastFrame = now;
    this.watched += Math.min(dt, Math.max(SLOW, ...this.lastLengths));
    this.lastLengths = [this.lastLengths[1], dt];
    this.runTimers(now);
    this.current = now;
    const frames = this.frames;
    for (let i = 0; i < frames.length; i++) this.runFrame(frames[i]!, dt);
    this.inTick = false;
  }

  /** Takes an error out of a callback, so that it doesn't stop the others. */
  report(error: unknown): void {
    console.error(error);
  }

  /** Starts driving the clock from the browser's frames. */
  start(): void {
    if (this.running) return;
    this.running = true;
    this.origin = performance.now() - this.current;
    let next = 0;
    const step = (stamp: number) => {
      if (!this.running) return;
      requestAnimationFrame(step);
      const period = 1000 / this.frameRate;
      // A quarter of a frame of slack keeps 30 frames a second even where the display's own rhythm is uneven.
      if (stamp < next - period / 4) return;
      next = (next + period > stamp ? next : stamp) + period;
      this.tick(this.now);
    };
    requestAnimationFrame(step);
  }

  stop(): void {
    this.running = false;
  }

  private runFrame({ callback, owner }: FrameEntry, dt: number): void {
    try {
      callback?.call(owner, dt, this.now);
    } catch (error) {
      this.report(error);
    }
  }

  private add(ms: number, period: number, callback: Callback, owner: object | null, args: unknown[]): number {
    const timer = this.free.pop() ?? { id: 0, callback, owner, args, due: 0, period: 0, at: -1 };
    timer.id = ++this.lastId;
    timer.callback = callback;
    timer.owner = owner;
    timer.args = args.length ? args : NO_ARGS;
    timer.due = this.now + Math.max(0, ms || 0);
    timer.period = period;
    this.timers.set(timer.id, timer);
    if (this.inTimers) this.fresh.push(timer);
    else this.putIn(timer);
    return timer.id;
  }

  private runTimers(now: number): void {
    this.inTimers = true;
    const heap = this.heap;
    while (heap.length && heap[0]!.due <= now) {
      const timer = heap[0]!;
      const { callback, owner, args } = timer;
      this.current = Math.max(this.current, timer.due);
      this.takeOut(timer);
      if (timer.period > 0) {
        timer.due += timer.period * (1 + Math.floor((now - timer.due) / timer.period));
        this.putIn(timer);
      } else {
        this.timers.delete(timer.id);
        this.recycle(timer);
      }
      try {
        if (args.length) callback!.apply(owner, args as unknown[]);
        else callback!.call(owner);
      } catch (error) {
        this.report(error);
      }
    }
    this.inTimers = false;
    for (const timer of this.fresh) {
      if (timer.callback) this.putIn(timer);
      else this.recycle(timer);
    }
    this.fresh.length = 0;
  }

  private recycle(timer: Timer): void {
    timer.callback = null;
    timer.owner = null;
    timer.args = NO_ARGS;
    if (this.free.length < 200) this.free.push(timer);
  }

  private putIn(timer: Timer): void {
    timer.at = this.heap.length;
    this.heap.push(timer);
    this.rise(timer);
  }

  private takeOut(timer: Timer): void {
    const last = this.heap.pop()!;
    const at = timer.at;
    timer.at = -1;
    if (last === timer) return;
    this.heap[at] = last;
    last.at = at;
    this.sink(last);
    this.rise(last);
  }

  private rise(timer: Timer): void {
    const heap = this.heap;
    let at = timer.at;
    while (at > 0) {
      const up = (at - 1) >> 1;
      const parent = heap[up]!;
      if (!isSooner(timer, parent)) break;
      heap[at] = parent;
      parent.at = at;
      at = up;
    }
    heap[at] = timer;
    timer.at = at;
  }

  private sink(timer: Timer): void {
    const heap = this.heap;
    let at = timer.at;
    for (;;) {
      let down = at * 2 + 1;
      if (down >= heap.length) break;
      if (down + 1 < heap.length && isSooner(heap[down + 1]!, heap[down]!)) down++;
      const child = heap[down]!;
      if (!isSooner(child, timer)) break;
      heap[at] = child;
      child.at = at;
      at = down;
    }
    heap[at] = timer;
    timer.at = at;
  }
}

function isSooner(a: Timer, b: Timer): boolean {
  return a.due < b.due || (a.due === b.due && a.id < b.id);
}

/** A clock that stands still until a test moves it on. Errors of callbacks come out of `tick` and `advance`. */
export class ManualClock extends Clock {
  /** The wall clock's reading at engine start. */
  wallStart = Date.UTC(2026, 0, 15, 4);
  private errors: unknown[] | null = null;

  override wall(): number {
    return this.wallStart + this.now;
  }

  /** Runs frames of 33 ms, and a shorter last one, with all that falls due in them, in order. */
  advance(ms: number): void {
    const end = this.now + ms;
    while (this.now < end) this.tick(Math.min(end, this.now + 33));
  }

  override tick(now: number): void {
    const errors: unknown[] = [];
    this.errors = errors;
    super.tick(now);
    this.errors = null;
    if (errors.length > 1) throw new AggregateError(errors, errors.join('\n'));
    if (errors.length) throw errors[0];
  }

  override report(error: unknown): void {
    if (!this.errors) throw error;
    this.errors.push(error);
  }

  override start(): void {}
}

/** The clock of this run. Read it when you need it; don't keep it. */
export let clock: Clock = new Clock();

/** Puts another clock in place; tests do this before they build anything. */
export function setClock<C extends Clock>(next: C): C {
  clock = next;
  return next;
}
