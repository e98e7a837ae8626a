/*
 * Shows one notice at a time and carries out its button. `setData` fills the panel from the
 * notice's row and derives the rating state from what the server has recorded; taps then go
 * through `accept`, which hands the current notice to the matching action. A rating moves from not
 * rated over a waiting time to claimable, and the server's answer to the claim ends it. Passing a
 * notice closes the window and either asks the queue for the next one or, at the last, goes on
 * with the entry into the game.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { NoticeRow } from '@/config/tables/GongGaoConfig';
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { CommonNewItemList } from '@/ui/widgets';
import { GameWindowE, type ShownBy } from '@/ui/windows';

const VIEW = view('a_zhucheng', 'taptap_ty');
const Layout = { JUMP: 2, LINK: 3, RATE: 4 } as const;
const Rating = { NOT_RATED: 0, RATING: 1, CLAIMABLE: 2, CLAIMED: 3 } as const;
/** The `type` of the notice request. */
const Report = { CLAIM: 2, WENT_TO_RATE: 3 } as const;
const TAP_GAP = 1000;
const RATING_TAKES = 5000;

/** One notice of the entry queue: a picture, perhaps a reward, and a button that rates, links or jumps. */
export class HomeBulletinWin extends GameWindowE<ShownBy<typeof VIEW>> {
  private _data: NoticeRow | undefined;
  private state: number = Rating.NOT_RATED;
  /**
   * Lets the very first tap through, whatever the clock reads.
   */
  private t_time = Number.NEGATIVE_INFINITY;
  private readonly rewards = new CommonNewItemList(this._viewComp.m_n12);

  constructor() {
    super(VIEW);
    this.viewComp();
    this.packageName = 'gonggao';
  }

  setData(id: number | string): void {
    const { mGonggao, mGift } = LocalConfig;
    // An id without a notice leaves the panel as it was. Before the first notice `_data` is
    // undefined, and `accept` then ignores taps.
    const notice = mGonggao.getNotice(id);
    if (!notice) return;
    this._data = notice;
    const panel = this._viewComp;
    const { m_n4: linkButton, m_n11: rateButton, m_n12: rewardList, m_n26: jumpButton, m_n27: jump } = panel;
    const { m_n29: lockText, m_n30: lock, m_bg16: jumpPicture, m_ty_1: picture } = panel;
    const layout = Number(notice.type);
    panel.m_caption.text = notice.title;
    panel.m_story.text = toParts(notice.noticetxt, '|')[1] ?? '';
    rewardList.visible = Number(notice.reward) > 0;
    this.rewards.setArray(rewardList.visible ? mGift.getGift(notice.reward)?.items : null);
    rateButton.visible = layout === Layout.RATE;
    linkButton.visible = layout === Layout.LINK;
    jump.visible = layout === Layout.JUMP;
    jumpButton.grayed = mGonggao.disableNotice(id);
    jumpButton.enabled = !jumpButton.grayed;
    lockText.text = mGonggao.getLocktext(id) ?? '';
    lock.visible = jump.visible && lockText.text !== '';

    const name = toParts(notice.noticepicture)[1];
    // The window is used for one notice after another, and jump notices have a picture element of
    // their own. Both are cleared so that no earlier picture stays behind in the one that is not
    // filled.
    jumpPicture.url = picture.url = '';
    if (name) (jump.visible ? jumpPicture : picture).url = this.getUIPng(name);

    // A paid reward outranks the record of the visit. Without an entry for this notice the rating
    // starts from the beginning.
    const known = GameService.copy.noticeInfo?.list?.[id];
    if (Number(known?.reward) === 1) this.setState(Rating.CLAIMED);
    else this.setState(Number(known?.log2) === 1 ? Rating.CLAIMABLE : Rating.NOT_RATED);
    panel.m_t0.play();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1, m_n25, m_n4, m_n11, m_n26 } = this._viewComp;
    const taps = [
      [m_n1, this.pass],
      [m_n25, this.pass],
      [m_n4, this.openLink],
      [m_n11, this.rate],
      [m_n26, this.jump],
    ] as const;
    for (const [button, act] of taps) this.eL.addClick(button, () => this.accept(act));
    this.eL.addServicCommand(Cmd.req1425, this.get1425, GameService.copy);
  }

  override stopEvent(): void {
    super.stopEvent();
    // A disposed window has no view left to touch.
    if (!this.disposed) this._viewComp.m_t0.stop(true);
  }

  override closeWindow(): void {
    super.closeWindow();
    this.stopEvent();
    this.hide();
  }

  /**
   * The gap is shared by all buttons: after a tap on one, a tap on any other is dropped for 1000
   * ms, so a double tap cannot claim and close at once. The actions are passed as bare methods,
   * hence the explicit `this`.
   */
  private accept(act: (notice: NoticeRow) => void): void {
    if (!this._data || clock.now - this.t_time < TAP_GAP) return;
    this.t_time = clock.now;
    act.call(this, this._data);
  }

  private pass(notice: NoticeRow): void {
    this.closeWindow();
    const queue = use('MainPopUpMgr').I;
    // The notice with the queue's top id is the end of the line; any other one makes room for the
    // next.
    if (Number(notice.id) !== queue.getTopId) {
      queue.nextPopUp();
      return;
    }
    GConst.XINSHOU_FIRST_REQ = true;
    GameService.guild.req1001(0, 1);
  }

  private openLink({ link, link1 }: NoticeRow): void {
    if (link || link1) OtherUtil.openBrowserByNotice(link, link1);
  }

  /**
   * While the state is RATING no branch applies, so taps are ignored until the timer has run out.
   * A claim does not change the state here; that waits for the answer, so a claim without an
   * answer can be sent again.
   */
  private rate(notice: NoticeRow): void {
    if (this.state === Rating.CLAIMED) SystemAlert.showTip(gettext('已领取奖励'));
    else if (this.state === Rating.CLAIMABLE && notice.reward) GameService.copy.req1425(Report.CLAIM, notice.id);
    else if (this.state === Rating.NOT_RATED && notice.link) {
      this.setState(Rating.RATING);
      GameService.copy.req1425(Report.WENT_TO_RATE, notice.id);
      // The client takes the rating as done after this time; it does not learn what happened in
      // the browser.
      this.eL.after(RATING_TAKES, () => this.setState(Rating.CLAIMABLE));
      this.openLink(notice);
    }
  }

  private jump({ clickTarget, clickParam }: NoticeRow): void {
    if (!clickTarget) return;
    this.closeWindow();
    openTarget(clickTarget, clickParam === '' ? undefined : clickParam);
  }

  /**
   * The report of a visit is answered under the same command and must leave the state alone.
   */
  private get1425(answer: AnswerOf<1425>): void {
    if (Number(answer.type) === Report.CLAIM) this.setState(Rating.CLAIMED);
  }

  private setState(state: number): void {
    const { m_n11: rateButton } = this._viewComp;
    this.state = state;
    rateButton.subject = state;
    rateButton.grayed = state === Rating.CLAIMED;
    if (state === Rating.CLAIMED) rateButton.title = gettext('已领取');
    else rateButton.title = state === Rating.CLAIMABLE ? gettext('领取奖励') : gettext('评价一下');
  }
}
