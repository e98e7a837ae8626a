/*
 * Turns the sands board of BOARDS into SandsData's map rows.
 */
import { nodeRows } from '#content/tables/kit/boardRuns';
import { BOARDS } from '#content/tables/kit/boards';
import { table } from '#content/tables/kit/table';

export default table('SandsData.map', nodeRows(1, BOARDS.sands));
