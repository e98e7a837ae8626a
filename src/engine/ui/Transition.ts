import { type Clock, clock } from '../clock';
import type { Callback } from '../events';
import type { TransitionDef, TransitionStep } from './schema';
import { TransitionTrack } from './TransitionTrack';
import type { UIComponent } from './UIComponent';

export interface TransitionRun {
  /** Runs; 0 and -1 are endless. Default 1. */
  times?: number;
  delay?: number;
  reverse?: boolean;
  /** A part of the timeline: milliseconds or a step's label. */
  from?: number | string;
  to?: number | string;
  onEnd?: Callback | null;
  owner?: object | null;
}

interface Hook {
  callback: Callback;
  owner: object | null;
}

function callLater(run: TransitionRun | null): void {
  if (run?.onEnd) clock.once(0, run.onEnd, run.owner ?? null);
}

/** A timeline of a component; runs on while hidden. The end callback of each `play` comes exactly once. */
export class Transition {
  timeScale = 1;
  private tracks: TransitionTrack[];
  private hooks: Record<string, Hook> = Object.create(null);
  private run: TransitionRun | null = null;
  private runsLeft = 0;
  private time = 0;
  private start = 0;
  private stopAt = 0;
  private paused = false;
  private ticking: Clock | null = null;

  constructor(
    readonly name: string,
    readonly def: TransitionDef,
    private owner: UIComponent | null,
  ) {
    this.tracks = def.steps.map((step) => new TransitionTrack(step));
  }

  get playing(): boolean {
    return this.run !== null;
  }

  /** Milliseconds from the first to the last change. */
  get duration(): number {
    let last = 0;
    for (const track of this.tracks)
      last = Math.max(last, Number.isFinite(track.end) ? track.end : track.at + track.ms);
    return last;
  }

  play(run: TransitionRun = {}): void {
    this.stop(true);
    // Also ends a run that the former end callback has begun. Its own callback comes later, since it may begin another.
    const { run: another } = this;
    this.finish();
    callLater(another);
    if (!this.owner) {
      callLater(run);
      return;
    }
    this.run = run;
    this.runsLeft = (run.times ?? 1) > 0 ? (run.times ?? 1) : Number.POSITIVE_INFINITY;
    const length = this.duration;
    const from = this.moment(run.from, 0);
    const to = this.moment(run.to, length);
    this.start = run.reverse ? length - to : from;
    this.stopAt = run.reverse ? length - from : to;
    this.time = this.start - (run.delay ?? 0) - clock.passed * this.timeScale;
    this.paused = false;
    this.arm();
    // What comes before the part that is played is in place, without its hooks.
    if (this.start > 0) this.advance(this.start - 0.001, false);
    this.ticking = clock;
    this.ticking.onFrame(this.tick, this);
    if (!run.delay) this.advance(this.start, true);
  }

  /** Stops where it is, or at its end; calls the end callback unless told not to. */
  stop(toEnd = false, callEnd = true): void {
    const { run } = this;
    if (!run) return;
    if (toEnd) this.advance(this.stopAt, false);
    this.finish();
    if (callEnd && run.onEnd) run.onEnd.call(run.owner ?? null);
  }

  /** Called when a step with this label is reached. */
  setHook(label: string, callback: Callback | null, owner: object | null = null): void {
    if (callback) this.hooks[label] = { callback, owner };
    else delete this.hooks[label];
  }

  /** Replaces the end value of the labelled step, or the value that it starts from. */
  setValue(label: string, value: NonNullable<TransitionStep['to']>, start = false): void {
    for (const track of this.tracks) {
      if (track.step.label === label) track[start ? 'from' : 'to'] = value;
    }
  }

  /** The component goes: ends a run and plays no more. */
  dispose(): void {
    const { run } = this;
    this.owner = null;
    this.finish();
    callLater(run);
  }

  private moment(value: number | string | undefined, otherwise: number): number {
    if (typeof value !== 'string') return value ?? otherwise;
    return this.tracks.find((track) => track.step.label === value)?.at ?? otherwise;
  }

  private arm(): void {
    const owner = this.owner!;
    for (const track of this.tracks) {
      const { target: name } = track.step;
      const target = name ? owner.getChild(name) : owner;
      // Places of the component itself count from where it stands.
      if (name) track.arm(target, !!this.run?.reverse, target?.driftX ?? 0, target?.driftY ?? 0);
      else track.arm(target, !!this.run?.reverse, owner.x, owner.y);
    }
  }

  private tick(dt: number): void {
    const { run } = this;
    if (this.paused || !run) return;
    this.time += dt * this.timeScale;
    this.advance(Math.min(this.time, this.stopAt), true);
    if (this.run !== run || this.time < this.stopAt || this.isEndless()) return;
    const length = Math.max(1, this.stopAt - this.start);
    const beyond = this.time - this.stopAt;
    this.runsLeft -= 1 + Math.floor(beyond / length);
    if (this.runsLeft <= 0) {
      this.finish();
      run.onEnd?.call(run.owner ?? null);
      return;
    }
    this.time = this.start + (beyond % length);
    for (const track of this.tracks) track.rearm();
    this.advance(this.time, true);
  }

  private advance(time: number, hooks: boolean): void {
    const length = this.duration;
    const { run } = this;
    for (const track of this.tracks) {
      const begins = track.run(Number.isFinite(track.end) ? time : Math.max(time, this.time), length);
      const hook = begins && hooks && track.step.label ? this.hooks[track.step.label] : undefined;
      hook?.callback.call(hook.owner);
      if (this.run !== run) return;
    }
  }

  private isEndless(): boolean {
    return this.tracks.some((track) => !Number.isFinite(track.end) && track.at <= this.stopAt);
  }

  private finish(): void {
    this.run = null;
    this.ticking?.offFrame(this.tick, this);
    this.ticking = null;
    for (const track of this.tracks) track.halt();
  }
}
