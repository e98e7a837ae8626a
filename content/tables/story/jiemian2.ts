import { table } from '../kit/table';

/** The first line-up. */
export default table('jiemian2', [
  { id: 1, gaoliang: 0, duihuatxt: 4 },
  { id: 2, gaoliang: 109, duihuatxt: 0 },
]);
