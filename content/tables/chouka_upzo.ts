import { CHARACTERS, cardOf } from './kit/cast';
import { table } from './kit/table';

/** Characters that can be chosen for the self-select pools, under their own ids. */
export default table(
  'huodongInfo.parse_xls_chouka_upzo',
  CHARACTERS.filter(({ star }) => star > 3).map((one) => ({ id: one.id, goodid: cardOf(one), lihui: one.id })),
);
