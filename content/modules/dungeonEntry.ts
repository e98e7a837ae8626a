/*
 * Lists two windows with separate bindui values and types both keys through Modules.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The way into a dungeon. */
const rows = [
  { groupName: 'dungeons', module: 'DungeonsWindow', bindui: 'dixiacheng' },
  { groupName: 'dxcLoading', module: 'DxcLoading', bindui: 'jiazai' },
] as const satisfies readonly ModuleSource[];
/**
 * Loaders get the rows as data; the types vanish at run time.
 */
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
