/*
 * Rewards for eight point totals: odd rows give 210002 and even ones 180000, so row 4 gives two of
 * 180000 and 20000 of 210001.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.paraseJiFenJiangLiData',
  [50, 100, 200, 300, 450, 600, 800, 1000].map((jf, i) => ({
    id: i + 1,
    jf,
    gift: gift(`${i % 2 ? `180000;${(i + 1) / 2}` : `210002;${50 * (i + 1)}`}|210001;${5000 * (i + 1)}`, '积分奖励'),
  })),
);
