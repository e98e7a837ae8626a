import { table } from '../kit/table';

/** Pills for each level of inner power. */
export default table(
  'mStove.parseNeigong',
  Array.from({ length: 60 }, (_, i) => ({ id: i + 1, need_gold: 5 + 3 * i })),
);
