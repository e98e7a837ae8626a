/*
 * Makes one pass row per period, each covering a calendar year counted from the day of the tables.
 * All periods share the same two products, gifts and texts.
 */
import { tablesDay } from '#content/tables/kit/dates';
import { gift } from '#content/tables/kit/gifts';
import { PASS_LEVELS, PERIODS } from '#content/tables/kit/passes';
import { product } from '#content/tables/kit/products';
import { table } from '#content/tables/kit/table';

const GOLD = product(971, '黄金战令', 68);
const LUXURY = product(972, '豪华战令', 128);
/** Period 7 is this year; the period before takes all earlier times, and the last all later ones. */
const YEAR_OF_7 = Number(tablesDay.slice(0, 4));

/**
 * A middle period starts at offset id - 7 and ends at id - 6, exactly where the next begins, so no
 * gap opens between them. The first and last ids replace one end with -20 or 50 years.
 */
export default table(
  'mZhanling.parse_rc_zhanling',
  PERIODS.map((id) => ({
    id,
    time1: `${YEAR_OF_7 + (id === PERIODS[0] ? -20 : id - 7)}-01-01 00:00:00`,
    time2: `${YEAR_OF_7 + (id === PERIODS.at(-1) ? 50 : id - 6)}-01-01 00:00:00`,
    level: PASS_LEVELS,
    level_buy: '210002;2',
    payid: GOLD,
    payid2: LUXURY,
    gift_id: gift('171003;5|210002;300', '黄金战令'),
    gift_id2: gift('171003;10|210002;800|110035;1', '豪华战令'),
    gift_show: '2|110035|110035|0',
    bj_pic: 'rc_bj_1',
    bj_tx: 0,
    desc_tq: '解锁这一行的全部奖励|已达到的等级可以立即领取|本期结束前一直有效',
    slogan: 'rc_slogan_1',
  })),
);
