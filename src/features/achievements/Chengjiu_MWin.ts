/*
 * Hosts the achievement pages under tabs and keeps the red marks on the tabs up to date. Changing
 * a tab hands its number to the page as text, then redraws the marks from the treasure service; a
 * change event for the achievement key redraws them too.
 */
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { GameWin, type ShownBy } from '@/ui/windows';
import { categoryNames } from './achievementRow';
import { Chengjiu_Sub } from './Chengjiu_Sub';
import { ChengjiuAll_Sub } from './ChengjiuAll_Sub';

const VIEW = view('chengjiu', 'chengjiu_sg');
const OVERVIEW = 0;

/** The achievements: an overview, and a tab for each category. */
export class Chengjiu_MWin extends GameWin<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    const categories = categoryNames();
    this.setViewIcon(this.loadUIPng('common', 'bt_6'), gettext('纪行'));
    // The overview takes index 0, so a tab's index is also its category number. Pages and titles
    // must keep the same order.
    this.titleCls = [ChengjiuAll_Sub, ...categories.map(() => Chengjiu_Sub)];
    this.setTitle([gettext('成就总览'), ...categories]);
    this.setPage([]);
  }

  override initEvent(): void {
    super.initEvent();
    this.selectTab(OVERVIEW);
    this.changeT(OVERVIEW);
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.get1441);
  }

  override changeT(tab: number | string): void {
    super.changeT(tab);
    this._currT?.setData({ right: String(tab) });
    // Passing the achievement key gets through the check in get1441, so the marks are drawn
    // without waiting for an event.
    this.get1441(DefConst.RP_ACHIEVE);
  }

  private get1441(key: number): void {
    if (key !== DefConst.RP_ACHIEVE) return;
    for (const [category, value] of Object.entries(GameService.treasure.achieveCanUp ?? {})) {
      // A value other than 1 passes false, so a category with nothing left to claim is updated as
      // well.
      this.addTitleRedp(Number(category), value === 1);
    }
  }
}
