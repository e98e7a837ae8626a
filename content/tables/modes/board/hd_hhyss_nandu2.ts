/*
 * Builds FuWengData's unlock rows with 10, where the sands use 8.
 */
import { unlockRows } from '#content/tables/kit/boardRuns';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.nandu2', unlockRows(10));
