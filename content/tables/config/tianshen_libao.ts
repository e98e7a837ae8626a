/*
 * Ties two items, 210063 and 210064, to the gifts exchanged for them.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table('mCopy.parseTianshen3', [
  { id: 1, item: 210063, gift: gift('180000;1', '神币兑换') },
  { id: 2, item: 210064, gift: gift('100113;2', '荣誉兑换') },
]);
