/*
 * Adds the fixed gifts and two 30-day series to the shared GIFTS list, then passes that same list
 * to the table. Ids here are written out or counted from a fixed start, so they don't depend on
 * the order in which other tables ask for gifts.
 */
import { GIFTS } from '../kit/gifts';
import { table } from '../kit/table';

/** Gifts that code and server know by number; all others come from the tables that ask for them. */
const FIXED = [
  { id: 5001, name: '小袋凡尼币', item: '210001;5000' },
  { id: 5002, name: '大袋凡尼币', item: '210001;50000' },
  { id: 5003, name: '冒险者宝箱', item: '100112;5|100103;10|196101;20' },
  { id: 5004, name: '史诗装备箱', item: '', item_c: '320301;1|320302;1|320303;1|320304;1|320305;1' },
  { id: 5005, name: '巨龙的生日礼物', item: '210002;200|180000;2|931001;1' },
  { id: 948001, name: '大富翁第一名', item: '200593;1|210002;1000|171003;10|210026;500' },
  { id: 948002, name: '大富翁第二至十名', item: '200594;1|210002;500|171003;5|210026;200' },
  { id: 948101, name: '领域排行前一百名', item: '200590;1|210002;1000|171003;10|210057;50' },
  { id: 948102, name: '领域积分奖励', item: '200590;1|210002;500|171003;5|210057;20' },
  { id: 12010000, name: '高阶悬赏令', item: '210002;1650|100113;30' },
  { id: 12020000, name: '高阶奖赏状', item: '210002;2200|180000;10' },
  { id: 41101, name: '无畏骑士的宝箱', item: '320304;1|171003;5|210002;500' },
  { id: 960002, name: '神谕之剑', item: '320601;1' },
  { id: 960003, name: '巡礼大奖', item: '210002;300|171001;50' },
];

/**
 * The rewards repeat every seven days, so day 8 gives the same as day 1. A multiplier touches just
 * the counts after each semicolon: day 7 at three times becomes 210002;300|180000;6.
 */
const DAILY = ['210002;30', '100112;3', '196101;10', '180000;1', '210001;10000', '100103;10', '210002;100|180000;2'];

/** A gift for each day of the two 30-day series. */
const daily = (first: number, name: string, times: number) =>
  Array.from({ length: 30 }, (_, day) => ({
    id: first + day,
    name: `${name}第${day + 1}天`,
    item: DAILY[day % DAILY.length]!.replace(/;(\d+)/g, (_, count: string) => `;${times * Number(count)}`),
  }));

GIFTS.push(...FIXED, ...daily(30001, '每日充值', 1), ...daily(30101, '每日豪礼', 3));

export default table('mGift.parseData', GIFTS);
