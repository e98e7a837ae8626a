/*
 * Four recharge goals, from 6 to 128, that give 30, 60, 90 and 120 of item 210061.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.parseJinbangCzGift',
  [6, 30, 68, 128].map((jine, i) => ({ id: i + 1, jine, gifts: gift(`210061;${30 * (i + 1)}`, '金榜充值') })),
);
