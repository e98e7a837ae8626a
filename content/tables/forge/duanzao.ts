import { forgeLevels } from '../kit/slots';
import { table } from '../kit/table';

/** Forging, for tempering stones. */
export default table(
  'mStove.parseDuanzao',
  forgeLevels(100_000, 20, (level) => 3 * level, 10),
);
