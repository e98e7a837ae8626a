/** The trial tower. */
export const TOWER_FLOORS = 10;
export const TOWER_MAP = 4001;
/** Carried items are listed by id, and the client looks for this one in third place. */
export const REVIVE_POTION = 200019;

export const RoomKind = { home: 0, boss: 1, monsters: 2, treasure: 3, supply: 4 } as const;

/** The row of the portal table; qualities run from 1 to 3. */
export const portalOf = (kind: number, quality: number): number => 3 * kind + quality;
