import { UIComponent } from './UIComponent';

/** A component with a title and an icon. */
export declare class UILabel extends UIComponent {
  title: string;
  titleColor: string;
  titleFontSize: number;
}
