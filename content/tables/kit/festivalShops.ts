import type { FestivalGoodRow } from '@/activities/shared/backendRows';

/** What the shops of the festivals exchange. */

export const [FOR_EVER, EACH_DAY, EACH_RENEWAL] = [1, 2, 6];
export const WITHOUT_LIMIT = 0;

/** The last number is the quality of its card, 1 to 7. */
type Good = readonly [
  item: number,
  sum: number,
  price: number,
  period: number,
  limit: number,
  look: number,
  lock?: Pick<FestivalGoodRow, 'open' | 'open_text' | 'display'>,
];

const FREE = { open: '', open_text: '', display: 0 };

/** The goods of a tab, which are paid with one currency. */
export const goods = (shop_type: number, huobi: number, rows: readonly Good[]): FestivalGoodRow[] =>
  rows.map(([item, sum, price, type, cishu, look, lock = FREE], i) => ({
    ...{ id: 100 * shop_type + i + 1, shop_type, item, sum, huobi, price, type, cishu, ditu: `g${look}` },
    ...lock,
  }));

/** Unlocked by what the player has ever had of the currency. */
export const total = (amount: number, name: string) => ({
  open: `1;0;${amount}`,
  open_text: `累计获得${amount}${name}解锁`,
  display: 0,
});
