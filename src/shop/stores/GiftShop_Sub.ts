/*
 * Draws gift offers as cards and starts their purchase or preview. A store number set through
 * `setData` decides which request `initEvent` sends and which answers are accepted. The entries of
 * an answer are joined with the gift shop's configuration rows and handed to a bound list, which
 * calls back to draw each card and to handle its taps. Only store 3 gets full cards and working
 * taps; for other numbers a card keeps just its frame. `setData` has to run before `initEvent`,
 * because the request is built from the stored number.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { S_ShopGift } from '@/config/tables/S_ShopGift';
import { DefConst } from '@/core/const/DefConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { LazyPage } from '@/ui/windows/LazyPage';
import { showGiftItemTip } from './GiftContents';
import { LimitKind, limitOf, SHOP_SKINS } from './offerRules';

const PAGE = view('shop', 'shop2');
const CARD = view('shop', 'giftOffer');
const GIFT_STORE = 3;
const GIFT_SHOP_TYPE = 4;
const FREE_GIFT = 15;
/** By store number: the type of the answer that it takes. */
const ACCEPTED_TYPES = [0, 2, 2, 4, 4];

type GiftOffer = S_ShopGift & { is_new: number };
type Card = ShownBy<typeof CARD>;

/** The entries of a store answer that are rows of the gift shop's table. */
const giftOffers = (entries: Readonly<Record<string, Record<string, unknown>>> | undefined): GiftOffer[] =>
  Object.values(entries ?? {}).flatMap(({ id, cishu, is_new }) => {
    // An id without a row in the table drops out here, since `flatMap` flattens the empty array
    // away. `Object.assign` writes the purchase count and the new flag into the very object that
    // the lookup returned, so the offer and that object are one. A `cishu` that is missing or not
    // numeric counts as 0 purchases.
    const offer = LocalConfig.getGiftShop(Number(id));
    return offer ? [Object.assign(offer, { buyNum: Number(cishu) || 0, is_new: Number(is_new) })] : [];
  });

function firstContent({ item }: GiftOffer): { entry: number; num: number } {
  // Only the first item of the gift stands for the whole pack. Parts that are absent become 0, and
  // `drawCard` copes with an entry that has no item by leaving picture and name empty.
  const [entry = 0, num = 0] = toParts(LocalConfig.mGift.getGift(item)?.items[0]).map(Number);
  return { entry, num };
}

/** A page of gift packs that a store sells. `setData` takes the store number. */
export class GiftShop_Sub extends LazyPage<ShownBy<typeof PAGE>, number> {
  /** The preview in the answer for store 0. */
  preview: unknown;
  private store = 0;
  private readonly icons = new HeldPictures();
  private cards!: BoundList<GiftOffer, Card>;

  constructor() {
    super(PAGE);
  }

  override setData(store: number): void {
    this.store = Number(store);
  }

  override initEvent(): void {
    super.initEvent();
    const { bag } = GameService;
    this.eL.addServicCommand(Cmd.reqShopExchangeNum, this.get1755, bag);
    this.eL.addServicCommand(Cmd[1758], this.get1758, bag);
    // Request types are the store number plus 1, so store 3 asks for type 4. The listeners are
    // added first so that the answer finds them in place.
    bag.reqShopExchangeNum(this.store + 1);
  }

  override destroy(): void {
    moduleLoader().destroyShopItemTip();
    super.destroy();
    this.icons.letGo();
  }

  protected initComp({ m_bg, m_list }: ShownBy<typeof PAGE>): void {
    m_bg.url = this.skin(SHOP_SKINS, 'bg-new.png');
    this.cards = new BoundList(m_list, CARD, this, {
      draw: this.drawCard,
      taps: { m_btn_buy: this.buy, m_info: this.showInfo },
    });
  }

  private get1755(type: number, _records: unknown, message: AnswerOf<1755>): void {
    // Answers for other stores arrive at this listener too. With store 3 only type 4 passes; a
    // type 2 answer leaves the cards as they are.
    if (type !== ACCEPTED_TYPES[this.store]) return;
    if (this.store === 0) this.preview = message.preview;
    this.cards.show(giftOffers(message.list));
  }

  private get1758({ items }: AnswerOf<1758>): void {
    this.cards.items = giftOffers(items);
  }

  private drawCard(offer: GiftOffer, card: Card): void {
    const skin = (name: string | number) => this.skin(SHOP_SKINS, `${name}.png`);
    card.m_frame.url = skin('shop');
    // Cleared before the early return and the conditions below, because a card that is drawn again
    // would otherwise keep the limit or the new mark of its previous offer.
    card.m_limit.text = card.m_fresh.url = '';
    if (this.store !== GIFT_STORE) return;
    card.m_tag.url = offer.biaoqian > 0 ? skin(`t${offer.biaoqian}`) : '';
    card.m_discount.visible = offer.zhekou > 0;
    card.m_percent.text = `${offer.zhekou}%`;
    if (offer.is_new === 1) card.m_fresh.url = skin('new');
    const item = LocalConfig.getItemLInfo(firstContent(offer).entry);
    card.m_picture.url = item ? this.icons.hold(item.getIconUrl_300()) : '';
    card.m_name.text = item?.name ?? '';
    card.m_count.text = String(offer.num);
    card.m_btn_buy.icon = skin(offer.gold_type);
    this.drawTerms(offer, card);
  }

  private drawTerms(offer: GiftOffer, { m_btn_buy: button, m_limit }: Card): void {
    const { mVipInfo, redP } = GameService.myDetail;
    const isFree = offer.shop_type === FREE_GIFT;
    const limit = limitOf(offer);
    button.subject = offer;
    // A missing VIP level counts as 0. With `need_vip` 3 and level 2 the button turns gray, its
    // price gives way to an empty text and the limit line names the level 3 instead of the
    // purchases left. A free gift keeps its label even when gray.
    button.grayed = Number(mVipInfo?.viplevel ?? 0) < offer.need_vip;
    button.text = isFree ? gettext('免费') : button.grayed ? '' : String(offer.price);
    OtherUtil.addredPoint(button, isFree && redP.redp_dic?.[DefConst.RP_FREEGIFT] === 1);
    if (button.grayed) {
      m_limit.text = gettext('需要贵族：{0}', offer.need_vip);
    } else if (limit) {
      // Any kind other than the weekly one is titled as a daily limit.
      const title = limit.kind === LimitKind.WEEK ? gettext('每周限购') : gettext('今日限购');
      m_limit.text = `${title} ${gettext('{0}次', limit.left)}`;
    }
  }

  private buy(offer: GiftOffer): void {
    if (this.store !== GIFT_STORE) return;
    // Offers with `tanchuang` 1 go through the dialog, where the player confirms; others are
    // bought by this tap at once.
    if (offer.tanchuang === 1) moduleLoader().showShopItemTip(offer, GIFT_SHOP_TYPE);
    else GameService.bag.exchangeShopItem(offer.id, GIFT_SHOP_TYPE);
  }

  private showInfo(offer: GiftOffer): void {
    if (this.store !== GIFT_STORE) return;
    if (offer.tanchuang === 1) moduleLoader().showShopItemTip(offer, GIFT_SHOP_TYPE);
    else showGiftItemTip(firstContent(offer));
    // Reported only for offers still flagged as new, whichever of the two previews was opened.
    if (offer.is_new === 1) GameService.bag.reqShopFresh(GIFT_SHOP_TYPE, offer.id);
  }
}
