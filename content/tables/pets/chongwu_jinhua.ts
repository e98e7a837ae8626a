import { GameIds } from '@/core/const/GameIds';
import { EVOLUTIONS, evolutionAttributes } from '../kit/pets';
import { table } from '../kit/table';

const NAMES = ['一阶', '二阶', '三阶', '四阶', '五阶', '六阶', '七阶', '八阶', '九阶'];
const PILLS = [GameIds.PET_UP_PILL2, GameIds.PET_UP_PILL4, GameIds.PET_UP_PILL5];

/** Nine steps for each rarity; the row of stage n leads to stage n + 1. The client announces none before level 10. */
export default table(
  'mPet.parsePetJh',
  [1, 2, 3].flatMap((type) =>
    Array.from({ length: EVOLUTIONS }, (_, stage) => ({
      id: 10 * type + stage,
      type,
      jh_level: stage,
      name: NAMES[stage],
      limit: 10 + 5 * stage,
      xiaohao: `${PILLS[type - 1]};${2 + 2 * stage}|${GameIds.ITEM_COIN_FN};${2000 * (stage + 1) * type}`,
      att: evolutionAttributes(type, stage + 1),
    })),
  ),
);
