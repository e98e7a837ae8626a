/*
 * Offers the gift of one product and follows its state on the server. initEvent draws what is
 * already known and then sends req12409(0); each answer runs redraw, which sets the button and
 * restarts the countdown. Depending on status, the same button opens the recharge page, claims
 * with req12409(1) or is disabled.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { LazyPage, type ShownBy } from '@/ui/windows';

const PAGE = view('xinshouhuodong', 'huodong4');

/** The product whose gift this is. */
const PAY_ID = 1001;
/** The character that the gift brings. */
const CHARACTER = 13;
const RECHARGES = 3;
const OWN_TAB = 3;
/**
 * The values index the button texts in redraw, so both must keep the same order.
 */
const Status = { UNPAID: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

/** The gift of the first recharge. */
export class OpenServerSign_Sub4 extends LazyPage<ShownBy<typeof PAGE>> {
  constructor() {
    super(PAGE);
  }

  /**
   * Counts as unpaid until an answer has come, since NaN and 0 both fall through to UNPAID.
   */
  private get status(): number {
    return Number(GameService.xshd.get12409?.status) || Status.UNPAID;
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bg.url = this.skin('xinshouhuodong', 'bgm6.png');
    const product = LocalConfig.mPay.getPayid(PAY_ID);
    const gift = product && LocalConfig.mGift.getGift(product.gift);
    if (product && !gift) projUtils.showTip(gettext('Payid1001 奖励异常'));
    new CommonNewItemList(panel.m_n2).setArray(gift?.items);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_n1, this.claim);
    this.eL.addClick(this.view.m_n4, this.preview);
    this.eL.addServicCommand(Cmd.req12409, this.redraw, GameService.xshd);
    this.redraw();
    GameService.xshd.req12409(0);
  }

  private redraw(): void {
    const { m_n1 } = this.view;
    const texts = [gettext('前往充值'), gettext('领取'), gettext('已领取')];
    m_n1.text = texts[this.status] ?? '';
    m_n1.enabled = this.status !== Status.CLAIMED;
    m_n1.grayed = !m_n1.enabled;
    ItemCells.addredPoint(m_n1, this.status === Status.CLAIMABLE);
    // Each answer comes through here, so the old timer goes first or ticks would pile up. Without
    // an end time secondsLeft is negative and no timer starts.
    this.eL.cancel(this.tick);
    if (this.secondsLeft <= 0) return;
    this.tick();
    this.eL.every(1000, this.tick);
  }

  /**
   * endTime is in seconds and the server clock in milliseconds: an end of 1000 at 940500 leaves
   * 59.5, floored to 59.
   */
  private get secondsLeft(): number {
    const end = Number(GameService.xshd.get12409?.endTime) * 1000 || 0;
    return Math.floor((end - GameService.getServerTime()) / 1000);
  }

  private tick(): void {
    const left = Math.max(0, this.secondsLeft);
    this.view.m_time.text = gettext('活动倒计时：{0}', [StringUtil.timeStamp(left)]);
    if (!left) this.eL.cancel(this.tick);
  }

  private claim(): void {
    if (this.status === Status.UNPAID) openModule('giftbaglaunch', RECHARGES);
    else if (this.status === Status.CLAIMABLE) GameService.xshd.req12409(1);
  }

  /** Closing the character window leads back to this tab. */
  private preview(): void {
    // Asks only when no role info is held, and the window opens without waiting for the answer.
    if (!GameService.role.currRoleInfo) GameService.role.req12332(CHARACTER);
    openModule('juese', { tab1: 0, tab2: CHARACTER, tab3: { groupName: 'newActive', index: OWN_TAB } });
  }
}
