import { GameIds } from '@/core/const/GameIds';
import { table } from '../kit/table';

/** Recasting by grade of the piece, with a cost for each of its qualities. */
export default table(
  'mStove.parseZbcz',
  [1, 2, 3, 4, 5, 6, 7].map((grade) => ({
    id: grade,
    ...Object.fromEntries(
      [1, 2, 3, 4, 5, 6, 7].map((quality) => [
        `quality_${quality}`,
        `${GameIds.CUILIAN_STONE};${grade * quality}|${GameIds.ITEM_COIN_FN};${1000 * grade * quality}`,
      ]),
    ),
  })),
);
