/*
 * Four goals for the recharge total; the third, at 98, gives 150 of 210061 and 180 of 210002.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.parseJinbangCostYB',
  [6, 30, 98, 198].map((cost, i) => ({
    id: i + 1,
    miaoshu: `累计充值${cost}元`,
    cost,
    gifts: gift(`210061;${50 * (i + 1)}|210002;${60 * (i + 1)}`, '金榜充值'),
  })),
);
