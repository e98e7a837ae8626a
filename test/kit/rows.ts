import type { Table } from '@/config/archive/store';

export type Row = { readonly id: number | string } & Record<string, unknown>;

/** A design table of these rows, as the archive's reader makes it, for whichever parser. */
export const table = (...rows: Row[]): Table<never> =>
  Object.assign(Object.create(null), Object.fromEntries(rows.map((row) => [row.id, row])));

export const ids = (rows: readonly object[] | undefined) => rows?.map((row) => (row as Row).id);
