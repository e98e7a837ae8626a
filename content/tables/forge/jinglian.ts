import { forgeLevels } from '../kit/slots';
import { table } from '../kit/table';

/** Refining, for strengthening stones. */
export default table(
  'mStove.parseJinglian',
  forgeLevels(100_000, 30, (level) => 2 + 2 * level, 4),
);
