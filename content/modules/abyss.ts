import type { ModuleRow } from '@/ui/ModuleRow';

/** The lightless abyss, and its milestones. */
export default [
  { groupName: 'wuguangshenyuan', module: 'WuGuangShenYuan_MWin', bindui: 'wuguangshenyuan' },
  { groupName: 'zhengfuzhilu', module: 'WuguangRank_Win', bindui: 'zhengfuzhilu' },
] satisfies ModuleRow[];
