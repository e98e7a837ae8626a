import { CaptionWindow } from './CaptionWindow';

/** A caption outside of any guide row. */
export class SevenHundredTip extends CaptionWindow {
  showGuild(text: string): void {
    this.say(text);
    this.show();
  }
}
