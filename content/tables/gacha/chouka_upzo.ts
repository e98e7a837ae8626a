import { cardOf } from '../kit/cast';
import { FIVE_STARS } from '../kit/pools';
import { table } from '../kit/table';

/** Characters that can be chosen for the self-select pools, under their own ids. */
export default table(
  'huodongInfo.parse_xls_chouka_upzo',
  FIVE_STARS.map((one) => ({ id: one.id, goodid: cardOf(one), lihui: one.id })),
);
