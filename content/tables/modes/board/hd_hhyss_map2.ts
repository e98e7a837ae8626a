/*
 * Names FuWengData's map background; being a single row, it gets a caption row.
 */
import { table } from '#content/tables/kit/table';

export default table('FuWengData.map2', [{ id: 1, map: 'bg_dusk' }]);
