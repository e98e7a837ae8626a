import { table } from '../kit/table';

/** What the mysterious merchant may have in his bag today. */
const OFFERS: readonly (readonly [item: number, num: number, price: number, currency: 1 | 2])[] = [
  [100113, 3, 15000, 1],
  [100114, 1, 120, 2],
  [196102, 20, 30000, 1],
  [320302, 1, 80000, 1],
  [320403, 1, 380, 2],
  [410003, 2, 20000, 1],
  [410104, 1, 160, 2],
  // Cheaper than in the shrine.
  [180000, 1, 18, 2],
  [171002, 1, 36, 2],
  [200505, 2, 50, 2],
  [100405, 1, 100, 2],
  [931001, 1, 500, 2],
];

export default table(
  'mShopInfo',
  OFFERS.map(([item, num, price, gold_type], i) => ({
    id: i + 1,
    item,
    num,
    price,
    gold_type,
    cishu: '1|1',
    tanchuang: 0,
  })),
);
