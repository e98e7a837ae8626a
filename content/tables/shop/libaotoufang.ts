/*
 * Turns a list of packs into shop rows. Every pack goes through `product` with its price and gift,
 * and the row takes what that call returns as its id. The tab decides whether there are pictures,
 * the price which label and dot appear, and some packs get extras by their number.
 */
import { portraitOf } from '../kit/cast';
import { dateAfter, FAR_FUTURE } from '../kit/dates';
import { gift } from '../kit/gifts';
import { product } from '../kit/products';
import { SERIES, span } from '../kit/series';
import { table } from '../kit/table';

/** Tab 1 has special packs in two rows (1 and 3), tab 2 limited ones; those of tab 0 have a dialog of their own. */
type Pack = readonly [
  id: number,
  name: string,
  yuan: number,
  items: string,
  tab: 0 | 1 | 2,
  row: 1 | 3,
  limit: string,
  open2: string,
];

/**
 * Each paid pack includes item 210002 at ten times its price: 6 yuan bring 60, 328 bring 3280. The
 * numbers matter elsewhere too: the rows below test for 1101 and 1102, and liangoulibao.ts names
 * 1002, 1003 and 1101.
 */
const PACKS: readonly Pack[] = [
  [1000, '每日问候', 0, '210001;5000|100111;5', 1, 1, '3;1', ''],
  [1002, '旅人行囊', 6, '210002;60|100112;10|180000;2', 1, 1, '3;1', ''],
  [1003, '骑士补给', 30, '210002;300|196101;60|196102;20', 1, 1, '2;2', '1;10'],
  [1004, '祈祷周礼', 68, '210002;680|180000;10|171001;20', 1, 3, '2;1', ''],
  [1005, '召唤兽周礼', 68, '210002;680|171002;8|100103;60', 1, 3, '2;1', '1;15'],
  [1006, '锻造月礼', 128, '210002;1280|100203;3|100204;2|100405;10', 1, 3, '1;1', '2;3'],
  [1007, '星辰月礼', 198, '210002;1980|171003;15|171001;80', 1, 3, '1;1', '1;30'],
  [1101, '启程礼包', 6, '210002;60|180000;5|100113;3', 2, 1, '0;1', ''],
  [1102, '绯月的舞鞋', 98, '210002;980|171003;10|110028;1', 2, 1, '0;1', '1;20'],
  [1103, '深渊探索者', 128, '210002;1280|100203;5|210017;300', 2, 1, '1;1', '3;10'],
  [1104, '星夜礼赞', 328, '210002;3280|171004;12|171001;120', 2, 1, '4;2', `6;${span(dateAfter(-100), FAR_FUTURE)}`],
  ...SERIES.map(({ payId, period }): Pack => [payId, '连购特惠', 68, '210002;680', 0, 1, '2;1', `6;${period}`]),
];

/**
 * A price of 0 counts as false, so the free pack gets `bq_2` and `hongdian` 1. `texiao` needs tab
 * 2 and more than 90 yuan, which 1102 to 1104 meet and 1101 does not.
 */
export default table(
  'mPay.parseLibaoTouFang',
  PACKS.map(([id, name, yuan, items, fenye, bagtype, quotatype, open2]) => ({
    id: product(id, name, yuan, gift(items, name)),
    bagtype,
    name,
    icon: fenye ? `icon_${id}` : '',
    cartoon: fenye ? `lb_${id}` : '',
    open: 0,
    open2,
    quotatype,
    label: yuan ? 'bq_1' : 'bq_2',
    xiaoshi: id === 1101 ? 1 : 0,
    tuisong: id === 1102 ? 1 : 0,
    title: 'ts_title',
    label_ts: 'ts_label',
    show_xs: id === 1101 ? '1;4320' : '',
    picture: id === 1102 ? `2;${portraitOf({ id: 28 })}` : '1;ts_chest',
    explain1: '限时特惠',
    explain2: '数量有限，先到先得',
    fenye,
    chakan: id === 1102 ? 'jueseentry;28' : '',
    hongdian: yuan ? 2 : 1,
    texiao: fenye === 2 && yuan > 90 ? '7137;1;-30;-20;8000;1400' : '',
  })),
);
