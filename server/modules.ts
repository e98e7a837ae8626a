import { existsSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = new URL('../', import.meta.url);

/** The worked example of ARCHITECTURE.md belongs to the game in tests and pictures, and to nothing that is built for players. */
export const EXAMPLE = 'example';
export const hasExample = !!process.env.EXAMPLE;

/**
 * The paths of a folder's modules by file name without the ending, sorted. Sub-folders count, except those named "kit"
 * and those that hold the parts of a module and have its name. A folder that isn't there has none.
 */
export function modulePaths(folder: string): Record<string, string> {
  const found: Record<string, string> = {};
  const visit = (path: string): void => {
    const at = new URL(`${path}/`, root);
    const entries = existsSync(at) ? readdirSync(fileURLToPath(at), { withFileTypes: true }) : [];
    const names = new Set(entries.map((entry) => entry.name));
    for (const entry of entries) {
      if (entry.isDirectory()) {
        if (entry.name !== 'kit' && !names.has(`${entry.name}.ts`)) visit(`${path}/${entry.name}`);
      } else if (/(?<!\.test|\.d)\.ts$/.test(entry.name)) {
        const name = entry.name.slice(0, -3);
        if (found[name]) throw new Error(`${path}/${name}.ts has the name of ${found[name]}`);
        found[name] = `${path}/${entry.name}`;
      }
    }
  };
  visit(folder);
  if (hasExample) visit(`${EXAMPLE}/${folder}`);
  return Object.fromEntries(Object.entries(found).sort(([a], [b]) => (a < b ? -1 : 1)));
}

/** The files in which the client declares its messages, by path. */
export const messageFiles = (): string[] =>
  ['src', ...(hasExample ? [`${EXAMPLE}/src`] : [])].flatMap((folder) => {
    const files = readdirSync(fileURLToPath(new URL(folder, root)), { recursive: true, encoding: 'utf8' });
    return files.filter((file) => /(^|[\\/])[a-z]\w*Messages\.ts$/.test(file)).map((file) => `${folder}/${file}`);
  });

/** All modules of a folder, as `modulePaths` finds them; with `part` only those that have it in their names. */
export async function modulesIn<T>(folder: string, part = ''): Promise<Record<string, T>> {
  const found: Record<string, T> = {};
  for (const [name, path] of Object.entries(modulePaths(folder))) {
    if (name.includes(part)) found[name] = await load<T>(path);
  }
  return found;
}

/** A module by its path from the root. */
export const load = async <T>(path: string): Promise<T> => (await import(new URL(path, root).href)) as T;
