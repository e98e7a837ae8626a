/*
 * Fills one reward row and keeps its countdown going. A call of setInfo draws the row from its
 * status and starts or cancels the countdown, while showLeft redraws only the time. A claim sends
 * a request and leaves the card as it is until setInfo is called again.
 */
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { Scope } from '@/ui/windows/Scope';
import { showGift } from '../giftCells';
import { Status } from './welfareRules';

export const ONLINE_CARD = view('fulixitong', 'onlineCard');

/** One reward for time online, with its own countdown. */
export class OnlineItem {
  private readonly eL = new Scope(this);
  private index = 0;

  constructor(private readonly card: ShownBy<typeof ONLINE_CARD>) {
    this.eL.addClick(card.m_n1, this.claim);
  }

  setInfo(index: number, gift: number, needed: number, online: number, status: number): void {
    const { m_n1: claim, m_n2: countdown, m_goal, m_rewardList } = this.card;
    this.index = index;
    m_goal.text = gettext('在线{0}分钟', Math.round(needed / 60));
    showGift(m_rewardList, gift);
    claim.enabled = status === Status.DUE;
    claim.text = status === Status.CLAIMED ? gettext('已领取') : gettext('领取');
    OtherUtil.addredPoint(claim, claim.enabled);
    countdown.visible = true;
    if (status === Status.DUE || status === Status.CLAIMED) {
      // A row can be filled again while its earlier countdown runs; without the cancel, showLeft
      // would write over the emptied text.
      this.eL.cancel(this.showLeft);
      countdown.text = '';
      return;
    }
    // Both times are in seconds: 300 needed and 166 online leave 134, and a surplus counts as 0.
    this.eL.countDown(Math.max(0, needed - online), this.showLeft);
  }

  destroy(): void {
    this.eL.cleanAllLister();
  }

  private claim(): void {
    // Rewards count from 1 here, because an argument of 0 only asks for the record.
    GameService.myDetail.reqOnlineGift(this.index + 1);
  }

  /** The button changes only with the server's answer. */
  private showLeft(left: number): void {
    this.card.m_n2.text = gettext('倒计时：{0}', StringUtil.SecondToTime(left));
    this.card.m_n2.visible = left > 0;
  }
}
