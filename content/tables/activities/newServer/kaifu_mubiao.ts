import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

/** Goals of a server's first days by kind; kind 1 asks for a level and a rebirth, which nobody has yet. */
const GOALS: Readonly<Record<number, readonly (number | string)[]>> = {
  0: [1, 2, 3],
  1: ['10;0', '20;0', '30;0', '40;0'],
  2: [10, 40, 80, 120],
  7: [5000, 20_000, 50_000, 100_000],
  8: [3, 6, 9, 12],
  9: [5, 10, 20, 30],
  10: [6, 8, 10, 12],
  11: [3, 8, 15, 25],
};

export default table(
  'openServerConf.parseTargetData',
  Object.entries(GOALS).flatMap(([type, targets]) =>
    targets.map((target, i) => ({
      id: 100 * Number(type) + i + 1,
      type: Number(type),
      target,
      reward: gift(`210002;${50 * (i + 1)}|100112;${2 * (i + 1)}`, '开服目标'),
    })),
  ),
);
