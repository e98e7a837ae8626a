import { table } from '../kit/table';

/** Chips for each peak level: 1 weapons, 2 armour. */
export default table(
  'mGift.parsePeakedness',
  [1, 2].flatMap((type) => Array.from({ length: 20 }, (_, i) => ({ id: 100 * type + i, type, material: 5 + 3 * i }))),
);
