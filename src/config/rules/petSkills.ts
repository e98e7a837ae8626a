export const TOP_EVOLUTION = 9;

/** The level of a pet's own skill, in texts as in fights. The last evolution counts as two levels. */
export const skillLevelAt = (evolution: number): number => (evolution === TOP_EVOLUTION ? evolution + 1 : evolution);
