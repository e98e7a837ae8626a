/*
 * Lists the milestones of the total recharge and lets each one reached be claimed once. Opening
 * the page sends ASK, and a tap sends the milestone's id through the same request. The answer
 * leads to redraw, where shownMilestones picks the rows from the configured ones and the claim
 * list. drawRow then compares each goal with the total in historyPayInfo.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RewardRow } from '@/config/tables/GiftConfig';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { showGift } from '../giftCells';
import { ASK, Status, shownMilestones, WELFARE_SKINS } from './welfareRules';

const PAGE = view('fulixitong', '3_lslc');
const ROW = view('fulixitong', 'milestone');

/** Rewards for all that was ever recharged. */
export class CycleHistoryPay_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  private rows!: BoundList<RewardRow, ShownBy<typeof ROW>>;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqHistoryPayInfo, this.redraw, GameService.myDetail);
    GameService.myDetail.reqHistoryPayInfo(ASK);
  }

  protected initComp({ m_list }: ShownBy<typeof PAGE>): void {
    this.rows = new BoundList(m_list, ROW, this, {
      draw: this.drawRow,
      taps: { m_btn_get: ({ id }) => GameService.myDetail.reqHistoryPayInfo(id) },
    });
    m_list.setVirtual();
    reachBottom(m_list);
  }

  private redraw(): void {
    const record = GameService.myDetail.historyPayInfo;
    // Nothing is shown before the record is there; drawRow relies on this and reads it unchecked.
    if (record) this.rows.show(shownMilestones(LocalConfig.mGift.getHistoryPayArr(), record.list));
  }

  private drawRow({ id, ingot, gift }: RewardRow, row: ShownBy<typeof ROW>): void {
    const { pay_ingot_ldhd, list } = GameService.myDetail.historyPayInfo!;
    const { m_btn_get: claim, m_n16: progress } = row;
    // The total is in hundredths, the goal in whole units: 12800 becomes 128 and reaches a goal of
    // 100.
    const paid = Number(pay_ingot_ldhd) / 100;
    // The claim list is keyed by milestone id, so the place of a row in the list has no bearing on
    // its state.
    const isClaimed = Number(list?.[id]) === Status.CLAIMED;
    row.m_bg.url = this.skin(WELFARE_SKINS, 'u1.png');
    row.m_goal.text = gettext('{0}元', ingot);
    row.grayed = isClaimed;
    // A goal not yet reached has no button at all, while a claimed one keeps it, disabled and with
    // the row greyed.
    claim.visible = paid >= ingot;
    claim.enabled = !isClaimed;
    claim.leadsOn = !isClaimed;
    claim.text = isClaimed ? gettext('已领取') : gettext('领取');
    // Being enabled isn't enough for a mark, since an unreached milestone is unclaimed and its
    // hidden button counts as enabled.
    OtherUtil.addredPoint(claim, claim.visible && claim.enabled);
    progress.text = ColorConst.kuohao(`${paid}/${ingot}`);
    progress.color = claim.visible ? ColorConst.G : ColorConst.K;
    showGift(row.m_rewardList, gift);
  }
}
