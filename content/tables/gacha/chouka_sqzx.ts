import { FIVE_STARS, periods } from '../kit/pools';
import { table } from '../kit/table';

/** Periods of the second self-select pool, with who can be chosen. */
export default table('huodongInfo.parse_xls_chouka_sqzx', periods(FIVE_STARS.slice(2)));
