/*
 * Draws the event's totals, the daily gift and the countdowns, with data and wording taken from a
 * `SummonProfile`. `drawCounts` and `drawGift` are left to the owner to call, while `drawTimes`
 * starts in `initEvent` and then keeps itself going by timer. The gift depends on two facts from
 * the profile's data, whether it was claimed today and whether enough tickets have dropped, and
 * both the button and the tap go by them.
 */
import { raise } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { MainView } from '../looks';
import type { SummonProfile } from '../profiles';

/**
 * In seconds, as the time left is counted, while the two below are timer delays in milliseconds.
 */
const HOUR = 3600;
const MINUTE = 60_000;
const SECOND = 1000;

/** What the player has earned in the event, the daily gift for dropped tickets, and the times that are left. */
export class Earnings extends ScreenPart {
  /**
   * What the last `drawTimes` saw, kept so that the moment of closing can be noticed.
   */
  private isPassOpen = false;

  constructor(
    private readonly view: MainView,
    private readonly profile: SummonProfile,
    private readonly picture: (file: string) => string,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    eL.addClick(view.m_n26, () => this.showTip('hddj_id2'));
    eL.addClick(view.m_n27, () => this.showTip('hddj_id1'));
    eL.addClick(view.m_n25, this.claim);
    eL.addNotifyEvent(this.profile.events.times, this.drawTimes);
    this.drawTimes();
  }

  drawCounts(): void {
    const { view, profile } = this;
    const data = profile.data();
    const { MONSTER_NAME, POINT_NAME_1, TICKET_NAME_1 } = profile.texts;
    view.m_n21.text = gettext('累计击败{0}：{1}', [MONSTER_NAME, data.msgR_3_soul_total()]);
    view.m_n22.text = gettext('今日获取{0}：{1}', [POINT_NAME_1, data.msgR_4_xygp_today()]);
    view.m_n23.text = gettext('累计获取{0}', [POINT_NAME_1]);
    view.m_n48.text = String(data.msgR_5_xygp_total());
    view.m_n43.text = gettext('今日{0}已获取掉落：', [TICKET_NAME_1]);
    view.m_n24.text = data.msgR_9_fuJinDu();
  }

  /**
   * The gift has three states: claimed, due, and not yet earned. The red point appears only when
   * it is due; the title changes only once it is claimed.
   */
  drawGift(): void {
    const { m_n25: button, m_n26: dropped, m_n27: gift } = this.view;
    const data = this.profile.data();
    const { hddj_id1, hddj_id2 } = data.changliang() ?? {};
    const isClaimed = data.jinfu_duihuan() !== 0;
    const isDue = !isClaimed && this.hasDropped();
    fillCell(dropped, hddj_id2, { text: '' });
    fillCell(gift, hddj_id1, { text: '' });
    button.icon = this.picture(isDue ? 'btn_lq1' : 'btn_lq2');
    button.subject = isClaimed;
    button.title = isClaimed ? gettext('已领取') : gettext('领取');
    OtherUtil.addredPoint(button, isDue);
  }

  private hasDropped(): boolean {
    const data = this.profile.data();
    // Without constants the threshold is infinite, so no gift is offered before they are loaded.
    // With a threshold of 20, 19 dropped tickets are too few and 20 are enough.
    return data.diaoluo_daily() >= Number(data.changliang()?.diaoluo ?? Number.POSITIVE_INFINITY);
  }

  /**
   * Checks the state again at the tap, since the button stays clickable in the code's eyes and the
   * data may have changed since it was drawn.
   */
  private claim(): void {
    const data = this.profile.data();
    if (data.jinfu_duihuan() !== 0) projUtils.showTip(gettext('今日已领取'));
    else if (this.hasDropped()) data.claimGift();
    else {
      const { TICKET_NAME_1 } = this.profile.texts;
      projUtils.showTip(gettext('今日获取{0}张{1}后可领取', [data.changliang()?.diaoluo ?? 0, TICKET_NAME_1]));
    }
  }

  private showTip(token: 'hddj_id1' | 'hddj_id2'): void {
    const data = this.profile.data();
    const constants = data.changliang();
    if (!constants) return;
    // The dropped item is shown with today's count, the gift with its fixed amount.
    const num = token === 'hddj_id2' ? data.diaoluo_daily() : Number(constants.ewai_gj);
    explain({ entry: Number(constants[token]), num });
  }

  /** By the minute, and by the second in the last hour. */
  private drawTimes(): void {
    const { view, profile, eL } = this;
    const data = profile.data();
    const left = data.msgR_2_leaveSecond();
    const pass = use(profile.pass.data).I;
    // Redraws when the pass closes, which removes its badge.
    if (this.isPassOpen && !pass.isOpen()) eL.after(0, () => raise(profile.events.view));
    // Stored after the comparison above, so one closing raises the event once and not at each
    // later tick.
    this.isPassOpen = pass.isOpen();
    view.m_n20.text = gettext('活动倒计时：{0}', [data.msgR_2_leaveTimeStr()]);
    view.m_n31.m_n2.text = data.msgCity_leaveTimeStr1();
    view.m_n1.m_n2.text = pass.leaveTime();
    // Each run orders the next one. With 3601 seconds left the next comes after a minute, with
    // 3600 after a second.
    eL.after(left > HOUR ? MINUTE : SECOND, this.drawTimes);
  }
}
