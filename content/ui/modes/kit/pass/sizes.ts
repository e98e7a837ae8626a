/** Measures of a mode's pass that its pictures and its layout share. */

/** A level, with the ends of its number and of the free track. */
export const ROW = [600, 92] as const;
export const LEVEL = 92;
export const PLATE = 288;
/** The cards at the left: the player's level, and what lies below it. */
export const HEAD = [212, 214] as const;
export const CARD = [212, 398] as const;
/** With a margin of 8. */
export const TASK = [1032, 112] as const;
