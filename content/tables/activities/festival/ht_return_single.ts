/*
 * Passes `returnTasks` to `table` unchanged, under this table's name.
 */
import { returnTasks } from '#content/tables/kit/returning';
import { table } from '#content/tables/kit/table';

export default table('BgActivityData.ht_return_single', returnTasks);
