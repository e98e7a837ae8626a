import { contractOf, rarityOf } from '../kit/cast';
import { BOSS_PETS, COMMON_PETS, PET_POOL_GOODS } from '../kit/pools';
import { table } from '../kit/table';

/** What the pet pool holds, with the dust that comes along; the last rows are things. */
export default table('huodongInfo.parseChoukaCW', [
  ...[...COMMON_PETS, ...BOSS_PETS].map((pet, i) => ({
    id: i + 1,
    chongwuid: pet.id,
    goods: `${contractOf(pet)};1`,
    item: 2 * rarityOf(pet),
  })),
  ...PET_POOL_GOODS.map((goods, i) => ({ id: 101 + i, chongwuid: '', goods: goods.join(';'), item: 1 })),
]);
