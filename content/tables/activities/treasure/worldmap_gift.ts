/*
 * Three rewards that grow with the id: the second is 200 of 210002 and two of 180000.
 */
import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table(
  'mCopy.parseWorldMapGift',
  [1, 2, 3].map((id) => ({ id, gift: gift(`210002;${100 * id}|180000;${id}`, '大陆探索') })),
);
