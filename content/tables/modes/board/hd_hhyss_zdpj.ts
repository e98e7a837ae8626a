/*
 * Wraps the finished rating rows of boardNodes for FuWengData.
 */
import { ratingRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.zdpj', ratingRows);
