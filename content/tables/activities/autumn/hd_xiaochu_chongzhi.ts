/*
 * Puts a free daily row in front of the steps for days with a recharge. All rows share one `type`,
 * and `type1` tells the gift from the steps.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const DAY_BY_DAY = 2;
const [GIFT, STEP] = [1, 2];
/**
 * Days, items and `chicktarget`. The id counts positions from 102, not days: the step for 5 days
 * is the fourth, so it gets 105, and the one for 7 days gets 106.
 */
const STEPS = [
  [1, '210023;5|210001;30000', 'giftbaglaunch;3'],
  [2, '210023;8|180000;1', 'giftbaglaunch;3'],
  [3, '210002;100|100113;6', 'guoqinghuodong;6'],
  [5, '210023;15|171002;3', 'giftbaglaunch;3'],
  [7, '171003;3|210002;300', 'guoqinghuodong;6'],
] as const;

/** Rewards for recharging on several days; the first row is the gift that every day brings. */
export default table('GqbbData.parse_hd_xiaochu_chongzhi', [
  {
    id: 101,
    type: DAY_BY_DAY,
    type1: GIFT,
    name: '每日免费',
    number: 0,
    price: 0,
    gifts: gift('210023;1', '每日免费'),
    chicktarget: '',
  },
  ...STEPS.map(([days, items, chicktarget], i) => ({
    id: 102 + i,
    type: DAY_BY_DAY,
    type1: STEP,
    name: `累计充值${days}天`,
    number: days,
    price: 0,
    gifts: gift(items, '金秋连充'),
    chicktarget,
  })),
]);
