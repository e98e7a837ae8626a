import { toNumber } from '../archive/cells';
import type { GiftShopRow } from './rows';
import { ShopRecord } from './ShopRecord';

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
