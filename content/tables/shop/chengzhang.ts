/*
 * Gives six gifts for levels 10 to 60, rising from 100 to 600.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mGift.parseGrowupGift',
  [10, 20, 30, 40, 50, 60].map((level, i) => ({
    id: i + 1,
    condition: level,
    gift: gift(`210002;${100 * (i + 1)}`, `${level}级成长基金`),
  })),
);
