/*
 * Builds SandsData's battle tasks from three numbers and two boss texts.
 */
import { taskRows } from '#content/tables/kit/boardNodes';
import { table } from '#content/tables/kit/table';

export default table('SandsData.zhandourenwu', taskRows([6, 8, 10], '击败守卫沙丘的首领', '击败终极首领'));
