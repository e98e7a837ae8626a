/*
 * Puts SandsData's constants into one row, with the same two values as FuWengData's.
 */
import { rules } from '#content/tables/kit/boardRuns';
import { table } from '#content/tables/kit/table';

export default table('SandsData.changliang', [rules({ tili: 20, buff_num: 6 })]);
