/*
 * Makes a row for each activity mark from 20 to 100; they all name the same four goods, so only id
 * and name differ.
 */
import { table } from './kit/table';

export default table(
  'zhanling_huoyue',
  [20, 40, 60, 80, 100].map((points, i) => ({
    id: i + 1,
    name: `${points}活跃`,
    goods_id: 210020,
    goods2_id: 100112,
    goods3_id: 210002,
    goods4_id: 180000,
  })),
);
