/*
 * Picks the preview row for the current server day, shows its banner and counts down to the day
 * its feature opens. Opening the window runs `chooseBanner`, which starts a one-second `tick`;
 * when the time is up, `tick` calls `chooseBanner` again to move on to the next row. Both work
 * from `opensAt`, so it is set before the timer starts.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PreviewRow } from '@/config/tables/rows';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { addDays } from '@/core/time/days';
import { view } from '@/engine/ui';
import { GameWindowE, type ShownBy } from '@/ui/windows';

const VIEW = view('yugao', 'yugao');
const SECOND = 1000;

/** The first row that has no date, or whose days include this server day. */
function previewOn(day: number): PreviewRow | undefined {
  // Keys that are not positive numbers are dropped, since `NaN > 0` is false and an empty array
  // vanishes in `flatMap`.
  const rows = Object.entries(LocalConfig.yugao).flatMap(([key, row]) => (Number(key) > 0 && row) || []);
  // The end day is exclusive: with `openday` 3 and `daojishi` 5 the row holds on days 3 and 4.
  return rows.find(({ openday, daojishi }) => Number(daojishi) === 0 || (openday <= day && day < daojishi));
}

/** The banner of the next feature, with a countdown to its opening. */
export class YugaoWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  /** Server time at which the shown feature opens. */
  private opensAt = 0;

  constructor() {
    super(VIEW);
    this.viewComp();
    this.packageName = 'yugao';
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.closeWindow);
    this.chooseBanner();
  }

  private chooseBanner(): void {
    const { m_banner: banner, m_txt_time: text } = this._viewComp;
    const row = previewOn(OtherUtil.calcOpenserverTime() + 1);
    const openingDay = Number(row?.daojishi ?? 0);
    if (row) banner.url = this.getUIPng(row.banner);
    // `tick` re-enters this method, so the old timer goes first; the returns below then leave none
    // running.
    this.eL.cancel(this.tick);
    if (!openingDay) {
      text.visible = true;
      text.text = gettext('敬请期待');
      return;
    }
    // The opening day itself is day 1, so a `daojishi` of 5 adds 4 days.
    this.opensAt = addDays(GameService.myDetail.myDetail.open_time, openingDay - 1);
    text.visible = this.secondsLeft() > 0;
    // Without this return, a time already past would send `tick` and this method calling each
    // other endlessly.
    if (!text.visible) return;
    this.eL.every(SECOND, this.tick);
    this.tick();
  }

  private secondsLeft(): number {
    return (this.opensAt - GameService.getServerTime()) / SECOND;
  }

  private tick(): void {
    const seconds = this.secondsLeft();
    if (seconds <= 0) this.chooseBanner();
    else this._viewComp.m_txt_time.text = gettext('距离活动开放：{0}', StringUtil.timeStamp(Math.floor(seconds)));
  }
}
