/*
 * Names the sands' map background; its single row gets a caption row.
 */
import { table } from '#content/tables/kit/table';

export default table('SandsData.map2', [{ id: 1, map: 'bg_sands' }]);
