import { table } from '../kit/table';

/** Stones that light the nine divine pillars. */
export default table(
  'mStove.parseShenzhu',
  [1, 2, 3, 4, 5, 6, 7, 8, 9].flatMap((type) =>
    Array.from({ length: 20 }, (_, i) => ({ id: 100 * type + i + 1, type, level: i + 1, num: 3 * (i + 1) + type })),
  ),
);
