/*
 * Ten goals, one every five levels: the third, at level 15, gives 6 of 100112 and, as gift2, 120
 * of 210002 with one of 180000.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mGift.parseJiangShang',
  Array.from({ length: 10 }, (_, i) => ({
    id: i + 1,
    name: `${5 * (i + 1)}级`,
    condition: 5 * (i + 1),
    gift1: gift(`100112;${2 * (i + 1)}`),
    gift2: gift(`210002;${40 * (i + 1)}|180000;1`),
  })),
);
