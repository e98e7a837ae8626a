/** Measures that the pictures and the layout of the stage maps share. */

export const SLOT = [228, 196] as const;
/** Where the five places lie on the screen. */
export const SLOTS = [
  [14, 318],
  [166, 128],
  [322, 318],
  [462, 128],
  [622, 318],
] as const;
export const SIDE = [402, 632] as const;
export const FIRST_CLEAR = [154, 72] as const;
export const FIGHT = [310, 72] as const;
export const CHAPTER = [252, 92] as const;
