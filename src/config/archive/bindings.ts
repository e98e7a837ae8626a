import { lookup, type Registry } from '@/core/registry';
import type { LocalConfig } from './LocalConfig';
import type { Table } from './store';

/**
 * Who takes which table of the archive. It comes as data beside the archive: the table's name, then a field of
 * `LocalConfig` ("buff"), one of its parsers ("initMapl"), a member of one of its table objects ("mCopy.parseRank") or
 * of a feature's singleton ("FuWengData.map"); several where more than one wants it, none for a table that
 * the loader shall skip.
 */
export type Bindings = Readonly<Record<string, readonly string[]>>;

/** A table as its parser gets it: its rows by key, or the text that one of the files is. */
export type ParsedTable = Table<object> | string;

type Member<O, K> = K extends keyof O ? O[K] : never;
type SingletonOf<C> = C extends { I: infer S } | { getInstance(): infer S } | { ins(): infer S } ? S : C;
type RowOf<T> = NonNullable<T> extends Table<infer R> ? NonNullable<R> : never;
type RowTakenBy<P> = P extends (table: infer T, ...rest: never[]) => unknown ? RowOf<T> : RowOf<P>;

/** The type of the rows that a binding takes; never for a binding that doesn't exist. */
export type RowFor<To extends string> = To extends `${infer Owner}.${infer Operation}`
  ? Owner extends keyof typeof LocalConfig
    ? RowTakenBy<Member<(typeof LocalConfig)[Owner], Operation>>
    : RowTakenBy<Member<SingletonOf<Member<Registry, Owner>>, Operation>>
  : RowTakenBy<Member<typeof LocalConfig, To>>;

type Owner = Record<string, unknown>;

const singleton = (found: unknown): Owner | undefined => {
  const owner = found as { I?: unknown; getInstance?(): unknown; ins?(): unknown } | undefined;
  return (owner?.I ?? owner?.getInstance?.() ?? owner?.ins?.() ?? owner) as Owner | undefined;
};

/** Hands a table to whom the binding names; throws when there is no such field or parser. */
export function handOver(config: typeof LocalConfig, to: string, table: ParsedTable, name: string): void {
  const registry = config as unknown as Owner;
  const [first, operation] = to.split('.') as [string, string?];
  const owner = operation ? ((registry[first] as Owner | undefined) ?? singleton(lookup(first))) : registry;
  const member = operation ?? first;
  const parser = owner?.[member];
  if (typeof parser === 'function') parser.call(owner, table, name);
  else if (owner && member in owner) owner[member] = table;
  else throw new Error(`Nobody takes tables as ${to}`);
}
