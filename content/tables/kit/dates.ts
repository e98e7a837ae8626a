/**
 * Dates in tables count from the day on which the tables are built, so that a start on a new day renews them. Tests and
 * pictures, whose clock always starts at the same moment, set that moment in `TABLES_TIME`.
 */
const built = new Date(globalThis.process?.env.TABLES_TIME ?? Date.now());

const two = (value: number): string => String(value).padStart(2, '0');

/** Days may be those of other months: 0 is the last one of the month before. */
function dateText(month: number, day: number, time: string): string {
  const date = new Date(built.getFullYear(), month, day);
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())} ${time}`;
}

/** A date-time for a table: that time of the day so many days after the build. */
export const dateAfter = (days: number, time = '00:00:00'): string =>
  dateText(built.getMonth(), built.getDate() + days, time);

/** The same on the first of the month that comes so many months after that of the build. */
export const monthAfter = (months: number, time = '00:00:00'): string => dateText(built.getMonth() + months, 1, time);

/** The last day of that month. */
export const monthEnd = (months: number): string => dateText(built.getMonth() + months + 1, 0, '00:00:00');

/** For what doesn't end while the sample is played. */
export const FAR_FUTURE = dateAfter(10_000);

/** The day of the build as year-month-day: what the tables depend on beside their sources. */
export const tablesDay = dateAfter(0).slice(0, 10);
