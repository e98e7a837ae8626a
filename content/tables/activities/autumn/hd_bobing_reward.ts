/*
 * Turns a short list of point totals into reward rows, passing each item string through `gift`.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/**
 * Ids come from the position: 50 points is row 1, 1000 is row 6. A step put in between renumbers
 * the later ones.
 */
const STEPS = [
  [50, '210001;20000|210023;2'],
  [120, '196101;30|100103;40'],
  [240, '210023;5|180000;1'],
  [400, '210002;200|100113;5'],
  [650, '171002;3|210023;8'],
  [1000, '171003;3|210002;300'],
] as const;

/** Rewards for the points of all throws. */
export default table(
  'GqbbData._xls_hd_bobing_reward',
  STEPS.map(([condition, items], i) => ({
    id: i + 1,
    text: `累计${condition}积分`,
    condition,
    gift: gift(items, '锦鲤奖励'),
  })),
);
