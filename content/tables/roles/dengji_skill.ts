/*
 * Five rows with rising num; ids 1 to 5 follow the order.
 */
import { table } from '../kit/table';

export default table(
  'dengji_skill',
  [2, 4, 6, 8, 11].map((num, i) => ({ id: i + 1, num })),
);
