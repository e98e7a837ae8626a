import { table } from '../kit/table';

/** The first line-up with a pet. */
export default table('jiemian3', [
  { id: 1, gaoliang: 0, duihuatxt: 5 },
  { id: 2, gaoliang: 110, duihuatxt: 0 },
]);
