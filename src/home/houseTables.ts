/*
 * Builds classes at run time whose methods store and look up configuration tables, named after the
 * keys of a map of row classes. Parsing sends a raw table through readRows() and keeps the row
 * objects for the instance it was called on. Both getters read that same store, so they find
 * nothing until the table has been parsed.
 */
import type { Cell } from '@/config/archive/cells';
import type { Table } from '@/config/archive/store';
import { xlsDataUtils } from '@/core/util/xlsDataUtils';

export type Rows<R> = Record<Cell, R>;

interface Row {
  id: number;
  parse(row: object): void;
}

type RowClasses = Readonly<Record<string, new () => Row>>;

/** For every table `parse_<name>`, `get_<name>` and `get_<name>_ById`. */
type Operations<T extends RowClasses> = {
  [K in keyof T & string as `parse_${K}`]: (table: Table<InstanceType<T[K]>>) => void;
} & {
  [K in keyof T & string as `get_${K}`]: () => Readonly<Rows<InstanceType<T[K]>>>;
} & {
  [K in keyof T & string as `get_${K}_ById`]: (id: Cell) => InstanceType<T[K]> | undefined;
};

/** The rows that have a number for a key, as objects of the class. */
export function readRows<R extends Row>(table: Table<R>, RowClass: new () => R): Rows<R> {
  const rows: Rows<R> = {};
  xlsDataUtils.parse_xls(table as Rows<R>, rows, RowClass);
  return rows;
}

/** A class that holds these tables. */
export function holdingTables<T extends RowClasses>(classes: T): new () => Operations<T> {
  const base = class {};
  const define = (name: string, value: unknown) => Object.defineProperty(base.prototype, name, { value });
  for (const [name, RowClass] of Object.entries(classes)) {
    // The rows are keyed by the holder, so two instances share none, and parsing a table again
    // replaces all its rows.
    const tables = new WeakMap<object, Rows<Row>>();
    const rowsOf = (holder: object) => tables.get(holder) ?? {};
    define(`parse_${name}`, function (this: object, table: Table<Row>) {
      tables.set(this, readRows(table, RowClass));
    });
    define(`get_${name}`, function (this: object) {
      return rowsOf(this);
    });
    define(`get_${name}_ById`, function (this: object, id: Cell) {
      return rowsOf(this)[id];
    });
  }
  // The cast is needed because the compiler can't follow methods defined under computed names.
  return base as never;
}
