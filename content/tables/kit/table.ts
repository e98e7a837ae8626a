import type { RowFor } from '@/config/archive/bindings';

/** What a file of `content/tables` exports; the file's name is the table's name in the archive. */
export interface TableSource<R = object> {
  /** Who takes the table, as `Bindings` tells; an empty list for a table that the loader skips. */
  to: readonly string[];
  rows: readonly R[];
  /** How many caption rows end the table. */
  captions: number;
}

/**
 * A design table. The first argument says who takes it, and gives the rows their type:
 *
 *   export default table('mBoss.parseDropData', [{ id: 1, drop_id: 101, boss_show: 1 }]);
 *
 * A cell that is left out is empty. `captions` adds rows whose cells hold the column names, as the spreadsheets of the
 * designers have them; a table of one row wants one, for the client takes a single row for an accident.
 */
export function table<To extends string>(
  to: To | readonly [To, ...string[]],
  rows: readonly Partial<RowFor<To>>[],
  captions = rows.length === 1 ? 1 : 0,
): TableSource<Partial<RowFor<To>>> {
  return { to: typeof to === 'string' ? [to] : to, rows, captions };
}
