/**
 * Dates in tables count from the day on which the tables are built, so that a start on a new day renews them. Tests and
 * pictures, whose clock always starts at the same moment, set that moment in `TABLES_TIME`.
 */
const built = new Date(globalThis.process?.env.TABLES_TIME ?? Date.now());

const two = (value: number): string => String(value).padStart(2, '0');

/** A date-time for a table: that time of the day so many days after the build. */
export function dateAfter(days: number, time = '00:00:00'): string {
  const date = new Date(built.getFullYear(), built.getMonth(), built.getDate() + days);
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())} ${time}`;
}

/** The day of the build as year-month-day: what the tables depend on beside their sources. */
export const tablesDay = dateAfter(0).slice(0, 10);
