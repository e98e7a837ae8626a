import { UIComponent } from './UIComponent';

/** A progress bar: its child `bar` (or `bar_v`) is sized or filled to the value, its child `title` tells it. */
export declare class UIProgress extends UIComponent {
  value: number;
  min: number;
  max: number;
  /** Runs to the value in that many milliseconds. */
  tweenValue(value: number, ms: number): void;
}
