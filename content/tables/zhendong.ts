import { table } from './kit/table';

/** Shakes of the screen: 1 hits, 2 critical hits, 3 heavy skills, 4 bosses. */
export default table(
  'zhendong',
  [0, 1, 2, 3, 4].map((level, id) => ({ id: id + 1, level })),
);
