/*
 * Shows one offer in a dialog with its contents, price and remaining purchases, and sends the
 * purchase. `setData` fills the view and remembers the offer's id and shop type, which `buy` later
 * sends. Buying does not close the dialog: when store records are answered, the limit line is
 * drawn again from the bag's current record, while name, price and contents stay as `setData` left
 * them.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { GiftContents } from './GiftContents';
import { LimitKind, limitOf, type Offer, SHOP_SKINS } from './offerRules';

const VIEW = view('shop', 'tc');

/**
 * Functions rather than finished strings, so that the text is looked up when a line is drawn.
 * Kinds without an entry, such as `MONTH`, get the general line about the remaining quantity in
 * `drawLimit`.
 */
const LIMIT_LINES: Readonly<Record<number, (left: number) => string>> = {
  [LimitKind.DAY]: (left) => gettext('今日限购{0}次：', left),
  [LimitKind.LIFETIME]: (left) => gettext('终生限购{0}次：', left),
  [LimitKind.WEEK]: (left) => gettext('本周限购{0}次：', left),
};

/** Shows what a gift offer holds, and buys one at a time. */
export class ShopItemTip extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run after `super(VIEW)` returns, so this relies on the parent constructor
   * having set `_viewComp`.
   */
  private readonly contents = new GiftContents(this._viewComp.m_list);
  private goodsId = 0;
  private shopType = 0;

  constructor() {
    super(VIEW);
    this.closeBy(this._viewComp.m_btn_close, this._viewComp.m_mask);
  }

  setData({ info, clicktype }: { info: Offer; clicktype: number }, _type?: number): void {
    const { m_bg, m_name, m_currency, m_price } = this._viewComp;
    const gift = LocalConfig.mGift.getGift(info.item);
    this.goodsId = info.id;
    this.shopType = clicktype;
    m_bg.url = this.loadUI(SHOP_SKINS, `tc_bg${info.ditu ?? 1}.png`);
    m_name.text = info.name ?? gift?.name ?? '';
    m_currency.url = this.loadUI(SHOP_SKINS, `${info.gold_type}.png`);
    m_price.text = String(info.price);
    this.contents.setArray(gift?.items);
    this.drawLimit(info);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_buy, this.buy);
    this.eL.addServicCommand(Cmd.reqShopExchangeNum, this.get1755, GameService.bag);
  }

  private buy(): void {
    GameService.bag.exchangeShopItem(this.goodsId, this.shopType);
  }

  private get1755(): void {
    const record = GameService.bag.shopBookInfo[this.goodsId];
    // Without a record for this offer the line drawn last stays.
    if (record) this.drawLimit(record);
  }

  private drawLimit(offer: Pick<Offer, 'cishu' | 'buyNum'>): void {
    const limit = limitOf(offer);
    // A weekly limit of 5 with 2 purchases gives kind 3 and 3 left, hence the weekly line with 3.
    // An offer without a limit gives null, which ends as an empty text.
    const line = limit && (LIMIT_LINES[limit.kind]?.(limit.left) ?? gettext('剩余数量：{0}', limit.left));
    this._viewComp.m_limit.text = line ?? '';
    this._viewComp.m_btn_buy.subject = offer;
  }
}
