import type { ModuleRow } from '@/ui/ModuleRow';

/** The boss-summon events. */
export default [
  { groupName: 'xhmt', module: 'XingHongWin', bindui: 'xinghongmingtan' },
  { groupName: 'lingjian', module: 'LingJianWin', bindui: 'lingjian' },
] satisfies ModuleRow[];

export const examples = () => ({ xhmt: null, lingjian: null });
