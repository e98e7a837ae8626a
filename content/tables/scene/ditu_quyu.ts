import { table } from '../kit/table';
import { CHAPTERS, CITY_NAME, MAPS } from '../kit/world';

/** The maps that ways lead to; a map for itself has no original. */
export default table('LP_MapConfig.parseWordMapCfg_2', [
  { id: 1, entry: MAPS.city, area_name: CITY_NAME, screenid: 0 },
  ...CHAPTERS.map(({ no, name }) => ({ id: no + 1, entry: MAPS.dungeon + no, area_name: name, screenid: 0 })),
]);
