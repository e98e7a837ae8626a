/*
 * Holds two star events, the second paying twice as much as the first.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table('mCopy.parseTianshen2', [
  { id: 1, name: '星辉祭', type: 1, gift: gift('210063;30|210002;50', '星辉祭') },
  { id: 2, name: '落星夜', type: 2, gift: gift('210063;60|210002;100', '落星夜') },
]);
