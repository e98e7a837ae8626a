import { GameIds } from '@/core/const/GameIds';

/** The item that pays for an offer, by the currency code of its row. */
export const SHOP_CURRENCIES = {
  1: GameIds.ITEM_COIN_FN,
  2: GameIds.ITEM_STONE_YCS,
  8: 171001,
  9: 210008,
  12: 210013,
  13: 171003,
} as const;
export type ShopCurrency = keyof typeof SHOP_CURRENCIES;

/** What every shop record has; the bag service counts purchases and discounts on it. */
export abstract class ShopRecord {
  id = 0;
  item = 0;
  price = 0;
  /** Purchase limit: kind|limit. */
  cishu = '';
  /** Items received for one purchase. */
  num = 0;
  /** Currency code. */
  gold_type = 0;
  /** Purchases already made in this limit period. */
  buyNum = 0;
}
