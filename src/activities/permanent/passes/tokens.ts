/** What the tasks of the generic passes bring, by pass. */
export const TOKENS: Readonly<Record<number, number>> = { 102: 214004, 103: 214005, 104: 214006 };
/** What the tasks of all other passes bring. */
export const HOME_TOKEN = 210034;
