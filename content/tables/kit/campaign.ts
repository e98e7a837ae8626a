import { BLESSINGS } from './blessings';

/** The chapter of the campaign that follows the tutorial, as far as both its tables and the server know it. */
export const BURNING_VILLAGE = { chapter: 2, map: 6002 } as const;

/** The first rows of its plots. */
export const VILLAGE_PLOTS = { arrival: 3001, survivor: 3101, seal: 3201, victory: 3301 } as const;

/** Where its people stand at first, by their story labels. */
export const VILLAGERS = {
  sailin: { name: '赛琳', character: 12, x: 54, y: 108 },
  bulunuo: { name: '布鲁诺', character: 3, x: 67, y: 104 },
  daixi: { name: '黛西', character: 40, x: 190, y: 54 },
} as const;

/** Where its lord appears once the seal is broken. */
export const VILLAGE_LORD = { bl: 'yuwen', x: 396, y: 110 } as const;

/** The campaign's skills are the stronger blessings. */
export const CAMPAIGN_SKILLS = BLESSINGS.slice(6);
