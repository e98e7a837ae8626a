/*
 * Builds SandsData's unlock rows with 8, where FuWengData uses 10.
 */
import { unlockRows } from '#content/tables/kit/boardRuns';
import { table } from '#content/tables/kit/table';

export default table('SandsData.nandu2', unlockRows(8));
