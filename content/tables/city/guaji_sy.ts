import { table } from '../kit/table';

/** What idling earns in a minute, by conquest level. */
export default table(
  'mCopy.parseGuajiSyInfo',
  Array.from({ length: 60 }, (_, i) => ({ id: i + 1, exp: 20 + 8 * i + i * i, cop: 50 + 15 * i + 2 * i * i })),
);
