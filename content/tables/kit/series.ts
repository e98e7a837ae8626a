import { dateAfter, FAR_FUTURE, monthAfter, tablesDay } from './dates';

const QUARTERS = 20;
const MONTH = Number(tablesDay.slice(5, 7)) - 1;

/** The dates of a period, whose ends are separated by a dash. */
export const span = (from: string, to: string): string => [from, to].map((one) => one.replaceAll('-', '/')).join('-');

const quarter = (i: number): string => monthAfter(3 * i - (MONTH % 3), '05:00:00');

/** The continuous-purchase offers, one for each quarter from the current one on; the last covers all later dates. */
export const SERIES = Array.from({ length: QUARTERS }, (_, i) => ({
  payId: 1201 + i,
  period: span(i ? quarter(i) : dateAfter(-100), i < QUARTERS - 1 ? quarter(i + 1) : FAR_FUTURE),
}));
