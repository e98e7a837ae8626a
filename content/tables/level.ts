import { table } from './kit/table';

/** The player's own levels. */
export default table(
  'mRelife.parseLevel',
  Array.from({ length: 120 }, (_, i) => ({ level: i + 1, energy: 60 + i, attribute: i + 1 })),
);
