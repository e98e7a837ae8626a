import { table } from '#content/tables/kit/table';
import { TOWER_FLOORS } from '#content/tables/kit/tower';

/** What one sees on the map of the dream. */
const PLACES = [
  '星间花园',
  '灯下小径',
  '紫瓦小屋',
  '樱云树下',
  '守夜石像',
  '星芒方碑',
  '水晶花圃',
  '白石柱廊',
  '天空尽头',
  '月光法阵',
];

/** Ten floors of the dream. */
export default table(
  'mSLD.parseShilianta',
  Array.from({ length: TOWER_FLOORS }, (_, i) => ({
    id: i + 1,
    name: `第${i + 1}层·${PLACES[i % PLACES.length]}`,
    itemId: i % 5 === 4 ? 210002 : 210013,
    itemNum: i % 5 === 4 ? 30 : 5 + i,
  })),
);
