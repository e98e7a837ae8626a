/*
 * Lists two ranking windows, types their keys, and gives samples.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/**
 * The as const keeps each groupName a literal, which KeyedBy reads through typeof.
 */
const rows = [
  { groupName: 'lingjian_rank', module: 'LingJianRankWin', bindui: 'lingjianphb' },
  { groupName: 'xhmt_rank', module: 'XingHongRankWin', bindui: 'xinghongphb' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * Both samples are null, not a tab number.
 */
export const examples = () => ({ lingjian_rank: null, xhmt_rank: null });
