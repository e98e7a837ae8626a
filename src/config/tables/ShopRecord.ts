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
