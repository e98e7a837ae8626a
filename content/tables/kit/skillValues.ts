/** The numbers of all skills: their texts name them, and the sample server fights with them. */

/** A percentage or a number of seconds: its base, and what each level adds. */
export type Growth = readonly [base: number, perLevel: number];

export const valueAt = ([base, perLevel]: Growth, level: number): number => base + perLevel * level;

export const BATTLE_VALUES = {
  flame: [180, 20],
  heal: [18, 2],
  shield: [18, 2],
  summon: [10, 2],
  thunder: [220, 25],
  warCry: [15, 3],
  frost: [260, 30],
  curse: [400, 40],
} as const satisfies Record<string, Growth>;

export const ROLE_VALUES = {
  ultimate: [300, 40],
  main: [150, 20],
  heal: [5, 1],
  rage: [8, 2],
  shield: [10, 2],
  freeze: [120, 15],
  stoneSkin: [10, 3],
  curse: [5, 1],
} as const satisfies Record<string, Growth>;

/** X and Y of each class's text. */
export const PET_VALUES = {
  pounce: { x: [180, 15], y: [8, 1] },
  rally: { x: [8, 1], y: [5, 0.5] },
  mend: { x: [6, 0.8], y: [3, 0.4] },
  trap: { x: [2, 0.1], y: [10, 1] },
} as const satisfies Record<string, Record<'x' | 'y', Growth>>;

/** What the three awakenings of a pet add to the skill of its class: percentages, or seconds where the text says so. */
export const PET_AWAKENINGS = {
  pounce: { damage: 20, again: 30, boss: 30 },
  rally: { longer: 2, crit: 5 },
  mend: { healing: 20, shield: 10 },
  trap: { longer: 1, damageTaken: 5, blast: 100 },
} as const;

/** How long the effects last, in seconds. */
export const DURATIONS = { boost: 8, shield: 10, slow: 3, curse: 6, mending: 6, encore: 10 } as const;

/**
 * What skills change grows with them. Such a buff has a row of its own, which names no figure; its id is this much above
 * that of the common one.
 */
export const GROWN = 6000;
