const FIRST_YEAR = 2026;
const QUARTERS = 20;

const quarter = (i: number): string =>
  `${FIRST_YEAR + Math.floor(i / 4)}/${String(3 * (i % 4) + 1).padStart(2, '0')}/01 05:00:00`;

/** The continuous-purchase offers, one for each quarter; the first and the last cover all other dates. */
export const SERIES = Array.from({ length: QUARTERS }, (_, i) => ({
  payId: 1201 + i,
  period: `${i ? quarter(i) : '2020/01/01 05:00:00'}-${i < QUARTERS - 1 ? quarter(i + 1) : '2098/01/01 05:00:00'}`,
}));
