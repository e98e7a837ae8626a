import type { AnimationState as Raw } from '@cocos/dragonbones-js';

/** The parts of the runtime's playhead that turning round needs. */
interface Playhead {
  _time: number;
  _duration: number;
  _actionTimeline: { currentPlayTimes: number; playState: number };
}

/** One animation being played. Once another has taken its place it stands still as it was. */
export class AnimationState {
  private raw: Raw | null;
  private speed = 1;
  private direction = 1;
  private time = 0;
  private passes = 0;
  private completed = false;

  constructor(
    raw: Raw,
    readonly name: string,
    /** Seconds of one pass. */
    readonly duration: number,
    /** 0 for endless. */
    readonly playTimes: number,
    direction: number,
  ) {
    this.raw = raw;
    this.turn(direction);
  }

  get currentTime(): number {
    return this.raw ? this.raw.currentTime : this.time;
  }

  get isPlaying(): boolean {
    return this.raw?.isPlaying ?? false;
  }

  get isCompleted(): boolean {
    return this.raw ? this.raw.isCompleted : this.completed;
  }

  get currentPlayTimes(): number {
    return this.raw ? this.raw.currentPlayTimes : this.passes;
  }

  /** 0 freezes, a negative one plays backwards and still ends. */
  get timeScale(): number {
    return this.speed;
  }

  set timeScale(value: number) {
    this.speed = Number.isFinite(value) ? value : 1;
    this.apply();
  }

  stop(): void {
    this.raw?.stop();
  }

  /** The direction that the display and the clock of all skeletons give: 1 or -1. */
  turn(direction: number): void {
    this.direction = direction;
    this.apply();
  }

  /** True when the runtime's event comes from this play and not from one that is fading out. */
  isFrom(raw: Raw): boolean {
    return this.raw === raw;
  }

  /** The runtime reuses its records: nothing of this one is read any more. */
  release(): void {
    if (!this.raw) return;
    this.time = this.raw.currentTime;
    this.passes = this.raw.currentPlayTimes;
    this.completed = this.raw.isCompleted;
    this.raw = null;
  }

  private apply(): void {
    if (!this.raw) return;
    const next = this.speed * this.direction;
    const backwards = this.raw.timeScale < 0;
    this.raw.timeScale = next;
    if (next !== 0 && next < 0 !== backwards) this.turnRound(this.raw as unknown as Playhead, next < 0);
  }

  // The runtime counts backward passes below zero, from the end of the last one. The playhead keeps its place on the
  // timeline, and what has been played so far is what is left to play.
  private turnRound(head: Playhead, backwards: boolean): void {
    if (head._actionTimeline.playState > 0) return;
    const length = head._duration * Math.max(1, this.playTimes);
    const time = this.playTimes > 0 ? head._time : head._time % head._duration;
    head._time = backwards ? Math.min(-0.000001, time > 0 ? time - length : time) : time < 0 ? time + length : time;
    head._actionTimeline.currentPlayTimes = Math.floor(Math.abs(head._time) / head._duration);
  }
}
