import { BOARD_ITEMS } from '#content/tables/kit/boardRuns';
import { gift } from '#content/tables/kit/gifts';
import { isGrandLevel, levelReward, PASS_LEVELS } from '#content/tables/kit/passes';
import { table } from '#content/tables/kit/table';

const CYCLES = [1, 2, 3];
const GRAND = ['171003;3|210002;200', '110009;1|171003;3', '110028;1|171003;5'];

/** Midway between two grand levels, there are keys for the boards: whoever lacks them is led to the pass. */
const hasKeys = (level: number): boolean => level % 10 === 5;

function rewards(level: number, cycle: number): [free: string, golden: string] {
  if (isGrandLevel(level)) return [`180000;${level / 10}`, GRAND[level / 10 - 1]!];
  const free = hasKeys(level) ? `${BOARD_ITEMS.key};2` : levelReward(level, 0, cycle);
  return [free, levelReward(level, 1, cycle) + (level % 2 ? '' : '|171001;20')];
}

/** A free and a golden reward for every level and cycle of the season. */
export default table(
  'mZhanling.parse_zhanling_jiangli',
  Array.from({ length: PASS_LEVELS }, (_, i) => ({
    id: i + 1,
    level: i + 1,
    ...(Object.fromEntries(
      CYCLES.flatMap((cycle) => {
        const [free, golden] = rewards(i + 1, cycle);
        return [
          [`gift${cycle}`, gift(free, '战令奖励')],
          [`gift_s${cycle}`, gift(golden, '黄金战令奖励')],
        ];
      }),
    ) as Record<`gift${number}` | `gift_s${number}`, number>),
  })),
);
