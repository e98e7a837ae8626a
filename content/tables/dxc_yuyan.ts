/*
 * Numbers the prophecies by their order in the shared list.
 */
import { PROPHECIES } from './kit/prophecies';
import { table } from './kit/table';

export default table(
  'mCopy.parseYuyanShijian',
  PROPHECIES.map(([type, txt1, txt2], i) => ({ id: i + 1, type, txt1, txt2 })),
);
