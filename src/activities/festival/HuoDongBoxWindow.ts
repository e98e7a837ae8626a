/*
 * Sets up the classic box: six fixed tabs that all show the same two currencies, with dates and
 * the key count read from huodongRule. Events refresh it in two ways: some go to the inherited
 * updateCurrency, while others write an amount straight into one cell of the currency bar. That
 * second way relies on the cells standing in the order in which the tabs list their codes. The
 * coupon count has a text of its own outside the bar.
 */
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { Ev } from '@/engine/events';
import type { UIComponent, UIObject } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { Currencies } from '@/ui/widgets/currencies';
import type { ShownBy } from '@/ui/windows/createView';
import { festivalCurrencies } from '../shared/festivalCurrencies';
import { type BoxTab, type BoxTarget, BoxWindow } from './BoxWindow';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** Another tab of the classic box. */
    REDBOX_CHANGE_PAGE: [place: number];
  }
}
declare module '@/core/openModule' {
  interface ModuleParams {
    /** The tab to begin with. */
    huodongbox: BoxTarget;
  }
}

const VIEW = view('huanghunbaoxiang', 'xinghong_ui');
/**
 * A place in TABS counted from 0, here HuoDongBoxGift_Sub. That STONES is also 2 is a coincidence:
 * that one is a currency code.
 */
const PACKS = 2;
const KEYS = 24;
const STONES = 2;
/**
 * Positions in the currency bar, matching the order [KEYS, STONES] that tab gives every page.
 * Change one and the other must follow, or amounts land in the wrong cell.
 */
const [KEY_CELL, STONE_CELL] = [0, 1];
/** The bag's page of goods. */
const GOODS = 1;
const COUPON = 210021;

type Point = RedPoint<'RESIDENT_XHBX_' | 'RESIDENT_ACTIVE_XHBX' | 'CJHD_8_ASZM'>;
const tab = (title: string, panel: BoxTab['panel'], ...redPoints: Point[]): BoxTab => ({
  ...{ title, panel, redPoints, currencies: [KEYS, STONES] },
});
const TABS: readonly BoxTab[] = [
  tab('赛博宝箱', 'HuoDongBoxDig_Sub', DefConst.RESIDENT_ACTIVE_XHBX),
  tab('每日讨伐', 'HuoDongBoxTask_Sub', DefConst.RESIDENT_XHBX_TASK),
  tab('赛博礼包', 'HuoDongBoxGift_Sub', DefConst.RESIDENT_XHBX_GIFT),
  tab('累充秘宝', 'HuoDongBoxCharge_Sub', DefConst.RESIDENT_XHBX_PAY),
  tab('连充臻礼', 'HuoDongBoxReCharge_Sub', DefConst.RESIDENT_XHBX_REPAY),
  tab('战令', 'HuoDongBox_JiJin', DefConst.CJHD_8_ASZM),
];

const currencies: Currencies = {
  [KEYS]: {
    // Looked up at the time of the call, so each reading gives the current count and huodongRule
    // needn't be registered when this module loads.
    amount: () => String(use('huodongRule').I.huobi_baoxiang()),
    open: () => GEvent.event.notifyEvent(GEvent.REDBOX_CHANGE_PAGE, PACKS),
  },
  [STONES]: festivalCurrencies[STONES],
};

/** The classic box, whose dates and currency are those of the city's events. */
export class HuoDongBoxWindow extends BoxWindow<ShownBy<typeof VIEW>> {
  constructor() {
    // Fetched before super because the pictures are one of its arguments; nothing here may touch
    // this until super has returned.
    const { I: rules } = use('huodongRule');
    const pictures = cacheCDN.UI_Group_huodongbox();
    super(VIEW, {
      pictures: [pictures],
      title: gettext('诡秘珍宝'),
      currencies,
    });
    const { m_bg1, m_plate, m_couponIcon } = this._viewComp;
    m_bg1.url = pictures.markUrl('bg1.png');
    m_plate.url = pictures.markUrl('nbg2_1.png');
    m_couponIcon.url = pictures.markUrl_otherFolder('mainUI', 'img_15.png');
    this.showDates(rules.timeStamp_baoxiang_start(), rules.timeStamp_baoxiang_end());
    this.begin(TABS.map((one) => ({ ...one, title: gettext(one.title) })));
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    eL.addEvent(this._viewComp.m_currencies.m_huobi_list, Ev.CLICK_ITEM, this.follow);
    eL.addNotifyEvent(GEvent.REDBOX_CHANGE_PAGE, this.changePage);
    eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.changeMoney);
    eL.addNotifyEvent(GEvent.GWHD_HDDJ_ID5, this.changeCurrency);
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, this.changePoint);
    GameService.xshd.req12541();
    eL.addServicCommand(Cmd.reqBag, this.changecoupon, GameService.bag);
    // One event, two listeners: a change in this currency redraws the bar and also has the red
    // points judged again.
    eL.addNotifyEvent(GEvent.FUWENG_UPDATE_HUOBI, () => this.updateCurrency());
    eL.addNotifyEvent(GEvent.FUWENG_UPDATE_HUOBI, this.changePoint);
    // The listeners only hear of later changes, so the first amounts and red points are filled in
    // by hand.
    this.changeCurrency();
    this.changeMoney();
    this.changePoint();
    this.changecoupon();
  }

  /**
   * The draw's red point is judged before the base class runs, so that what the base does with the
   * points rests on the new result, not the previous one.
   */
  override changePoint(): void {
    use('JudgeRedPoint_Win').getInstance().JudgeXHBX_CHOUKA();
    super.changePoint();
  }

  protected override turned(place: number): void {
    this._viewComp.m_ribbon.visible = place === PACKS;
  }

  private changeMoney(): void {
    this.write(STONE_CELL, StringUtil.getWanFont(GameService.myDetail.myDetail.ingot));
  }

  private changeCurrency(): void {
    this.write(KEY_CELL, String(use('huodongRule').I.huobi_baoxiang()));
  }

  private changecoupon(): void {
    // Counted by page of the bag and base id, unlike the festival's other currencies, which are
    // counted by item id alone.
    this._viewComp.m_txt_gold.text = String(GameService.bag.getItemcountByGoodsBaseid(GOODS, COUPON));
  }

  /**
   * Does nothing if the list has no view for the cell at the moment. A cell that is there must
   * have a child called amount_txt.
   */
  private write(cell: number, amount: string): void {
    const view = this._viewComp.m_currencies.m_huobi_list.itemView<UIComponent>(cell);
    if (view) view.getChild('amount_txt')!.text = amount;
  }

  /** A tap anywhere on a currency opens the place where more of it is had. */
  private follow(cell: UIObject): void {
    // The first string of the cell's data is the currency code: '24' becomes 24, whose open asks
    // for tab 2. A code without an entry, or an entry without open, is passed over. The 0 only
    // fills the parameter, which the entry for keys ignores.
    currencies[Number((cell.data as readonly string[])[0])]?.open?.(0);
  }
}
