import type { PayRow } from '@/config/tables/payRows';

/** All products that tables have asked for; the table `pay` consists of them. */
export const PRODUCTS: Partial<PayRow>[] = [];

/** Dollars for yuan, as the stores' price steps have them. */
const dollars = (yuan: number) => (Math.max(1, Math.round(yuan / 6.5)) - 0.01).toFixed(2);

/**
 * Puts something up for sale and answers its pay id, for whatever column wants one. Packs have a gift, and coupons pay
 * for them too; `more` tells what else differs.
 */
export function product(id: number, beizhu: string, yuan: number, gift = 0, more: Partial<PayRow> = {}): number {
  if (PRODUCTS.some((one) => one.id === id)) throw new Error(`Two products have the id ${id}`);
  PRODUCTS.push({
    id,
    type: gift ? 0 : 1,
    money: yuan,
    money1: `${dollars(yuan)}'USD`,
    beizhu,
    gift,
    ext: 0,
    product1_id: `tw.p${id}`,
    product2_id: `cn.p${id}`,
    product3_id: `hw.p${id}`,
    ...more,
  });
  return id;
}
