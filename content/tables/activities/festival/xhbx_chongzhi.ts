import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const TOTALS = [6, 30, 98, 198, 328, 648];

/** Recharge rewards of the classic box: type 1 for all together, 2 day by day; the first of each is the daily gift. */
export default table('huodongInfo.parseRedBoxPay', [
  ...TOTALS.map((yuan, i) => ({
    id: i + 1,
    type: 1,
    type1: i ? 0 : 1,
    name: `累计充值${yuan}元`,
    number: yuan,
    price: 100 * yuan,
    gifts: gift(`210075;${2 + 3 * i}|210002;${10 * yuan}`, '累充秘宝'),
    chicktarget: 'giftbaglaunch;3',
  })),
  ...[1, 2, 3, 5, 7].map((days, i) => ({
    id: 101 + i,
    type: 2,
    type1: i ? 0 : 1,
    name: `连续充值${days}天`,
    number: days,
    price: 600,
    gifts: gift(`210075;${2 * days}|100113;${days}`, '连充臻礼'),
    chicktarget: 'giftbaglaunch;3',
  })),
]);
