/*
 * Builds the festival window out of one table, TABS, whose order gives the tab index that
 * parameters and events use. The base class fills pictures, dates and the currency bar, subscribes
 * to events and requests state, while the subclass supplies pages, titles, red points and
 * currencies by index. Red point changes arrive by key and are turned into a tab through the key
 * list given to the constructor. Opening ends with a jump to the tab in the window's parameter, so
 * pages and titles are set before that, in the constructor.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { UIComponent } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { CurrencyBar } from '@/ui/widgets/CurrencyBar';
import type { ShownBy } from '@/ui/windows/createView';
import { TabPanel, type TabSubClass } from '@/ui/windows/TabPanel';
import { autumnCurrencies } from './autumnCurrencies';
import { Gqbb0_eraser } from './CardPage';
import { Gqbb4_dice } from './DicePage';
import { Gqbb3_Weapon } from './ForgePage';
import { GqbbData } from './GqbbData';
import { Gqbb2_OAR } from './JigsawPage';
import { Gqbb8_GiftPack, Gqbb9_PayContinuous } from './ShopPages';
import { Gqbb5_tiliUse, Gqbb6_tiliGive } from './StaminaPages';
import { Gqbb7_stampChange } from './StampPage';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab to begin with. */
    guoqinghuodong: number;
  }
}

const VIEW = view('guoqinghuodong', 'guoqing_ui');
const OPENED = 1;
/**
 * Counted from 0 in TABS, where entry 6 is Gqbb8_GiftPack; a change to the order of the tabs has
 * to be repeated here.
 */
const TO_PACKS = 6;

type Codes = readonly (keyof typeof autumnCurrencies)[];
interface Tab {
  page: TabSubClass;
  title: string;
  redPoint: RedPoint<'GQBB_'>;
  /** The currencies that show with it. */
  currencies: Codes;
}
const tab = (page: TabSubClass, title: string, redPoint: Tab['redPoint'], currencies: Codes = []): Tab => ({
  ...{ page, title, redPoint, currencies },
});

/**
 * Position matters, not the number in a class name: parameter 5 opens Gqbb0_eraser, the sixth
 * entry. A tab without codes gets an empty list, which hides the currency bar.
 */
const TABS: readonly Tab[] = [
  tab(Gqbb2_OAR, '秋日拼图', DefConst.GQBB_2_OAR),
  tab(Gqbb3_Weapon, '神谕锻造', DefConst.GQBB_3_WEAPON),
  tab(Gqbb4_dice, '月盈锦鲤', DefConst.GQBB_4_DICE),
  tab(Gqbb6_tiliGive, '金秋补给', DefConst.GQBB_6_TILI_GIVE),
  tab(Gqbb5_tiliUse, '逐桂挑战', DefConst.GQBB_5_TILI_USE),
  tab(Gqbb0_eraser, '玉兔涂鸦', DefConst.GQBB_0_ERASER, [15, 17, 2]),
  tab(Gqbb8_GiftPack, '玉兔礼包', DefConst.GQBB_8_GIFT_PACK, [15, 17, 2]),
  tab(Gqbb9_PayContinuous, '金秋连充', DefConst.GQBB_9_PAY, [15, 17, 2]),
  tab(Gqbb7_stampChange, '月宝寻踪', DefConst.GQBB_7_STAMP_CHANGE),
];

/** The window of the autumn festival, which its template has without pages. */
export class AutumnWindow extends TabPanel<ShownBy<typeof VIEW>, number> {
  protected readonly bar = new CurrencyBar(this._viewComp.m_currencies.m_huobi_list);

