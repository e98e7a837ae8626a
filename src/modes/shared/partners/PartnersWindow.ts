/*
 * Holds the tabs of an event's partners and runs the page of the selected one. Pages are built on
 * the first visit, kept in `pages` and reused until the window is destroyed; `current` is the one
 * that is started. Changing tabs stops the old page, hides the built ones, then shows and starts
 * the new one. News messages and seen news both redraw the tabs with their dots.
 */
import { GEvent } from '@/core/events/GEvent';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { LazyPage } from '@/ui/windows/LazyPage';
import { CommunityTab } from './CommunityTab';
import { looksOf, type ModePartners, type PartnerLooks } from './ModePartners';
import { hear, partnerService } from './PartnerPage';
import { PartnersTab } from './PartnersTab';
import { RequestsTab } from './RequestsTab';

interface Tab {
  title: string;
  page: new (event: ModePartners) => LazyPage;
  news?: 'friMissRed' | 'newMsgRed';
}

/** The channels whose players have a community. */
const WITH_COMMUNITY = ['', 'index_korvanil', 'code_korvanil_test'];

/** The partners of an event mode. The registry of the mode holds it. */
export class PartnersWindow extends GameWindowE<ShownBy<PartnerLooks['window']>> {
  private readonly entries: readonly Tab[];
  private readonly tabs: BoundList<Tab, ShownBy<PartnerLooks['tab']>>;
  private readonly pages = new Map<Tab, LazyPage>();
  private current: LazyPage | undefined;

  constructor(private readonly event: ModePartners) {
    const looks = looksOf(event.pack);
    super(looks.window);
    const view = this.viewComp();
    view.m_bg.url = this.loadUIPng(event.folder, 'tz_ty');
    // Either a listed channel or iOS is enough for the third tab. It is decided once, when the
    // window is built.
    const hasCommunity = WITH_COMMUNITY.includes(PlatFromConst.CURRENT_PLATFORM) || WebParamInfo.getInfo().isIOS;
    this.entries = [
      { title: '同契之力', page: PartnersTab, news: 'friMissRed' },
      { title: '结契请求', page: RequestsTab, news: 'newMsgRed' },
      ...(hasCommunity ? [{ title: '同好社区', page: CommunityTab }] : []),
    ];
    this.tabs = new BoundList(view.m_tabs, looks.tab, this, { draw: this.drawTab, tap: this.showTab });
  }

  /** Does nothing while it is open. */
  mStart(): void {
    if (this.isShowing) return;
    this.show();
    this.initEvent();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, event } = this;
    eL.addClick(this._viewComp.m_btn_close, event.close);
    // Has to be heard before the first `showTab`: starting a page may put out its dot and send
    // this event at once.
    eL.addNotifyEvent(GEvent.XHTQ_RED, this.drawTabs);
    hear(eL, this, event.ids.news, this.drawTabs);
    // Forgetting the page matters as much as stopping it: otherwise `showTab` would take the first
    // tab for already shown at the next opening and not start it.
    eL.atStop(() => {
      this.current?.stopEvent();
      this.current = undefined;
    });
    this.tabs.show(this.entries);
    this.showTab(this.entries[0]!);
  }

  override destroy(): void {
    if (this.disposed) return;
    // Stops the current page through `atStop` before the pages are destroyed.
    this.stopEvent();
    for (const page of this.pages.values()) page.destroy();
    this.pages.clear();
    super.destroy();
  }

  private drawTabs(): void {
    this.tabs.show();
  }

  private drawTab({ title, news }: Tab, button: ShownBy<PartnerLooks['tab']>): void {
    button.title = gettext(title);
    // A tab without `news` gets no dot, and the service is not asked.
    ItemCells.addredPoint(button, !!news && partnerService().hasNews(news));
  }

  private showTab(tab: Tab): void {
    let page = this.pages.get(tab);
    // The check for `page` is needed on opening, when both sides are undefined and would count as
    // equal.
    if (page && page === this.current) return;
    this.current?.stopEvent();
    // Runs over the pages built so far; a new one joins the map afterwards.
    for (const other of this.pages.values()) other.getPanel()!.visible = false;
    if (!page) {
      page = new tab.page(this.event);
      page.setParent(this._viewComp.m_pages);
      this.pages.set(tab, page);
    }
    this.current = page;
    this.tabs.list.selectedIndex = this.entries.indexOf(tab);
    page.getPanel()!.visible = true;
    page.initEvent();
  }
}
