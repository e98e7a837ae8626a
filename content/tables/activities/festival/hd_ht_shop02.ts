/*
 * Joins the goods of three currencies into one list on a single tab. The closing `map` sets `id`
 * after the spread, so it replaces any id from `goods` and the numbers run on across the
 * currencies.
 */
import { shardOf } from '#content/tables/kit/cast';
import { EACH_RENEWAL, FOR_EVER, goods } from '#content/tables/kit/festivalShops';
import { table } from '#content/tables/kit/table';

/**
 * 210049 is both a currency and a good here: one 210045 buys ten of it.
 */
const [COIN, STONES, TICKET] = [210049, 210002, 210045];

/** The shop of the anniversary. It shows them by their ids, whatever pays for them. */
export default table(
  'BgActivityData.hd_ht_shop02',
  [
    ...goods(1, COIN, [
      [171004, 2, 60, FOR_EVER, 2, 7],
      [shardOf({ id: 9 }), 5, 40, EACH_RENEWAL, 1, 6],
      [931000, 1, 90, EACH_RENEWAL, 1, 6],
      [180000, 1, 20, EACH_RENEWAL, 2, 5],
    ]),
    ...goods(1, STONES, [
      [213002, 1, 120, EACH_RENEWAL, 3, 5],
      [171002, 1, 30, EACH_RENEWAL, 1, 5],
      [100113, 5, 80, EACH_RENEWAL, 2, 4],
    ]),
    ...goods(1, TICKET, [
      [210049, 10, 1, EACH_RENEWAL, 5, 5],
      [100112, 20, 1, EACH_RENEWAL, 2, 4],
    ]),
  ].map((row, i) => ({ ...row, id: i + 1 })),
);
