import { LEVELS } from '../kit/pets';
import { table } from '../kit/table';

/** A curve for each rarity. */
export default table(
  'mPet.parsePetLevel',
  [1, 2, 3].flatMap((type) =>
    Array.from({ length: LEVELS }, (_, i) => ({
      id: 100 * type + i + 1,
      type,
      level: i + 1,
      exp: 20 + (4 + i) * (type + 1) + Math.round(0.3 * i * i),
    })),
  ),
);
