/*
 * A reward for each count of right answers from 1 to 5, at 20 of item 210062 apiece.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mGift.parseAnsReward',
  [1, 2, 3, 4, 5].map((n) => ({ id: n, miaohsu: `答对${n}题`, gifts: gift(`210062;${20 * n}`, '答题奖励') })),
);
