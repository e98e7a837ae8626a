import { use } from './registry';

/**
 * What each module is opened with, by module key; filled by declaration merging beside the window:
 *
 *     declare module '@/core/openModule' {
 *       interface ModuleParams { juese: { id: number; tab?: number } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging beside each window
export interface ModuleParams {}

/** Keys that come from tables, and modules that declare no parameters, take anything. */
export type ParamsOf<K> = K extends keyof ModuleParams ? ModuleParams[K] : unknown;

/** `loadModuleRes` of the module loader: 0 when it opens or loads, -1 when the feature is locked. */
export function openModule<K extends string>(key: K, params?: ParamsOf<K>): number | undefined {
  return moduleLoader().loadModuleRes(key, params);
}

/** The module loader, with its shortcuts to shared dialogs. */
export const moduleLoader = () => use('LoadModuleManager').getInstance();
