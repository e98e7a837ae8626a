/** How strong the stats of a piece of equipment are at each quality; other qualities have none. */
export const QUALITY_FACTOR: readonly number[] = [0.5, 0.5, 1, 1.5, 2, 2.5, 5, 10];
