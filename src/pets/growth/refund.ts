/** The item in which a reset gives experience back, and what one of it is worth. */
export const REFUND_ITEM = 100103;
const EXP_PER_ITEM = 10;

/** All the experience that a pet has gathered. */
export const totalExp = (
  pet: { level: number; exp: number },
  curve: readonly { level: number; exp: number }[],
): number => curve.reduce((sum, row) => (row.level < pet.level ? sum + row.exp : sum), pet.exp);

/** The first reset returns everything. The order of the operations is the server's, rounding errors included. */
export const refundOf = (exp: number, { isFirst, percent }: { isFirst: boolean; percent: number }): number =>
  Math.floor(isFirst ? exp / EXP_PER_ITEM : (exp / EXP_PER_ITEM) * (0.01 * percent));
