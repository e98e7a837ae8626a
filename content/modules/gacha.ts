/*
 * Lists one window, types its key, and gives a sample.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/**
 * Without as const, groupName would widen to string.
 */
const rows = [
  { groupName: 'chouka', module: 'Choukachi_MWin', bindui: 'chouka' },
] as const satisfies readonly ModuleSource[];
export default rows;

declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}

/**
 * Starts from 4, not 0.
 */
export const examples = () => ({ chouka: 4 });
