import { gift } from './kit/gifts';
import { table } from './kit/table';

const LEVELS = 50;
const CYCLES = [1, 2, 3];

/** A free and a golden reward for every level and cycle of the season. */
export default table(
  'mZhanling.parse_zhanling_jiangli',
  Array.from({ length: LEVELS }, (_, i) => {
    const level = i + 1;
    const big = level % 10 === 0;
    return {
      id: level,
      level,
      ...(Object.fromEntries(
        CYCLES.flatMap((cycle) => [
          [`gift${cycle}`, gift(big ? `180000;${cycle}` : `210001;${500 * level * cycle}`, '战令奖励')],
          [`gift_s${cycle}`, gift(big ? `171003;${cycle}|210002;100` : `210002;${5 + level}`, '黄金战令奖励')],
        ]),
      ) as Record<`gift${number}` | `gift_s${number}`, number>),
    };
  }),
);
