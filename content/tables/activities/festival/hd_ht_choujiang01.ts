import { boxRows } from '#content/tables/kit/festivalDraws';
import { table } from '#content/tables/kit/table';

const QUALITIES = [4, 4, 3, 3, 3, 2, 2, 2, 1, 1];

/** The boxes of the anniversary. The first holds the grand prize of the round, the last ones what its shop takes. */
export default table('BgActivityData.hd_ht_choujiang01', [
  ...boxRows('周年宝箱', [
    // The grand prize: the round says what it is, and how many draws guarantee it.
    ['210002;1', 60, 0, 80],
    ['171004;3', 140, 3, 60],
    ['200504;1', 300, 5, 40],
    ['171003;2', 500],
    ['931002;1', 600],
    ['180000;2', 1000],
    ['100114;1', 1400],
    ['196103;3', 1600],
    ['210045;1', 1900],
    ['210049;5', 2500],
  ]).map((row, i) => ({ ...row, pinzhi: QUALITIES[i]!, gifts: i ? row.gifts : 'X' })),
]);
