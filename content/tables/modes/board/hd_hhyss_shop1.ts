/*
 * Pairs the shopkeeper's actions and lines with weights: talk has 3 against 2 for click_1.
 */
import { weighed } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.shop1', [
  {
    id: 1,
    action: weighed([
      ['click_1', 2],
      ['talk', 3],
    ]),
    text: weighed([
      ['天黑之前，把路费花掉吧。', 3],
      ['这颗骰子不会骗人，它只是爱开玩笑。', 3],
      ['不买也可以坐一会儿，篝火不收钱。', 2],
      ['前面的首领？别问我，我绕着走的。', 2],
    ]),
  },
]);
