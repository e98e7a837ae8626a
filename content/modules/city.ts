import type { ModuleRow } from '@/ui/ModuleRow';

/** Windows of the main city. */
export default [{ groupName: 'offline', module: 'OfflineWindow' }] satisfies ModuleRow[];
