/*
 * Builds a tabbed window from a fixed table of pages and the server's answer to request 2037.
 * Opening it sends that request; the first usable answer filters and sorts the table into
 * needpArray, and from this the page classes, tab titles and red points are made. Later answers
 * leave the tabs alone, so a tab's index stays valid as an index into needpArray while the window
 * is open. Red point events then only repaint the marks, and a page change event switches the tab.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { PanelMessage } from '@/activities/shared/PanelMessage';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { type NameOf, type Provided, provide, tryUse, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { TabPanel, type TabSubClass } from '@/ui/windows/TabPanel';
import { BgActivity_TabSub_14 } from './BountyPage';
import { BgActivity_TabSub_12 } from './DailyPacksPage';
import { BgActivity_TabSub_8, BgActivity_TabSub_9, BgActivity_TabSub_10 } from './PosterPage';
import { BgActivity_TabSub_13 } from './RechargeDaysPage';
import { BgActivity_TabSub_2 } from './SignInPage';
import { BgActivity_TabSub_6 } from './StaminaGiftPage';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** Another tab of the window that shows. */
    GQBB_CHANGE_PAGE: [index: number];
  }
}
declare module '@/core/openModule' {
  interface ModuleParams {
    /** The "sort" of the page to begin with; 0 for the first one. */
    bgActivity: number | string;
    huodong_new: number | string;
  }
}

const VIEW = view('huodong_new', 'n_huodong_ui');
const OWN = 'huodong_new';
const AUTUMN = 'guoqinghuodong';

/** Pages of the autumn festival, which come with it. */
const autumnPage = (name: NameOf<TabSubClass>) => () => tryUse(name) as TabSubClass | undefined;

/**
 * The page is a function, so its class is looked up when the list is built and not when this
 * module loads. An undefined result means that the class isn't registered, and shownPages drops
 * the entry.
 */
type Page = readonly [
  id: number,
  page: () => TabSubClass | undefined,
  tag: string,
  redPoint: RedPoint<'RP_BGACTIVITY_' | 'GQBB_'>,
];
/** By number in the server's list: the page, the package of its pictures, and its red point. */
const PAGES: readonly Page[] = [
  [BgActivityConst.PAGE_1, () => BgActivity_TabSub_2, AUTUMN, DefConst.RP_BGACTIVITY_2],
  [BgActivityConst.PAGE_2, autumnPage('BgActivity_Gqbb2_OAR'), AUTUMN, DefConst.GQBB_2_OAR],
  [BgActivityConst.PAGE_3, autumnPage('BgActivity_Gqbb3_Weapon'), AUTUMN, DefConst.GQBB_3_WEAPON],
  [BgActivityConst.PAGE_5, autumnPage('BgActivity_Gqbb5_tiliUse'), OWN, DefConst.GQBB_5_TILI_USE],
  [BgActivityConst.PAGE_6, () => BgActivity_TabSub_6, OWN, DefConst.GQBB_6_TILI_GIVE],
  [BgActivityConst.PAGE_7, autumnPage('BgActivity_Gqbb7_stampChange'), OWN, DefConst.GQBB_7_STAMP_CHANGE],
  [BgActivityConst.PAGE_8, () => BgActivity_TabSub_8, OWN, DefConst.RP_BGACTIVITY_8],
  [BgActivityConst.PAGE_9, () => BgActivity_TabSub_9, OWN, DefConst.RP_BGACTIVITY_9],
  [BgActivityConst.PAGE_10, () => BgActivity_TabSub_10, AUTUMN, DefConst.RP_BGACTIVITY_10],
  [BgActivityConst.PAGE_11, autumnPage('BgActivity_Gqbb0_eraser'), AUTUMN, DefConst.GQBB_0_ERASER],
  [BgActivityConst.PAGE_12, () => BgActivity_TabSub_12, AUTUMN, DefConst.RP_BGACTIVITY_12],
  [BgActivityConst.PAGE_13, () => BgActivity_TabSub_13, OWN, DefConst.RP_BGACTIVITY_13],
  [BgActivityConst.PAGE_14, () => BgActivity_TabSub_14, OWN, DefConst.RP_BGACTIVITY_14],
];

/** The activities that the server switches on, a tab each. */
export class BgActivityMainWin_TabPanel extends TabPanel<ShownBy<typeof VIEW>, number | string> {
  /** The pages that are on, in the order of their tabs; fixed with the first list that the open window gets. */
  private needpArray: readonly PanelMessage[] = [];

