const LEAST_GOLD = 100;
const SHARE_OF_PRICE = 1 / 4;

/** The gold that decomposing a piece of that price gives. */
export const salvageGold = (price: number): number => Math.max(LEAST_GOLD, Math.floor((price || 0) * SHARE_OF_PRICE));
