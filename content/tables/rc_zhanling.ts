/*
 * Defines three pass periods without a gap, as each ends at the moment the next begins. Gifts and
 * prices are the same in all three; the id, the times and the numbered pictures differ.
 */
import { gift } from './kit/gifts';
import { product } from './kit/products';
import { table } from './kit/table';

/**
 * Created once, outside the mapping, so that all three periods share one payment id.
 */
const GOLD = product(971, '黄金战令', 68);
const LUXURY = product(972, '豪华战令', 128);

/** Three periods: one is over, one runs, one is to come. */
export default table(
  'mZhanling.parse_rc_zhanling',
  (
    [
      ['2024-01-01 05:00:00', '2024-03-01 05:00:00'],
      ['2024-03-01 05:00:00', '2098-01-01 05:00:00'],
      ['2098-01-01 05:00:00', '2099-01-01 05:00:00'],
    ] as const
  ).map(([time1, time2], i) => ({
    id: i + 1,
    time1,
    time2,
    level: 30,
    level_buy: '210002;2',
    payid: GOLD,
    payid2: LUXURY,
    gift_id: gift('171003;5|210002;300', '黄金战令'),
    gift_id2: gift('171003;10|210002;800|110035;1', '豪华战令'),
    gift_show: '2|120035|110035|0',
    bj_pic: `rc_bj_${i + 1}`,
    bj_tx: 7225,
    desc_tq: '解锁黄金奖励|任务经验提高10%|专属头像框',
    slogan: `rc_slogan_${i + 1}`,
  })),
);
