import { existsSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = new URL('../', import.meta.url);

/**
 * All modules of a folder, which is named from the project's root, by their file names without the ending and in that
 * order; with `part` only those that have it in their names. A folder that isn't there has none.
 */
export async function modulesIn<T>(folder: string, part = ''): Promise<Record<string, T>> {
  const found: Record<string, T> = {};
  const at = new URL(`${folder}/`, root);
  const names = existsSync(at) ? readdirSync(fileURLToPath(at)).sort() : [];
  for (const name of names) {
    if (!/(?<!\.test|\.d)\.ts$/.test(name) || !name.includes(part)) continue;
    found[name.slice(0, -3)] = (await import(new URL(name, at).href)) as T;
  }
  return found;
}
