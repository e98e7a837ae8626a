import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { Quota, secondsToReset } from './packRules';

const NO_TIMER = -1;

/** Shows the time until a pack's purchase limit starts over. */
export class CountDownItem {
  /** In the server's time. */
  private end = 0;
  private timer = NO_TIMER;

  constructor(
    private readonly field: { text: string },
    kind?: number,
  ) {
    this.restCountDown(kind);
  }

  /** Without a kind the text stays empty. */
  restCountDown(kind?: number): void {
    this.stopCountDown();
    this.field.text = kind === Quota.LIFETIME ? gettext('无限期') : '';
    const now = GameService.getServerTime();
    const seconds = kind === undefined ? null : secondsToReset(kind, now);
    if (seconds === null) return;
    this.end = now + 1000 * seconds;
    this.timer = App.timer.doLoop(1000, this.draw, this);
    this.draw();
  }

  stopCountDown(): void {
    App.timer.clearTimer(this.timer);
    this.timer = NO_TIMER;
  }

  private draw(): void {
    const seconds = Math.max(0, Math.round((this.end - GameService.getServerTime()) / 1000));
    this.field.text = gettext('剩余时间：{0}', [StringUtil.timeStamp2(seconds)]);
    if (seconds === 0) this.stopCountDown();
  }
}
