/** Takes out what binary fractions add to a product of decimal numbers: 100 × 0.55 is 55, and 100 × 19.99 is 1999. */
const exact = (value: number): number => Number(value.toPrecision(12));

/** Test launches pay this, whatever the price. */
const TEST_AMOUNT = 0.01;

/** The price at a discount: whole yuan or dollars, rounded up. */
export function discounted(price: number, factor: number): number {
  if (factor === 1) return price;
  return factor === TEST_AMOUNT ? TEST_AMOUNT : Math.ceil(exact(price * factor));
}

export const cents = (amount: number): number => Math.round(exact(amount * 100));
