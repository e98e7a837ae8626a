import type { Callback } from '../events';
import { UIObject } from './UIObject';

/** A frame animation of a package. */
export declare class UIMovie extends UIObject {
  playing: boolean;
  frame: number;
  readonly frameCount: number;
  timeScale: number;
  /** Plays a part `times` times (0 endless), then rests on `endAt` and calls back. */
  play(
    from?: number,
    to?: number,
    times?: number,
    endAt?: number,
    onEnd?: Callback | null,
    owner?: object | null,
  ): void;
}
