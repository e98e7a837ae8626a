/*
 * Builds SandsData's difficulty rows from one id, passed as a string.
 */
import { difficulties } from '#content/tables/kit/boardRuns';
import { table } from '#content/tables/kit/table';

export default table('SandsData.nandu', difficulties('171001'));
