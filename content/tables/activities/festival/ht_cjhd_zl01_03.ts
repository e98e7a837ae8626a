/*
 * Uses the `rwid` of each task from `passTasks` as its row id.
 */
import { table } from '#content/tables/kit/table';
import { passTasks } from '#content/tables/kit/trackPasses';

export default table(
  'ChunJieBoxData.parse_ht_cjhd_zl01_03',
  passTasks().map((task) => ({ ...task, id: task.rwid })),
);
