import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/** Two tracks of the privileged fund. */
export default table(
  'mGift.parseTQGrowupGift',
  [1, 2].flatMap((type) =>
    [10, 20, 30, 40, 50].map((condition, i) => ({
      id: 10 * type + i,
      type,
      condition,
      gift: gift(`210002;${150 * type * (i + 1)}`, `${condition}级特权基金`),
    })),
  ),
);
