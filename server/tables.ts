import type { TableSource } from '#content/tables/kit/table';
import type { RowFor } from '@/config/archive/bindings';
import { modulesIn } from './modules';

let tables: TableSource[] = [];
const found = new Map<string, TableSource['rows']>();

/** Loads the design tables; the client gets the same ones in its configuration archive. */
export async function loadTables(): Promise<void> {
  if (tables.length) return;
  tables = Object.values(await modulesIn<{ default: TableSource }>('content/tables')).map((file) => file.default);
}

/** The rows of the table that the client hands to that place, such as `rows('mBoss.parseDropData')`. */
export function rows<To extends string>(to: To): readonly Partial<RowFor<To>>[] {
  const known = found.get(to) ?? tables.filter((table) => table.to.includes(to)).flatMap((table) => table.rows);
  if (tables.length) found.set(to, known);
  return known as readonly Partial<RowFor<To>>[];
}
