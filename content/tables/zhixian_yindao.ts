/*
 * Two fixed rows, pairing ids 2 and 3 with tasks 1 and 2.
 */
import { table } from './kit/table';

export default table('zhixianGuild.setData', [
  { id: 2, task: 1 },
  { id: 3, task: 2 },
]);
