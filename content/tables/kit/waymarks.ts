/** The arrows on the ground that lead through the novice maps. Each direction is a skeleton of its own. */

const FIRST_STYLE = 90100;
const DIRECTIONS = 16;
const STEP = (2 * Math.PI) / DIRECTIONS;

/** Directions in radians, clockwise from the east, by style. */
export const WAYMARKS: ReadonlyMap<number, number> = new Map(
  Array.from({ length: DIRECTIONS }, (_, i) => [FIRST_STYLE + i, i * STEP]),
);

/** The style of the arrow that points most nearly along this offset. */
export const waymarkTowards = (dx: number, dy: number): number =>
  FIRST_STYLE + ((Math.round(Math.atan2(dy, dx) / STEP) + DIRECTIONS) % DIRECTIONS);
