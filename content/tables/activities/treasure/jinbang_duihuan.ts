import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseJinbangExchange', [
  { id: 1, pri: 50, num: 5, gifts: gift('180000;1') },
  { id: 2, pri: 30, num: 10, gifts: gift('100113;2') },
  { id: 3, pri: 200, num: 1, gifts: gift('931000;1') },
]);
