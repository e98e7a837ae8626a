/*
 * Fills the poster with one notice and handles its button. `show` stores the notice, and the click
 * handlers read it when tapped. The rate buttons go from not rated through waiting to claimable;
 * the claimed state comes from outside, through `showClaimed` or `resetRating`, once the server
 * has answered.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { NoticeRow } from '@/config/tables/GongGaoConfig';
import { OtherUtil } from '@/core/OtherUtil';
import { openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { type UIButton, view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { CommonNewItemList } from '@/ui/widgets';
import { ScreenPart, type ShownBy } from '@/ui/windows';
import { asksForProgress, conditionHolds } from './noticeRules';

const POSTER = view('gonggao', 'poster');
/**
 * These are names of children of the poster, grouped by the handler they get; a notice row picks
 * one through its `button`.
 */
const RATE_BUTTONS = ['n6', 'n19', 'n26'];
const JUMP_BUTTONS = ['n2', 'n3', 'n8', 'n14', 'n16', 'n17', 'n18'];
const CLAIM_BUTTON = 'n27';
const TAP_GAP = 1000;
/**
 * How long a rating stays WAITING before `endWait` makes it claimable.
 */
const RATING_TAKES = 5000;

export const Layout = { ARTICLE: 1, JUMP: 2, CLAIM: 3, REWARDS: 4 } as const;
export const NoticeRequest = { STATES: 0, CLAIM: 2 } as const;
const Rating = { NOT_RATED: 0, WAITING: 1, CLAIMABLE: 2, CLAIMED: 3 } as const;

/**
 * With the condition parts "2" and "25" the progress must reach 125: zhoumu 1, guanqia 2 and
 * zhangjie 5 give 100 + 20 + 5, which is just enough. Conditions of another kind count as earned.
 */
const isEarned = (notice: NoticeRow): boolean => conditionHolds(notice.tiaojian, GameService.copy.dungeonsInfo);

/** A notice that is one picture, with the button that its row names. There is one rating state for all notices. */
export class NoticePoster extends ScreenPart {
  private notice: NoticeRow | null = null;
  private rating: number = Rating.NOT_RATED;
  private lastRateTap = 0;
  private readonly rewards: CommonNewItemList;

  constructor(
    private readonly panel: ShownBy<typeof POSTER>,
    private readonly skin: (name: string) => string,
  ) {
    super();
    this.rewards = new CommonNewItemList(panel.m_rewards);
  }

  override initEvent(): void {
    super.initEvent();
    const hook = (names: readonly string[], act: (notice: NoticeRow) => void) => {
      for (const button of this.buttons(names))
        this.eL.addClick(button, () => this.notice && act.call(this, this.notice));
    };
    hook(RATE_BUTTONS, this.rate);
    hook(JUMP_BUTTONS, this.jump);
    hook([CLAIM_BUTTON], this.claim);
  }

  show(notice: NoticeRow): void {
    const { mGonggao, mGift } = LocalConfig;
    const { panel } = this;
    const layout = Number(notice.type);
    const isJump = layout === Layout.JUMP;
    const [picture] = toParts(notice.noticepicture);
    this.notice = notice;
    panel.m_picture.url = picture ? this.skin(picture) : '';
    panel.m_caption.text = notice.title;
    // The story is the second piece: "a|b" shows "b", and a text without "|" shows nothing.
    panel.m_story.text = toParts(notice.noticetxt, '|')[1] ?? '';
    for (const button of this.buttons([...RATE_BUTTONS, ...JUMP_BUTTONS, CLAIM_BUTTON])) {
      // Only the button that the row names stays visible.
      button.visible = button.name === notice.button;
      button.enabled = !isJump || !mGonggao.disableNotice(notice.id);
      // A jump button is gray when it is disabled. Other buttons turn gray while the reward is
      // unearned but stay enabled, so that `claim` can still tell the player why.
      button.grayed = isJump ? !button.enabled : !isEarned(notice);
    }
    panel.m_lockText.text = mGonggao.getLocktext(notice.id) ?? '';
    panel.m_lock.visible = isJump && panel.m_lockText.text !== '';
    // Only the REWARDS layout lists items; a missing gift hides the list as well.
    const items = layout === Layout.REWARDS && notice.reward ? mGift.getGift(notice.reward)?.items : null;
    panel.m_rewards.visible = Boolean(items);
    this.rewards.setArray(items);
    // Comes last because it reads the visibility set in the loop and, for a visible n6, replaces
    // the gray state with that of the rating.
    this.refreshRateButton();
  }

  /** The server has told whether the current notice's reward is taken. */
  resetRating(isClaimed: boolean): void {
    // Changes the state only; the button shows it after the next `refreshRateButton`.
    this.rating = isClaimed ? Rating.CLAIMED : Rating.NOT_RATED;
  }

  showClaimed(): void {
    const { m_n6: rateButton } = this.panel;
    this.rating = Rating.CLAIMED;
    rateButton.title = gettext('已领取');
    rateButton.visible = false;
  }

  refreshRateButton(): void {
    const { m_n6: rateButton } = this.panel;
    if (!this.panel.visible || !rateButton.visible) return;
    // While WAITING, the title stays as it was.
    rateButton.grayed = this.rating === Rating.CLAIMED;
    if (this.rating === Rating.NOT_RATED) rateButton.title = gettext('评价一下');
    else if (this.rating === Rating.CLAIMABLE) rateButton.title = gettext('领取奖励');
    else if (this.rating === Rating.CLAIMED) rateButton.title = gettext('已领取');
  }

  private buttons(names: readonly string[]): UIButton[] {
    // Every name passed in must exist in the poster, since a missing child isn't checked for.
    return names.map((name) => this.panel.getChild<UIButton>(name)!);
  }

  private rate(notice: NoticeRow): void {
    const now = GameService.getServerTime() || clock.wall();
    // A tap that comes too soon is ignored and doesn't restart the gap.
    if (now - this.lastRateTap < TAP_GAP) return;
    this.lastRateTap = now;
    if (this.rating === Rating.NOT_RATED) {
      // Further taps do nothing until `endWait` has run.
      this.rating = Rating.WAITING;
      this.eL.after(RATING_TAKES, this.endWait);
      OtherUtil.openBrowserByNotice(notice.link, notice.link1);
    } else if (this.rating === Rating.CLAIMABLE) {
      // The rating stays CLAIMABLE here; it changes when the window passes on the server's answer.
      if (notice.reward) GameService.copy.req1425(NoticeRequest.CLAIM, notice.id);
    } else if (this.rating === Rating.CLAIMED) SystemAlert.showTip(gettext('已领取奖励'));
  }

  private endWait(): void {
    this.rating = Rating.CLAIMABLE;
    for (const button of this.buttons(RATE_BUTTONS)) button.title = gettext('领取奖励');
  }

  private claim(notice: NoticeRow): void {
    // Buttons of rows without a progress condition don't react here.
    if (!asksForProgress(notice.tiaojian)) return;
    if (isEarned(notice)) GameService.copy.req1425(NoticeRequest.CLAIM, notice.id);
    else SystemAlert.showTip(gettext('尚未通关无言圣所'));
  }

  private jump({ type, clickTarget, clickParam, link, link1 }: NoticeRow): void {
    // Jump buttons serve two layouts: CLAIM opens the notice's links in the browser, JUMP opens a
    // target in the game if one is named.
    if (Number(type) === Layout.CLAIM) OtherUtil.openBrowserByNotice(link, link1);
    else if (Number(type) === Layout.JUMP && clickTarget)
      openTarget(clickTarget, clickParam === '' ? undefined : clickParam);
  }
}
