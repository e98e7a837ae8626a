/*
 * Six offers set by hand, each with its price, a count and the goods; the dearest, at 200, has the
 * lowest count, 1.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseJinbangExchange', [
  { id: 1, pri: 50, num: 5, gifts: gift('180000;1') },
  { id: 2, pri: 30, num: 10, gifts: gift('100113;2') },
  { id: 3, pri: 200, num: 1, gifts: gift('931000;1') },
  { id: 4, pri: 80, num: 3, gifts: gift('171003;1') },
  { id: 5, pri: 20, num: 20, gifts: gift('210001;20000') },
  { id: 6, pri: 120, num: 2, gifts: gift('171002;1') },
]);
