/*
 * Pages through the noble levels, with a header that tells how much recharge the next level still
 * takes. Opened with a level, the window draws that page from initModule. Opened without one, it
 * asks for two records in initEvent, and takeAnswer picks the page once both have answered.
 * initModule has to set the level before initEvent tests it.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import type { ParamsOf } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';
import { showGift } from '../giftCells';
import { isDue, isUnclaimed, LEVELS, ownLevel } from './vipGifts';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The level to show; without it, the first whose gift is unclaimed. */
    vip: number | string | undefined;
  }
}

const VIEW = view('VIP_sg', 'vip_ui');
const NOT_GIVEN = -1;
const NO_PAYMENTS = { platform: 'btwx', phoneType: 2 };

const record = () => GameService.myDetail.mVipInfo;
const toYuan = (hundredths: number) => Math.floor(hundredths / 100);

/** The noble levels, one a page, with their privileges and gifts. */
export class Vip_MWin extends NewUIWin<ShownBy<typeof VIEW>, ParamsOf<'vip'>> {
  /**
   * Counts the levels whose condition is absent, zero or below the player's own level; the right
   * arrow is enabled below this count. With conditions 0, 0 and 5 and own level 4 it is 2. It is
   * taken once, when the window is built.
   */
  private readonly listed = Object.values(LocalConfig.mVip).filter(
    (row) => !Number(row?.condition) || Number(row?.condition) < ownLevel(),
  ).length;
  /**
   * The commands still to be answered; as a set, it isn't shortened twice by a repeated answer.
   */
  private readonly awaited = new Set([1435, 1480]);
  private level = NOT_GIVEN;

  constructor() {
    super(VIEW);
    this.showBlur(true);
    const { platform, phoneType } = NO_PAYMENTS;
    if (PlatFromConst.CURRENT_PLATFORM === platform && Number(WebParamInfo.getInfo().phone_type) === phoneType) {
      this._viewComp.m_btn_pay.visible = this._viewComp.m_next.m_missing.visible = false;
    }
  }

  override initModule(params: ParamsOf<'vip'>): void {
    super.initModule(params);
    this.drawHeader();
    // An absent parameter becomes NaN, for which no row is found and both arrows are off.
    this.showLevel(Number(params));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { myDetail } = GameService;
    const { m_btn_close, m_btn_pay, m_btn_get, m_btn_left, m_btn_right } = this._viewComp;
    eL.addClick(m_btn_close, this.closeWindow);
    eL.addClick(m_btn_pay, () => OtherUtil.openPayView());
    // The request counts gifts from 0 while levels count from 1, just as the claim list in the
    // record does.
    eL.addClick(m_btn_get, () => myDetail.reqGetVipReward(this.level - 1));
    eL.addClick(m_btn_left, () => this.showLevel(Math.max(0, this.level - 1)));
    eL.addClick(m_btn_right, () => this.showLevel(Math.min(GConst.MAX_VIP, this.level + 1)));
    for (const cmd of [1435, 1480] as const) eL.addServicCommand(cmd, () => this.takeAnswer(cmd), myDetail);
    // NaN fails this test too, so only a given level skips the requests. Otherwise the buttons
    // stay off until showLevel sets them again.
    if (this.level >= 0) return;
    for (const button of [m_btn_get, m_btn_left, m_btn_right]) button.enabled = false;
    myDetail.reqVip();
    myDetail.reqVipFoward();
  }

  private takeAnswer(cmd: number): void {
    this.awaited.delete(cmd);
    // The two answers may come in either order. Once the set is empty it stays so, and each later
    // answer redraws the page.
    if (this.awaited.size > 0) return;
    this.drawHeader();
    // The search doesn't look at the player's own level: with claim states 1, 0, 0 and own level 1
    // it shows level 2. With nothing unclaimed it shows the own level, but at least 1.
    this.showLevel(Math.max(1, LEVELS.find(isUnclaimed) ?? ownLevel()));
  }

  private drawHeader(): void {
    const { m_next: header, m_max } = this._viewComp;
    const next = ownLevel() + 1;
    // At the highest level there is no next one, so the other component takes the header's place.
    header.visible = next <= GConst.MAX_VIP;
    m_max.visible = !header.visible;
    header.m_now.text = String(ownLevel());
    header.m_goal.text = String(next);
    const row = LocalConfig.mVip[next];
    if (!row) return;
    const paid = Number(record()?.pay_ingot ?? 0);
    // Each amount is rounded down by itself: with 10000 needed and 2550 paid, 74 is missing and
    // the bar stands at 25 of 100.
    header.m_missing.text = gettext('再充值{0}元即可成为贵族{1}', [toYuan(row.ingot - paid), next]);
    header.m_bar.max = toYuan(row.ingot);
    header.m_bar.value = toYuan(paid);
  }

  private showLevel(level: number): void {
    const { m_btn_left, m_btn_right, m_giftTitle, m_rightsTitle, m_bg, m_btn_get, m_rights, m_list } = this._viewComp;
    this.level = level;
    m_btn_left.enabled = level > 1;
    m_btn_right.enabled = level < this.listed;
    m_giftTitle.text = gettext('vip{0}专属礼包', level);
    m_rightsTitle.text = gettext('vip{0}\n特权', level);
    m_bg.url = this.loadUI('VIPUI', 'vip_ui_img_bg2.png');
    m_btn_get.leadsOn = isDue(level);
    m_btn_get.enabled = isDue(level);
    // The label follows the claim state alone, so a level not yet reached keeps the claim label on
    // a disabled button.
    m_btn_get.text = isUnclaimed(level) ? gettext('领取') : gettext('已领取');
    OtherUtil.addredPoint(m_btn_get, isDue(level));
    const row = LocalConfig.mVip[level];
    if (!row) return;
    m_rights.text = row.content;
    showGift(m_list, row.gift);
  }
}
