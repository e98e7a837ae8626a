import type { ModuleRow } from '@/ui/ModuleRow';

export default [{ groupName: 'rank', module: 'Rank_Sub', bindui: 'phb' }] satisfies ModuleRow[];

export const examples = () => ({ rank: { tap: 0, back: 0 } });
