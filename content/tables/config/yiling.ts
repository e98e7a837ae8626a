/*
 * Rewards four score marks with item 210064, from 12 up to 48.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mCopy.parseYiLingGuanData',
  [100, 300, 600, 1000].map((fen, i) => ({ id: i + 1, fen, gift: gift(`210064;${12 * (i + 1)}`, '烽火积分') })),
);
