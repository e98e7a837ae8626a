/*
 * Shows notices in two tabs and hands the chosen one to an article or a poster, depending on its
 * type. Opening the window asks the server for the reward states; the answer removes claimed
 * activity notices and redraws the list. A successful claim asks for the states again, so the list
 * shrinks the same way. `tab` and `noticeId` hold what is on screen, and `isBack` decides whether
 * a redraw keeps the player's place or returns to the first notice.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { NoticeRow } from '@/config/tables/GongGaoConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { NoticeArticle } from './NoticeArticle';
import { Layout, NoticePoster, NoticeRequest } from './NoticePoster';
import { withTopFirst } from './noticeRules';

const VIEW = view('gonggao', 'gonggao');
const TAB = view('gonggao', 'tab');
const ROW = view('gonggao', 'entry');
/** The parameter that opens the system notices. */
const OPEN_SYSTEM = 2;
/**
 * The values serve both as keys of `notices` and as the type given to getNoticeByType.
 */
const Tab = { SYSTEM: 1, ACTIVITY: 2 } as const;
type Tab = (typeof Tab)[keyof typeof Tab];
/**
 * Order of the tabs on screen: ACTIVITY has the value 2 but stands at index 0, hence the `indexOf`
 * calls.
 */
const TABS: readonly Tab[] = [Tab.ACTIVITY, Tab.SYSTEM];

/** The notice board. */
export class GongGao_Win extends GameWindowE<ShownBy<typeof VIEW>> {
  private tab: Tab = Tab.ACTIVITY;
  private noticeId = 1;
  /** Since a lost connection no reward has been claimed: the states that come are those that were asked for again. */
  private isBack = false;
  private readonly notices: Record<Tab, NoticeRow[]> = {
    [Tab.SYSTEM]: LocalConfig.mGonggao.getNoticeByType(Tab.SYSTEM),
    [Tab.ACTIVITY]: LocalConfig.mGonggao.getNoticeByType(Tab.ACTIVITY),
  };
  /**
   * Field initialisers run right after super(VIEW), so the base constructor must have set
   * `_viewComp` by then.
   */
  private readonly article = new NoticeArticle(this._viewComp.m_article, this.loadUIPng.bind(this));
  private readonly poster = new NoticePoster(this._viewComp.m_poster, this.getUIPng.bind(this));
  private readonly tabs = new BoundList(this._viewComp.m_tabs, TAB, this, { draw: this.drawTab, tap: this.showTab });
  private readonly rows = new BoundList(this._viewComp.m_list, ROW, this, { draw: this.drawRow, tap: this.showNotice });

  constructor() {
    super(VIEW);
    const panel = this.viewComp();
    this.packageName = 'gonggao';
    panel.m_bg.url = this.getUIPng('bg');
    this.showBlur(true);
    this.tabs.show(TABS);
    panel.m_tabs.selectedIndex = TABS.indexOf(this.tab);
  }

  override initModule(params: unknown): void {
    super.initModule(params);
    // Both 2 and "2" open the system notices; anything else, including a missing parameter, opens
    // the activities.
    this.showTab(Number(params) === OPEN_SYSTEM ? Tab.SYSTEM : Tab.ACTIVITY);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_close, m_mask } = this._viewComp;
    this.eL.include(this.poster);
    for (const closer of [m_btn_close, m_mask]) this.eL.addClick(closer, this.closeWindow);
    // The handler is registered before the states are requested, so the answer finds it in place.
    this.eL.addServicCommand(Cmd.req1425, this.get1425, GameService.copy);
    GameService.copy.req1425(NoticeRequest.STATES, 0);
    this.eL.onReconnect(() => (this.isBack = true));
  }

  private drawTab(tab: Tab, button: ShownBy<typeof TAB>): void {
    button.title = tab === Tab.ACTIVITY ? gettext('活动公告') : gettext('系统公告');
  }

  private drawRow({ title, icon }: NoticeRow, row: ShownBy<typeof ROW>): void {
    row.m_caption.text = title;
    row.m_picture.url = icon ? this.getUIPng(String(icon)) : '';
  }

  private showTab(tab: Tab): void {
    const panel = this._viewComp;
    const [first] = this.notices[tab];
    this.tab = tab;
    panel.m_tabs.selectedIndex = TABS.indexOf(tab);
    this.rows.show(this.notices[tab]);
    // Both panels are hidden before the empty check, so a tab without notices doesn't keep showing
    // the previous one.
    panel.m_article.visible = panel.m_poster.visible = false;
    if (!first) return;
    panel.m_list.selectedIndex = 0;
    panel.m_list.scrollToView(0);
    this.showNotice(first);
  }

  private showNotice(notice: NoticeRow): void {
    const { m_article: article, m_poster: poster } = this._viewComp;
    const layout = Number(notice.type);
    this.noticeId = notice.id;
    // Type 1 shows the article and 2 to 4 the poster; any other type hides both. Visibility must
    // be set before `poster.show`, because its refreshRateButton returns early on a hidden panel.
    article.visible = layout === Layout.ARTICLE;
    poster.visible = layout >= Layout.JUMP && layout <= Layout.REWARDS;
    if (article.visible) this.article.show(notice);
    if (poster.visible) this.poster.show(notice);
  }

  private get1425({ type, list }: AnswerOf<1425>): void {
    if (Number(type) === NoticeRequest.CLAIM) {
      this.isBack = false;
      this.poster.showClaimed();
      GameService.copy.req1425(NoticeRequest.STATES, 0);
    } else if (Number(type) === NoticeRequest.STATES) {
      // A reward of 1 means claimed; an id that the answer lacks counts as unclaimed. Without a
      // list nothing is dropped.
      if (list) this.dropClaimed((id) => Number(list[id]?.reward) === 1);
      this.poster.refreshRateButton();
    }
  }

  /** Draws the list, in which others may be gone, and leaves the player where he is. */
  private stay(): void {
    const notices = this.notices[this.tab];
    this.rows.show(notices);
    this._viewComp.m_list.selectedIndex = notices.findIndex(({ id }) => id === this.noticeId);
  }

  private dropClaimed(isClaimed: (id: number) => boolean): void {
    const kept = this.notices[Tab.ACTIVITY].filter(({ id }) => {
      if (isClaimed(id)) console.log('= > [GongGao_Win] 不需要公告 , 因为已经领过奖励了 ', id);
      return !isClaimed(id);
    });
    this.notices[Tab.ACTIVITY] = withTopFirst(kept);
    // After a reconnect the notice being read stays open, unless its own reward turns out to be
    // claimed.
    if (this.isBack && !isClaimed(this.noticeId)) {
      this.stay();
      return;
    }
    // `showTab` moves `noticeId` to the first remaining notice, so the rating below is reset for
    // that one. The caller then refreshes the button to match.
    if (this.tab === Tab.ACTIVITY) this.showTab(this.tab);
    this.poster.resetRating(isClaimed(this.noticeId));
  }
}
