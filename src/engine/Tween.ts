import type { Callback } from './events';

export type EaseName =
  | 'linear'
  | 'sineIn'
  | 'sineOut'
  | 'sineInOut'
  | 'quadIn'
  | 'quadOut'
  | 'quadInOut'
  | 'circIn'
  | 'circOut'
  | 'circInOut'
  | 'backIn'
  | 'backOut'
  | 'cubicIn'
  | 'cubicOut'
  | 'cubicInOut'
  | 'bounceOut'
  | 'elasticOut';

/** The easing of that name; linear for a name that isn't known. */
export declare function easeOf(name: string | undefined): (t: number) => number;

export interface TweenOptions {
  /** Starts over at the end, for ever. */
  loop?: boolean;
  /** Called after every change of the properties. */
  onChange?: Callback;
  owner?: object;
  /** Ends the tweens that already run on the target first. */
  override?: boolean;
}

/** A chain of changes of one object's properties, driven by the engine clock. Dotted names reach inside (`scale.x`). */
export declare class Tween {
  static get<T extends object>(target: T, options?: TweenOptions): Tween;
  static removeTweens(target: object): void;
  static pauseTweens(target: object): void;
  static resumeTweens(target: object): void;
  static removeAllTweens(): void;
  /** Objects with running tweens, for leak checks. */
  static readonly running: number;
  to(props: Readonly<Record<string, number>>, ms: number, ease?: EaseName | ((t: number) => number)): this;
  wait(ms: number): this;
  set(props: Readonly<Record<string, unknown>>): this;
  call(callback: Callback, owner?: object | null, ...args: unknown[]): this;
  pause(): this;
  resume(): this;
  stop(): void;
}
