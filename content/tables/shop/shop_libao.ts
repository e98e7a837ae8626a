/*
 * Builds six shop packs through one helper that fills in the fields they share.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/**
 * `more` is spread last, so it replaces defaults: pack 2 turns `zhekou` from 0 to 50. A price of 0
 * gives `type` 15 instead of 1, and pack 1 gets the id 7001.
 */
const pack = (id: number, name: string, items: string, price: number, limit: string, more: object = {}) => ({
  id: 7000 + id,
  gift1: gift(items, name),
  price,
  name,
  cishu: limit,
  num: 1,
  gold_type: 2 as const,
  need_lv: 1,
  type: price ? 1 : 15,
  ditu: 1,
  tanchuang: 1,
  zhekou: 0,
  ...more,
});

/** Packs for premium stones; the first one is free every day. */
export default table('mNewShop', [
  pack(1, '每日免费礼包', '210001;2000|100111;2', 0, '1|1'),
  pack(2, '冒险补给', '200505;3|200002;5|200003;5', 60, '1|2', { zhekou: 50 }),
  pack(3, '锻造礼包', '196101;50|196102;20|100202;1', 120, '3|3', { zhekou: 60 }),
  pack(4, '召唤兽礼包', '100103;50|171002;1', 180, '3|2', { biaoqian: 1 }),
  pack(5, '同伴成长礼包', '100113;10|100114;2', 240, '3|2'),
  pack(6, '贵族礼包', '180000;5|931000;1', 680, '4|1', { need_vip: 3, biaoqian: 2 }),
]);
