import { gift } from '../kit/gifts';
import { table } from '../kit/table';

/** Steps of the growth plan (1) and of the king's plan (2), by level and then by rebirth. */
export default table(
  'mPay.parseVipReward',
  [1, 2].flatMap((type) =>
    Array.from({ length: 10 }, (_, i) => ({
      id: 100 * type + i + 1,
      type,
      need_level: i < 8 ? 10 * (i + 1) : 0,
      need_zhuanlevel: i < 8 ? 0 : i - 7,
      gift: gift(`210002;${100 * type * (i + 1)}`, type === 1 ? '成长计划' : '王者计划'),
    })),
  ),
);
