/*
 * Lists two windows and merges their types into the shared Modules interface.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The lightless abyss, and its milestones. */
const rows = [
  { groupName: 'wuguangshenyuan', module: 'WuGuangShenYuan_MWin', bindui: 'wuguangshenyuan' },
  { groupName: 'zhengfuzhilu', module: 'WuguangRank_Win', bindui: 'zhengfuzhilu' },
] as const satisfies readonly ModuleSource[];
export default rows;

/**
 * Both keys come from rows, so a renamed groupName changes the type too.
 */
declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
