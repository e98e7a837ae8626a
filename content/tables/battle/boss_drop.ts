import { gearOf } from '../kit/drops';
import { BOSSES } from '../kit/monsters';
import { table } from '../kit/table';

/** What the damage panel shows of each boss's drops, and one thing that it keeps secret. */
export default table(
  'mBoss.parseDropData',
  BOSSES.flatMap((boss, i) =>
    [
      { item: 210001, num: 500 * (i + 1), boss_show: 1 },
      { item: 196101 + (i % 3), num: 2 + i, boss_show: 1 },
      { item: gearOf(i + 1, true)[i % 8]!, num: 1, boss_show: 1 },
      { item: 931000, num: 1, boss_show: 0 },
    ].map((row, n) => ({ id: 10 * (i + 1) + n, drop_id: boss.id, ...row })),
  ),
);
