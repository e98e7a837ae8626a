import type { ModuleRow } from '@/ui/ModuleRow';

/** The trial tower. */
export default [{ groupName: 'trialtower', module: 'TrialTowerWin', bindui: 'shilianta' }] satisfies ModuleRow[];
