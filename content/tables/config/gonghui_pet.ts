/*
 * Lists three guild pets, each with a gift of its own that is requested without a name.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table('mCopy.parsePet', [
  { id: 1, name: '看门石像', gift: gift('210001;3000') },
  { id: 2, name: '图书馆猫', gift: gift('100112;2') },
  { id: 3, name: '公会幼龙', gift: gift('210002;20') },
]);
