/*
 * Rewards four score marks, from 10 of item 210064 up to 40.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mCopy.parseHuLaoGuanData',
  [100, 300, 600, 1000].map((fen, i) => ({ id: i + 1, fen, gift: gift(`210064;${10 * (i + 1)}`, '关隘积分') })),
);
