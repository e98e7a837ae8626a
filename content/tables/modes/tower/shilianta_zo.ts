import { BLESSING_PRICE } from '#content/tables/kit/endless';
import { table } from '#content/tables/kit/table';

/** Row 1 belongs to the trial tower, row 2 to the endless mode. */
export default table('mSLD.parseZoData', [
  { id: 1, jiage: 50, ceiling: 100 },
  { id: 2, cishu: 20, lixi: '50;10;1;5', feiyong: `210007;${BLESSING_PRICE}`, highest: 60 },
]);
