import { GameIds } from '@/core/const/GameIds';
import { PETS, rarityOf, spiritOf } from './kit/cast';
import { AWAKENINGS, awakeningAttributes } from './kit/pets';
import { table } from './kit/table';

/** Three steps for each pet, for its own essence or for the best of pills. */
export default table(
  'mPet.parsePetJx',
  PETS.flatMap((pet) =>
    Array.from({ length: AWAKENINGS }, (_, stage) => ({
      id: 10 * pet.id + stage,
      type: pet.id,
      jx_level: stage,
      limit: [10, 25, 40][stage],
      xiaohao: `${spiritOf(pet)};${10 * (stage + 1)}`,
      xiaohao_ty: `${GameIds.PET_UP_PILL6};${3 * (stage + 1)}`,
      att: awakeningAttributes(rarityOf(pet), stage + 1),
    })),
  ),
);
