import { modulesIn } from './modules';
import { loadTables } from './tables';

/** Loads the design tables, then every file of `server/handlers`; each adds its handlers. */
export async function loadHandlers(): Promise<void> {
  // Tools that only look at the handlers have no content.
  await Promise.all([globalThis.contentFiles?.open(), loadTables()]);
  await modulesIn('server/handlers');
}
