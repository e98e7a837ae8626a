import { UIComponent } from './UIComponent';

/** A slider: its child `grip` moves along `bar`. Only the player's changes raise `Ev.CHANGE`. */
export declare class UISlider extends UIComponent {
  value: number;
  min: number;
  max: number;
  wholeNumbers: boolean;
}
