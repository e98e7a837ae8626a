/*
 * Fills a pass table with the shared pass row for 'fogIsland'.
 */
import { passRow } from '#content/tables/kit/modePasses';
import { table } from '#content/tables/kit/table';

export default table('MiWuZhanlingData.parse_hd_zhanling', passRow('fogIsland'));
