/*
 * Shows step 9 with dialogue 6, then step 8 without any.
 */
import { table } from './kit/table';

export default table('jiemian3', [
  { id: 1, gaoliang: 9, duihuatxt: 6 },
  { id: 2, gaoliang: 8, duihuatxt: 0 },
]);
