/** The `sj_type` of a floor's events. The sample server reads it too, so the file imports nothing. */
export const EventKind = { portal: 0, blessing: 4, prophecy: 5, routine: 6, choice: 9, altar: 10 } as const;
