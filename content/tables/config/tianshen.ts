/*
 * Describes three stars that share map 1005; they differ in type and in how much of item 210063
 * they give.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table('mCopy.parseTianshen1', [
  { id: 1, name: '晨星', type: 1, mapid: 1005, gift: gift('210063;10', '天神恩赐') },
  { id: 2, name: '暮星', type: 1, mapid: 1005, gift: gift('210063;20', '天神恩赐') },
  { id: 3, name: '无名之星', type: 2, mapid: 1005, gift: gift('210063;50', '天神恩赐') },
]);
