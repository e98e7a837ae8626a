/** What client and server agree on about the contests of a server's first week. */
export const CONTEST_DAYS = 7;

/** The kind in the tables, by day. */
export const CONTEST_KINDS: readonly number[] = [0, 1, 2, 8, 9, 10, 11, 7];
