import { type Clock, clock } from './clock';
import { type Ease, type EaseName, easeOf } from './ease';
import type { Callback } from './events';

export { type Ease, type EaseName, easeOf } from './ease';

export interface TweenOptions {
  /** Starts over at the end, for ever. */
  loop?: boolean;
  /** Called after every change of the properties. */
  onChange?: Callback;
  owner?: object;
  /** Ends the tweens that already run on the target first. */
  override?: boolean;
}

/** One property on its way. */
interface Track {
  holder: Record<string, number>;
  key: string;
  from: number;
  to: number;
}

interface Step {
  ms: number;
  /** For changes over time: what changes, filled in when the step begins for the first time. */
  props: Readonly<Record<string, number>> | null;
  tracks: Track[] | null;
  ease: Ease;
  /** For steps that take no time. */
  run: (() => void) | null;
}

const linear = easeOf('linear');

/** In the order of their making. */
const tweens: Tween[] = [];
/** The newest tween of each target; it leads on to the older ones. */
const newest = new Map<object, Tween>();
/** The clock that the tweens hang on; none while there are none. */
let driver: Clock | null = null;

function tick(dt: number): void {
  // Those that are made during a pass begin with the next one.
  const count = tweens.length;
  for (let i = 0; i < count; i++) {
    try {
      tweens[i]?.advance(dt);
    } catch (error) {
      clock.report(error);
    }
  }
  let kept = 0;
  for (const tween of tweens) {
    if (tween.over) tween.unlink();
    else tweens[kept++] = tween;
  }
  tweens.length = kept;
  if (tweens.length) return;
  driver?.offFrame(tick);
  driver = null;
}

/** A chain of changes of one object's properties, driven by the engine clock. Dotted names reach inside (`scale.x`). */
export class Tween {
  over = false;
  private readonly steps: Step[] = [];
  private at = 0;
  /** Milliseconds spent in the current step. */
  private spent = -clock.passed;
  private paused = false;
  /** The one made before it for the same target. */
  private older: Tween | undefined = undefined;

  private constructor(
    private readonly target: object,
    private readonly options: TweenOptions,
  ) {}

  static get<T extends object>(target: T, options: TweenOptions = {}): Tween {
    if (options.override) Tween.removeTweens(target);
    const tween = new Tween(target, options);
    tween.older = newest.get(target);
    newest.set(target, tween);
    tweens.push(tween);
    if (driver !== clock) {
      driver?.offFrame(tick);
      driver = clock;
      driver.onFrame(tick, null, -10);
    }
    return tween;
  }

  static removeTweens(target: object): void {
    for (let tween = newest.get(target); tween; tween = tween.older) tween.over = true;
  }

  static pauseTweens(target: object): void {
    for (let tween = newest.get(target); tween; tween = tween.older) tween.paused = true;
  }

  static resumeTweens(target: object): void {
    for (let tween = newest.get(target); tween; tween = tween.older) tween.paused = false;
  }

  /** Moves the start and the end of the target's tweens by that much, as its parent has moved the target. */
  static shift(target: object, x: number, y: number): void {
    const by: Readonly<Record<string, number>> = { x, y };
    for (let tween = newest.get(target); tween; tween = tween.older) {
      for (const step of tween.steps) {
        for (const track of step.tracks ?? []) {
          const way = track.holder === target ? (by[track.key] ?? 0) : 0;
          track.from += way;
          track.to += way;
        }
        if (!step.tracks && step.props) {
          step.props = Object.fromEntries(Object.entries(step.props).map(([key, to]) => [key, to + (by[key] ?? 0)]));
        }
      }
    }
  }

  static removeAllTweens(): void {
    for (const tween of tweens) tween.over = true;
  }

  /** Objects with running tweens, for leak checks. */
  static get running(): number {
    return new Set(tweens.filter((tween) => !tween.over).map((tween) => tween.target)).size;
  }

