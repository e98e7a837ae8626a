/*
 * Shows the permanent activities as tabs of one window. The constructor builds the list of tabs
 * from what runs at that moment, and `initModule` picks one by its index. `initEvent` asks the
 * server for the passes, whose tabs `addPasses` puts in when the answer comes. Titles, page
 * classes and red points all go by the position in `tabs`, so a change of that list must be
 * followed by `showTabs` and a new drawing of the points.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { NewWindowC, type ShownBy } from '@/ui/windows';
import type { PictureTab } from '@/ui/windows/NewWindowC';
import type { PageClasses } from '@/ui/windows/TabFrame';
import { ResidentWin_6, ResidentWin_7 } from './LimitedSignIn';
import { PackTests } from './PackTests';
import { ResidentWin_8, ResidentWin_9 } from './passes/ResidentPassPage';
import { ResidentWin_1 } from './ResidentWin_1';
import { ResidentWin_2 } from './ResidentWin_2';
import { ResidentWin_5 } from './ResidentWin_5';

const VIEW = view('changzhuhuodong', 'huodong_UI');

/** Milliseconds for which the back button stays hidden after the window opens. */
const BACK_AFTER = 1600;

/**
 * Only the tabs of passes carry `hdid`, the pass's number. A tab without `key` never lights up.
 */
interface Tab extends PictureTab {
  page: PageClasses[number];
  /** The red point that its button follows. */
  key?: RedPoint<'RESIDENT_ACTIVE' | 'RES_ACTIVE_'>;
}

/**
 * Functions rather than ready tabs, so that `gettext` runs when a window is built and not when the
 * module loads. Both may share one red point, as `limitedTabs` gives at most one of them.
 */
const LIMITED: Readonly<Record<number, () => Tab>> = {
  1: () => ({
    sel: 'but9',
    nsel: 'but9_9',
    title: gettext('罗刹赠礼'),
    page: ResidentWin_6,
    key: DefConst.RESIDENT_ACTIVE_DLHD,
  }),
  2: () => ({
    sel: 'but10',
    nsel: 'but10_10',
    title: gettext('海滨之约'),
    page: ResidentWin_7,
    key: DefConst.RESIDENT_ACTIVE_DLHD,
  }),
};
/**
 * A number without an entry gives an empty list, so spreading it into the tabs adds nothing.
 */
const limitedTabs = (activity: number): Tab[] => {
  const tab = LIMITED[activity]?.();
  return tab ? [tab] : [];
};
/** While the collaboration runs, its bounties have a tab by its name. */
const collaborationTabs = (): Tab[] =>
  OtherUtil.CheckActivityValidity_KRMD()
    ? [
        {
          sel: 'but8',
          nsel: 'but8_8',
          title: BgActivityData.I.get_kvl_act_ById(BgActivityConst.PAGE_14)?.name,
          page: ResidentWin_5,
          key: DefConst.RESIDENT_ACTIVE_KRMD,
        },
      ]
    : [];
/**
 * By the number of the pass. One that isn't listed still gets its tab, but no red point.
 */
const PASS_KEYS: Readonly<Record<number, Tab['key']>> = {
  101: DefConst.RESIDENT_ACTIVE_HOMELANDZL,
  102: DefConst.RES_ACTIVE_102,
  103: DefConst.RES_ACTIVE_103,
  104: DefConst.RES_ACTIVE_104,
};
/** By the number of a pass's tracks. */
const PASS_PAGES: Readonly<Record<number, Tab['page']>> = { 3: ResidentWin_8, 2: ResidentWin_9 };

/** The activities that stay: the daily sign-in, passes, gift codes, and a limited sign-in while one runs. */
export class ResidentWin extends NewWindowC<ShownBy<typeof VIEW>, number> {
  private readonly tabs: Tab[];

  constructor() {
    super(VIEW);
    // The sign-in has to stay first, since `addPasses` inserts at index 1.
    this.tabs = [
      { sel: 'but4', nsel: 'but4_4', title: gettext('签到活动'), page: ResidentWin_1, key: DefConst.RESIDENT_ACTIVE },
      ...limitedTabs(OtherUtil.CheckActivityValidity_DLHD()),
      ...collaborationTabs(),
      {
        sel: 'but5',
        nsel: 'but5_5',
        title: gettext('兑换码'),
        page: ResidentWin_2.DEBUG_TEST_RES ? PackTests : ResidentWin_2,
      },
    ];
    this.showTabs();
    if (this.title) this.title.url = cacheCDN.common().markUrl('fuli.png');
  }

