import { modulesIn } from './modules';
import { loadTables } from './tables';

/** Loads the design tables, then every file of `server/handlers`; each adds its handlers. */
export async function loadHandlers(): Promise<void> {
  await loadTables();
  await modulesIn('server/handlers');
}
