import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { SHOP_CURRENCIES } from '@/config/tables/ShopRecord';
import { GConst } from '@/core/const/GConst';
import { hasReached } from '@/core/player/dungeonProgress';
import { Purse } from '@/core/player/Purse';
import { GameService } from '@/core/services/GameService';

export const SHOP_SKINS = 'shop';
export const ShopType = { MYSTERIOUS: 1, GROCERY: 2, DESTINY: 3, DREAM: 4, BOUNTY: 6 } as const;
/** The first part of an offer's `cishu`. Packs number their periods differently. */
export const LimitKind = { DAY: 1, LIFETIME: 2, WEEK: 3, MONTH: 4, EVENT: 5 } as const;

const FULL_PRICE = 10_000;
const SHORT_FORM_FROM = 100_000;
const DUNGEON_PROGRESS = 1;

const CURRENCY_ITEMS: Readonly<Record<number, number>> = SHOP_CURRENCIES;

/** A store record, of whichever table. */
export interface Offer {
  id: number;
  item: number;
  price: number;
  cishu: string;
  num: number;
  gold_type: number;
  /** Purchases made in this period. */
  buyNum: number;
  dis?: number;
  need_level?: number;
  tanchuang?: number;
  name?: string;
  ditu?: number;
}

export interface Limit {
  kind: number;
  left: number;
}

/** Null for an offer without a limit. */
export function limitOf({ cishu, buyNum }: Pick<Offer, 'cishu' | 'buyNum'>): Limit | null {
  const [kind = 0, most = 0] = toParts(cishu, '|').map(Number);
  return most > 0 ? { kind, left: Math.max(0, most - buyNum) } : null;
}

export const isSoldOut = (offer: Offer): boolean => limitOf(offer)?.left === 0;

export const isDiscounted = ({ dis = 0 }: Pick<Offer, 'dis'>): boolean => dis > 0 && dis < FULL_PRICE;

/** Rounded up. Multiplying first keeps the product exact. */
export const priceOf = (offer: Pick<Offer, 'price' | 'dis'>): number =>
  isDiscounted(offer) ? Math.ceil((offer.price * offer.dis!) / FULL_PRICE) : offer.price;

export const percentOff = ({ dis = FULL_PRICE }: Offer): number => Math.floor((FULL_PRICE - dis) / 100);

export const currencyItem = (code: number): number => CURRENCY_ITEMS[code] ?? GConst.ITEM_COIN_LM;

/** Null for an unknown currency. */
export const balanceOf = (code: number): number | null =>
  code in CURRENCY_ITEMS ? Purse.getCoin(currencyItem(code)) : null;

/** Where the currency icon stands beside the centred price. */
export const currencyIconX = (price: number, { length }: string): number =>
  price < SHORT_FORM_FROM ? 63 - 6 * (length - 2) : 52 - 8 * (length - 3);

/** Whether the player has come far enough to see an offer. */
export function JudgeCondition(id: number): boolean {
  const row = LocalConfig.getShopExchange(id);
  if (!row) return true;
  const [kind, chapter = 0, stage = 0] = toParts(row.condition).map(Number);
  if (kind === DUNGEON_PROGRESS && !hasReached(chapter, stage)) return false;
  return !(Number(GameService.myDetail.myDetail.login_day) < Number(row.need_day));
}

/** Sold-out offers go last, but for those whose item is kept in place. */
export function inShelfOrder(offers: readonly Offer[], keptInPlace: ReadonlySet<number>): Offer[] {
  const rank = (offer: Offer) => Number(isSoldOut(offer) && !keptInPlace.has(offer.item));
  return [...offers].sort((a, b) => rank(a) - rank(b));
}
