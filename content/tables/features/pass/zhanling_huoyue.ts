import { table } from '#content/tables/kit/table';

/** The box's item: plain, with the month card, after the whole dungeon, and with both. */
export default table(
  'zhanling_huoyue',
  [20, 40, 60, 80, 100].map((points, i) => ({
    id: i + 1,
    name: `${points}活跃`,
    goods_id: points < 100 ? 200501 : 200503,
    goods2_id: points < 100 ? 200502 : 180000,
    goods3_id: points < 100 ? 200503 : 180000,
    goods4_id: points < 100 ? 200504 : 171003,
  })),
);
