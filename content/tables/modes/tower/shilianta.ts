import { table } from '#content/tables/kit/table';
import { TOWER_FLOORS } from '#content/tables/kit/tower';

const PLACES = ['摇篮', '旧教室', '雨中的车站', '没有门的屋子', '海边', '月台', '镜厅', '钟楼', '空剧场', '月面'];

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
