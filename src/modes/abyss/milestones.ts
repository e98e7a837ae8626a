/** The `status` of a milestone's reward; any other value is locked. */
export const Reward = { open: 0, taken: 1, locked: 2 } as const;
/** What 12382 is asked with for the weekly box. */
export const WEEKLY_BOX = 0;
