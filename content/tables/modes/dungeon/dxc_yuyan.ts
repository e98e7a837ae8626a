/*
 * Numbers the prophecies by position, so inserting one shifts the ids after it.
 */
import { PROPHECIES } from '#content/tables/kit/prophecies';
import { table } from '#content/tables/kit/table';

export default table(
  'mCopy.parseYuyanShijian',
  PROPHECIES.map(([type, txt1, txt2], i) => ({ id: i + 1, type, txt1, txt2 })),
);
