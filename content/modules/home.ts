/*
 * Lists two windows whose keys differ by a trailing 2, and types both.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The home base and the dispatch. */
const rows = [
  { groupName: 'jiayuanxitong', module: 'jiayuan_pqWin', bindui: 'jiayuanxitong' },
  { groupName: 'jiayuanxitong2', module: 'jiayuanWindow', bindui: 'jiayuanxitong2' },
] as const satisfies readonly ModuleSource[];
/**
 * Callers get both rows as one array, in this order.
 */
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
