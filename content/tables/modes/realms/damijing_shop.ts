/*
 * Four offers, two under each type; the first sells 196101, which the realm gifts also hand out.
 */
import { table } from '#content/tables/kit/table';

export default table('mCopy.parseDamijingShop', [
  { id: 1, type: 1, item: 196101, num: 10, price: 20 },
  { id: 2, type: 1, item: 100113, num: 2, price: 30 },
  { id: 3, type: 2, item: 180000, num: 1, price: 80 },
  { id: 4, type: 2, item: 190003, num: 2, price: 60 },
]);
