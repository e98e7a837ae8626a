/** Sizes that layouts and pictures share. */
export const TILE = [232, 412] as const;
/** What lies on a node; its middle is 46 pixels above its lower edge. */
export const TOKEN = [104, 104] as const;
/** What tells more of a currency, of stamina, and the ground of the currencies. */
export const INFO = [440, 190] as const;
export const HEADER = [460, 96] as const;
export const STRIP = [580, 60] as const;