  constructor() {
    super(VIEW);
    const page = this.viewComp();
    const pictures = cacheCDN.UI_Group_huodong_new();
    page.m_bg.url = pictures.markUrl_otherFolder('zhanling', 'bg1.png');
    page.m_rail.url = pictures.markUrl('bg_bjn.png');
    this.setRoot_title(page.m_tabs);
    this.setRoot_subPage(page.m_pages);
    // The tabs stay hidden until a list has come, and get2037 takes their visibility as the sign
    // that they are already built. Showing them earlier would stop the pages from ever being set
    // up.
    page.m_tabs.visible = false;
    reachBottom(page.m_tabs);
  }

  /** Whether a page that is on has something new. */
  static hasNews(): boolean {
    // This works without an open window, because it reads the table and the stored data instead of
    // needpArray. A lit red point counts only while its page is switched on.
    return PAGES.some(([id, , , redPoint]) => BgActivityData.I.check2037_2byid(id) && isLit(redPoint));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { BGA } = GameService;
    eL.addClick(this._viewComp.m_btn_close, this.closeWindow);
    eL.addServicCommand(Cmd.req2037, this.get2037, BGA);
    eL.addNotifyEvent(GEvent.GQBB_CHANGE_PAGE, this.toPage);
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.redPoint);
    // The request goes out after its listener is in place, so the answer finds get2037 waiting.
    BGA.req2037();
  }

  /** Voices end with the window; a page may have stopped the city's music. */
  override stopEvent(): void {
    super.stopEvent();
    // The page in view has listeners of its own and is stopped along with the window; there is
    // none if no list has come.
    this._currT?.stopEvent();
    const { I: sounds } = use('GameSoundManager');
    sounds.cleanNpcSound();
    sounds.cleanPlayersSound();
    sounds.playMainBGM();
  }

  private get2037(): void {
    const { m_tabs } = this._viewComp;
    // Leaves when the tabs are built or when no data is stored yet. In the second case the tabs
    // stay hidden, so a later answer can still build them.
    if (m_tabs.visible || !BgActivityData.I.get2037()) return;
    console.log('= > [BgActivityMainWin_TabPanel] get2037');
    this.needpArray = shownPages();
    this.initPageCls(this.needpArray.map(({ cls }) => cls));
    this.initTitle(this.needpArray.map(({ name }) => name ?? ''));
    m_tabs.visible = true;
    // With no page switched on there is no tab to mark or to open.
    if (!this.needpArray.length) return;
    // The parameter is a "sort" and not a tab index. With tabs sorted 2, 5 and 9, the parameter
    // "5" opens index 1. A missing or non-numeric parameter becomes 0 and opens the first tab, and
    // an unknown "sort" gives -1, which is raised to 0 below.
    const wanted = Number(this.params) || 0;
    const first = wanted ? this.needpArray.findIndex(({ sort }) => Number(sort) === wanted) : 0;
    // The marks can be set only now, since redPoint fetches the tab items that initTitle has just
    // been given.
    for (const { redPoint } of this.needpArray) this.redPoint(redPoint[0]!);
    this.toPage(Math.max(0, first));
  }

  /**
   * Repaints the tabs that carry this key, on or off. The key may come as text, so it is turned
   * into a number before it is compared; a key of no shown page changes nothing.
   */
  private redPoint(key: number | string): void {
    for (const [index, { redPoint }] of this.needpArray.entries()) {
      if (redPoint[0] !== Number(key)) continue;
      ItemCells.addredPoint(this._viewComp.m_tabs.itemView<UIComponent>(index), isLit(key));
    }
  }
}

/**
 * Only the value 1 lights a mark. A missing dictionary or entry becomes NaN and counts as unlit.
 */
const isLit = (key: number | string): boolean => Number(GameService.myDetail.redP.redp_dic?.[Number(key)]) === 1;

/** By their "sort"; equal ones stay in the order above, and so do those beside a page without any. */
function shownPages(): PanelMessage[] {
  const { I: data } = BgActivityData;
  const all = PAGES.map(([id, page, tag, redPoint]) => {
    const row = data.get_kvl_act_ById(id);
    // A page without a configuration row still gets an entry, with a null name that get2037 turns
    // into an empty title.
    const entry = new PanelMessage(page(), id, row?.name ?? null, data.check2037_2byid(id), tag, [redPoint]);
    entry.sort = row && Number(row.sort);
    return entry;
  });
  const shown = all.filter(({ cls, isShow }) => cls && isShow);
  // Neighbours are swapped only if the left "sort" is strictly greater: 3, 1, 2 becomes 1, 3, 2
  // and then 1, 2, 3. A comparison with NaN is false, so 5, NaN, 1 stays as it is. A built-in sort
  // could order such a list differently.
  for (let end = shown.length - 1; end > 0; end--) {
    for (let i = 0; i < end; i++) {
      const [one, next] = [shown[i]!, shown[i + 1]!];
      if (Number(one.sort) > Number(next.sort)) shown.splice(i, 2, next, one);
    }
  }
  return shown;
}

const classes = provide({ BgActivityMainWin_TabPanel });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
