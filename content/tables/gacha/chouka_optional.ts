import { FIVE_STARS, periods } from '../kit/pools';
import { table } from '../kit/table';

/** Periods of the self-select pool, with who can be chosen. */
export default table('huodongInfo.parse_xls_chouka_optional', periods(FIVE_STARS.slice(0, 5)));
