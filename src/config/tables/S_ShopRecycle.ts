/*
 * Copies a row of the exchange table into a shop record, adding the level, VIP, day and condition
 * fields to those that ShopRecord gives it.
 */
import { toNumber } from '../archive/cells';
import type { ShopExchangeRow } from './rows';
import { ShopRecord } from './ShopRecord';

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
    // This table's amount column is sum, not num.
    this.num = toNumber(row.sum);
    this.gold_type = toNumber(row.gold_type);
    this.need_level = toNumber(row.need_lv);
    this.need_vip = toNumber(row.need_vip);
    this.ditu = toNumber(row.ditu);
    this.shop_type = toNumber(row.shop_type);
    this.condition = String(row.condition);
    // Kept as the row has it, without conversion to a number.
    this.need_day = row.need_day;
    return this;
  }
}
