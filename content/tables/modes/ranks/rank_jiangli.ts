import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const FLOORS = [10, 20, 30, 50, 80, 120];

/** Rewards by the floor that was reached: 1 abyss, 2 endless mode. */
export default table(
  'mCopy.parseRank',
  [1, 2].flatMap((type) =>
    FLOORS.map((cengshu, i) => ({
      id: 10 * type + i,
      type,
      cengshu,
      gift: gift(`210002;${20 * (i + 1)}|210017;${5 * (i + 1)}`, `第${cengshu}层奖励`),
    })),
  ),
);
