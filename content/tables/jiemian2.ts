/*
 * Continues the guide with steps 6 to 8; the second has no dialogue.
 */
import { table } from './kit/table';

export default table('jiemian2', [
  { id: 1, gaoliang: 6, duihuatxt: 4 },
  { id: 2, gaoliang: 7, duihuatxt: 0 },
  { id: 3, gaoliang: 8, duihuatxt: 5 },
]);
