import { use } from '../registry';
import { StringUtil } from '../text/StringUtil';
import { TimeUI } from './TimeUI';

/** Anything whose text a countdown writes. */
export interface TextField {
  text: string;
}

const SECOND = 1000;
const MINUTE = 60_000;
const HOUR_SECONDS = 3600;

/**
 * Writes the time left to an end time of the server clock: once a minute while more than an hour is left, then once a
 * second. Countdowns with one task name share one task: only the first of them runs.
 */
export class LeaveTimeText {
  closeSec = 0;
  private _cycTime = 0;
  private _str_font = '';
  private _str_end = '';
  private _str_stop = '';

  constructor(
    protected com_text: TextField | null,
    private TimeUI_TIPS: string,
    public closeStamp: number,
  ) {}

  /** Text before the time. */
  set_font(text: string): void {
    this._str_font = text;
  }

  /** Text after the time. */
  set_end(text: string): void {
    this._str_end = text;
  }

  /** Text once the time is over. */
  set_stop(text: string): void {
    this._str_stop = text;
  }

  start(): void {
    if (!this.TimeUI_TIPS) console.warn('= > [LeaveTimeText] start 倒计时设定不可以是空');
    else if (!TimeUI.I().haveLogic(this.TimeUI_TIPS)) this.flashCount();
  }

  stop(): void {
    if (!this.TimeUI_TIPS) console.warn('= > [LeaveTimeText] stop 倒计时设定不可以是空');
    else TimeUI.I().removeStepCall(this.TimeUI_TIPS);
  }

  destroy(): void {
    this.stop();
    this._str_font = this._str_end = this._str_stop = this.TimeUI_TIPS = '';
    this.closeStamp = this.closeSec = this._cycTime = 0;
    this.com_text = null;
  }

  protected timeText(seconds: number): string {
    return StringUtil.timeViewStr(seconds);
  }

  protected period(seconds: number): number {
    return seconds > HOUR_SECONDS ? MINUTE : SECOND;
  }

  private flashView(): void {
    if (!this.com_text) return;
    this.closeSec = use('OtherUtil').timeLeaveSecond(this.closeStamp);
    this.com_text.text =
      this.closeSec > 0 ? this._str_font + this.timeText(this.closeSec) + this._str_end : this._str_stop;
  }

  private flashCount(): void {
    this.flashView();
    if (this.closeSec <= 0) {
      this.stop();
      return;
    }
    const period = this.period(this.closeSec);
    if (TimeUI.I().haveLogic(this.TimeUI_TIPS) && period === this._cycTime) return;
    this._cycTime = period;
    TimeUI.I().cycleCall(this.flashCount, this, this.TimeUI_TIPS, period);
  }
}
