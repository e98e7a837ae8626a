/*
 * Turns seven numbers, in this order, into FuWengData's curse rows.
 */
import { curseRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.lunhuan', curseRows([5, 10, 2, 8, 1, 12, 7]));
