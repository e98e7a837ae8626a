/*
 * Gives each of the four passes its own copy of the shared tasks: rwid 3 of pass 102 gets id 1023.
 */
import { table } from '#content/tables/kit/table';
import { passTasks } from '#content/tables/kit/trackPasses';

export default table(
  'mTemporaryActivity.parse_hd_tyzl_jyzl02',
  [101, 102, 103, 104].flatMap((hdid) =>
    passTasks().map((task) => ({ ...task, id: 10 * hdid + task.rwid, hdid, open: 1, percent: 100 })),
  ),
);
