/*
 * Shows the rewards of the sign-in days and a button to sign in for today. One request serves both
 * purposes, with ASK to fetch the record and SIGN to sign in, and its answer leads to redraw. A
 * record that is already there is drawn at once, without asking again.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RewardRow } from '@/config/tables/GiftConfig';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { giftItems, showReward, showRewardTip } from '../giftCells';
import { ASK } from './welfareRules';

const PAGE = view('fulixitong', '1_mrqd');
const DAY = view('fulixitong', 'signInDay');
const SIGN = 1;

/** The daily sign-in: a calendar of rewards. */
export class CycleQianDao_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  private days!: BoundList<RewardRow, ShownBy<typeof DAY>>;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { treasure } = GameService;
    this.eL.addServicCommand(Cmd.req3516, this.redraw, treasure);
    this.eL.addClick(this.view.m_n10, () => treasure.req3516(SIGN));
    if (treasure.dailySighInfo) this.redraw();
    else treasure.req3516(ASK);
  }

  protected initComp({ m_list }: ShownBy<typeof PAGE>): void {
    this.days = new BoundList(m_list, DAY, this, { draw: this.drawDay, tap: (_row, day) => showRewardTip(day.m_n0) });
  }

  private redraw(): void {
    const record = GameService.treasure.dailySighInfo;
    if (!record) return;
    const { m_n13: signedDays, m_n10: sign } = this.view;
    this.days.show(LocalConfig.mGift.getDailyQianDaoArr());
    signedDays.text = String(record.day);
    // Signing is open only while today is 0; an undefined value becomes NaN and keeps the button
    // off.
    sign.enabled = Number(record.today) === 0;
    sign.text = sign.enabled ? gettext('签到') : gettext('今日已领取');
    OtherUtil.addredPoint(sign, sign.enabled);
  }

  private drawDay(
    { gift }: RewardRow,
    { m_n0: cell, m_n1: signed, m_n2: caption }: ShownBy<typeof DAY>,
    index: number,
  ): void {
    caption.text = gettext('第{0}天', index + 1);
    // A day has room for one item, so only the first of its gift is shown.
    showReward(cell, giftItems(gift)[0]);
    // With day at 3, the cells at 0, 1 and 2 are marked as signed. Without a record the comparison
    // is with NaN, and none is.
    signed.visible = index < Number(GameService.treasure.dailySighInfo?.day);
  }
}
