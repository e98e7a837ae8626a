/** Measures that the pictures of a mode's partners and their layout share. */

/** The card at the left and the board with the list. */
export const CARD = [300, 610] as const;
export const BOARD = [930, 610] as const;
/** A player in the list; the medallion at its left is as wide as it is high. */
export const ROW = [890, 84] as const;
