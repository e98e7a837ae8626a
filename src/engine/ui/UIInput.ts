import { UIText } from './UIText';

/** A text the player types. Raises `Ev.CHANGE`, `Ev.FOCUS_IN` and `Ev.FOCUS_OUT`. */
export declare class UIInput extends UIText {
  prompt: string;
  restrict: string;
  maxLength: number;
  password: boolean;
  editable: boolean;
  requestFocus(): void;
  blur(): void;
}
