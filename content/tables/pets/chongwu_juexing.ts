import { PETS, rarityOf, spiritOf } from '../kit/cast';
import { AWAKENINGS, awakeningAttributes } from '../kit/pets';
import { table } from '../kit/table';

/** Three steps for each pet, for its own essence. The client announces none before the first of these levels. */
export default table(
  'mPet.parsePetJx',
  PETS.flatMap((pet) =>
    Array.from({ length: AWAKENINGS }, (_, stage) => ({
      id: 10 * pet.id + stage,
      type: pet.id,
      jx_level: stage,
      limit: [30, 35, 40][stage],
      xiaohao: `${spiritOf(pet)};${5 * (stage + 1)}`,
      xiaohao_ty: '',
      att: awakeningAttributes(rarityOf(pet), stage + 1),
    })),
  ),
);
