/*
 * Pairs the sands shopkeeper's actions and lines with weights; the four lines add up to 10.
 */
import { weighed } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('SandsData.shop1', [
  {
    id: 1,
    action: weighed([
      ['click_1', 2],
      ['talk', 3],
    ]),
    text: weighed([
      ['沙子不能当钱花，沙币可以。', 3],
      ['水是送的，剩下的都要钱。', 3],
      ['我的骆驼说，今天适合买东西。', 2],
      ['金字塔里什么都有，就是没有出口。', 2],
    ]),
  },
]);
