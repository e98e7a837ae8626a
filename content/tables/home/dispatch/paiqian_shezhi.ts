/*
 * Holds one row of settings, whose lists use | between entries and ; within them.
 */
import { table } from '#content/tables/kit/table';

export default table('mPaiQian.parseSheZhi', [
  { id: 1, pqxd: '2;1;1|3;2;1|4;4;1|5;8;1', hdgailv: '1;2000;4000;500;2000|2;1000;2500;300;2500|3;500;1500;200;3000' },
]);
