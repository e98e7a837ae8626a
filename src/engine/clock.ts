import type { Callback } from './events';

/** One pending one-shot, interval or frame callback; records are reused. */
interface Entry {
  id: number;
  callback: Callback | null;
  owner: object | null;
  args: readonly unknown[];
  due: number;
  /** 0 for a one-shot. */
  period: number;
}

interface FrameEntry {
  callback: ((dt: number, now: number) => void) | null;
  owner: object | null;
  order: number;
}

const NO_ARGS: readonly unknown[] = [];

/**
 * The engine's one clock: frames, one-shots and intervals, in milliseconds since the engine started. The running client
 * drives it from the browser's frames; a `ManualClock` takes its place in tests.
 */
export class Clock {
  /** Milliseconds since the engine started, as of the current frame or timer. */
  now = 0;
  /** Frames a second: 30 or 60. */
  frameRate: 30 | 60 = 30;
  private frames: FrameEntry[] = [];
  private timers: Entry[] = [];
  private free: Entry[] = [];
  private lastId = 0;
  private lastFrame = 0;
  private running = false;
  private dirty = false;

  /** The wall clock in milliseconds since 1970. */
  wall(): number {
    return Date.now();
  }

  /** Calls back on every frame with the milliseconds since the last one; lower orders first, equals as added. */
  onFrame(callback: (dt: number, now: number) => void, owner: object | null = null, order = 0): void {
    if (this.frames.some((entry) => entry.callback === callback && entry.owner === owner)) return;
    const at = this.frames.findIndex((entry) => entry.order > order);
    const entry = { callback, owner, order };
    // A pass that is under way keeps walking the list it started with.
    this.frames = at < 0 ? [...this.frames, entry] : this.frames.toSpliced(at, 0, entry);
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
    return this.add(ms, Math.max(1, ms), callback, owner, args);
  }

  /** Ends a one-shot or an interval; an id that isn't pending is ignored. */
  clear(id: number | null | undefined): void {
    const entry = this.timers.find((one) => one.id === id);
    if (!entry) return;
    entry.callback = null;
    this.dirty = true;
  }

  /** What still waits, for leak checks. */
  get pending(): { frames: number; timers: number } {
    return { frames: this.frames.length, timers: this.timers.filter((one) => one.callback).length };
  }

  /** Runs due timers in the order of their deadlines, then one frame. */
  tick(now: number): void {
    this.runTimers(now);
    this.now = now;
    const dt = now - this.lastFrame;
    this.lastFrame = now;
    const frames = this.frames;
    for (let i = 0; i < frames.length; i++) {
      const entry = frames[i]!;
      if (entry.callback) guarded(entry.callback, entry.owner, dt, now);
    }
  }

  /** Starts driving the clock from the browser's frames. */
  start(): void {
    if (this.running) return;
    this.running = true;
    const origin = performance.now() - this.now;
    let next = 0;
    const step = (stamp: number) => {
      if (!this.running) return;
      requestAnimationFrame(step);
      const period = 1000 / this.frameRate;
      // A quarter of a frame of slack keeps 30 frames a second even where the display's own rhythm is uneven.
      if (stamp < next - period / 4) return;
      next = Math.max(next + period, stamp);
      this.tick(Math.max(this.now, performance.now() - origin));
    };
    requestAnimationFrame(step);
  }

  stop(): void {
    this.running = false;
  }

  private add(ms: number, period: number, callback: Callback, owner: object | null, args: unknown[]): number {
    const entry = this.free.pop() ?? { id: 0, callback: null, owner: null, args: NO_ARGS, due: 0, period: 0 };
    entry.id = ++this.lastId;
    entry.callback = callback;
    entry.owner = owner;
    entry.args = args.length ? args : NO_ARGS;
    entry.due = this.now + Math.max(0, ms || 0);
    entry.period = period;
    this.timers.push(entry);
    return entry.id;
  }

  private runTimers(now: number): void {
    // What is added while the due ones run waits for the next frame, also with a delay of 0.
    const last = this.lastId;
    for (;;) {
      let due: Entry | null = null;
      for (const entry of this.timers) {
        if (!entry.callback || entry.due > now || entry.id > last) continue;
        if (!due || entry.due < due.due || (entry.due === due.due && entry.id < due.id)) due = entry;
      }
      if (!due) break;
      const { callback, owner, args } = due;
      this.now = Math.max(this.now, due.due);
      if (due.period > 0) {
        due.due += due.period * Math.max(1, Math.ceil((now - due.due + 1) / due.period));
      } else {
        due.callback = null;
        this.dirty = true;
      }
      guarded(callback!, owner, ...args);
    }
    if (this.dirty) this.sweep();
  }

  private sweep(): void {
    this.dirty = false;
    this.timers = this.timers.filter((entry) => {
      if (entry.callback) return true;
      entry.owner = null;
      entry.args = NO_ARGS;
      if (this.free.length < 100) this.free.push(entry);
      return false;
    });
  }
}

/** A clock that stands still until a test moves it on. */
export class ManualClock extends Clock {
  /** The wall clock's reading at engine start. */
  wallStart = Date.UTC(2026, 0, 15, 4);

  override wall(): number {
    return this.wallStart + this.now;
  }

  /** Runs frames of 33 ms, and a shorter last one, with all that falls due in them, in order. */
  advance(ms: number): void {
    const end = this.now + ms;
    while (this.now < end) this.tick(Math.min(end, this.now + 33));
  }

  override start(): void {}
}

// One failing callback must not take the frame's other callbacks with it.
function guarded(callback: Callback, owner: object | null, ...args: unknown[]): void {
  try {
    callback.apply(owner, args);
  } catch (error) {
    console.error(error);
  }
}

/** The clock of this run. Read it when you need it; don't keep it. */
export let clock: Clock = new Clock();

/** Puts another clock in place; tests do this before they build anything. */
export function setClock<C extends Clock>(next: C): C {
  clock = next;
  return next;
}
