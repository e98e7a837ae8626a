import { BgActivityData } from '@/activities/shared/BgActivityData';
import { toInt } from '@/config/archive/cells';
import type { RedPoint } from '@/core/const/DefConst';
import { type NameOf, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ev } from '@/engine/events';
import type { UIButton, UIComponent, UIList, UILoader, UIObject, UIText } from '@/engine/ui';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { CurrencyBar } from '@/ui/widgets/CurrencyBar';
import type { Currencies } from '@/ui/widgets/currencies';
import type { ViewSource } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { LazyPage } from '@/ui/windows/LazyPage';
import type { BoxPageClass } from './BoxPanel';

export interface BoxTab {
  title: string;
  /** The class of its page, by the name under which it is provided. */
  panel: NameOf<BoxPageClass>;
  /** Its number in the server's list, where the server switches the tabs. */
  id?: number;
  /** The badge shows while one of them is lit. */
  redPoints?: readonly RedPoint[];
  /** Codes of the currencies that show with it. */
  currencies?: readonly number[];
  /** Whose pictures the page shows; the window's own unless given. */
  pictures?: cacheCDN;
}

/** What a window of tabs is opened with: a tab's place or its number in the server's list. */
export type BoxTarget = number | { index?: number | string; type?: number };

/** See `boxWindow` in `content/ui/kit/activities/festivalBox`. */
export type BoxView = UIComponent & {
  m_bg1: UILoader;
  m_rail: UILoader;
  m_plate: UILoader;
  m_emblem: UILoader;
  m_tabs: UIList;
  m_panels: UIComponent;
  m_currencies: UIComponent & { m_huobi_list: UIList };
  m_title: UIText;
  m_dates: UIText;
  m_btn_back: UIButton;
};

export interface BoxLook {
  /** The main group first. The window frees them all. */
  pictures: readonly [cacheCDN, ...cacheCDN[]];
  title: string;
  currencies: Currencies;
}

/** The window of a festival box: a list of tabs beside a page, which is made on the first visit of its tab. */
export abstract class BoxWindow<V extends BoxView = BoxView> extends GameWindowE<V, BoxTarget> {
  protected tabs: readonly BoxTab[] = [];
  protected readonly bar: CurrencyBar;
  private readonly panels: (LazyPage | undefined)[] = [];
  private current: LazyPage | undefined;
  private place = -1;

  constructor(
    source: ViewSource<V>,
    protected readonly look: BoxLook,
  ) {
    super(source);
    const view = this.viewComp();
    const [pictures] = look.pictures;
    view.m_rail.url = pictures.markUrl('nbg1.png');
    view.m_emblem.url = pictures.markUrl('cj_3.png');
    view.m_title.text = look.title;
    this.bar = new CurrencyBar(view.m_currencies.m_huobi_list);
    this.bar.kinds = look.currencies;
    view.m_tabs.setRenderer(this.renderTab, this);
  }

  override initModule(target: BoxTarget): void {
    super.initModule(target);
    this.changePage(typeof target === 'object' ? toInt(target?.index) || 0 : Number(target));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_back, this.leave);
    this.eL.addEvent(this._viewComp.m_tabs, Ev.CLICK_ITEM, (tab: UIObject) => this.changePage(Number(tab.data)));
    this.eL.atStop(() => this.bar.stop());
  }

  /** Shows a tab by its place or its number in the server's list; the first one for any other value. */
  changePage(target: number): void {
    const numbered = this.tabs.findIndex(({ id }) => id !== undefined && id === Number(target));
    const wanted = numbered < 0 ? Number(target) : numbered;
    const place = this.tabs[wanted] ? wanted : 0;
    this._viewComp.m_tabs.selectedIndex = place;
    this._viewComp.m_tabs.scrollToView(place);
    const tab = this.tabs[place];
    if (!tab || place === this.place) return;
    this.current?.stopEvent();
    this.setShown(this.current, false);
    this.place = place;
    this.current = this.panels[place] ??= this.make(tab);
    this.setShown(this.current, true);
    this.current.initEvent();
    this.turned(place, tab);
    this.updateCurrency();
  }

  /** Draws the currencies of a tab; without an argument those of the present one. */
  updateCurrency(place = -1): void {
    const codes = this.tabs[place < 0 ? this.place : place]?.currencies ?? [];
    this._viewComp.m_currencies.visible = codes.length > 0;
    if (codes.length) this.bar.show(codes);
  }

  changePoint(): void {
    for (const [place, { redPoints }] of this.tabs.entries()) {
      const title = this._viewComp.m_tabs.itemView<UIComponent>(place);
      if (redPoints?.length && title) ItemCells.addredPoint(title, GameService.myDetail.redP.isAnyLit(redPoints));
    }
  }

  override destroy(): void {
    for (const panel of this.panels) panel?.destroy();
    this.panels.length = 0;
    this.current = undefined;
    for (const group of this.look.pictures) group.cleanRes();
    super.destroy();
  }

  /** Called once, at the end of the constructor. */
  protected begin(tabs: readonly BoxTab[]): void {
    this.tabs = tabs;
    this._viewComp.m_tabs.numItems = tabs.length;
    this.changePage(0);
  }

  /** After another tab was shown. */
  protected turned(_place: number, _tab: BoxTab): void {}

  protected showDates(start: number | undefined, end: number | undefined): void {
    const days = Number(start) > 0 && Number(end) > 0 ? ActivityTimes.daysOf(start!, end!) : null;
    this._viewComp.m_dates.text = days ? gettext('活动时间：{0}-{1}', days) : gettext('活动时间：------');
  }

  /** The dates of an activity of the server's list. */
  protected showDatesOf(activity: number): void {
    const { start, end } = BgActivityData.I.get2037_byid(activity) ?? {};
    this.showDates(start && start * 1000, end && end * 1000);
  }

  private leave(): void {
    this.closeWindow();
    use('GameSoundManager').I.playMainBGM();
  }

  private make({ panel, pictures = this.look.pictures[0] }: BoxTab): LazyPage {
    const made = new (use(panel) as BoxPageClass)(pictures);
    made.setParent(this._viewComp.m_panels);
    return made;
  }

  private setShown(panel: LazyPage | undefined, isShown: boolean): void {
    const view = panel?.getPanel();
    if (view) view.visible = isShown;
  }

  private renderTab(place: number, tab: UIComponent): void {
    tab.data = place;
    tab.getChild('title')!.text = this.tabs[place]!.title;
  }
}

/** Whether an activity of the server's list runs. */
export const isListed = (activity: number): boolean => BgActivityData.I.check2037_2byid(activity);
