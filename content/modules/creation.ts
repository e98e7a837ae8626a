import type { ModuleRow } from '@/ui/ModuleRow';

/** A new player's role. */
export default [{ groupName: 'newCreatRole', module: 'NewCreatRoleWin', bindui: 'chuangjiao' }] satisfies ModuleRow[];
