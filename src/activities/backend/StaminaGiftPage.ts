/*
 * Shows one gift and lets the player claim it through command 12803, which both tells the state
 * and takes the gift. Starting the page registers the listener and then asks; the answer sets
 * `isTaken` and redraws rewards, button and red point. A tap only sends the claim, and the button
 * changes when the server's answer comes.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { RewardCells } from '@/activities/shared/RewardCells';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import type { ShownBy } from '@/ui/windows/createView';
import { BackendPage } from './BackendPage';

const VIEW = view('huodong_new', 'n_lanmu8');
const GIFT = 960003;
const ASK = 0;
const CLAIM = 1;

/** A gift for every day. */
export class BgActivity_TabSub_6 extends BackendPage<ShownBy<typeof VIEW>> {
  /**
   * Undefined until the first answer: a tap before that neither claims nor shows a tip.
   */
  private isTaken: boolean | undefined;

  constructor() {
    super(VIEW, { page: BgActivityConst.PAGE_6, key: 'BG_Activity_ALNXS', prefix: gettext('活动倒计时:') });
    this._viewComp.m_bg.url = this.picture('bg3.png');
    this._viewComp.m_chest.url = this.picture('m5.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    eL.addServicCommand(Cmd.req_12803, this.get12803, GameService.party);
    eL.addClick(this._viewComp.m_btn_get, this.claim);
    this.showTime(this._viewComp.m_time);
    // Asked last, when the listener for the answer is in place.
    GameService.party.req_12803(ASK);
  }

  private get12803({ tili }: AnswerOf<12803>): void {
    const { m_rewards, m_btn_get: button } = this._viewComp;
    // 0 means that the gift is still there. Any other number counts as taken, and so does a
    // missing value, which becomes NaN.
    this.isTaken = Number(tili) !== 0;
    RewardCells.of(m_rewards).setArray(giftItems(GIFT));
    button.subject = this.isTaken;
    button.title = gettext(this.isTaken ? '已领取' : '点击领取');
    button.grayed = this.isTaken;
    ItemCells.addredPoint(button, !this.isTaken);
  }

  private claim(touch: TouchInfo): void {
    touch.stopPropagation();
    // The grayed button still has its handler, so a taken gift is explained with a tip.
    if (this.isTaken) SystemAlert.showTip(gettext('已领取'));
    else if (this.isTaken === false) GameService.party.req_12803(CLAIM);
  }
}
