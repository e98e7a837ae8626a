import { PETS, rarityOf } from './kit/cast';
import { table } from './kit/table';

const BEST = PETS.filter((pet) => rarityOf(pet) === 3).map(({ id }) => id);

/** Pets that the pool can be bound to, by period; the first one is shown. */
export default table('huodongInfo.parseChoukaZD', [
  { id: 1, end: '2098-01-01', zhiding: BEST.slice(0, 6).join(';') },
  { id: 2, end: '2099-01-01', zhiding: BEST.slice(5, 10).join(';') },
]);
