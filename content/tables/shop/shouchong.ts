/*
 * Lists four sums of money, each with ten times as much ingot.
 */
import { table } from '../kit/table';

export default table('shouchong', [
  { id: 1, money: 6, ingot: 60 },
  { id: 2, money: 30, ingot: 300 },
  { id: 3, money: 98, ingot: 980 },
  { id: 4, money: 198, ingot: 1980 },
]);
