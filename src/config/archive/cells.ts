/** What a cell of a design table holds; numbers may have been written as texts. */
export type Cell = number | string;

type MaybeCell = Cell | null | undefined;

/** The whole cell as a number: "12" is 12, "12级" and null aren't numbers, an empty text is 0. */
export const toNumber = (cell: MaybeCell): number => (cell == null ? Number.NaN : Number(cell));

/** The whole number that the cell begins with: "12级" is 12; NaN without leading digits. */
export const toInt = (cell: MaybeCell): number => Number.parseInt(String(cell), 10);

/** The cell is a number above 0; caption rows fail this on their id. */
export const isPositive = (cell: MaybeCell): boolean => toNumber(cell) > 0;

/** Compares as numbers where both are, otherwise as texts. */
export const isSame = (a: MaybeCell, b: MaybeCell): boolean => toNumber(a) === toNumber(b) || String(a) === String(b);

/** The parts of a composite cell; a lone part may have been stored as a number. An empty cell has no parts. */
export const toParts = (cell: MaybeCell, separator = ';'): string[] =>
  cell == null || cell === '' ? [] : String(cell).split(separator);

/** The parts of a cell that are texts for the player. */
export const TEXTS = /[^;|]*\p{Script=Han}[^;|]*/gu;

const DATE = /^\s*(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[ T]+(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?\s*$/;

/**
 * A local date-time such as "2026-1-15 10:00" or "2026/01/15" in milliseconds; NaN when it is no date, so that no
 * comparison with it holds.
 */
export function toTime(cell: MaybeCell): number {
  const found = DATE.exec(String(cell));
  if (!found) return Number.NaN;
  const [year, month, day, hour, minute, second] = found.slice(1).map((part) => Number(part ?? 0)) as number[];
  const date = new Date(year!, month! - 1, day!, hour, minute, second);
  // The language rolls February 30 over into March.
  const real = new Date(year!, month! - 1, day!).getDate() === day && month! <= 12 && hour! <= 24 && minute! < 60;
  return real ? date.getTime() : Number.NaN;
}

/** The same for dates that are compared with the server's clock; 0 when it is no date. */
export const toStamp = (cell: MaybeCell): number => toTime(cell) || 0;
