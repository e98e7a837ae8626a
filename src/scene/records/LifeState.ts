/** The server's codes for the life of a unit. */
export const LifeState = {
  /** Before the first report. */
  UNKNOWN: -1,
  ALIVE: 0,
  /** Killed in the current fight. */
  KILLED: 1,
  DEAD: 2,
  DEFEATED: 3,
  /** Dies without having been killed, and doesn't count as dead. */
  VANISHING: 4,
} as const;