  constructor(private readonly redPoints: readonly number[]) {
    super(VIEW);
    const page = this.viewComp();
    const pictures = cacheCDN.UI_Group_gqbb();
    page.m_bg.url = pictures.markUrl('bg_1.png');
    page.m_rail.url = pictures.markUrl('z.png');
    page.m_date.text = datesOfFeast();
    this.bar.kinds = autumnCurrencies;
    this.setRoot_title(page.m_tabs);
    this.setRoot_subPage(page.m_pages);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { party, myDetail } = GameService;
    eL.addClick(this._viewComp.m_btn_close, this.leave);
    // The arrow drops whatever the event carries, since updateCurrency would take a first argument
    // for a page index. The next subscription passes its argument on.
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, () => this.updateCurrency());
    eL.addNotifyEvent(GEvent.GQBB_UPDATE_CURRENCY, this.updateCurrency);
    eL.atStop(() => this.bar.stop());
    // State that is already held is not asked for again.
    if (!GqbbData.I.get12850()) party.req_12850();
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.redPoint);
    if (isLit(DefConst.GQBB_FIRST)) {
      // The point is put out locally at once, without waiting for an answer, so opening the window
      // again doesn't report it a second time unless the point is lit anew.
      party.req_12855(OPENED);
      myDetail.redP.redPChange(DefConst.GQBB_FIRST, 0);
    }
    // The event only tells of later changes, so each tab's present state is drawn once by hand.
    for (const key of this.redPoints) this.redPoint(key);
    this.updateCurrency();
  }

  protected leave(): void {
    this.closeWindow();
  }

  /** Codes of the currencies of a tab; undefined where there is none. */
  protected currenciesOf(_page: number): Codes | undefined {
    return undefined;
  }

  /**
   * A negative page stands for the selected tab. Undefined codes leave the bar as it is, whereas
   * an empty list hides it.
   */
  private updateCurrency(page = -1): void {
    const codes = this.currenciesOf(page < 0 ? this.curSelectIndex : page);
    if (codes === undefined) return;
    this._viewComp.m_currencies.visible = codes.length > 0;
    if (codes.length) this.bar.show(codes);
  }

  private redPoint(key: number | string): void {
    // Keys of other features arrive here too and give -1. Number is needed because a key may come
    // as text, which indexOf would not match.
    const index = this.redPoints.indexOf(Number(key));
    if (index < 0) return;
    ItemCells.addredPoint(this._viewComp.m_tabs.itemView<UIComponent>(index), isLit(Number(key)));
  }
}

/**
 * Without a dictionary or an entry the value is NaN, which counts as unlit.
 */
const isLit = (key: number): boolean => Number(GameService.myDetail.redP.redp_dic?.[key]) === 1;

function datesOfFeast(): string {
  const { I: rules, GQBB_ID } = use('huodongRule');
  const [start, end] = [rules.timeStamp_start(GQBB_ID), rules.timeStamp_end(GQBB_ID)];
  if (!start || !end) return '';
  // Breaks the line after the first colon, ASCII or full-width: '$&' puts the matched colon back
  // and the newline follows, so the label stands above the dates.
  return gettext('活动时间:{0}-{1}', ActivityTimes.daysOf(start, end, 3)).replace(/[:：] ?/, '$&\n');
}

/** The autumn festival with its nine pages. */
export class GqbbMainWin extends AutumnWindow {
  constructor() {
    // Pages, titles and red points are mapped from the same table, which keeps their indices in
    // step.
    super(TABS.map(({ redPoint }) => redPoint));
    this.initPageCls(TABS.map(({ page }) => page));
    this.initTitle(TABS.map(({ title }) => gettext(title)));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.GQBB_CHANGE_PAGE, this.toPage);
    this.eL.addNotifyEvent(GEvent.GQBB_TO_YUETU, () => this.toPage(TO_PACKS));
    // A missing or non-numeric parameter becomes 0, the jigsaw.
    this.toPage(Number(this.params) || 0);
  }

  /** Voices end with the window, and the city's music is back. */
  override stopEvent(): void {
    super.stopEvent();
    this._currT?.stopEvent();
    const { I: sounds } = use('GameSoundManager');
    sounds.cleanNpcSound();
    sounds.cleanPlayersSound();
    sounds.playMainBGM();
  }

  protected override currenciesOf(page: number): Codes | undefined {
    // An index outside the table gives undefined, so the bar stays unchanged.
    return TABS[page]?.currencies;
  }
}
