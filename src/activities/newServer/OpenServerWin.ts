/*
 * Builds a tabbed window from a table of tabs and keeps only those whose condition holds while the
 * window is constructed. Titles, page classes and red points then go by the index in that filtered
 * list, so the three stay in step. initModule turns the index it is given into one that exists,
 * and initEvent draws the red points and redraws them whenever the change event comes. The
 * registration day and the answer kept in get12409 decide which of the tabs are there.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { NewWindowC, type ShownBy } from '@/ui/windows';
import type { PictureTab } from '@/ui/windows/NewWindowC';
import type { TabSubCtrl } from '@/ui/windows/TabSubCtrl';
import { OpenServerSign_Sub1 } from './OpenServerSign_Sub1';
import { OpenServerSign_Sub3 } from './OpenServerSign_Sub3';
import { OpenServerSign_Sub4 } from './OpenServerSign_Sub4';
import { OpenServerSign_Sub5 } from './OpenServerSign_Sub5';

const VIEW = view('xinshouhuodong', 'huodong_UI');
const CLAIMED = 2;

interface Tab extends PictureTab {
  title: string;
  page: new () => TabSubCtrl;
  isThere: () => boolean;
  /** The red point that it carries, and whether it counts now. */
  key?: RedPoint<'NEW_ACTIVE_'>;
  counts?: () => boolean;
}

const day = (): number => Number(GameService.myDetail.myDetail.day_reg);
/**
 * endTime is in seconds and the server time in milliseconds. Without an answer the product is NaN,
 * which is greater than nothing, so the offer counts as not running.
 */
const firstChargeRuns = (): boolean => Number(GameService.xshd.get12409?.endTime) * 1000 > GameService.getServerTime();

/**
 * Titles are functions here, so gettext runs when a window is built and not when the module loads.
 */
const TABS: readonly (Omit<Tab, 'title'> & { title: () => string })[] = [
  {
    sel: 'but1',
    nsel: 'but1_1',
    title: () => gettext('鸢尾花之礼'),
    page: OpenServerSign_Sub1,
    isThere: () => true,
    key: DefConst.NEW_ACTIVE_YWH,
  },
  {
    sel: 'but2',
    nsel: 'but2_2',
    title: () => gettext('无畏骑士的试炼'),
    page: OpenServerSign_Sub5,
    isThere: () => day() <= GConst.ACTIVITYTIME5,
    key: DefConst.NEW_ACTIVE_WUWEI,
  },
  {
    sel: 'but3',
    nsel: 'but3_3',
    title: () => gettext('交织的命运'),
    page: OpenServerSign_Sub3,
    // Stays one day longer than the constant: if that were 14, the tab would still be there on day
    // 15.
    isThere: () => day() <= GConst.ACTIVITYTIME3 + 1,
  },
  {
    sel: 'but7',
    nsel: 'but7_7',
    title: () => gettext('首充赠礼'),
    page: OpenServerSign_Sub4,
    isThere: () => !OtherUtil.isHidePay() && firstChargeRuns() && Number(GameService.xshd.get12409?.status) !== CLAIMED,
    key: DefConst.NEW_ACTIVE_FIRST_PAY,
    counts: firstChargeRuns,
  },
];

/** What a new player meets in the first weeks: gifts for days, a trial, a collection, and the gift of the first recharge. */
export class OpenServerWin extends NewWindowC<ShownBy<typeof VIEW>, number> {
  private readonly shown: readonly Tab[];

  constructor() {
    super(VIEW);
    this.shown = TABS.filter(({ isThere }) => isThere()).map((tab) => ({ ...tab, title: tab.title() }));
    this.titleCls = this.shown.map(({ page }) => page);
    this.setTitle(this.shown);
    if (this.title) this.title.url = cacheCDN.common().markUrl('fuli.png');
    this._viewComp.m_bg.m_caption.text = gettext('新手');
  }

  /** An index behind the last tab means the gift of the first recharge, or the first tab once that gift is gone. */
  override initModule(index: number): void {
    super.initModule(index);
    const wanted = Number(index) || 0;
    const firstCharge = this.shown.findIndex(({ page }) => page === OpenServerSign_Sub4);
    // With four tabs, 9 finds nothing and becomes 3. Once the gift is gone findIndex gives -1,
    // which Math.max raises to 0.
    const at = this.shown[wanted] ? wanted : Math.max(0, firstCharge);
    this.selectTab(at);
    this.paly_changeT_soundEff = false;
    this.changeT(at);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.drawRedPoints);
    // The event tells only of later changes, so the present state is drawn once by hand.
    this.drawRedPoints();
  }

  private drawRedPoints(): void {
    const lit = GameService.myDetail.redP.redp_dic;
    for (const [i, { key, counts }] of this.shown.entries()) {
      // A tab without a key is passed as unlit, and so is one whose key is missing from the
      // dictionary, because NaN is not 1.
      const isLit = key !== undefined && Number(lit?.[key]) === 1 && (counts?.() ?? true);
      ItemCells.addredPoint(this._titleList?.itemView(i), isLit);
    }
  }
}
