import { type Cell, isPositive, toNumber, toParts } from './cells';

/**
 * The store of the design tables. The class that a table belongs to keeps it as it arrives and asks here for what it
 * looks up, in one line each:
 *
 *   parseDropData(table: Table<DropRow>) { this._dropData = table; }
 *   getDrop(id: Cell) { return this._dropData[id]; }                                       // 12 and "12" are one row
 *   getDrops() { return list(this._dropData, isValid); }                                   // in table order
 *   getDropsOf(boss: Cell) { return groupBy(list(this._dropData, isValid), 'boss')[boss]; }
 *   getDropsAt(boss: Cell, level: Cell) { return groupBy2(list(this._dropData), 'boss', 'level')[boss]?.[level]; }
 *
 * A list or an index is built when it is first asked for and lives as long as its table. All callers share it: copy it
 * before you change it.
 *
 * Table order is that of a plain object: whole-number keys ascending, then the others (caption rows) as inserted.
 */
export interface Table<R> {
  readonly [key: Cell]: R | undefined;
}

export type Groups<R> = Table<R[]>;

/**
 * What a row test sees of a row: its id and the key that it is stored under. A list is kept under its test, so `list`
 * wants one that has a name, not a closure made for the call.
 */
export type RowTest = (id: Cell | undefined, key: string) => boolean;

/** Leaves out caption rows: the id is a number above 0. */
export const isValid: RowTest = (id) => isPositive(id);
/** Leaves out only the row with the number 0; a caption row with a text passes. */
export const isNotZero: RowTest = (id) => toNumber(id) !== 0;
/** For tables that aren't stored under their id: the key is a number above 0. */
export const hasKey: RowTest = (_, key) => isPositive(key);
const any: RowTest = () => true;

/** Stands for a table that hasn't arrived. */
// biome-ignore lint/suspicious/noExplicitAny: it has no rows of any type
export const NO_ROWS: Table<any> = Object.freeze(Object.create(null));

const lists = new WeakMap<object, Map<RowTest, unknown[]>>();
const indexes = new WeakMap<object, Map<string, unknown>>();

/** The rows that pass the test, in table order. */
export function list<R extends object>(table: Table<R>, test: RowTest = any): readonly R[] {
  let known = lists.get(table);
  if (!known) lists.set(table, (known = new Map()));
  let rows = known.get(test) as R[] | undefined;
  if (!rows) {
    rows = [];
    for (const key in table) if (test((table[key] as { id?: Cell }).id, key)) rows.push(table[key]!);
    known.set(test, rows);
  }
  return rows;
}

/** The rows that pass the test, under their keys. */
export function subset<R extends object>(table: Table<R>, test: RowTest): Table<R> {
  const found: Record<string, R> = Object.create(null);
  for (const key in table) if (test((table[key] as { id?: Cell }).id, key)) found[key] = table[key]!;
  return found;
}

/** Rows by the text of a column, in their order. */
export function groupBy<R extends object>(rows: readonly R[], column: keyof R & string): Groups<R> {
  return index(rows, column, () => group(rows, column));
}

/** Rows by one column, then by another. */
export function groupBy2<R extends object>(
  rows: readonly R[],
  first: keyof R & string,
  second: keyof R & string,
): Table<Groups<R>> {
  return index(rows, `${first}\n${second}`, () => {
    const groups: Record<string, Groups<R>> = Object.create(null);
    const outer = group(rows, first);
    for (const key in outer) groups[key] = group(outer[key]!, second);
    return groups;
  });
}

/** One row for each value of a column; a later row takes the place of an earlier one. */
export function keyBy<R extends object>(rows: readonly R[], column: keyof R & string): Table<R> {
  return index(rows, `=${column}`, () => {
    const found: Record<string, R> = Object.create(null);
    for (const row of rows) found[String(row[column])] = row;
    return found;
  });
}

/** One row for each value of a column and then of another; a later row takes the place of an earlier one. */
export function keyBy2<R extends object>(
  rows: readonly R[],
  first: keyof R & string,
  second: keyof R & string,
): Table<Table<R>> {
  return index(rows, `=${first}\n${second}`, () => {
    const found: Record<string, Table<R>> = Object.create(null);
    const outer = group(rows, first);
    for (const key in outer) found[key] = keyBy(outer[key]!, second);
    return found;
  });
}

/** The items that the rows' costs name, each "item;count|…". */
export function costItems<R extends object>(rows: readonly R[], column: keyof R & string): ReadonlySet<string> {
  return index(rows, `$${column}`, () => {
    const costs = rows.flatMap((row) => toParts(row[column] as Cell, '|'));
    return new Set(costs.map((cost) => toParts(cost)[0]!));
  });
}

function group<R extends object>(rows: readonly R[], column: keyof R & string): Groups<R> {
  const groups: Record<string, R[]> = Object.create(null);
  for (const row of rows) (groups[String(row[column])] ??= []).push(row);
  return groups;
}

function index<T>(rows: object, name: string, build: () => T): T {
  let known = indexes.get(rows);
  if (!known) indexes.set(rows, (known = new Map()));
  let found = known.get(name) as T | undefined;
  if (found === undefined) known.set(name, (found = build()));
  return found;
}
