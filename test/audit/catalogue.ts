import type { SeasonName } from '#server/seasons';
import { lookup } from '@/core/registry';
import type { ModuleRow } from '@/ui/ModuleRow';
import { loadClasses, show } from '../kit/direct';
import { moduleParams } from '../kit/moduleParams';
import { loader, open, type Scene } from '../kit/scenes';
import { shortcutDialogs } from './shortcutDialogs';

/** Something that the audit opens and `npm run shot` takes a picture of. */
export interface Screen {
  /** A module key, the name of a shortcut, or "feature:scene". */
  id: string;
  /** Name of the file in `content/modules` or `test/shots`. */
  feature: string;
  /** Screens of one group share a client; scenes may change the game, so each file of them has its own. */
  group: string;
  /** A window or dialog, which can be opened again and again. */
  repeats: boolean;
  /** It has a client of its own, which hasn't started yet. */
  fromLogin?: boolean;
  /** The server that it is shown on, if not the suggested one. */
  server?: SeasonName;
  /** Findings that are meant to be so. */
  intended: readonly RegExp[];
  open: Scene;
}

interface ShotsFile {
  /** A scene that is named like a module key is the way to open that module. */
  default: Readonly<Record<string, Scene>>;
  /** By scene or module key; "*" holds for all screens of the feature. */
  intended?: Readonly<Record<string, readonly RegExp[]>>;
  /** The scenes that go through the login screen themselves. */
  fromLogin?: readonly string[];
  /** The scenes that the leak test opens again and again, besides those of windows and dialogs. */
  repeats?: readonly string[];
  /** The server of the list whose events the scenes are about. */
  server?: SeasonName;
}

const PLAIN = 'plain windows';
const moduleFiles = import.meta.glob<ModuleRow[]>(['/content/modules/**/*.ts', '/example/content/modules/*.ts'], {
  eager: true,
  import: 'default',
});
const shotsFiles = import.meta.glob<ShotsFile>(['/test/shots/**/*.ts', '/example/test/shots/*.ts']);
/** The dialog of a special module is opened with that module, which brings its package. */
const shotsSources = import.meta.glob<string>(['/test/shots/**/*.ts', '/src/ui/loader/specialModules.ts'], {
  query: '?raw',
  import: 'default',
});

const featureOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);

const refuse = (reason: string) => () => {
  throw new Error(reason);
};

/** Every module, every scene of `test/shots`, and every shortcut dialog that no scene opens. */
export async function allScreens(): Promise<Screen[]> {
  await loadClasses();
  const files = new Map<string, ShotsFile>();
  for (const [path, load] of Object.entries(shotsFiles)) files.set(featureOf(path), await load());
  const sources = (await Promise.all(Object.values(shotsSources).map((load) => load()))).join();
  const bases = new Set<unknown>(Object.values(await import('@/ui/windows')));
  const dialogs = await shortcutDialogs();
  const rows = Object.entries(moduleFiles).flatMap(([path, some]) => some.map((row) => ({ path, row })));
  const keys = new Set(rows.map(({ row }) => row.groupName));

  const hasScene = (name: string) => [...files.values()].some((file) => name in file.default);
  const screens: Screen[] = [];
  const add = (feature: string, name: string, screen: Omit<Screen, 'feature' | 'intended' | 'server'>) => {
    const { intended = {}, server } = files.get(feature) ?? {};
    const group = screen.group === PLAIN && server ? `${PLAIN} on ${server}` : screen.group;
    const findings = [...(intended['*'] ?? []), ...(intended[name] ?? [])];
    screens.push({ ...screen, group, feature, server, intended: findings });
  };
  for (const { path, row } of rows) {
    const id = row.groupName;
    if (hasScene(id)) continue;
    add(featureOf(path), id, { id, group: PLAIN, repeats: true, open: moduleOpening(row, bases) });
  }
  for (const { name, window, takesArguments } of dialogs) {
    if (sources.includes(`.${name}(`) || hasScene(name)) continue;
    const opening = takesArguments
      ? refuse(`${window} takes arguments, but no scene of test/shots calls ${name}`)
      : () => (loader() as unknown as Record<string, () => void>)[name]!();
    add('shortcuts', name, { id: name, group: PLAIN, repeats: true, open: opening });
  }
  for (const [feature, file] of files) {
    for (const [name, scene] of Object.entries(file.default)) {
      const isDialog = dialogs.some((dialog) => String(scene).includes(`.${dialog.name}(`));
      const repeats = keys.has(name) || isDialog || !!file.repeats?.includes(name);
      const id = keys.has(name) ? name : `${feature}:${name}`;
      const fromLogin = file.fromLogin?.includes(name);
      add(feature, name, { id, group: fromLogin ? id : feature, repeats, fromLogin, open: scene });
    }
  }
  return screens;
}

/** The names of the classes of all module windows. */
export const moduleClasses = (): ReadonlySet<string> =>
  new Set(Object.values(moduleFiles).flatMap((rows) => rows.map(({ module }) => module)));

/** Opens a module with its example; a window that reads parameters must have one, if only null. */
export function moduleOpening({ groupName: key, module }: ModuleRow, bases: ReadonlySet<unknown>): Scene {
  let readsParams = false;
  for (let type = lookup(module); type instanceof Function && !bases.has(type); type = Object.getPrototypeOf(type)) {
    readsParams ||= Object.getOwnPropertyDescriptor(type.prototype ?? {}, 'initModule')?.value.length > 0;
  }
  if (!readsParams || key in moduleParams(0)) return () => open(key);
  return refuse(`${module} takes parameters, but "${key}" has neither an example beside its row nor a scene`);
}

/**
 * What files of a feature may be named, see ARCHITECTURE.md: "tower" for "modes/tower", "dungeonHud" for "dungeon/hud", and
 * "features" for "features/mail".
 */
function fileNames(path: string, features: ReadonlySet<string>): string[] {
  const [last = '', above = ''] = path.split('/').reverse();
  const own = [last, above && above + last[0]!.toUpperCase() + last.slice(1)].filter((name) => features.has(name));
  return own.length ? own : [above];
}

/**
 * The screens of these features, module keys, shortcuts and scenes; all without names. "package/component" shows a
 * component alone, and `cangku=1` opens a module with these parameters. Throws on a name that stands for nothing.
 */
export function select(screens: readonly Screen[], names: readonly string[]): Screen[] {
  if (!names.length) return [...screens];
  const features = new Set(screens.map(({ feature }) => feature));
  const chosen = names.flatMap((name): Screen[] => {
    const [, key = name, params] = /^(\w+)=(.+)$/s.exec(name) ?? [];
    const found = screens.filter(
      ({ id, feature }) => id === key || (!params && fileNames(key, features).includes(feature)),
    );
    if (found.length) return params ? [{ ...found[0]!, open: () => open(key, JSON.parse(params)) }] : found;
    if (!/^\w+\/\w+$/.test(name)) throw new Error(`"${name}" is no feature, module key, shortcut or scene`);
    return [{ id: name, feature: 'components', group: PLAIN, repeats: false, intended: [], open: () => show(name) }];
  });
  return [...new Set(chosen)];
}
