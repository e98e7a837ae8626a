/** Sizes that layouts and pictures share. */
export const TILE = [232, 412] as const;
/** What lies on a node, and how far its middle is above its lower edge. */
export const TOKEN = [104, 116] as const;
export const TOKEN_FOOT = 42;
/** What tells more of a currency, of stamina, and the ground of the currencies. */
export const INFO = [440, 190] as const;
export const HEADER = [460, 96] as const;
export const STRIP = [580, 60] as const;
