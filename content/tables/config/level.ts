/*
 * Computes 120 levels by straight lines: energy runs from 60 at level 1 to 179 at level 120.
 */
import { attributeSet } from '../kit/attributes';
import { table } from '../kit/table';

/** The player's own levels. */
export default table(
  'mRelife.parseLevel',
  Array.from({ length: 120 }, (_, i) => {
    const level = i + 1;
    return { level, energy: 60 + i, attribute: attributeSet(10 + 6 * i, 5 + 3 * i, 500 + 85 * i) };
  }),
);
