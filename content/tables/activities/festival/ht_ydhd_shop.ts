import { contractOf, shardOf } from '#content/tables/kit/cast';
import { dateAfter } from '#content/tables/kit/dates';
import { EACH_DAY, FOR_EVER, goods, total, WITHOUT_LIMIT } from '#content/tables/kit/festivalShops';
import { table } from '#content/tables/kit/table';

/** The shop of the new year. Its first tab takes edelweiss, the second one lamps of ice. */
export default table('BgActivityData.ht_ydhd_shop', [
  ...goods(1, 210046, [
    [200592, 1, 800, FOR_EVER, 1, 7, total(600, '雪绒花')],
    [
      contractOf({ id: 128 }),
      1,
      480,
      FOR_EVER,
      1,
      6,
      {
        open: `1;0;300|2;${dateAfter(2)};0`,
        open_text: '累计获得300雪绒花解锁|活动后半程解锁',
        display: 0,
      },
    ],
    [shardOf({ id: 38 }), 5, 120, FOR_EVER, 5, 6],
    [180000, 1, 60, FOR_EVER, 10, 5],
    [171002, 1, 60, FOR_EVER, 5, 5],
    [200505, 1, 30, EACH_DAY, 2, 4],
    [100113, 5, 40, EACH_DAY, 3, 4],
    [210001, 5000, 10, FOR_EVER, WITHOUT_LIMIT, 2],
  ]),
  ...goods(2, 210047, [
    [171003, 1, 60, FOR_EVER, 5, 6, total(200, '冰晶灯')],
    [200504, 1, 80, FOR_EVER, 2, 6],
    [213002, 1, 10, EACH_DAY, 3, 4],
    [210002, 50, 40, FOR_EVER, 10, 5],
    [100112, 10, 15, FOR_EVER, 20, 3],
    [100103, 10, 5, FOR_EVER, WITHOUT_LIMIT, 2],
  ]),
]);
