import type { ShopCurrency } from '@/config/tables/ShopRecord';
import { GameIds } from '@/core/const/GameIds';
import { NAMELESS_OATH, PETS, spiritOf } from '../kit/cast';
import { table } from '../kit/table';

type Offer = readonly [
  item: number,
  num: number,
  price: number,
  limit: string,
  condition?: string,
  currency?: ShopCurrency,
];

const LIMITED_TICKETS = 13;

/** Purchase limits: 1 a day, 2 ever, 3 a week, 4 a month, 5 an event. */
const GROCERY: readonly Offer[] = [
  [100111, 10, 2000, '1|20'],
  // The gacha window offers the second row too: five limited tickets are worth one special ticket.
  [171004, 1, 5, '3|10', '', LIMITED_TICKETS],
  [100112, 5, 5000, '1|10'],
  [100113, 1, 6000, '1|5'],
  [196101, 10, 8000, '1|10'],
  [196102, 5, 12000, '1|5'],
  [100103, 10, 3000, '1|20'],
  [200505, 1, 10000, '1|3'],
  [100202, 1, 15000, '3|5'],
  [190002, 5, 4000, '1|5'],
  // Keep the stage 0: stages are counted within a chapter, so the offer would vanish at the start of each new one.
  [180000, 1, 60000, '3|2', '1;2;0'],
];
const DESTINY: readonly Offer[] = [
  [180000, 1, 20, '4|10'],
  [171003, 1, 30, '4|5'],
  [100405, 1, 10, '4|10'],
  [210011, 1, 40, '2|1'],
  [931000, 1, 60, '4|2'],
  [171002, 1, 25, '4|5'],
  [100113, 5, 8, '3|10'],
  [100114, 2, 15, ''],
  [GameIds.STYLE_EXCHAGE_QUAN, 1, 15, '4|7'],
  [NAMELESS_OATH, 5, 15, '3|2'],
];
const DREAM: readonly Offer[] = [
  [200018, 1, 30, '1|5'],
  [196103, 5, 20, '3|20'],
  [100203, 1, 80, '3|3'],
  [100204, 1, 80, '3|3'],
  [10300000, 1, 20, '3|5'],
  [10300011, 10, 20, '3|5'],
  ...PETS.filter((pet) => pet.quality > 5)
    .slice(0, 4)
    .map((pet): Offer => [spiritOf(pet), 2, 40, '3|5']),
];
const BOUNTY: readonly Offer[] = [
  [196102, 10, 50, '3|10'],
  [190003, 3, 40, '3|10'],
  [100405, 1, 100, '4|2'],
  [171002, 1, 60, '3|3'],
  [100114, 1, 80, '5|5'],
  [100103, 20, 20, '1|5'],
  [200505, 1, 30, '1|2'],
  [931002, 1, 300, '5|1'],
  [100205, 1, 80, '4|2'],
];

const shelf = (shop_type: number, gold_type: ShopCurrency, offers: readonly Offer[]) =>
  offers.map(([item, sum, price, cishu, condition = '', currency = gold_type], i) => ({
    id: 1000 * shop_type + i + 1,
    item,
    price,
    cishu,
    sum,
    gold_type: currency,
    need_lv: 0,
    need_vip: 0,
    ditu: 1,
    shop_type,
    condition,
    need_day: 0,
  }));

/** The grocery takes gold, the others their own currency. */
export default table('mShopExchange', [
  ...shelf(2, 1, GROCERY),
  ...shelf(3, 8, DESTINY),
  ...shelf(4, 9, DREAM),
  ...shelf(6, 12, BOUNTY),
]);
