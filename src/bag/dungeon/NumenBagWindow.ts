/*
 * Shows two pages under tabs and pauses the dungeon run while it is open. Opening sends the pause
 * and registers resume for the moment when the events stop, so each way of closing that stops them
 * also lets the run go on. changePage creates a page on its first visit, keeps it for later ones
 * and leaves only the current one listening. The red point of the adventure bag is shown on the
 * equipment tab.
 */
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import { GameWindowE, type ShownBy, type TabSubCtrl } from '@/ui/windows';
import { AdventureBagSub } from './AdventureBagSub';
import { RoleBagSub } from './RoleBagSub';

const VIEW = view('tempbag', 'beibao_ui');
const TITLE = view('tempbag', 'title');
const PAGES = [AdventureBagSub, RoleBagSub];
const EQUIPMENT_PAGE = 1;
const PAUSE = 1;
const RESUME = 0;

declare module '@/core/openModule' {
  interface ModuleParams {
    /** 0 the adventure bag, 1 the character. */
    tmbag: number;
  }
}

/** The bag of a dungeon run, which stands still while it is open. */
export class NumenBagWindow extends GameWindowE<ShownBy<typeof VIEW>, number> {
  /**
   * Filled by tab index on the first visit, so it can have a gap when only the second tab was
   * opened.
   */
  private readonly pages: TabSubCtrl[] = [];
  private current: TabSubCtrl | null = null;
  private readonly titles = new BoundList<string, ShownBy<typeof TITLE>>(this._viewComp.m_tabs, TITLE, this, {
    draw: (title, item, index) => {
      item.m_title.text = item.m_title1.text = title;
      item.m_sign.url = this.loadUIPng('tempbag', `tab_${index}`);
    },
    tap: (_title, _item, index) => this.changePage(index),
  });

  constructor() {
    super(VIEW);
    this.viewComp().m_bjx1.url = this.loadUIPng('tempbag', 'bjx1');
    this.showBlur(true);
    this.titles.show([gettext('包裹'), gettext('装备')]);
  }

  override initModule(page: number): void {
    super.initModule(page);
    // Anything but 1, a missing value included, opens the adventure bag.
    this.changePage(Number(page) === EQUIPMENT_PAGE ? EQUIPMENT_PAGE : 0);
  }

  override initEvent(): void {
    super.initEvent();
    // Opened without initModule, the window has no page yet; a page chosen there is kept.
    if (!this.current) this.changePage(0);
    this.eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.showRedPoint);
    this.eL.addClick(this._viewComp.m_btn_close, this.closeWindow);
    this.eL.atStop(this.resume);
    this.showRedPoint();
    GameService.copy.req1423(PAUSE, '打开临时背包');
  }

  override stopEvent(): void {
    super.stopEvent();
    this.current?.stopEvent();
  }

  override destroy(): void {
    // The pages go before the window whose layer they lie in. A tab that was never visited gives
    // undefined here, hence the optional call.
    for (const page of this.pages.splice(0)) page?.destroy();
    this.current = null;
    super.destroy();
  }

  private changePage(index: number): void {
    // The old page stops listening before the next one starts. Choosing the current tab again
    // stops and restarts the same page, which draws it anew.
    if (this.current) {
      this.current.stopEvent();
      this.current.getPanel()!.visible = false;
    }
    const page = (this.pages[index] ??= new PAGES[index]!());
    this.current = page;
    page.setParent(this._viewComp.m_view_layer);
    page.initEvent();
    page.getPanel()!.visible = true;
    this.titles.list.selectedIndex = index;
  }

  private showRedPoint(): void {
    const isLit = GameService.myDetail.redP.redp_dic?.[DefConst.RP_FBZB_EQUIPUP] === 1;
    ItemCells.addredPoint(this.titles.rowAt(EQUIPMENT_PAGE), isLit);
  }

  private resume(): void {
    // The tips are opened by the pages but are not part of this window, so they would stay on the
    // screen after it.
    moduleLoader().hideItemTips();
    GameService.copy.req1423(RESUME, '关闭临时背包');
    const story = use('MapStoryManager');
    const events = use('ZYEvent');
    if (story.isAct_live() && story.isAct_call()) events.event.notifyEvent(events.XINSHOU_UPDATE_BOSS);
  }
}
