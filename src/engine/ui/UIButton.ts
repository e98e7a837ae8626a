import { UIComponent } from './UIComponent';

/** A button: plain, check or radio. The state flips, and `Ev.CHANGE` is raised, before the tap handler runs. */
export declare class UIButton extends UIComponent {
  title: string;
  selectedTitle: string;
  selectedIcon: string;
  titleColor: string;
  titleFontSize: number;
  mode: 'common' | 'check' | 'radio';
  /** Setting it in code raises no `Ev.CHANGE`. */
  selected: boolean;
  /** Resource address of the tap sound; empty for none. */
  sound: string;
  /** Taps in code: a pressed look and the tap event. */
  fireClick(): void;
  /** Called with the sound of every tapped button; the game sets it. */
  static playSound: ((address: string) => void) | null;
}
