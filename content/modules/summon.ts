/*
 * Lists two windows, types their keys, and gives samples for both.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The boss-summon events. */
const rows = [
  { groupName: 'xhmt', module: 'XingHongWin', bindui: 'xinghongmingtan' },
  { groupName: 'lingjian', module: 'LingJianWin', bindui: 'lingjian' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * Null stands for each key, so both still appear in the object.
 */
export const examples = () => ({ xhmt: null, lingjian: null });
