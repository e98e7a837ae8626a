import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, posix } from 'node:path';

/** From the bottom up; a folder of `src` that isn't named here is a feature. */
const LAYERS = ['engine', 'core', 'config', 'res', 'ui', 'scene', 'battle', 'feature', 'boot'];
/** Features with a folder for each family. */
const WITH_FAMILIES = ['modes', 'activities'];
const IMPORT =
  /^\s*(?:import|export)\b[^'";]*?\bfrom\s*['"]([^'"]+)['"]|^\s*import\s*['"]([^'"]+)['"]|\bimport\(\s*['"]([^'"]+)['"]/gm;

const rank = (folder: string): number => LAYERS.indexOf(LAYERS.includes(folder) ? folder : 'feature');

/** The file or folder below `src` that an import means; null for packages. */
function target(file: string, name: string): string | null {
  if (name.startsWith('@/')) return name.slice(2);
  return name.startsWith('.') ? posix.join(dirname(file), name) : null;
}

/** The family of a file or an import below `src`; what lies beside the families' folders is shared by them. */
function family(path: string): string {
  const [feature = '', folder = '', inside] = path.split('/');
  if (!WITH_FAMILIES.includes(feature)) return feature;
  return inside || !existsSync(`src/${path.replace(/\.ts$/, '')}.ts`) ? `${feature}/${folder}` : `${feature}/shared`;
}

/**
 * Imports of a file that run upward, into another feature, or into another family; `file` lies below `src`. Types count too: what a lower
 * layer needs from a higher one it gets, typed, from the registry.
 */
export function offences(file: string, text: string): string[] {
  const [own] = file.split('/') as [string];
  const found: string[] = [];
  for (const match of text.matchAll(IMPORT)) {
    const name = match[1] ?? match[2] ?? match[3]!;
    if (/^#(server|test)\b/.test(name)) found.push(`${file}: the client doesn't import ${name}`);
    const path = target(file, name);
    if (path === null) continue;
    const other = path.split('/')[0]!;
    const [kin, otherKin] = [family(file), family(path)];
    const stranger = rank(own) === rank(other) && own !== other;
    if (own === other && kin !== otherKin && otherKin !== `${own}/shared`) {
      found.push(`${file}: ${kin} doesn't import ${otherKin}, they meet in ${own}/shared (${name})`);
    }
    if (stranger) found.push(`${file}: ${own} doesn't import ${other} (${name})`);
    else if (rank(other) > rank(own)) found.push(`${file}: ${own} lies below ${other} (${name})`);
  }
  return found;
}

/** The TypeScript files of a folder without tests, by their paths below it. */
export function sources(folder: string): string[] {
  const files = (readdirSync(folder, { recursive: true }) as string[]).map((file) => file.replaceAll('\\', '/'));
  return files.filter((file) => file.endsWith('.ts') && !/\.(test|d)\.ts$/.test(file)).sort();
}

/** All offences in `src`. Tests may reach everywhere. */
export function checkLayers(): string[] {
  return sources('src').flatMap((file) => offences(file, readFileSync(`src/${file}`, 'utf8')));
}

/** Texts by path. */
export type Sources = Readonly<Record<string, string>>;

export const withoutComments = (text: string): string => text.replace(/\/\*[\s\S]*?\*\/|(?<=^|\s)\/\/.*/gm, '');
