const DAY = 86_400_000;

/** The same time of the day so many days later, in the device's time zone: a day may have 23 or 25 hours. */
export function addDays(ms: number, days: number): number {
  const date = new Date(ms);
  return date.setDate(date.getDate() + days);
}

/** Whole days from one moment to a later one. */
export function daysBetween(from: number, to: number): number {
  const days = Math.round((to - from) / DAY);
  return addDays(from, days) > to ? days - 1 : days;
}
