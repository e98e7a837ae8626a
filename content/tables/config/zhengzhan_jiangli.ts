/*
 * Scales six rewards by id: the sixth gives 300 and 12.
 */
import { gift } from '../kit/gifts';
import { table } from '../kit/table';

export default table(
  'mCopy.parseZZReward',
  [1, 2, 3, 4, 5, 6].map((id) => ({ id, gift: gift(`210002;${50 * id}|190003;${2 * id}`, '征战奖励') })),
);
