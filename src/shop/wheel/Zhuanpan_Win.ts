/*
 * Draws the window from one server record, zhuanpanState: get1471 writes the balances and tier
 * lines, and drawRewards fills the wheel. While the pointer turns, the cells stay as they are, and
 * the pointer's callback draws them once it rests. A reset is only sent from here; the labels
 * change when a record arrives. The countdown depends on a second service, which supplies the end
 * of the event.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { giftItems, showReward, tapReward } from '../giftCells';
import { WheelPointer } from './WheelPointer';
import { reachedTiers, SLOTS } from './wheelRules';

const VIEW = view('zhuanpan_1', 'zhuanpan');
/**
 * The numbers are suffixes of the text fields, so the first tier goes into m_txt_skill3. The field
 * with suffix 0 shows the points.
 */
const TIER_LINES = [3, 4, 5, 6, 7, 8, 9] as const;
const EVENT_END = '12_end_1';

/** A timed event: recharge tiers give points, and points spin a wheel of ten rewards. */
export class Zhuanpan_Win extends NewUIWin<ShownBy<typeof VIEW>> {
  /**
   * Has to stand before pointer, whose initializer reads it; fields are set in the order they are
   * written, after the base constructor has run.
   */
  private readonly wheel = this._viewComp.m_n38;
  private readonly pointer = new WheelPointer(this.wheel.m_n2, this.wheel.m_btn_start, () => this.drawRewards());

  constructor() {
    super(VIEW);
    const { m_bg, m_n40: board, m_n42: host } = this._viewComp;
    this._isUseOpenEffect = false;
    this.packageName = 'zhuanpan_1';
    m_bg.url = this.getUI('bjj_x.png');
    board.url = this.getUI('youbian.png');
    host.url = this.getUI('ren.png');
    this.wheel.m_n37.url = this.getUI('zhuanpan.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, wheel } = this;
    const { myDetail } = GameService;
    eL.include(this.pointer);
    eL.addClick(this._viewComp.m_btn_close, this.closeWindow);
    eL.addClick(this._viewComp.m_btn_up, this.recharge);
    eL.addClick(wheel.m_n26, this.askToReset);
    for (const slot of SLOTS) eL.addClick(wheel[`m_item${slot}`], tapReward);
    eL.addServicCommand(Cmd.req1471, this.get1471, myDetail);
    eL.addServicCommand(Cmd.req3500, this.playCountDown, GameService.treasure);
    // The end time may already be known, so the countdown does not wait for the next answer to
    // req3500.
    this.playCountDown();
    myDetail.req1471();
    myDetail.req1478(1);
  }

  private get1471(): void {
    const state = GameService.myDetail.zhuanpanState;
    // The loose comparison covers a record that is missing as well as one without a tier list; in
    // both cases the window stays as it is.
    if (state?.jljf_list == null) return;
    const panel = this._viewComp;
    const reached = reachedTiers(state.jljf_list);
    const tiers = LocalConfig.mPay.getZhuanPanJifenData();
    panel.m_txt_chongzhi.text = String(state.hhzp_ingot);
    panel.m_txt_skill0.text = String(state.jifen);
    for (const [i, line] of TIER_LINES.entries()) {
      const tier = tiers[i];
      const mark = gettext('积分{0}', ColorConst.kuohao(reached[i] ? '1/1' : '0/1'));
      panel[`m_txt_skill${line}`].text = tier
        ? gettext('充值{0}元可获得{1}', [tier.need_money, tier.jifen + mark])
        : '';
      panel[`m_txt_skill${line}`].alpha = reached[i] ? 0.55 : 1;
    }
    // Waits for the end of a spin: after a reset, the pointer would stop on a prize of the new wheel.
    if (!this.pointer.isSpinning) this.drawRewards();
  }

  private drawRewards(): void {
    const state = GameService.myDetail.zhuanpanState;
    if (!state) return;
    const rewards = LocalConfig.mPay.getWheelByType(state.type);
    for (const [i, slot] of SLOTS.entries()) {
      const cell = this.wheel[`m_item${slot}`];
      showReward(cell, giftItems(rewards[i]?.gift)[0]);
      // A missing entry counts as 0, so a prize turns grey only when the record marks it as won.
      cell.grayed = Number(state.get_list?.[i] ?? 0) !== 0;
    }
  }

  private recharge(): void {
    if (Number(GameService.myDetail.myDetail.pay_ingot) === 0) moduleLoader().firstPay();
    else OtherUtil.openPayView();
  }

  private askToReset(): void {
    // Until a reset is answered, another tap does not even ask, so a slow answer cannot cost the
    // 50 points twice.
    if (awaits(Cmd.req1474)) return;
    const question = gettext('消耗50积分可以重置转盘奖励！是否确定重置？');
    ask({ text: question, onYes: () => GameService.myDetail.req1474() });
  }

  private playCountDown(): void {
    const end = Number(GameService.treasure.activityOpenInfo[EVENT_END]);
    // An unknown end time gives NaN. No countdown starts then, and the answer to req3500 tries
    // again.
    if (Number.isNaN(end)) return;
    // The end is in seconds and the server's time in milliseconds. An event that is already over
    // counts down from 0.
    this.eL.countDown(Math.max(0, Math.floor(end - GameService.getServerTime() / 1000)), this.showTime);
  }

  private showTime(left: number): void {
    this._viewComp.m_timeover.text = gettext('距离活动结束时间：{0}', StringUtil.timeStamp(left));
  }
}
