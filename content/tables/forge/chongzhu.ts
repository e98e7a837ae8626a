import { GameIds } from '@/core/const/GameIds';
import { GEAR_LEVELS } from '../kit/equipment';
import { table } from '../kit/table';

/** Recasting by the level of the piece, with a cost for each of its qualities. */
export default table(
  'mStove.parseZbcz',
  GEAR_LEVELS.map((level, i) => ({
    id: level,
    ...Object.fromEntries(
      [1, 2, 3, 4, 5, 6, 7].map((quality) => [
        `quality_${quality}`,
        `${GameIds.CUILIAN_STONE};${(i + 1) * quality}|${GameIds.ITEM_COIN_FN};${1000 * (i + 1) * quality}`,
      ]),
    ),
  })),
);
