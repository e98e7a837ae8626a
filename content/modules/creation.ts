/*
 * Lists one window and merges its key into Modules.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** A new player's role. */
const rows = [
  { groupName: 'newCreatRole', module: 'NewCreatRoleWin', bindui: 'chuangjiao' },
] as const satisfies readonly ModuleSource[];
export default rows;

/**
 * The augmentation adds to the existing interface instead of replacing it.
 */
declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
