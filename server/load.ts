import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { loadTables } from './tables';

const folder = new URL('./handlers/', import.meta.url);

/** Loads the design tables, then every file of `server/handlers`; each adds its handlers. */
export async function loadHandlers(): Promise<void> {
  await loadTables();
  for (const name of readdirSync(fileURLToPath(folder)).sort()) {
    if (name.endsWith('.ts') && !name.endsWith('.test.ts')) await import(new URL(name, folder).href);
  }
}
