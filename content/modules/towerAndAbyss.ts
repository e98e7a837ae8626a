import type { ModuleRow } from '@/ui/ModuleRow';

/** The trial tower and the lightless abyss. */
export default [
  { groupName: 'trialtower', module: 'TrialTowerWin', bindui: 'shilianta' },
  { groupName: 'wuguangshenyuan', module: 'WuGuangShenYuan_MWin', bindui: 'wuguangshenyuan' },
  { groupName: 'zhengfuzhilu', module: 'WuguangRank_Win', bindui: 'zhengfuzhilu' },
] satisfies ModuleRow[];
