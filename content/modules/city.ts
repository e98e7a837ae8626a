import type { ModuleRow } from '@/ui/ModuleRow';

/** Windows of the main city. */
export default [
  { groupName: 'offline', module: 'OfflineWindow' },
  { groupName: 'tanchuang', module: 'SimplePanel', bindui: 'Tanchuang_sg' },
] satisfies ModuleRow[];
