/** The number in the name of a level's or task's member. */
export const threeDigits = (number: number): string => String(number).padStart(3, '0');

export const BoxState = { NOT_REACHED: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;
