/** Measures that the pictures of a mode's shop and its layout share. */

/** The stall with the goods, and the height of its roof. */
export const STALL = [862, 636] as const;
export const ROOF = 64;
/** A good; its price stands on the strip that begins at `TAG`. */
export const GOOD = [198, 250] as const;
export const TAG = 198;
