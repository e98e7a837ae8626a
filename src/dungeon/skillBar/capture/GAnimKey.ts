/** The effects that are played on the monster of a capture. */
export const GAnimKey = {
  /** Marks it while the balls are chosen. */
  effId1: 255001,
  /** A failure: the ball closes, bursts, and leaves smoke. */
  SBeffid1: 255002,
  SBeffid2: 255003,
  SBeffid3: 255004,
  /** A success: the ball closes, and seals it. */
  CGeffid1: 255005,
  CGeffid2: 255006,
} as const;
