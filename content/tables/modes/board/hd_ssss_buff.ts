/*
 * Takes the blessing rows of the sands board for SandsData.
 */
import { blessingRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('SandsData.buff', blessingRows('sands'));
