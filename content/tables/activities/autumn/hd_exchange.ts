import { STAMPS } from '#content/tables/kit/stamps';
import { table } from '#content/tables/kit/table';

/** A set of stamps, and what it is good for. */
export default table('GqbbData._xls_hd_exchange', [
  { id: 1, consume: STAMPS.map(({ id }) => `${id};2`).join('|'), reward1: 171003, extreme: 10 },
]);
