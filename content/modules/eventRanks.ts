import type { ModuleRow } from '@/ui/ModuleRow';

export default [
  { groupName: 'lingjian_rank', module: 'LingJianRankWin', bindui: 'lingjianphb' },
  { groupName: 'xhmt_rank', module: 'XingHongRankWin', bindui: 'xinghongphb' },
] satisfies ModuleRow[];

export const examples = () => ({ lingjian_rank: null, xhmt_rank: null });
