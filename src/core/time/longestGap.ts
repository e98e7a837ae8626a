/** A longer gap between two ticks, in milliseconds, moves every deadline instead of firing what fell due in it. */
export const LONGEST_GAP = 800;
