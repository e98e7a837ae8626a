import { GameIds } from '@/core/const/GameIds';
import { SLOTS } from '../kit/slots';
import { table } from '../kit/table';

/** Heirlooms of each slot, for shards of red gear. */
export default table(
  'mStove.parseChuanshi',
  SLOTS.flatMap((slot) =>
    Array.from({ length: 15 }, (_, i) => ({
      id: 1000 * (100 + slot) + i + 1,
      need_item: GameIds.COIN_RED_EQU,
      num: 20 * (i + 1),
    })),
  ),
);
