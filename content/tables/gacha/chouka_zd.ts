import { BOSS_PETS, periods } from '../kit/pools';
import { table } from '../kit/table';

/** Pets that the pool can be bound to, by period; the first one is shown. */
export default table('huodongInfo.parseChoukaZD', periods(BOSS_PETS));
