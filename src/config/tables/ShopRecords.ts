import { toNumber } from '../archive/cells';
import type { GiftShopRow, ShopExchangeRow, ShopInfoRow } from './rows';

/** What every shop record has; the bag service counts purchases and discounts on it. */
abstract class ShopRecord {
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

/** An offer of the mysterious shop. */
export class S_ShopExchange extends ShopRecord {
  /** 1: a tap shows the contents before it buys. */
  tanchuang = 0;
  /** Discount in ten-thousandths of the price. */
  dis = 0;

  parseData(row: ShopInfoRow): this {
    this.id = row.id;
    this.item = toNumber(row.item);
    this.price = toNumber(row.price);
    this.cishu = String(row.cishu);
    this.num = toNumber(row.num);
    this.gold_type = toNumber(row.gold_type);
    this.tanchuang = toNumber(row.tanchuang);
    return this;
  }
}

/** An offer of the other shops. */
export class S_ShopRecycle extends ShopRecord {
  need_level = 0;
  need_vip = 0;
  ditu = 0;
  shop_type = 0;
  condition = '';
  /** Login days required. */
  need_day: ShopExchangeRow['need_day'] = 0;

  parseData(row: ShopExchangeRow): this {
    this.id = row.id;
    this.item = toNumber(row.item);
    this.price = toNumber(row.price);
    this.cishu = String(row.cishu);
    this.num = toNumber(row.sum);
    this.gold_type = toNumber(row.gold_type);
    this.need_level = toNumber(row.need_lv);
    this.need_vip = toNumber(row.need_vip);
    this.ditu = toNumber(row.ditu);
    this.shop_type = toNumber(row.shop_type);
    this.condition = String(row.condition);
    this.need_day = row.need_day;
    return this;
  }
}

/** An offer of the gift shop: a pack of the gift table. */
export class S_ShopGift extends ShopRecord {
  item2 = 0;
  name = '';
  need_level = 0;
  need_vip = 0;
  /** Kind of offer; 15 is a free gift. */
  shop_type = 0;
  ditu = 0;
  /** 1: a tap shows the contents before it buys. */
  tanchuang = 0;
  kejin = 0;
  biaoqian = 0;
  zhekou = 0;

  parseData(row: GiftShopRow): this {
    this.id = row.id;
    this.item = toNumber(row.gift1);
    this.item2 = toNumber(row.gift2);
    this.price = toNumber(row.price);
    this.name = String(row.name);
    this.cishu = String(row.cishu);
    this.num = toNumber(row.num);
    this.gold_type = toNumber(row.gold_type);
    this.need_level = toNumber(row.need_lv);
    this.need_vip = toNumber(row.need_vip);
    this.shop_type = toNumber(row.type);
    this.ditu = toNumber(row.ditu);
    this.tanchuang = toNumber(row.tanchuang);
    this.kejin = toNumber(row.kejin);
    this.biaoqian = toNumber(row.biaoqian);
    this.zhekou = toNumber(row.zhekou);
    return this;
  }
}
