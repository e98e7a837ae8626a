/*
 * Passes `reunions` to `table` as they are, under this table's name.
 */
import { reunions } from '#content/tables/kit/returning';
import { table } from '#content/tables/kit/table';

export default table('BgActivityData.ht_return_server', reunions);
