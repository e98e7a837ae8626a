import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { followHub } from '@/ui/windows/followHub';

const VIEW = view('BOSSdaohang2_sg', 'countTime');

/** Counts down to the start of the leader contest and, once it runs, to its end. */
export class MainuiCounttime extends GameWindowE<ShownBy<typeof VIEW>> {
  private isRunning = false;

  constructor() {
    super(VIEW);
    this.viewComp();
    this.get3714(0, 0);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req3714, this.get3714, GameService.treasure);
    this.eL.addClick(this._viewComp.m_btn_close, this.closeWindow);
    GameService.treasure.req3714();
    // Loading a module hides the hub, but this one is only a plaque on it.
    if (!GConst.BIG_CITY) GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
    followHub(this, this.eL);
  }

  override closeWindow(): void {
    this.destroy();
  }

  private get3714(toStart: number, toEnd: number): void {
    this.isRunning = toEnd > 0;
    this._viewComp.m_end_time.visible = this.isRunning;
    this._viewComp.m_begin_time.visible = !this.isRunning && toStart > 0;
    const seconds = this.isRunning ? toEnd : toStart;
    this.eL.cancel(this.showTime);
    // The last zero is seen for a second.
    if (seconds > 0) this.eL.countDown(seconds + 1, this.showTime);
  }

  private showTime(left: number): void {
    const { m_title: toStart, m_ctitle: toEnd } = this._viewComp;
    (this.isRunning ? toEnd : toStart).text = left ? StringUtil.Sec2Timehhss(left - 1) : gettext('已结束');
  }
}
