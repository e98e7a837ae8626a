import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { ContinuousBuyTc } from './ContinuousBuyTc';
import { runOfferClock } from './offerClock';

const BUTTON = view('libaotoufang', 'btn_tehui');
const BADGE = [215, 18] as const;
const ATTENTION = 1900;

/** The button of the limited tab that leads to the continuous-purchase offer. */
export class ContinuousBuyEntry extends ScreenPart {
  private payId = 0;
  private dialog: ContinuousBuyTc | null = null;

  constructor(private readonly button: ShownBy<typeof BUTTON>) {
    super();
  }

  setData(): void {
    const { button } = this;
    const { mPay } = LocalConfig;
    this.payId = mPay.getLianGouLibaoData()?.payid ?? 0;
    const pack = mPay.getLbtfById(this.payId);
    button.visible = pack !== undefined && GameService.xshd.libaoDisplayConditions(pack.open2);
    if (!button.visible) return;
    button.m_name.text = gettext('{0}连购特惠', use('XingHongConst').VERSION_PRE_NAME);
    const end = mPay.getLianGouLibaoEndTime(this.payId);
    runOfferClock(TimeUI.TIME_liangoulibao_1, button.m_time, end, () => (button.visible = false));
    this.pulseBriefly();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.button, this.showDialog);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.stopPulse();
    TimeUI.I().removeUpdate(TimeUI.TIME_liangoulibao_1);
  }

  destroy(): void {
    this.dialog?.destroy();
    this.dialog = null;
  }

  get12410({ list, red_list }: AnswerOf<12410>): void {
    if (!this.button.visible) return;
    if (red_list) OtherUtil.addredPoint(this.button, Number(red_list[this.payId]) === 0, ...BADGE);
    if (!list) return;
    if (Number(list[this.payId]) > 0) {
      this.eL.cancel(this.stopPulse);
      this.button.m_t0.play({ times: 0 });
    } else if (this.button.m_t0.playing) {
      this.eL.after(ATTENTION, this.stopPulse);
    } else {
      this.pulseBriefly();
    }
  }

  private pulseBriefly(): void {
    if (this.button.m_t0.playing) return;
    this.button.m_t0.play({ times: 0 });
    this.eL.after(ATTENTION, this.stopPulse);
  }

  private stopPulse(): void {
    // The transition ends with every part at scale 1.
    if (!this.button.disposed) this.button.m_t0.stop(true);
  }

  private showDialog(): void {
    this.dialog ??= new ContinuousBuyTc();
    this.dialog.setData();
    this.dialog.open();
  }
}
