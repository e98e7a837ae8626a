import { forgeLevels } from '../kit/slots';
import { table } from '../kit/table';

/** Casting, for chips of ever better metal. */
export default table(
  'mStove.parseZhuzao',
  forgeLevels(10_000, 20, (level) => 5 * level, 7),
);
