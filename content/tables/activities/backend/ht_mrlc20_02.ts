/*
 * Turns a ladder of consecutive recharge days into rows, one for each step. A step's place in the
 * list gives its id, so one inserted in the middle renumbers those after it.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const FREE = 101;
const RECHARGE = 102;

/** Rewards for recharging on days in a row. */
const STEPS: readonly (readonly [days: number, items: string])[] = [
  [0, '210001;10000|100112;3'],
  [1, '210002;100|100113;2|210001;30000'],
  [2, '180000;2|196102;10|210001;40000'],
  [3, '210002;200|171002;2|100103;50'],
  [5, '171003;2|100113;5|210001;80000'],
  [7, '171003;3|200504;1|210002;300'],
  [10, '110028;1|171003;5|210002;500'],
];

/**
 * Zero days is falsy, so the first step gets type 101, while 1 to 10 days get 102.
 */
export default table(
  'BgActivityData.ht_mrlc20_02',
  STEPS.map(([days, items], i) => ({
    id: i + 1,
    type: days ? RECHARGE : FREE,
    days,
    rewards: gift(items, '连续充值'),
  })),
);
