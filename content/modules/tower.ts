/*
 * Lists one window and merges its key into Modules.
 */
import type { KeyedBy } from '@/core/openModule';
import type { ModuleSource } from '@/ui/ModuleRow';

/** The trial tower. */
const rows = [
  { groupName: 'trialtower', module: 'TrialTowerWin', bindui: 'shilianta' },
] as const satisfies readonly ModuleSource[];
export default rows;

/**
 * The import above makes this an augmentation, not a new module.
 */
declare module '@/core/openModule' {
  interface Modules extends KeyedBy<typeof rows> {}
}
