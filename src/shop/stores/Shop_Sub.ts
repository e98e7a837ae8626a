/*
 * Lists the offers of one store and lets the player buy them. `setData` chooses the store,
 * `initEvent` requests its records, and the answer is filtered, sorted and passed to a bound list
 * that draws the cards. The store asked for and the store on show are tracked apart, since old
 * offers remain until new ones arrive; drawing and buying go by the store on show. Later answers
 * also refresh or close an open purchase dialog, and two of the stores show a countdown.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { LazyPage } from '@/ui/windows/LazyPage';
import {
  balanceOf,
  currencyIconX,
  inShelfOrder,
  isDiscounted,
  isSoldOut,
  JudgeCondition,
  LimitKind,
  limitOf,
  type Offer,
  percentOff,
  priceOf,
  SHOP_SKINS,
  ShopType,
} from './offerRules';

const PAGE = view('shop', 'shop');
const CARD = view('shop', 'offer');
const TOWER_OVERVIEW = 0;
const [PAYABLE, TOO_DEAR] = ['#000000', '#df5b42'];
/** Currency codes whose icons are those of the main UI. */
const PURSE_CODES = [1, 2];
/** Currency codes whose prices show whether the player can pay them. */
const JUDGED_CODES = [...PURSE_CODES, 8, 9];

type Card = ShownBy<typeof CARD>;

const limitTitles = (): string[] => [
  ...['', gettext('本日限购:'), gettext('终身限购:')],
  ...[gettext('本周限购:'), gettext('本月限购:'), gettext('活动限购:')],
];

/** The offers of one store. `setData` takes the store number, which is the shop type less 1. */
export class Shop_Sub extends LazyPage<ShownBy<typeof PAGE>, number> {
  private shopType = 0;
  /** The store of the offers on show: they stay until those of the next store arrive. */
  private shownType = 0;
  /**
   * Item entries, not offer ids. They belong to the current visit to a store, so `setData` empties
   * the set.
   */
  private readonly keptInPlace = new Set<number>();
  /** What the dialog has asked about, with the price that it names. */
  private asked: Offer | undefined;
  private readonly icons = new HeldPictures();
  private cards!: BoundList<Offer, Card>;

  constructor() {
    super(PAGE);
  }

  override setData(store: number): void {
    this.shopType = Number(store) + 1;
    this.keptInPlace.clear();
  }

  override initEvent(): void {
    super.initEvent();
    const { bag, trialTower } = GameService;
    this.eL.addServicCommand(Cmd.reqShopExchangeNum, this.updateShopExchangeInfo, bag);
    this.eL.addServicCommand(Cmd.reqShopFresh, this.get1756, bag);
    bag.reqShopExchangeNum(this.shopType);
    this.view.m_banner.url = this.skin(SHOP_SKINS, `banner_${this.shopType}.png`);
    // Hidden until an end time is known. The mysterious store can compute its own at once, while
    // the dream store waits for answer 12430.
    this.view.m_countdown.visible = false;
    this.view.m_time.text = '';
    if (this.shopType === ShopType.MYSTERIOUS) this.countDownToMidnight();
    if (this.shopType === ShopType.DREAM) {
      this.eL.addServicCommand(Cmd[12430], this.get12430, trialTower);
      trialTower.req12430(TOWER_OVERVIEW);
    }
  }

  override destroy(): void {
    moduleLoader().hideHeCheng();
    moduleLoader().destroyShopItemTip();
    super.destroy();
    this.icons.letGo();
  }

  reqFleshShop(shopType: number): void {
    GameService.bag.reqShopFresh(shopType);
  }

  protected initComp({ m_list: list }: ShownBy<typeof PAGE>): void {
    this.cards = new BoundList(list, CARD, this, { draw: this.renderListItem, tap: this.clickBuyHandler });
    list.setVirtual();
    reachBottom(list);
    list.cacheAsBitmap = true;
  }

  private updateShopExchangeInfo(type: number, records: Readonly<Record<string, Offer>>): void {
    // An answer for another store, such as one that comes after a change of tab, must not be taken
    // for the records of this one.
    if (type !== this.shopType) {
      this.cards.show();
      return;
    }
    // Offers whose item is unknown are dropped, which `renderListItem` relies on when it reads the
    // item without a check. The mysterious store's offers skip the progress condition.
    const offers = Object.values(records).filter(
      ({ id, item }) => LocalConfig.getItemLInfo(item) && (type === ShopType.MYSTERIOUS || JudgeCondition(id)),
    );
    this.renewDialog(offers);
    // Compared before `shownType` is overwritten. That field in turn has to be set before the
    // cards are shown, because `limitText` reads it while drawing.
    const isAnotherStore = type !== this.shownType;
    // New stock comes at midnight, also while the player looks on.
    if (type === ShopType.MYSTERIOUS) this.countDownToMidnight();
    this.shownType = type;
    this.cards.show(inShelfOrder(offers, this.keptInPlace));
    // Only a change of store returns to the top; after a purchase in the same store the player
    // keeps the scroll position.
    if (isAnotherStore && offers.length > 0) this.cards.list.scrollToView(0);
  }

