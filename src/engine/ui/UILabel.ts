import { UIComponent } from './UIComponent';
import { UIText } from './UIText';

/** A component with a title and an icon. */
export class UILabel extends UIComponent {
  get title(): string {
    return this.text;
  }

  set title(value: string) {
    this.text = value;
  }

  /** The text that shows the title. */
  protected get titleText(): UIText | null {
    const title = this.getChild('title');
    return title instanceof UIText ? title : title instanceof UILabel ? title.titleText : null;
  }
}
