/** The older tutorial, the campaign's first chapter, as far as both its tables and the server know it. */
export const OLD_VALLEY = { chapter: 1, map: 6003 } as const;

/** The first rows of its plots. The client opens `waking`, `firstFight` and `bossHalfDead` by itself. */
export const VALLEY_PLOTS = {
  opening: 1001,
  named: 1020,
  waking: 2001,
  courier: 2101,
  wayOut: 2201,
  firstFight: 5501,
  bossHalfDead: 11001,
  victory: 12001,
} as const;

/** Where its people appear, by their story labels. */
export const VALLEY_PEOPLE = {
  lisi: { name: '莉丝', character: 5, x: 104, y: 80 },
  tuoma: { name: '托马', character: 10, x: 124, y: 80 },
} as const;

/** The client knows these labels: the first three teach a skill when they die, `guai1` and `boss1` have plots. */
export const VALLEY_LAIRS = {
  guai1: { x: 178, y: 110 },
  guai2: { x: 290, y: 62 },
  guai3: { x: 398, y: 102 },
  boss1: { x: 456, y: 70 },
} as const;

/** The picture guide to walking and fighting. */
export const WALKING_GUIDE = 107;
