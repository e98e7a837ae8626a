import { existsSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { TableSource } from '#content/tables/kit/table';
import type { RowFor } from '@/config/archive/bindings';

const folder = new URL('../content/tables/', import.meta.url);
const tables: TableSource[] = [];

/** Loads the design tables; the client gets the same ones in its configuration archive. */
export async function loadTables(): Promise<void> {
  if (tables.length || !existsSync(folder)) return;
  for (const name of readdirSync(fileURLToPath(folder)).sort()) {
    if (!name.endsWith('.ts') || name.endsWith('.test.ts')) continue;
    tables.push(((await import(new URL(name, folder).href)) as { default: TableSource }).default);
  }
}

/** The rows of the table that the client hands to that place, such as `rows('mBoss.parseDropData')`. */
export function rows<To extends string>(to: To): readonly Partial<RowFor<To>>[] {
  return tables.filter((table) => table.to.includes(to)).flatMap((table) => table.rows) as Partial<RowFor<To>>[];
}
