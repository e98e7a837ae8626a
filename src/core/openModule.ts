import { use } from './registry';

/**
 * The row of each module by its key; every file of `content/modules` adds its rows:
 *
 *     declare module '@/core/openModule' {
 *       interface Modules extends KeyedBy<typeof rows> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside the rows
export interface Modules {}

export type KeyedBy<Rows extends readonly { groupName: string }[]> = {
  [Row in Rows[number] as Row['groupName']]: Row;
};

/** The main city opens without a row. */
export type ModuleKey = keyof Modules | 'a_zhucheng';

/**
 * What each module is opened with, by module key; filled by declaration merging beside the window:
 *
 *     declare module '@/core/openModule' {
 *       interface ModuleParams { juese: { id: number; tab?: number } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each window
export interface ModuleParams {}

/** Modules that declare no parameters take anything. */
export type ParamsOf<K extends ModuleKey> = K extends keyof ModuleParams ? ModuleParams[K] : unknown;

/** `loadModuleRes` of the module loader: 0 when it opens or loads, -1 when the feature is locked. */
export function openModule<K extends ModuleKey>(
  key: K,
  params?: ParamsOf<K>,
  ...cover: [showLoading?: boolean, hideCity?: boolean]
): number | undefined {
  return moduleLoader().loadModuleRes(key, params, ...cover);
}

/** The same with a key that comes from data, such as the "clickTarget" of a table; the player is told when it is unknown. */
export function openTarget(key: string, params?: unknown): number | undefined {
  return moduleLoader().loadModuleRes(key, params);
}

/** The module loader, with its shortcuts to shared dialogs. */
export const moduleLoader = () => use('LoadModuleManager').getInstance();
