/*
 * Twenty rows that start at 0 and rise evenly, up to 9500 and 5700.
 */
import { table } from '../kit/table';

export default table(
  'mCopy.parseGuajiBossInfo',
  Array.from({ length: 20 }, (_, i) => ({ id: i + 1, add: 500 * i, add_1: 300 * i })),
);
