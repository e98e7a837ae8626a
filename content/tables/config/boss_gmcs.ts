import { table } from '../kit/table';

/** What the first, second and further fights with a boss cost. */
export default table('mCopy.parseBossGmcsData', [
  { id: 1, items: '210002;20' },
  { id: 2, items: '210002;40' },
  { id: 3, items: '210002;80' },
]);