  override initModule(index: number): void {
    super.initModule(index);
    // A missing or unreadable index opens the first tab, and one that is too high the last: with
    // two tabs, 5 becomes 1.
    const at = Math.min(Number(index) || 0, this.tabs.length - 1);
    this.selectTab(at);
    this.paly_changeT_soundEff = false;
    this.changeT(at);
  }

  override initEvent(): void {
    super.initEvent();
    this.showBack(false);
    this.eL.after(BACK_AFTER, () => this.showBack(true));
    // The listeners are in place before the request goes out. The points are drawn at once from
    // what is known, without waiting for the answer.
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.drawRedPoints);
    this.eL.addServicCommand(Cmd.req13001, this.addPasses, GameService.xshd);
    GameService.xshd.req13001(0);
    this.changeRedPoint();
  }

  /** Opens the next pop-up of the city when this window was one of them. */
  override closeWindow(): void {
    super.closeWindow();
    if (!GConst.AUTO_OPEN_SIGN) return;
    // Cleared before the next pop-up opens, so that one automatic opening moves the chain on only
    // once.
    GConst.AUTO_OPEN_SIGN = false;
    use('MainPopUpMgr').I.nextPopUp();
  }

  override destroy(): void {
    super.destroy();
    GEvent.event.notifyEvent(GEvent.CITY_VIEW, true);
  }

  private showBack(isShown: boolean): void {
    // Hidden and disabled go together, and a window without the button is left alone.
    if (this.backBtn) this.backBtn.visible = this.backBtn.enabled = isShown;
  }

  private showTabs(): void {
    // Both come from the same list, so a title and its page share an index.
    this.titleCls = this.tabs.map(({ page }) => page);
    this.setTitle(this.tabs);
  }

  /** A new pass comes right after the sign-in. What ends keeps its tab until the window closes. */
  private addPasses(): void {
    const { list }: Partial<AnswerOf<13001>> = GameService.xshd.get13001 ?? {};
    if (!list || OtherUtil.isHidePay()) return;
    // Integer keys come in ascending order and each new tab goes to index 1, so the highest number
    // ends up nearest to the sign-in: 101 and then 104 gives sign-in, 104, 101.
    for (const [id, { status }] of Object.entries(list)) {
      // Written as a negation so that a missing or unreadable status also counts as not open,
      // since NaN is never greater than 0.
      if (!(Number(status) > 0)) {
        console.log(`通用战令id为${id}的未开启！`);
        continue;
      }
      const row = LocalConfig.mTemporaryActivity.get_hd_tyzl_By_hdid(id);
      // The number of track names chooses the page: three names give `ResidentWin_8`, two give
      // `ResidentWin_9`, and any other number gives no tab.
      const page = PASS_PAGES[toParts(row?.zlname, '|').length];
      // The answer can come repeatedly, and this keeps a pass from getting a second tab. Fixed
      // tabs have no `hdid`, which becomes NaN and equals no number.
      const isKnown = this.tabs.some(({ hdid }) => Number(hdid) === Number(id));
      if (isKnown || !row || !page) continue;
      const [sel = '', nsel = ''] = toParts(row.namepng);
      this.tabs.splice(1, 0, { sel, nsel, title: row.name, hdid: Number(id), page, key: PASS_KEYS[Number(id)] });
    }
    this.showTabs();
    this.changeRedPoint();
  }

  /**
   * Has the points of the passes judged again before drawing. The event for changed points calls
   * `drawRedPoints` directly, so a change doesn't start another judging.
   */
  private changeRedPoint(): void {
    const judge = use('JudgeRedPoint_Win').getInstance();
    for (const { hdid, key } of this.tabs) {
      if (hdid && key !== undefined && key !== DefConst.RESIDENT_ACTIVE_HOMELANDZL) judge.zhanliBGARed(hdid, key);
    }
    this.drawRedPoints();
  }

  private drawRedPoints(): void {
    const lit = GameService.myDetail.redP.redp_dic;
    for (const [i, { key }] of this.tabs.entries()) {
      // Compared with undefined, so that a key of 0 would count too. Unlit tabs are passed on as
      // well, for a point that has gone out.
      const isLit = key !== undefined && Number(lit?.[key]) === 1;
      ItemCells.addredPoint(this._titleList?.itemView(i), isLit);
    }
  }
}
