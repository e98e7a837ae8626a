/*
 * Pairs six totals of opened bags, from 10 to 200, with their rewards and lets `countRows` build
 * the rows.
 */
import { countRows } from '#content/tables/kit/festivalDraws';
import { table } from '#content/tables/kit/table';

export default table(
  'ChunJieBoxData.parse_ht_cjhd_choujiang03',
  countRows('累计开福袋', [
    [10, '180000;2'],
    [30, '214002;50'],
    [60, '171003;2'],
    [100, '100405;3'],
    [150, '931000;2'],
    [200, '171004;10'],
  ]),
);
