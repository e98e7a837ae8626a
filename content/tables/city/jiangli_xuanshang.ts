/*
 * Ten goals by chapter: the fourth gives 12000 of 210001 and, as gift2, 120 of 210002 with a fixed
 * three of 100113.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mGift.parseXuanShang',
  Array.from({ length: 10 }, (_, i) => ({
    id: i + 1,
    name: `第${i + 1}章`,
    condition: i + 1,
    gift1: gift(`210001;${3000 * (i + 1)}`),
    gift2: gift(`210002;${30 * (i + 1)}|100113;3`),
  })),
);