  /** A purchase that was answered late leaves less to buy; at midnight the merchant has other prices. */
  private renewDialog(offers: readonly Offer[]): void {
    const { asked } = this;
    // `asked` holds the final price with `dis` set to 0, so it is compared with `priceOf` and not
    // with the raw price. A price of 100 with `dis` 8000 was asked about at 80: the dialog is
    // renewed while the offer still costs 80 and is not sold out, and hidden otherwise. An offer
    // absent from the answer changes nothing.
    const offer = asked && offers.find(({ id }) => id === asked.id);
    if (!offer) return;
    if (priceOf(offer) === asked.price && !isSoldOut(offer))
      moduleLoader().shownHeCheng()?.renewOffer(pricedOf(offer), this.shownType);
    else moduleLoader().hideHeCheng();
  }

  private get1756({ itemUid }: AnswerOf<1756>): void {
    if (!itemUid) return;
    if (this.keptInPlace.has(Number(itemUid.entry))) projUtils.showTip(gettext('商店重复放入物品'));
    // Read by `inShelfOrder` at the next store answer. With A, B and C on the shelf and B sold
    // out, the order becomes A, C, B, but stays A, B, C if B's item is in this set.
    this.keptInPlace.add(Number(itemUid.entry));
  }

  private get12430({ id, time }: AnswerOf<12430>): void {
    // The answer's time is multiplied into milliseconds, the unit in which `countDownTo` compares
    // it with the server time.
    if (Number(id) === TOWER_OVERVIEW) this.countDownTo(Number(time) * 1000);
  }

  private renderListItem(offer: Offer | undefined, card: Card, index: number): void {
    if (!offer) {
      projUtils.showTip(gettext('没有商品') + index);
      return;
    }
    const item = LocalConfig.getItemLInfo(offer.item)!;
    card.m_frame.url = this.skin(SHOP_SKINS, `shop_${item.quality}.png`);
    card.m_picture.url = this.icons.hold(item.getIconUrl_300());
    card.m_name.text = `${ColorConst.addUbbQuanlityColor(item.name, item.quality)}×${offer.num || ''}`;
    card.m_stamp.m_band.url = this.skin(SHOP_SKINS, 'sold_out.png');
    card.m_stamp.visible = card.m_veil.visible = isSoldOut(offer);
    card.m_discount.visible = isDiscounted(offer);
    // The discount is stored in ten-thousandths of the full price: `dis` 8500 shows as -15%, and a
    // price of 99 then comes to 84.15, rounded up to 85.
    card.m_percent.text = `-${percentOff(offer)}%`;
    card.m_limit.text = this.limitText(offer);
    this.drawPrice(offer, card);
  }

  private drawPrice(offer: Offer, { m_price, m_currency }: Card): void {
    const { gold_type: code } = offer;
    const price = priceOf(offer);
    const text = StringUtil.getWanFont_Fixed(price);
    // Currencies outside the judged codes are painted as payable whatever the balance.
    const isTooDear = JUDGED_CODES.includes(code) && balanceOf(code)! < price;
    m_price.text = ColorConst.addUBBColor(text, isTooDear ? TOO_DEAR : PAYABLE);
    m_currency.url = PURSE_CODES.includes(code)
      ? this.skin('mainUI', `img_${code}.png`)
      : this.skin(SHOP_SKINS, `${code}.png`);
    // Takes the plain text, as the colour tags in `m_price.text` would count towards its length. A
    // price below 100000 with three characters puts the icon at 63 - 6 × 1 = 57.
    m_currency.x = currencyIconX(price, text);
  }

  private limitText(offer: Offer): string {
    const { need_level: level = 0 } = offer;
    // An unmet level hides the purchase limit, since the level line takes its place.
    if (Number(GameService.myDetail.myDetail.level) < level) return gettext('限购等级：{0}级', level);
    const limit = limitOf(offer);
    if (!limit) return '';
    if (this.shownType === ShopType.MYSTERIOUS) return `${limitTitles()[LimitKind.DAY]}${limit.left}`;
    // The kind is the index into the titles, whose slot 0 is empty for that reason. Kind 3 with 5
    // allowed and 2 bought gives the weekly title and 3 left; a kind beyond the list gets no
    // title.
    return (limitTitles()[limit.kind] ?? '') + gettext('{0}次', limit.left);
  }

  private clickBuyHandler(offer: Offer): void {
    const priced = pricedOf(offer);
    if (isSoldOut(offer)) projUtils.showTip(gettext('该物品已售罄'));
    else if (offer.tanchuang === 1) moduleLoader().showShopItemTip(priced, this.shownType);
    else {
      // Remembered only for this dialog, which is the one that `renewDialog` updates.
      this.asked = priced;
      moduleLoader().showHeCheng(priced, this.shownType);
    }
  }

  private countDownToMidnight(): void {
    // `setHours(24, …)` rolls over to the next midnight in the device's time zone, and 1 ms less
    // keeps the end within the current day. At 23:59:00 exactly, 59,999 ms remain, which counts as
    // 59 seconds.
    this.countDownTo(new Date(GameService.getServerTime()).setHours(24, 0, 0, 0) - 1);
  }

  private countDownTo(end: number): void {
    this.view.m_countdown.visible = true;
    // An end already past gives 0 through `Math.max`, and a time that is NaN becomes 0 through `||
    // 0`.
    this.eL.countDown(Math.max(0, Math.floor((end - GameService.getServerTime()) / 1000)) || 0, this.showTime);
  }

  private showTime(seconds: number): void {
    this.view.m_time.text = StringUtil.SecondToTime(seconds);
  }
}

/** The offer in the form that the dialogs take. */
const pricedOf = (offer: Offer) => ({ ...offer, price: priceOf(offer), dis: 0, entry: offer.item });
