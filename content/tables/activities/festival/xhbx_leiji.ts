/*
 * Pairs counts with bundles by index, so both lists must keep the same length and order: 60 gets
 * `171003;2`.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'huodongInfo.parseRedBoxDigGift',
  [10, 30, 60, 100, 150, 200].map((number, i) => ({
    id: i + 1,
    number,
    gifts: gift(['180000;2', '210002;200', '171003;2', '100405;2', '171003;5', '171004;10'][i]!, '累计开箱'),
  })),
);
