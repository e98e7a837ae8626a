/*
 * Lists one window, types its key, and gives a sample.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

const rows = [{ groupName: 'rank', module: 'Rank_Sub', bindui: 'phb' }] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * The value is an object holding tap and back, both 0.
 */
export const examples = () => ({ rank: { tap: 0, back: 0 } });
