/*
 * Builds FuWengData's battle tasks, with separate texts for guarding and final bosses.
 */
import { taskRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('FuWengData.zhandourenwu', taskRows([6, 8, 10], '击败守路的首领', '击败终极首领'));