  to(props: Readonly<Record<string, number>>, ms: number, ease: EaseName | Ease = linear): this {
    return this.add(ms, null, props, typeof ease === 'string' ? easeOf(ease) : ease);
  }

  wait(ms: number): this {
    return this.add(ms);
  }

  set(props: Readonly<Record<string, unknown>>): this {
    return this.add(0, () => {
      if (isDestroyed(this.target)) return;
      for (const name of Object.keys(props)) {
        const [holder, key] = reach(this.target, name);
        holder[key] = props[name];
      }
      this.tellChange();
    });
  }

  call(callback: Callback, owner: object | null = null, ...args: unknown[]): this {
    return this.add(0, () => callback.apply(owner, args));
  }

  pause(): this {
    this.paused = true;
    return this;
  }

  resume(): this {
    this.paused = false;
    return this;
  }

  stop(): void {
    this.over = true;
  }

  /** Called by the clock. Time that a step leaves over goes to the next one. */
  advance(dt: number): void {
    if (this.paused || this.over) return;
    this.spent += dt;
    while (!this.paused && !this.over) {
      const step = this.steps[this.at];
      if (!step) {
        if (this.startOver()) continue;
        return;
      }
      if (step.run) {
        this.at++;
        step.run();
        continue;
      }
      if (step.props) this.change(step);
      if (this.spent < step.ms || this.over) return;
      this.spent -= step.ms;
      this.at++;
    }
  }

  /** Called by the clock once it is over: its target no longer leads to it. */
  unlink(): void {
    let newer = newest.get(this.target)!;
    if (newer !== this) {
      while (newer.older !== this) newer = newer.older!;
      newer.older = this.older;
    } else if (this.older) newest.set(this.target, this.older);
    else newest.delete(this.target);
  }

  private add(ms: number, run: Step['run'] = null, props: Step['props'] = null, ease: Ease = linear): this {
    this.steps.push({ ms: Math.max(0, ms || 0), run, props, ease, tracks: null });
    return this;
  }

  private change(step: Step): void {
    if (isDestroyed(this.target)) return;
    step.tracks ??= Object.keys(step.props!).map((name) => {
      const [holder, key] = reach(this.target, name) as [Record<string, number>, string];
      return { holder, key, from: Number(holder[key]), to: Number(step.props![name]) };
    });
    const part = this.spent < step.ms ? step.ease(this.spent / step.ms) : 1;
    for (const track of step.tracks) {
      const { holder, key, from, to } = track;
      const value = part === 1 ? to : from + (to - from) * part;
      // Spelled out, these are several times as fast.
      if (key === 'x') holder.x = value;
      else if (key === 'y') holder.y = value;
      else if (key === 'alpha') holder.alpha = value;
      else holder[key] = value;
    }
    this.tellChange();
  }

  private tellChange(): void {
    this.options.onChange?.call(this.options.owner);
  }

  /** Every pass of a loop begins with the values that the first one found. Returns whether it goes on in this frame. */
  private startOver(): boolean {
    this.over = !this.options.loop || isDestroyed(this.target);
    if (this.over) return false;
    for (const { tracks } of this.steps.toReversed()) {
      for (const { holder, key, from } of tracks ?? []) holder[key] = from;
    }
    const pass = this.steps.reduce((sum, step) => sum + step.ms, 0);
    this.at = 0;
    this.spent = pass > 0 ? this.spent % pass : 0;
    return this.spent > 0;
  }
}

/** What has gone from the stage for good changes no more; the calls of its chain still come. */
function isDestroyed(target: object): boolean {
  return (target as { destroyed?: boolean }).destroyed === true;
}

function reach(target: object, name: string): [Record<string, unknown>, string] {
  if (!name.includes('.')) return [target as Record<string, unknown>, name];
  const keys = name.split('.');
  const key = keys.pop()!;
  let holder = target as Record<string, unknown>;
  for (const inner of keys) holder = holder[inner] as Record<string, unknown>;
  return [holder, key];
}
