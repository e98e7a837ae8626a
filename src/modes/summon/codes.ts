/** What a request for an event's state also does. */
export const StateRequest = { ask: 0, openingSeen: 1, claimGift: 2, windowOpens: 4 } as const;

/** What a request for the treasures also does, and the answer to it tells. */
export const TreasureRequest = { ask: 0, wear: 1, appraise: 2, recycle: 3, look: 4, takeOff: 5 } as const;
