/*
 * Builds the spring festival's box window from two module-level tables, one of tabs and one of
 * currencies. The constructor passes both to BoxWindow, adding the fund's tab if the server's
 * answer allows it. From then on bus events drive the window through inherited handlers that
 * initEvent registers, and destroy also closes the secondary windows.
 */
import { toInt } from '@/config/archive/cells';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { Currencies } from '@/ui/widgets/currencies';
import { festivalCurrencies, inBag, withIcon } from '../shared/festivalCurrencies';
import { type BoxTab, type BoxTarget, BoxWindow } from './BoxWindow';
import { ChunJieBoxData } from './ChunJieBoxData';
import { ChunJieCom } from './ChunJieCom';
import { ChunJieHuoBiData } from './ChunJieHuoBiData';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** Another tab of the spring festival. */
    CHUNJIEBOX_CHANGE_PAGE: [place: number];
  }
}
declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab to begin with. */
    chunjiehuodong: BoxTarget;
  }
}

const VIEW = view('chunjiehuodong', 'xinghong_ui');
const FESTIVAL = 3001;
const PORTRAIT = 1;
const DRAWS = 2;

/**
 * Taken from the keys of the currency table below, so a tab naming a code without an entry there
 * fails to compile.
 */
type Codes = readonly (keyof typeof currencies)[];
const MONEY: Codes = [1, 2];
const DRAW_MONEY: Codes = [17, 1, 2];

const tab = (title: string, panel: BoxTab['panel'], redPoint: RedPoint<'CJHD_'>, currencies: Codes): BoxTab => ({
  ...{ title, panel, currencies, redPoints: [redPoint] },
});
/**
 * PORTRAIT and DRAWS are places in this list, counted from 0: 1 is ChunJieBoxRuiXue_Sub, 2 is
 * ChunJieBoxDig_Sub. Reordering the tabs means changing those numbers too.
 */
const TABS: readonly BoxTab[] = [
  tab('每日祈福', 'ChunJieBoxSignIn_Sub', DefConst.CJHD_1_MRQF, MONEY),
  tab('吉结如意', 'ChunJieBoxRuiXue_Sub', DefConst.CJHD_2_JJRY, DRAW_MONEY),
  tab('开运福袋', 'ChunJieBoxDig_Sub', DefConst.CJHD_3_KYFD, DRAW_MONEY),
  tab('连冲祥瑞', 'ChunJieBoxReCharge_Sub', DefConst.CJHD_4_LCRX, DRAW_MONEY),
  tab('累充秘宝', 'ChunJieCharge_Sub', DefConst.CJHD_5_LCMB, DRAW_MONEY),
  tab('福袋豪礼', 'ChunJieBoxGift_Sub', DefConst.CJHD_6_FDHL, DRAW_MONEY),
  tab('投资回馈', 'ChunJieCunQianGuan_Sub', DefConst.CJHD_7_TZHK, MONEY),
];
const FUND = tab('黯蚀之秘', 'ChunJieJiJIn_Sub', DefConst.CJHD_8_ASZM, MONEY);

const pictures = () => cacheCDN.UI_Group_chunjiehuodong();
const { CHUNJIECHOUJIANG, CHUNJIERUIXUE, CHUNJIEJIJIN } = ChunJieHuoBiData;

/**
 * Checked with satisfies, not annotated as Currencies, which would lose the exact codes that Codes
 * needs. Entries after the spread replace shared ones of the same code.
 */
const currencies = {
  ...festivalCurrencies,
  17: { ...inBag(CHUNJIECHOUJIANG), picture: () => pictures().markUrl('cj_4.png') },
  27: {
    ...withIcon(CHUNJIERUIXUE),
    // The table is made before any window exists, so it sends an event, which the open window
    // answers with changePage.
    open: () => GEvent.event.notifyEvent(GEvent.CHUNJIEBOX_CHANGE_PAGE, DRAWS),
  },
  28: withIcon(CHUNJIEJIJIN),
} satisfies Currencies;

/** The box of the spring festival. The fund has a tab once the server has opened it. */
export class ChunJieBoxWindow_BGA extends BoxWindow {
  constructor() {
    super(VIEW, {
      pictures: [pictures()],
      title: gettext('春晖胧月'),
      currencies,
    });
    this._viewComp.m_plate.url = pictures().markUrl('nbg2_1.png');
    this.showDatesOf(FESTIVAL);
    const hasFund = toInt(ChunJieBoxData.I.get13112()?.open) === 1;
    // The fund comes last, at place 7, so the other places are the same with or without it. Titles
    // are translated on copies, leaving the shared tables untouched.
    this.begin((hasFund ? [...TABS, FUND] : TABS).map((one) => ({ ...one, title: gettext(one.title) })));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    eL.addNotifyEvent(GEvent.CHUNJIEBOX_CHANGE_PAGE, this.changePage);
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, () => this.updateCurrency());
    eL.addNotifyEvent(GEvent.CHUNJIEBOX_UPDATE_HUOBI, () => this.updateCurrency());
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.changePoint);
    // Sent once the listeners are in place, so events that follow from its answer are heard.
    GameService.xshd.req12541();
    this.changePoint();
  }

  override destroy(): void {
    ChunJieCom.I.closeAll();
    super.destroy();
  }

  protected override turned(place: number): void {
    this._viewComp.m_bg1.url = pictures().markUrl(place === PORTRAIT ? 'bg2.png' : 'bg1.png');
  }
}
