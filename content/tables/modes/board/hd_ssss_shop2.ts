/*
 * Builds SandsData's shop goods; the two ids stand in the opposite order to FuWengData's.
 */
import { goodsRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('SandsData.shop2', goodsRows([4, 7, 8, 12], [171001, 410001]));
