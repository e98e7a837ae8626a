import { UIComponent } from './UIComponent';

/** A combo box. Only the player's choice raises `Ev.CHANGE`. */
export declare class UICombo extends UIComponent {
  title: string;
  items: string[];
  values: string[];
  selectedIndex: number;
  value: string;
}
