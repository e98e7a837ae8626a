/*
 * Builds a shop from two `goods` calls, one for each tab and its currency. Most goods are plain
 * tuples, but the first two of tab 1 carry a last cell with extra conditions. In the contract's
 * cell, `open` and `open_text` each hold two parts split by `|` in the same order, 300 of the
 * currency and then a date, so they must change together.
 */
import { contractOf, shardOf } from '#content/tables/kit/cast';
import { dateAfter } from '#content/tables/kit/dates';
import { EACH_DAY, FOR_EVER, goods, total, WITHOUT_LIMIT } from '#content/tables/kit/festivalShops';
import { table } from '#content/tables/kit/table';

/**
 * Shared by the `total` condition and the unlock text, so both name the currency alike.
 */
const ROPE = '龙结红绳';

/** The shop of the spring festival. Its first tab takes red ropes, the second one jade buttons. */
export default table('ChunJieBoxData.parse_ht_cjhd_diaoluo02', [
  ...goods(1, 214002, [
    [200591, 1, 800, FOR_EVER, 1, 7, total(600, ROPE)],
    [
      contractOf({ id: 130 }),
      1,
      480,
      FOR_EVER,
      1,
      6,
      {
        open: `1;0;300|2;${dateAfter(2)};0`,
        open_text: `累计获得300${ROPE}解锁|活动后半程解锁`,
        display: 0,
      },
    ],
    [shardOf({ id: 28 }), 5, 120, FOR_EVER, 5, 6],
    [180000, 1, 60, FOR_EVER, 10, 5],
    [171003, 1, 90, FOR_EVER, 5, 6],
    [200505, 1, 30, EACH_DAY, 2, 4],
    [210002, 50, 80, FOR_EVER, 10, 5],
    [100113, 5, 40, EACH_DAY, 3, 4],
    [210001, 5000, 10, FOR_EVER, WITHOUT_LIMIT, 2],
  ]),
  ...goods(2, 214001, [
    [171004, 1, 60, FOR_EVER, 5, 6],
    [171002, 1, 40, FOR_EVER, 5, 5],
    [931000, 1, 120, FOR_EVER, 1, 6],
    [213002, 1, 10, EACH_DAY, 3, 4],
    [100112, 10, 15, FOR_EVER, 20, 3],
    [100103, 10, 5, FOR_EVER, WITHOUT_LIMIT, 2],
  ]),
]);
