/*
 * Defines one card whose shown price and product share PRICE, so they can't differ. In quanxian
 * 2000 means 20% and 240 minutes are four hours.
 */
import { product } from '../kit/products';
import { table } from '../kit/table';

const PRICE = 30;

/** The permission card of the home. */
export default table('HouseConfig.parse_jiayuanxt_quanxian_01', [
  {
    id: 1,
    quanxian: '204;2000|101;2000|102;240',
    miaoshu: '魔木收益提高20%;星尘收益提高20%;挂机时间上限延长4小时;每天在建造工坊免费打造一次',
    scprice: PRICE,
    scpayid: product(2701, '家园权限', PRICE),
  },
]);
