/*
 * Puts FuWengData's constants into one row, so a caption row follows.
 */
import { rules } from '#content/tables/kit/boardRuns';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.changliang', [rules({ tili: 20, buff_num: 6 })]);
