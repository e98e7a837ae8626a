import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { Quota, secondsToReset } from './packRules';

const DAY = 86_400;
const NO_TIMER = -1;

/** Shows the time until a pack's purchase limit starts over. */
export class CountDownItem {
  private seconds = 0;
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
    const seconds = kind === undefined ? null : secondsToReset(kind, GameService.getServerTime());
    if (seconds === null) return;
    this.seconds = seconds;
    this.draw();
    this.timer = App.timer.doLoop(1000, this.tick, this);
  }

  stopCountDown(): void {
    App.timer.clearTimer(this.timer);
    this.timer = NO_TIMER;
  }

  private tick(): void {
    this.seconds--;
    if (this.seconds >= 0) this.draw();
    if (this.seconds < 0 || this.seconds > DAY) this.stopCountDown();
  }

  private draw(): void {
    this.field.text = gettext('剩余时间：{0}', [StringUtil.timeStamp2(this.seconds)]);
  }
}
