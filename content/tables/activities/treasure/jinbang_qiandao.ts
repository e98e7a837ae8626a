/*
 * Four days of sign-in with growing gifts: day 4 gives 20 of 210061 and 80 of 210002.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.parseJinBangQianDaoData',
  Array.from({ length: 4 }, (_, i) => ({
    id: i + 1,
    gifts: gift(`210061;${5 * (i + 1)}|210002;${20 * (i + 1)}`, `金榜签到第${i + 1}天`),
  })),
);
