/*
 * Builds FuWengData's shop goods from four numbers and two ids.
 */
import { goodsRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.shop2', goodsRows([2, 6, 8, 10], [410001, 171001]));
