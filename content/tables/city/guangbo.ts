/*
 * Broadcast texts, where {0} stands for who did it and {1} for the thing.
 */
import { table } from '../kit/table';

export default table('mGift.parseBroadcast', [
  { id: 1, msg: '{0}在命运神祠召唤出了{1}！' },
  { id: 2, msg: '{0}击败了魔王，获得{1}！' },
  { id: 3, msg: '{0}将{1}强化到了极限！' },
]);
