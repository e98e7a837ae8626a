/*
 * Passes `encoreTasks` to `table` unchanged, under this table's name.
 */
import { encoreTasks } from '#content/tables/kit/encore';
import { table } from '#content/tables/kit/table';

export default table('HuoDongZaiLinData.parse_ht_ztfc_02', encoreTasks);
