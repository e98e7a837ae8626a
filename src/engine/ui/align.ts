/** Where something lies in the room that it has: 0 at its start, 1 at its end. */
export const PLACE = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 } as const;
