import { toNumber } from '../archive/cells';
import type { ShopInfoRow } from './rows';
import { ShopRecord } from './ShopRecord';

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
