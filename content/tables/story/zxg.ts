/*
 * Makes two rows for each of three difficulties. `hard` counts from 0, so hard 1 with step 2 gives
 * id 4 and 30 of item 210063.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mCopy.parseZxgInfo',
  ['普通', '困难', '噩梦'].flatMap((name, hard) =>
    [1, 2].map((step) => ({
      id: 2 * hard + step,
      hard,
      name: `诸神阁·${name}${step}`,
      gift: gift(`210063;${10 * (hard + step)}`, '诸神阁'),
    })),
  ),
);
