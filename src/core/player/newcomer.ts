/** What there is for new players lasts so many days, from their first one on. */
export const NEWCOMER_DAYS = 30;
