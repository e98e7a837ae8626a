/**
 * Resource configurations: joins `content/res/*.ts` (default export `ResSource`) into
 *   resource/default1.res.json   what the login stage loads (sources with the stage "login")
 *   resource/default.res.json    what the game loads
 *
 * Each UI package has its entries ("ui_bag" and its sheets) without being listed. Each module of the module table has a
 * group under its key that holds the files of the packages it binds, and each package a group under its own name; both
 * leave out what the group "preload" holds. A source adds to any group by its name.
 */
import type { ResConfig, ResItem } from '@/engine/res';
import type { ModuleRow } from '@/ui/ModuleRow';
import type { PlainStep } from '../step';

export interface ResSource {
  stage?: 'login' | 'game';
  resources?: readonly ResItem[];
  /** Names of entries and of UI packages; groups of one name are joined. */
  groups?: readonly { name: string; keys?: readonly string[]; packages?: readonly string[] }[];
}

const CONFIGURATIONS = { login: 'resource/default1.res.json', game: 'resource/default.res.json' } as const;

const step: PlainStep = {
  inputs: ['content/res', 'content/modules'],
  after: ['ui'],
  files: Object.values(CONFIGURATIONS),
  async make({ modules, paths }) {
    const sources = Object.values(await modules<{ default: ResSource }>('content/res')).map((file) => file.default);
    const files = Object.values(await modules<{ default: ModuleRow[] }>('content/modules'));
    const rows = files.flatMap((file) => file.default);
    const packages = packageFiles(paths);
    const made = Object.entries(CONFIGURATIONS).map(([stage, path]) => [
      path,
      configuration(stage as keyof typeof CONFIGURATIONS, sources, rows, packages, console.warn),
    ]);
    return Object.fromEntries(made);
  },
};
export default step;

export function configuration(
  stage: 'login' | 'game',
  sources: readonly ResSource[],
  rows: readonly ModuleRow[],
  packages: ReadonlyMap<string, readonly ResItem[]>,
  tell: (fault: string) => void,
): ResConfig {
  const mine = sources.filter((source) => (source.stage ?? 'game') === stage);
  const resources = new Map(mine.flatMap((source) => source.resources ?? []).map((item) => [item.name, item]));
  const groups = new Map<string, Set<string>>();
  const add = (group: string, keys: readonly string[]): void => {
    groups.set(group, new Set([...(groups.get(group) ?? []), ...keys]));
  };
  const filesOf = (name: string): string[] => {
    const found = packages.get(name);
    if (!found) tell(`! a resource group asks for the UI package "${name}", which isn't there`);
    return (found ?? []).map((item) => item.name);
  };
  for (const group of mine.flatMap((source) => source.groups ?? [])) {
    add(group.name, [...(group.keys ?? []), ...(group.packages ?? []).flatMap(filesOf)]);
  }
  if (stage === 'game') {
    const early = groups.get('preload') ?? new Set();
    const late = (name: string) => filesOf(name).filter((key) => !early.has(key));
    for (const row of rows) add(row.groupName, (row.bindui || '').split('|').filter(Boolean).flatMap(late));
    for (const name of packages.keys()) if (!groups.has(name)) add(name, late(name));
  }
  const used = new Set([...groups.values()].flatMap((keys) => [...keys]));
  for (const item of [...packages.values()].flat()) if (used.has(item.name)) resources.set(item.name, item);
  for (const key of used) if (!resources.has(key)) tell(`! a resource group asks for "${key}", which isn't there`);
  return {
    resources: [...resources.values()],
    groups: [...groups].map(([name, keys]) => ({
      name,
      keys: [...keys].filter((key) => resources.has(key)).join(','),
    })),
  };
}

/** The files of the step `ui` by package. */
function packageFiles(paths: readonly string[]): Map<string, ResItem[]> {
  const found = new Map<string, ResItem[]>();
  const names = paths.flatMap((path) => /^resource\/ui\/(.+)$/.exec(path)?.[1] ?? []).sort();
  for (const name of names.filter((one) => one.endsWith('.json'))) {
    const pack = name.slice(0, -5);
    const sheets = names.filter((one) => one.startsWith(`${pack}_`) && /^_\d+\.png$/.test(one.slice(pack.length)));
    found.set(pack, [
      { name: `ui_${pack}`, url: `ui/${name}`, type: 'json' },
      ...sheets.map((file) => ({ name: `ui_${file.slice(0, -4)}`, url: `ui/${file}`, type: 'image' })),
    ]);
  }
  return found;
}
