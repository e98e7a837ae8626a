import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.paraseJiFenJiangLiData',
  [100, 300, 600, 1000].map((jf, i) => ({
    id: i + 1,
    jf,
    gift: gift(`210002;${50 * (i + 1)}|180000;${i + 1}`, '积分奖励'),
  })),
);
