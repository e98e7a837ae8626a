/*
 * Pairs six totals of draws, from 10 to 200, with their rewards and lets `countRows` build the
 * rows.
 */
import { countRows } from '#content/tables/kit/festivalDraws';
import { table } from '#content/tables/kit/table';

export default table(
  'BgActivityData.hd_ht_choujiang03',
  countRows('周年累计奖励', [
    [10, '180000;2'],
    [30, '210002;200'],
    [60, '171003;3'],
    [100, '931001;3'],
    [150, '200504;2'],
    [200, '171004;10'],
  ]),
);
