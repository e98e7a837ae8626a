import type { Callback } from '@/engine/events';
import { App } from '../App';
import { StringUtil } from '../text/StringUtil';
import type { TextField } from './LeaveTimeText';

const NONE = -1;

/** Counts seconds down in a text, then hides it and calls back. */
export class Dingshiqi {
  private _countime = 0;
  private _tid = NONE;

  constructor(
    private readonly _countimeTxt: (TextField & { visible: boolean }) | null,
    private readonly _callBack: Callback | null = null,
    private readonly _callBackTarget: object | null = null,
  ) {}

  setData(seconds: number): void {
    this._countime = seconds;
    this.setTime();
    this.playCountDown();
  }

  playCountDown(): void {
    App.timer.clearTimer(this._tid);
    this._tid = App.timer.doLoop(1000, this.updateTime, this);
  }

  /** Ends it now: the text is hidden and the callback called. */
  stopCountDown(): void {
    if (!this.clear()) return;
    if (this._countimeTxt) this._countimeTxt.visible = false;
    this._callBack?.call(this._callBackTarget);
  }

  /** Ends it without hiding the text and without the callback. */
  cleanTime(): void {
    if (this.clear()) this._countime = 0;
  }

  updateTime(): void {
    this._countime--;
    if (this._countime > 0) this.setTime();
    else this.stopCountDown();
  }

  setTime(): void {
    if (this._countimeTxt) this._countimeTxt.text = StringUtil.SecondToTime(this._countime);
  }

  private clear(): boolean {
    if (this._tid === NONE) return false;
    App.timer.clearTimer(this._tid);
    this._tid = NONE;
    return true;
  }
}
