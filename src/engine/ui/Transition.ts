import type { Callback } from '../events';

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

/** A timeline of a component; runs on while hidden. The end callback of each `play` comes exactly once. */
export declare class Transition {
  readonly name: string;
  readonly playing: boolean;
  /** Milliseconds from the first to the last change. */
  readonly duration: number;
  timeScale: number;
  play(run?: TransitionRun): void;
  /** Stops where it is, or at its end; calls the end callback unless told not to. */
  stop(toEnd?: boolean, callEnd?: boolean): void;
  setPaused(paused: boolean): void;
  /** Called when a step with this label is reached. */
  setHook(label: string, callback: Callback | null, owner?: object | null): void;
  /** Replaces the start or end value of the labelled step. */
  setValue(label: string, value: number | string | boolean | readonly number[]): void;
}
