import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const KINDS = [0, 1, 2, 7, 8, 9, 10, 11];

/** Rewards for the first ten of each ranking of a server's first days. */
export default table(
  'openServerConf.parseRankData',
  KINDS.flatMap((type) =>
    Array.from({ length: 10 }, (_, i) => ({
      id: 100 * type + i + 1,
      type,
      reward: gift(`210002;${i < 3 ? 1000 - 200 * i : 300}|180000;${i < 3 ? 10 - 2 * i : 3}`, '开服排行'),
    })),
  ),
);
