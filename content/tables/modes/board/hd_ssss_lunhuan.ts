/*
 * Turns seven numbers, in an order of their own, into SandsData's curse rows.
 */
import { curseRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('SandsData.lunhuan', curseRows([9, 4, 11, 6, 3, 8, 1]));
