import type { TableSource } from '#content/tables/kit/table';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Table } from '@/config/archive/store';

type Row = Record<string, unknown>;

const modules = import.meta.glob<TableSource<Row>>(['/content/tables/**/*.ts', '!/content/tables/**/kit/**'], {
  eager: true,
  import: 'default',
});

/** The sources of the sample game's tables by name. */
export const sampleTables: Readonly<Record<string, TableSource<Row>>> = Object.fromEntries(
  Object.entries(modules).map(([path, source]) => [path.replace(/.*\/(.*)\.ts$/, '$1'), source]),
);

/** A table as the archive's reader makes it: every row has every column. */
function parsed({ rows, captions }: TableSource<Row>, key: string): Table<Row> {
  const columns = [...new Set(rows.flatMap(Object.keys))];
  const found: Record<string, Row> = Object.create(null);
  for (const row of rows) found[String(row[key])] = Object.fromEntries(columns.map((one) => [one, row[one] ?? '']));
  for (const caption of ['序号', '说明'].slice(0, captions)) {
    found[caption] = Object.fromEntries(columns.map((one) => [one, one === key ? caption : one]));
  }
  return found;
}

/**
 * Fills the table registry with the sample game's tables, for tests that need no running game. Once for a test file;
 * tables of features whose classes the test doesn't import are left out.
 */
export function loadSampleTables(): void {
  if (Object.keys(LocalConfig.fileMap).length) return;
  LocalConfig.bindings = Object.fromEntries(Object.entries(sampleTables).map(([name, { to }]) => [name, to]));
  const { error, log } = console;
  // Silence the errors about tables whose features aren't loaded.
  console.error = console.log = () => {};
  try {
    LocalConfig.init_fileMap();
    for (const [name, source] of Object.entries(sampleTables)) {
      const entry = LocalConfig.fileMap[name];
      if (entry) LocalConfig.parseConfig(name, parsed(source, entry.key));
    }
    LocalConfig.check_xlsParse();
  } finally {
    Object.assign(console, { error, log });
  }
}
