import { table } from '#content/tables/kit/table';

/** What each renewal of the anniversary's shop costs. */
export default table(
  'BgActivityData.hd_ht_shop03',
  [20, 40, 60, 100, 150].map((num, i) => ({ id: i + 1, consume: 210002, num })),
);
