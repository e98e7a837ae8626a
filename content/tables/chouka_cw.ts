import { contractOf, PETS, rarityOf } from './kit/cast';
import { table } from './kit/table';

/** What the pet pool holds, with the dust that comes along; the last rows are things. */
export default table('huodongInfo.parseChoukaCW', [
  ...PETS.map((pet, i) => ({ id: i + 1, chongwuid: pet.id, goods: `${contractOf(pet)};1`, item: 2 * rarityOf(pet) })),
  { id: 101, chongwuid: '', goods: '100103;10', item: 1 },
  { id: 102, chongwuid: '', goods: '196123;3', item: 1 },
  { id: 103, chongwuid: '', goods: '190002;5', item: 1 },
]);
