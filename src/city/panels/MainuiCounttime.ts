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
  private seconds = 0;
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
    this.seconds = this.isRunning ? toEnd : toStart;
    this._viewComp.m_end_time.visible = this.isRunning;
    this._viewComp.m_begin_time.visible = !this.isRunning && toStart > 0;
    this.eL.cancel(this.tick);
    if (!(this.seconds > 0)) return;
    this.eL.every(1000, this.tick);
    this.showTime();
  }

  private tick(): void {
    if (--this.seconds < 0) this.eL.cancel(this.tick);
    this.showTime();
  }

  private showTime(): void {
    const { m_title: toStart, m_ctitle: toEnd } = this._viewComp;
    (this.isRunning ? toEnd : toStart).text =
      this.seconds < 0 ? gettext('已结束') : StringUtil.Sec2Timehhss(this.seconds);
  }
}
