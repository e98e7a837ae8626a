/** Sizes that layouts and pictures share. */
export const CARD = [272, 484] as const;
export const GOODS = [186, 236] as const;
export const CURSE = [640, 84] as const;
export const RESULT = [1000, 600] as const;
